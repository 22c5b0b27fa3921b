/*
 * Plays whole battles and checks the hero slots, the menu and battle buttons and the boss button
 * against them. xUnit builds the class anew for every test case, so each one gets its own game,
 * which the constructor runs for three seconds and Dispose ends. The tests change the battle
 * through GameManager and GameData or by clicking, let game time pass with Run, RunUntil or Frame,
 * and then read the state again. Both managers are reached through static accessors, so Battle,
 * Mode and Shown make sense only while the game field is alive.
 */
using Varrow.AutoPlay;

namespace Varrow.Game.Tests;

/// <summary>In the real game, from its start.</summary>
public sealed class BattleControlTests : IDisposable
{
    private readonly Playthrough game = RealGame.BeginAt(1, 0);

    public BattleControlTests()
    {
        game.Run(3, 0.05f);
    }

    public void Dispose() => game.Dispose();

    private static GameManager Battle => GameManager.instance!;
    private static GameModeData Mode => GameData.getInstance().CurrentGameMode();
    /// <summary>
    /// Searched again at each read, because unlocking or equipping a hero changes which slots are
    /// active. Hidden slots are left out, so the length of the array is part of what the tests
    /// compare.
    /// </summary>
    private HeroEquipSlot[] Shown => [.. game.World.Find<EquipHeroHub>()!.Object.FindComponentsInChildren<HeroEquipSlot>().Where(slot => slot.Object.IsActive)];

    [Fact]
    public void Heroes_stand_side_by_side_with_one_free_place_while_somebody_is_left()
    {
        Assert.Equal([true, true], Shown.Select(slot => slot.isEquipped()));
        // Two heroes become free to equip, yet only one empty slot is added, not one for each.
        foreach (var id in (int[])[IDs.HERO_WITCH, IDs.HERO_LION]) GameData.getInstance().heroesGroup.getHero(id)!.unlock();
        Assert.Equal([true, true, false], Shown.Select(slot => slot.isEquipped()));

        Mode.equipHero(4, IDs.HERO_LION);           // two places between them stay empty
        Battle.refreshEquip(false);
        Assert.Equal([true, true, true, false], Shown.Select(slot => slot.isEquipped()));
        // The witch fills one of the gaps. Now nobody is left to equip, so the free slot goes too:
        // four filled ones and no fifth.
        Mode.equipHero(2, IDs.HERO_WITCH);
        Battle.refreshEquip(false);
        Assert.Equal([true, true, true, true], Shown.Select(slot => slot.isEquipped()));
    }

    [Fact]
    public void One_button_leads_home_and_one_back_into_the_same_battle()
    {
        // The battle is remembered before the trip home, so that Assert.Same can tell the same
        // battle from a new one that merely runs as well.
        var (main, bar, battle) = (MainPanel.instance!, UIControlHUD.instance!, Battle);
        bar.BtnMenu.Click();
        game.Run(0.1f, 0.05f);
        Assert.Equal((true, true, false), (main.InHome, bar.BtnBattle.Object.IsActiveInScene, bar.BtnMenu.Object.IsActive));
        bar.BtnBattle.Click();
        game.Run(0.1f, 0.05f);
        Assert.Equal((true, true, false), (main.InBattle, bar.BtnMenu.Object.IsActiveInScene, bar.BtnBattle.Object.IsActive));
        Assert.Same(battle, Battle);
        Assert.True(battle.isGameRunning());
    }

    [Fact]
    public void A_press_on_a_hero_casts_once()
    {
        var casts = 0;
        TGame.addListener<CharacterUseSkillEvent>(_ => casts++);
        var skill = Battle.getAlliesEquipManager().getSlotForId(IDs.HERO_KNIGHT)!.getCharacter()!.getSkillController()!.getSkillByIndex(0)!;
        // No time passes between the two rounds, so the second press meets a skill that is still
        // cooling down. With the two heroes of the start that makes four clicks and two casts.
        for (var i = 0; i < 2; i++)
            foreach (var slot in Shown) slot.Object.FindComponentsInChildren<ExtButton>().Single(button => button.Object.IsActiveInScene).Click();
        Assert.Equal(Shown.Count(slot => slot.isEquipped()), casts);
        Assert.True(skill.getCooldownSeconds() > 1);
    }

    [Theory]
    [InlineData(1, false, 1)]
    [InlineData(2, false, 0)]
    [InlineData(1, true, 0)]
    public void A_press_on_a_stunned_hero_waits_for_him_but_not_for_long_nor_for_the_next_fight(float secondsOfStun, bool isFightOver, int casts)
    {
        var heard = 0;
        TGame.addListener<CharacterUseSkillEvent>(_ => heard++);
        var hero = Battle.getAlliesEquipManager().getSlotForId(IDs.HERO_KNIGHT)!.getCharacter()!;
        // If the stun did not take hold, the knight would cast during the clicks and be counted
        // among the others.
        Assert.True(hero.onBlocked(secondsOfStun));
        foreach (var slot in Shown) slot.Object.FindComponentsInChildren<ExtButton>().Single(button => button.Object.IsActiveInScene).Click();
        // Heroes who are not stunned cast during the click itself. Taking their number away leaves
        // only casts that came later.
        var others = heard;
        if (isFightOver) Battle.poolsManager.freeAllEnemies();
        // Three seconds outlast both stuns. After one second the waiting press still casts; after
        // two it has lapsed, although the knight is free again; and when the enemies are gone it
        // is dropped even after one.
        game.Run(3, 0.05f);
        Assert.Equal(casts, heard - others);
    }

