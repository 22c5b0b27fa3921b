using System.Collections;
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>The base of the game's screens and popups: it sounds, and its window grows and shrinks.</summary>
public class MyVarrowBasePanel : PanelController
{
    public bool enableSFX = true;

    /// <summary>What moves when the panel comes and goes.</summary>
    public WindowView? window;

    public MyVarrowBasePanel() => enableFXTransition = true;

    protected override IEnumerator IE_ShowFX() => Wait(window?.Open());
    protected override IEnumerator IE_HideFX() => Wait(window?.Leave());

    protected override void BeforeShowing()
    {
        base.BeforeShowing();
        if (enableSFX) SoundManager.instance.PlaySFX(SoundIDs.SOUND_UI_POPUP_OPEN, false);
    }

    protected override void BeforeHiding()
    {
        base.BeforeHiding();
        if (enableSFX) SoundManager.instance.PlaySFX(SoundIDs.SOUND_UI_POPUP_CLOSE, false);
    }

    private static IEnumerator Wait(Tween? motion)
    {
        while (motion is { IsOver: false }) yield return null;
    }
}
