using System.Collections;

namespace Varrow.Game;

/// <summary>The king strikes where the player clicks. Told when the first enemy has come close.</summary>
public sealed class TutorialTap(int pId) : TutorialController(pId)
{
    private const float Near = 15, SecondsBetweenLooks = 0.2f, MostSeconds = 15;

    public override bool WaitsForKing => false;

    public override IEnumerator IEShow()
    {
        yield return Wait.Seconds(1);
        while (MainPanel.InHome) yield return IEToBattle();
        var end = World.Current.Clock.UnscaledTime + MostSeconds;
        do
        {
            // A question needs its answer.
            TutManager.blockLayer.SetActive(!MainPanel.IsActive);
            yield return Wait.RealSeconds(SecondsBetweenLooks);
        }
        while (MainPanel.IsAsking || !IsEnemyNear() && World.Current.Clock.UnscaledTime < end);

        MainPanel.PopAllPanel();
        TutManager.PauseBattle(true);
        yield return Tell(Localization.ID.TUT_TAP);

        // The click that closes the bubble is the one it asks for.
        TutManager.PauseBattle(false);
        GameManager.instance?.tapController.tapAt(World.Current.Input.Pointer);
        Finish();
    }

    private static bool IsEnemyNear() => GameManager.instance is { } battle && battle.getMyTower(GameCharacterType.ALLIES) is { } king
        && battle.getAliveEnemies().Exists(enemy => MathF.Abs(enemy.Object.Position.X - king.Object.Position.X) < Near);
}
