using System.Numerics;
using Varrow.AutoPlay;

namespace Varrow.Game.Tests;

/// <summary>In the real game, with the panel open.</summary>
public sealed class UpgradePanelTests : IDisposable
{
    private readonly Playthrough game = RealGame.BeginAt(1, 0);

    public UpgradePanelTests()
    {
        Data.currencyGroup.ClearCurrency(IDs.CURRENCY_GOLD);
        GameManager.instance!.setGameState(GAME_STATE.PAUSE);
    }

    private static GameData Data => GameData.getInstance();
    private static HeroData Knight => Data.heroesGroup.getHero(IDs.HERO_KNIGHT)!;
    private UpgradeHeroItem Row => game.World.Find<UpgradeSkillPanel>()!.Object.FindComponentsInChildren<UpgradeHeroItem>().Single(row => row.Data!.getHeroData() == Knight);

    private Vector2 PlaceOfButton => Vector2.Transform(Row.btnUpgrade.Object.ToWorld.Translation, game.World.Cameras.ToScreen(DrawOrder.InterfaceView));

    public void Dispose() => game.Dispose();

    private void Open()
    {
        MainPanel.instance!.showUpgradePanel();
        game.Run(0.5f);
    }

    private static void GiveGoldFor(int levels)
    {
        BigNumberAlpha sum = 0;
        for (var i = 0; i < levels; i++) sum += Knight.getLevelUpCost(Knight.getLevel() + i);
        Data.currencyGroup.addCurrency(IDs.CURRENCY_GOLD, sum);
    }

    [Fact]
    public void A_press_buys_one_level_and_holding_spends_all()
    {
        GiveGoldFor(9);
        Open();
        var pixel = PlaceOfButton;

        game.World.Input.ReportPress(pixel);
        game.Run(0.1f);
        game.World.Input.ReportRelease(pixel);
        game.Run(1);
        Assert.Equal(2, Knight.getLevel());

        game.World.Input.ReportPress(pixel);
        game.Run(3.5f);
        Assert.Equal(10, Knight.getLevel());
        Assert.False(Row.btnUpgrade.enabledExt);

        game.World.Input.ReportRelease(pixel);
        GiveGoldFor(9);
        game.Run(0.1f);
        game.World.Input.ReportPress(pixel);
        game.Run(0.2f);
        Assert.Equal(11, Knight.getLevel());
    }

    [Fact]
    public void Each_press_buys_also_when_one_ends_and_the_next_begins_within_a_frame()
    {
        GiveGoldFor(9);
        Open();
        var pixel = PlaceOfButton;
        for (var press = 0; press < 5; press++)
        {
            game.World.Input.ReportPress(pixel);
            game.Frame(0.05f);
            game.World.Input.ReportRelease(pixel);
        }
        game.Run(1);
        Assert.Equal(6, Knight.getLevel());
    }

    /// <summary>The next level costs a multiple of all before it.</summary>
    [Fact]
    public void Each_level_that_holding_buys_is_heard_and_it_rests_when_the_bar_is_full()
    {
        GiveGoldFor(30);
        Open();
        game.World.Input.ReportPress(PlaceOfButton);
        var (heard, full) = (0, 0);
        for (var frames = 0; frames < 170; frames++)
        {
            game.Frame(1 / 60f);
            if (game.World.Sounds.Changes.ToArray().Any(static change => change is { Action: SoundAction.Start, Clip.Id: SoundIDs.SOUND_UI_BUTTON_CLICK or SoundIDs.SOUND_UI_LEVEL_UP })) heard++;
            if (Knight.getLevel() == 10) full++;
            Assert.Equal(Knight.getLevel() - 1, heard);
        }
        Assert.InRange(full, 40, 50);
        game.Run(0.5f);
        Assert.Equal(31, Knight.getLevel());
    }

    [Fact]
    public void Who_holds_the_button_without_gold_goes_on_when_there_is_some()
    {
        GiveGoldFor(1);
        Open();
        var pixel = PlaceOfButton;
        game.World.Input.ReportPress(pixel);
        game.Run(2);
        GiveGoldFor(1);
        game.Run(0.2f);
        Assert.Equal(2, Knight.getLevel());     // the hand has not been lifted: no new press buys at once
        game.Run(0.8f);
        Assert.Equal(3, Knight.getLevel());

        game.World.Input.ReportRelease(pixel);
        game.Run(0.1f);
        GiveGoldFor(1);
        game.Run(1);
        Assert.Equal(3, Knight.getLevel());
    }

