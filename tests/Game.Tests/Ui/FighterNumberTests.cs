/*
 * Compares the numbers printed on the king, upgrade and hero-choice screens with those the battle
 * objects give for the same fighter. The test runner makes a new instance, and so a new game, for
 * each case, and Dispose ends it. Both tests change the game data first, then open a screen, run
 * the game a little and read its labels through Texts. The king's expected values come from Hand,
 * the tap mechanic of the running battle; the hero's come from a fighter fetched after the battle
 * has been reset.
 */
using Varrow.AutoPlay;

namespace Varrow.Game.Tests;

/// <summary>What the screens say of kings and heroes, beside what they do in the fight.</summary>
public sealed class FighterNumberTests : IDisposable
{
    private readonly Playthrough game = RealGame.BeginAt(1, 0);

    private TapMechanic Hand => game.Battle!.tapController.getTapMechanicController()!.getTapMechanic()!;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(IDs.LEADER_KING, IDs.PET_GARLIC)]
    [InlineData(IDs.LEADER_QUEEN, IDs.PET_DOG_3)]
    [InlineData(IDs.LEADER_PRINCE, IDs.PET_TURTLE)]
    [InlineData(IDs.LEADER_PRINCESS, IDs.PET_BIRD)]
    public void A_kings_are_those_of_his_strikes_with_pet_and_artifacts(int id, int pet)
    {
        game.Data.WearArtifact((IDs.ATT_ARTIFACT_KING_DAMAGE, 300), (IDs.ATT_ARTIFACT_MAGICAL_DAMAGE, 40), (IDs.ATT_ARTIFACT_KING_SPECIAL_DAMAGE, 70));
        var king = game.Data.leadersGroup.GetLeader(id)!;
        king.unlock();
        while (game.Data.petsGroup.GetPet(pet)!.rank < 5) game.Data.petsGroup.GetPet(pet)!.RankUp();
        // The loop above ends only when the rank reaches 5, so a pet that could not get there
        // would hang the test.
        king.EquipPet(pet);
        game.Mode.equipKing(id);
        game.Battle!.startGame(game.Mode);
        game.Run(1);

        MainPanel.instance!.ShowCastlePanel();
        MainPanel.instance.LeaderPanel!.SelectLeader(king);
        MainPanel.instance.LeaderPanel.SwitchRightContent(LeaderPanel.LeaderTab.Stat);
        game.Run(0.5f);
        // Least takes the smallest of 50 calls, so a critical strike spoils the value only if all
        // 50 are critical.
        var (strike, special) = (StatSheet.Write(Least(Hand.calcNormalDamage)), StatSheet.Write(Least(Hand.calcUltimateDamage)));
        // Order and count both matter: strike, strike, special, and one more label with either
        // text would fail.
        Assert.Equal([strike, strike, special], Texts(MainPanel.instance.LeaderPanel).Where(text => text == strike || text == special));

        king.levelUpTo(12);
        MainPanel.instance.showUpgradePanel();
        game.Run(0.5f);
        Assert.Contains($"ATK {Least(Hand.calcNormalDamage).GetKKKString()}", Texts(MainPanel.instance.UpgradeSkillPanel!));
    }

    [Fact]
    public void A_hero_marches_with_what_the_choice_has_said()
    {
        game.Data.WearArtifact((IDs.ATT_ARTIFACT_HERO_DAMAGE, 300), (IDs.ATT_ARTIFACT_HP_PERCENTAGE, 40));
        foreach (var hero in game.Data.heroesGroup.mHeroesList)
        {
            if (!hero.isUnlocked()) hero.unlock();
            hero.levelUpTo(12 + hero.getId());
            // The hero of the previous pass is still equipped. With three equipped, this passes 2,
            // 1 and 0, each with -1.
            for (var place = game.Mode.getTotalEquippedHeroes(); place > 0; place--) game.Mode.equipHero(place - 1, -1);
            MainPanel.instance!.ShowSelectHeroPanel();
            var picker = MainPanel.instance.SelectCharacterPanel!;
            picker.SelectHero(hero);
            game.Run(0.5f);
            // Texts is lazy; without ToList the labels would be read after the click below.
            var said = Texts(picker).ToList();
            picker.BtnSelect.Click();
            game.Battle!.resetGame(game.Mode.CurrentStageData);
            var fighter = game.Battle.getHero(hero.getId())!;
            var interval = MathUtils.round(fighter.getAtkSpeed(fighter.getData().getRangeAttack() == null), 2);
            // Except leaves only the expected texts the screen lacks, so a failure names them and
            // further labels do no harm.
            Assert.Equal([], new[] { $"HP {fighter.getMaxHp().GetKKKString()}", $"ATK {fighter.getMainDamage().GetKKKString()}", $"every {NumberText.Of(interval)} s", hero.GetSkills()![0].GetName() }.Except(said));
        }
    }

    /// <summary>Without the luck of a critical one.</summary>
    private static BigNumberAlpha Least(Func<BigNumberAlpha> strike) => Enumerable.Range(0, 50).Min(_ => strike());

    private static IEnumerable<string> Texts(Component screen) => screen.Object.FindComponentsInChildren<Label>().Where(label => label.IsRunning).Select(label => label.Text);
}
