/*
 * Sends clicks and panel sounds to SoundManager as non-battle effects, so they are heard whether
 * or not the battle is shown.
 */
namespace Varrow.Battle;

/// <summary>What buttons and panels sound like.</summary>
public sealed class UiSounds : IUiSounds
{
    public void Click() => Play(SoundIDs.SOUND_UI_BUTTON_CLICK);
    public void PanelOpened() => Play(SoundIDs.SOUND_UI_POPUP_OPEN);
    public void PanelClosed() => Play(SoundIDs.SOUND_UI_POPUP_CLOSE);

    private static void Play(int sound) => SoundManager.instance.PlaySFX(sound, false);
}
