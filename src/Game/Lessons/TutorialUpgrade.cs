/*
 * Stops the battle, opens the upgrade panel and waits until one hero has gained a level. The panel
 * stays locked meanwhile, and the manager unlocks it at the end.
 */
using System.Collections;

namespace Varrow.Game;

/// <summary>Gold makes everybody stronger.</summary>
public sealed class TutorialUpgrade(int pId) : TutorialController(pId)
{
    public override IEnumerator IEShow()
    {
        yield return GoToBattle(Localization.ID.TUT_UPGRADE_CHARACTER_1);
        TutManager.PauseBattle(true);

        Say(Localization.ID.TUT_UPGRADE_CHARACTER_1, UIControlHUD.BtnUpgrade, Alignment.TopLeft);
        yield return Open(UIControlHUD.BtnUpgrade, Alignment.Left, static () => MainPanel.UpgradeSkillPanel);

        var panel = MainPanel.UpgradeSkillPanel!;
        TutManager.LockPanel(panel);
        if (panel.GetUpgradableHero() is not { } row) yield break;
        var hero = row.Data!.getHeroData()!;
        var level = hero.getLevel();
        Say(Localization.ID.TUT_UPGRADE_CHARACTER_2, row.btnUpgrade, Alignment.Bot);
        yield return Focus(row.btnUpgrade, Alignment.Right);
        // Measured against the level before the hand came: from 4, the lesson ends at 5 or above.
        yield return Until(() => hero.getLevel() > level);
        Finish();
    }
}
