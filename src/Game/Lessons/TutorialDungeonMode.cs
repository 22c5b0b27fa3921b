/*
 * Leads the player from wherever he is through the battle gate into the first dungeon level.
 * Whoever has used a ticket or completed that dungeon is finished at once. Otherwise each panel
 * must be open before the next button is shown.
 */
using System.Collections;

namespace Varrow.Game;

/// <summary>The first floor of the dungeon.</summary>
public sealed class TutorialDungeonMode(int pId) : TutorialController(pId)
{
    public override bool LeadsHome => true;

    /// <summary>By himself. Within hours all tickets are back, but what he has won stays.</summary>
    private static bool HasBeenThere => GameData.arenaGroup.GetTotalTicket(IDs.MODE_DUNGEON) < Constants.MAXIMUM_TICKET || GameData.arenaGroup.GetDungeon(0) is { IsCompleted: true };

    public override IEnumerator IEShow()
    {
        if (HasBeenThere)
        {
            Finish();
            yield break;
        }
        yield return Tell(Localization.ID.TUT_DUNGEON_1);
        MainPanel.PopAllPanel();
        if (MainPanel.InBattle) yield return IEBackHome();
        yield return Open(UIControlHUD.BtnBattleGate, Alignment.TopRight, static () => MainPanel.BattleGatePanel);

        var gate = MainPanel.BattleGatePanel!;
        TutManager.LockPanel(gate);
        yield return Open(gate.DungeonMode.BtnEnter, Alignment.TopLeft, () => gate.BattleModePanel);
        TutManager.UnlockPanel(gate);
        // The gate is already unlocked here, so leaving early keeps nothing locked; the lesson
        // just stays unfinished.
        if (gate.BattleModePanel!.GetFirstLevel() is not { } floor) yield break;
        yield return Press(floor.BtnEnter, Alignment.TopLeft);
        Finish();
    }
}
