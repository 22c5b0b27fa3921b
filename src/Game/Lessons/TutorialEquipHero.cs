using System.Collections;

namespace Varrow.Game;

/// <summary>A new hero fills a free place.</summary>
public sealed class TutorialEquipHero(int pId) : TutorialController(pId)
{
    public override IEnumerator IEShow()
    {
        MainPanel.PopAllPanel();
        if (MainPanel.InHome) yield return IEToBattle();
        if (World.Current.Find<GamePanel>()?.GetEquipHeroHub().GetFreeSlot() is not { } place) yield break;

        TutManager.PauseBattle(true);
        yield return Open(place.BtnEquip, Alignment.Top, static () => MainPanel.SelectCharacterPanel, isRound: true);
        yield return Pause(1);
        yield return Press(MainPanel.SelectCharacterPanel!.BtnSelect, Alignment.TopRight);

        // It stays until the player closes it: the fight goes on, and the hero can be seen.
        Finish();
        Say(Localization.ID.TUT_EQUIP_HERO_1, null, Alignment.Top);
    }
}
