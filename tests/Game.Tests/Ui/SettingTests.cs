namespace Varrow.Game.Tests;

public sealed class SettingTests : IDisposable
{
    private readonly Disk disk = new();
    private readonly GameRun game;
    private readonly MainPanel main;

    public SettingTests()
    {
        game = new GameRun(disk);
        main = Open(game);
    }

    public void Dispose() => game.Dispose();

    private SettingPanel Settings => main.GetCachedPanel(SettingPanel.Template)!;

    private static MainPanel Open(GameRun run)
    {
        var canvas = run.World.MakeCanvas();
        var main = MainPanel.Template.Create(canvas);
        UIControlHUD.Template.Create(canvas);
        main.Init();
        main.ShowBattleUI();
        main.ShowSettingPanel();
        run.Play(0.5f);
        return main;
    }

    [Fact]
    public void A_switch_acts_at_once_and_is_remembered_even_after_a_crash()
    {
        var heard = new List<bool>();
        FreeData.onEnableMusic += heard.Add;
        var music = Settings.Object.FindComponentsInChildren<CustomToggle>()[0];
        music.Object.Parent!.Get<RowView>()!.Button.Click();
        Assert.Equal([false], heard);
        Localization.currentLanguage = "spanish";

        using var next = new GameRun(disk.AfterCrash());
        Assert.False(FreeData.EnableMusic);
        Assert.True(FreeData.EnableSFX);
        Assert.Equal("spanish", Localization.currentLanguage);
    }

    [Fact]
    public void The_settings_step_aside_for_their_popups()
    {
        var frame = Settings.window!.Object;
        Settings.PushPanel(CreditPanel.Template, false, true, true);
        game.Play(0.5f);
        Assert.False(frame.IsActive);
        main.BtnBlackLayer_Pressed();
        game.Play(0.5f);
        Assert.True(frame.IsActive && Settings.IsShowing);
    }
}
