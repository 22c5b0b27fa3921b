/*
 * Compares the damage shown on the castle and upgrade screens with what the king's strikes deal in
 * battle. The test equips a leader, a pet and artifacts, starts the battle with them, and asks the
 * tap mechanic for its damage. The same numbers, formatted as the screens do it, must then be
 * found among the visible labels.
 */
using Varrow.AutoPlay;

namespace Varrow.Game.Tests;

/// <summary>What the screens say of a king who has a pet and artifacts, beside what he does in the fight.</summary>
public sealed class KingNumberTests : IDisposable
{
    private readonly Playthrough game = RealGame.BeginAt(1, 0);

    /// <summary>
    /// Looked up anew at each use, because the battle is started again after the king has been
    /// changed.
    /// </summary>
    private TapMechanic Hand => game.Battle!.tapController.getTapMechanicController()!.getTapMechanic()!;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(IDs.LEADER_KING, IDs.PET_GARLIC)]
    [InlineData(IDs.LEADER_QUEEN, IDs.PET_DOG_3)]
    [InlineData(IDs.LEADER_PRINCE, IDs.PET_TURTLE)]
    [InlineData(IDs.LEADER_PRINCESS, IDs.PET_BIRD)]
    public void They_are_those_of_his_strikes(int id, int pet)
    {
        game.Data.WearArtifact((IDs.ATT_ARTIFACT_KING_DAMAGE, 300), (IDs.ATT_ARTIFACT_MAGICAL_DAMAGE, 40), (IDs.ATT_ARTIFACT_KING_SPECIAL_DAMAGE, 70));
        var king = game.Data.leadersGroup.GetLeader(id)!;
        king.unlock();
        while (game.Data.petsGroup.GetPet(pet)!.rank < 5) game.Data.petsGroup.GetPet(pet)!.RankUp();
        king.EquipPet(pet);
        game.Mode.equipKing(id);
        game.Battle!.startGame(game.Mode);
        game.Run(1);

        MainPanel.instance!.ShowCastlePanel();
        MainPanel.instance.LeaderPanel!.SelectLeader(king);
        MainPanel.instance.LeaderPanel.SwitchRightContent(LeaderPanel.LeaderTab.Stat);
        game.Run(0.5f);
        // Of fifty strikes the weakest is taken, so one without a critical hit is enough to get
        // the plain number.
        var (strike, special) = (StatSheet.Write(Least(Hand.calcNormalDamage)), StatSheet.Write(Least(Hand.calcUltimateDamage)));
        Assert.Equal([strike, strike, special], Texts(MainPanel.instance.LeaderPanel).Where(text => text == strike || text == special));

        // The level changes after the first comparison, so the upgrade screen must show a newly
        // worked out number.
        king.levelUpTo(12);
        MainPanel.instance.showUpgradePanel();
        game.Run(0.5f);
        Assert.Contains($"ATK {Least(Hand.calcNormalDamage).GetKKKString()}", Texts(MainPanel.instance.UpgradeSkillPanel!));
    }

    /// <summary>Without the luck of a critical one.</summary>
    private static BigNumberAlpha Least(Func<BigNumberAlpha> strike) => Enumerable.Range(0, 50).Min(_ => strike());

    private static IEnumerable<string> Texts(Component screen) => screen.Object.FindComponentsInChildren<Label>().Where(label => label.IsRunning).Select(label => label.Text);
}
