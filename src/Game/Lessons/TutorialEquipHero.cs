using System.Collections;

namespace Varrow.Game;

/// <summary>A new hero fills a free place.</summary>
public sealed class TutorialEquipHero(int pId) : TutorialController(pId)
{
    public override bool WaitsForKing => false;

    public override IEnumerator IEShow()
    {
        yield return GoToBattle(Localization.ID.P_TITLE_SELECT_HERO);
        if (World.Current.Find<GamePanel>()?.GetEquipHeroHub().GetFreeSlot() is not { } place) yield break;

        TutManager.PauseBattle(true);
        Say(Localization.ID.P_TITLE_SELECT_HERO, place.BtnEquip, Alignment.TopRight);
        yield return Open(place.BtnEquip, Alignment.Top, static () => MainPanel.SelectCharacterPanel, isRound: true);
        var chooser = MainPanel.SelectCharacterPanel!;
        TutManager.LockPanel(chooser);
        chooser.Refresh();      // no cross now
        TutManager.ForgetWords();
        yield return Pause(1);
        yield return Press(chooser.BtnSelect, Alignment.TopRight, window: chooser.window!.Frame);
        TutManager.UnlockPanel(chooser);
        chooser.Close();

        // These words stay until the player closes them: the fight goes on, and the hero can be seen.
        Finish();
        Say(Localization.ID.TUT_EQUIP_HERO_1, null, Alignment.Top);
    }
}
