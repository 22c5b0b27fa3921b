using System.Collections;

namespace Varrow.Game;

/// <summary>The way home ends the journey and pays for it. Whoever would rather march on for a while knows the way from now on.</summary>
public sealed class TutorialPrestige(int pId) : TutorialController(pId)
{
    public override IEnumerator IEShow()
    {
        yield return GoToBattle(Localization.ID.FEATURE_ABOUT_2);
        Say(Localization.ID.TUT_PRESTIGE_1, UIControlHUD.BtnPrestige, Alignment.Top);
        yield return Open(UIControlHUD.BtnPrestige, Alignment.Right, static () => MainPanel.GoHomePanel);

        var panel = MainPanel.GoHomePanel!;
        Say(Localization.ID.TUT_PRESTIGE_2, panel.btnDoubleReward, Alignment.Right);
        yield return Focus(panel.btnGoHome, Alignment.BotLeft, window: panel.window!.Frame);
        yield return Until(() => !IsOpen(panel));
        Finish();
    }
}