    /// <summary>In the first second of a wave it sleeps.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_early_press_calls_the_boss_unless_it_is_one_too_many_to_leave_him(bool isLeaving)
    {
        // The controller is inactive until a stage has a boss, so the search has to include
        // inactive objects.
        var boss = game.World.Find<ButtonBossFightController>(includeInactive: true)!;
        var mouse = new Mouse(game);
        Mode.CurrentStageData.jumpStage(12);
        Battle.startFightBossNow();
        // Long enough for the button to wake, so that the click below really leaves the boss.
        game.Run(4, 0.05f);
        boss.btnFightOrLeave.Click();
        Assert.True(Mode.isBossLeave());
        game.RunUntil(static () => !Mode.CurrentStageData.isBossWave());
        if (!isLeaving)
        {
            // Ending this wave while the button is awake starts another one in which it sleeps
            // again. Without this step the early press would fall into the wave that follows
            // directly on leaving.
            game.RunUntil(() => boss.btnFightOrLeave.enabledExt);
            Battle.poolsManager.freeAllEnemies();
            game.Frame(0.05f);
        }
        MainPanel.instance!.SetActive(false);       // with the news that lie over the button
        var place = mouse.PlaceOf(boss.btnFightOrLeave);
        // The button must be asleep and still be the topmost thing under the mouse; otherwise the
        // click would prove nothing about early presses.
        Assert.Equal((false, boss.btnFightOrLeave), (boss.btnFightOrLeave.enabledExt, mouse.Under(place)?.GetAbove<ExtButton>()));
        mouse.Click(place);
        Assert.False(Mode.CurrentStageData.isBossWave());
        // An early press is acted on only when the button wakes, so the stage is read after that
        // moment. It calls the boss in the later wave, but not right after leaving him.
        game.RunUntil(() => boss.btnFightOrLeave.enabledExt);
        Assert.Equal(!isLeaving, Mode.CurrentStageData.isBossWave());
    }

    [Fact]
    public void Who_calls_the_boss_after_a_lost_wave_meets_him_in_the_next()
    {
        var boss = game.World.Find<ButtonBossFightController>(includeInactive: true)!;
        Mode.CurrentStageData.jumpStage(12);
        // Set before the wave starts, so that it is one without the boss and the button offers the
        // fight.
        Mode.setBossLeave();
        Battle.startWave(Mode.CurrentStageData, false);
        game.RunUntil(() => boss.btnFightOrLeave.enabledExt);
        Battle.onTowerDestroy(GameCharacterType.ALLIES);
        game.Run(1);
        boss.btnFightOrLeave.Click();
        // The click does not cut the lost wave short. The wish is kept, and the boss comes with
        // the next wave, for which twelve seconds are enough.
        Assert.True(Battle.isGameState(GAME_STATE.LOST));
        game.Run(12, 0.05f);
        Assert.True(Battle.isFightingBoss());
    }

    [Fact]
    public void The_boss_button_leads_into_the_fight_and_out_but_not_twice_at_once()
    {
        var boss = game.World.Find<ButtonBossFightController>(includeInactive: true)!;
        Assert.False(boss.Object.IsActive);
        Mode.CurrentStageData.jumpStage(12);          // the first stages have none
        Battle.startFightBossNow();
        Assert.Equal((true, false), (boss.Object.IsActive, boss.btnFightOrLeave.enabledExt));
        Assert.StartsWith("LEAVE", boss.btnFightOrLeaveCaptain.Text, StringComparison.Ordinal);
        // Just over the first second, in which the button sleeps.
        game.Run(1.2f, 0.05f);
        Assert.True(boss.btnFightOrLeave.enabledExt);
        boss.btnFightOrLeave.Click();
        // The button is disabled within the click itself, so a second click cannot follow at once.
        Assert.False(boss.btnFightOrLeave.enabledExt);
        Assert.True(Mode.isBossLeave());
        game.RunUntil(() => boss.btnFightOrLeave.enabledExt);
        Assert.StartsWith("FIGHT", boss.btnFightOrLeaveCaptain.Text, StringComparison.Ordinal);
        // Prestige leads back to stages without a boss: the button hides and the progress of the
        // wave is empty at once, with no frame in between.
        Battle.prestige();
        Assert.Equal((false, 0f), (boss.Object.IsActive, game.World.Find<WaveHub>()!.waveProgress!.Value));
    }
}
