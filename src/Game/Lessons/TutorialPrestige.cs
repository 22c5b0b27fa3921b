using System.Collections;

namespace Varrow.Game;

/// <summary>The way home ends the journey and pays for it.</summary>
public sealed class TutorialPrestige(int pId) : TutorialController(pId)
{
    public override IEnumerator IEShow()
    {
        yield return GoToBattle(Localization.ID.FEATURE_ABOUT_2);
        Say(Localization.ID.TUT_PRESTIGE_1, UIControlHUD.BtnPrestige, Alignment.Top);
        yield return Open(UIControlHUD.BtnPrestige, Alignment.Right, static () => MainPanel.GoHomePanel);

        var panel = MainPanel.GoHomePanel!;
        TutManager.LockPanel(panel);
        Say(Localization.ID.TUT_PRESTIGE_2, panel.btnGoHome, Alignment.Top);
        yield return Press(panel.btnGoHome, Alignment.Left);
        TutManager.UnlockPanel(panel);
        panel.Close();
        Finish();
    }
}