    [Fact]
    public void Whoever_drags_the_list_by_the_button_buys_no_more()
    {
        GiveGoldFor(9);
        Open();
        var pixel = PlaceOfButton;
        game.World.Input.ReportPress(pixel);
        game.Run(0.1f);
        game.World.Input.ReportMove(pixel + new Vector2(0, 20));
        game.Run(4);
        Assert.Equal(2, Knight.getLevel());
    }

    [Fact]
    public void Spending_all_buys_what_the_gold_is_enough_for()
    {
        GiveGoldFor(5);
        Open();
        Row.upgrade(true);
        Assert.Equal(6, Knight.getLevel());
        Row.upgrade(true);
        Assert.Equal(6, Knight.getLevel());
    }

    [Fact]
    public void A_fortune_is_spent_bit_by_bit_and_the_game_goes_on()
    {
        Data.currencyGroup.addCurrency(IDs.CURRENCY_GOLD, new BigNumberAlpha(1, 1_000_000));
        Open();
        Row.upgrade(true);
        Assert.Equal(1001, Knight.getLevel());
    }

    [Fact]
    public void The_level_before_a_leap_promises_what_the_fight_then_gains()
    {
        Knight.levelUpTo(8);
        GiveGoldFor(2);
        Open();
        var fighter = game.Battle!.getHero(IDs.HERO_KNIGHT)!;
        var (word, gain) = (Localization.Get(Localization.ID.NEXT_LEAP).Split('{')[0], BigNumberAlpha.Zero);
        var promises = new List<string> { Promise() };
        for (var level = 9; level <= 10; level++)
        {
            var before = fighter.getMainDamage();
            Row.upgrade(false);
            gain = fighter.getMainDamage() / before;
            promises.Add(Promise());
        }
        Assert.Equal(["", word + gain.GetKKKString(), ""], promises);

        string Promise() => Row.Object.FindComponentsInChildren<Label>().Select(label => label.Text).FirstOrDefault(text => text.StartsWith(word, StringComparison.Ordinal), "");
    }

    [Fact]
    public void A_skill_is_learnt_with_a_point_and_then_opens_the_next()
    {
        Knight.levelUpTo(11);
        var skills = Knight.GetSkills()!;
        Assert.True(skills[0].getLevel() == 1 && skills[0].CanUpgrade());
        Assert.False(skills[3].IsUnlockInGame());
        MainPanel.instance!.showUpgradeSkillPanel(Knight);
        game.Run(0.5f);
        var disc = game.World.Find<UpgradeSkillView>()!.Object.FindComponentsInChildren<UpgradeSkillButton>().Single(button => button.getData() == skills[0]);
        disc.btnUpgrade.Click();
        game.Run(0.5f);
        var learn = MainPanel.instance.UpgradeSkillDetailPanel!.btnUpgrade;
        Assert.True(learn.enabledExt);
        learn.Click();
        game.Frame(1 / 60f);
        Assert.Equal((2, 0, false), (skills[0].getLevel(), Knight.skillPoint, learn.enabledExt));
    }

    [Fact]
    public void The_hero_whose_skills_were_shown_is_there_again_after_a_look_at_the_levels()
    {
        Data.heroesGroup.AddHeroCard(IDs.HERO_MUSKETEER, 1);
        Data.CurrentGameMode().equipHero(IDs.HERO_MUSKETEER);
        var musketeer = Data.heroesGroup.getHero(IDs.HERO_MUSKETEER)!;
        MainPanel.instance!.showUpgradeSkillPanel(musketeer);
        game.Run(0.5f);
        var panel = game.World.Find<UpgradeSkillPanel>()!;
        panel.ChangeTab(UpgradeSkillPanel.UpgradeSkillTab.Upgrade, null);
        panel.ChangeTab(UpgradeSkillPanel.UpgradeSkillTab.Skill, null);
        Assert.Contains(game.World.Find<UpgradeSkillView>()!.Object.FindComponentsInChildren<UpgradeSkillButton>(), button => button.getData()?.GetOwner() == musketeer);
    }

    [Fact]
    public void The_switch_for_one_tap_tells_its_state_beside_the_knob()
    {
        MainPanel.instance!.showUpgradeSkillPanel(Knight);
        game.Run(0.5f);
        var toggle = game.World.Find<UpgradeSkillView>()!.Object.FindComponentInChildren<CustomToggle>()!;
        toggle.mButton!.Click();
        game.Run(0.5f);
        Assert.True(InstantUpgrade.Instance.IsOn);
        Assert.True(toggle.mTxtObjects[0].Rect.AnchoredPosition.X < 0 && toggle.mButton.Rect.AnchoredPosition.X > 0);
    }
}
