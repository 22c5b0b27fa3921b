/*
 * Works the settings panel and the popups that replace it: switches, language, credits and gift
 * codes. Each test gets a game on its own disk, and Open builds the panels by hand and leaves the
 * settings showing. Tests then click or type, let time pass with Play and read messages, events or
 * balances. To prove that something was saved, they start a second GameRun from the disk as a
 * crash would leave it, without closing the first.
 */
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
        // Main panel and currency bar are both created on the canvas before Init and the first
        // screens are called.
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
    public void A_switch_acts_at_once_and_only_when_pressed_and_is_remembered_even_after_a_crash()
    {
        var heard = new List<string>();
        FreeData.onEnableMusic += isOn => heard.Add($"music {isOn}");
        FreeData.onEnableSFX += isOn => heard.Add($"sounds {isOn}");
        FreeData.onEnableNotification += isOn => heard.Add($"notification {isOn}");
        // The listeners are attached before this refresh, so a switch that fires merely by being
        // redrawn would show up as an extra entry in heard.
        Settings.Refresh();
        // Clicks the row around the toggle, as that is where the button sits.
        foreach (var toggle in Settings.Object.FindComponentsInChildren<CustomToggle>()) toggle.Object.Parent!.Get<RowView>()!.Button.Click();
        Assert.Equal(["music False", "sounds False", "notification False"], heard);
        Settings.ReplacePanel(LanguagePanel.Template).Object.FindComponentsInChildren<RowView>()[^1].Button.Click();

        // The new run loads the static settings again from the disk, so these values come from
        // what was written at the moment of each press.
        using var next = new GameRun(disk.AfterCrash());
        Assert.False(FreeData.EnableMusic);
        Assert.False(FreeData.EnableSFX);
        Assert.Equal("spanish", Localization.currentLanguage);
    }

    [Fact]
    public void The_settings_step_aside_for_their_popups()
    {
        var frame = Settings.window!.Object;
        Settings.ReplacePanel(CreditPanel.Template);
        game.Play(0.5f);
        Assert.False(frame.IsActive);
        // A press on the dark layer closes the popup, and the settings that it replaced come back.
        main.BtnBlackLayer_Pressed();
        game.Play(0.5f);
        Assert.True(frame.IsActive && Settings.IsShowing);
    }

    [Fact]
    public void A_gift_code_is_paid_out_once_and_a_bad_one_is_told_why()
    {
        ServerManager.Login("local", "", "Ann", null);
        game.Play(0.5f);
        var gifts = game.Hear<ReceivedGiftEvent>();
        var panel = Settings.ReplacePanel(GiftCodePanel.Template);
        game.Play(0.5f);
        var field = panel.Object.FindComponentInChildren<TextField>()!;
        // Each row is a code, the expected message and whether the field is emptied. The empty
        // third code keeps the earlier "not found" message instead of complaining about emptiness.
        // The first "fryingpan" succeeds, so there is no message and the code stays; the second is
        // refused as used.
        foreach (var (code, answer, isEmptied) in new[]
        {
            ("   ", Localization.ID.CODE_ERROR_EMPTY, true), ("IMPS", Localization.ID.CODE_ERROR_NOT_FOUND, true),
            ("", Localization.ID.CODE_ERROR_NOT_FOUND, true),        // clicked twice
            ("fryingpan", Localization.ID.NONE, false), ("fryingpan", Localization.ID.CODE_ERROR_USED, true),
        })
        {
            field.Text = code;
            panel.OnBtnSubmit_Pressed();
            game.Play(0.5f);
            Assert.Equal(answer == Localization.ID.NONE ? "" : Localization.Get(answer), panel.Message);
            Assert.Equal(isEmptied ? "" : code, field.Text);
        }
        // Single fails if the gift was handed out twice, and the balance must equal that one gift,
        // both now and after a crash.
        Assert.Equal(gifts.Single().reward.amount, game.Data.currencyGroup.GetNumberValue(IDs.CURRENCY_GEM));
        Assert.True(main.RewardsPopup!.IsShowing);
        using var next = new GameRun(disk.AfterCrash());
        Assert.Equal(gifts.Single().reward.amount, next.Data.currencyGroup.GetNumberValue(IDs.CURRENCY_GEM));
    }

    [Fact]
    public void A_gift_code_can_be_typed_without_a_click_into_its_field()
    {
        ServerManager.Login("local", "", "Ann", null);
        game.Play(0.5f);
        var panel = Settings.ReplacePanel(GiftCodePanel.Template);
        var field = panel.Object.FindComponentInChildren<TextField>()!;
        // Leaves out the button that closes the window. Of the rest, the first pastes and the
        // second submits, so the indices below depend on their order in the panel.
        var buttons = panel.Object.FindComponentsInChildren<ExtButton>().FindAll(button => button != panel.window!.Close);
        game.Play(0.5f);
        Type("IMPS");
        Assert.Equal(("IMPS", true), (field.Text, field.Cursor!.Object.IsActiveInScene));

        Click(buttons[1]);
        Type("KING");
        // Submitting the unknown IMPS has emptied the field and made it listen again, so just the
        // new letters are in it.
        Assert.Equal("KING", field.Text);

        game.World.Services.Platform.WriteClipboard("FRYING");
        Click(buttons[0]);
        Type("PAN");
        // Pasting replaces KING with FRYING, and typing then goes on at its end.
        Assert.Equal("FRYINGPAN", field.Text);

        void Type(string letters)
        {
            foreach (var letter in letters) game.World.Input.ReportText(letter);
            game.Play(0.1f);
        }

        void Click(Button button)
        {
            field.Leave();      // as each press elsewhere makes it do
            button.Click();
            game.Play(0.5f);
        }
    }

    [Fact]
    public void Who_is_unknown_to_the_server_can_send_no_code()
    {
        // No login comes before this, in contrast to the tests above, so the panel reports no
        // connection and leaves just its closing button enabled.
        var panel = Settings.ReplacePanel(GiftCodePanel.Template);
        game.Play(0.5f);
        Assert.Equal(Localization.Get(Localization.ID.NO_CONNECTION), panel.Message);
        Assert.DoesNotContain(panel.Object.FindComponentsInChildren<ExtButton>(), button => button.enabledExt && button != panel.window!.Close);
    }
}
