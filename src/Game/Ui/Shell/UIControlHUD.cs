using Varrow.Engine;

namespace Varrow.Game;

/// <summary>The control bar. It has no button yet.</summary>
public class UIControlHUD : Component
{
    public static UIControlHUD? instance => World.Current.FindSingleton<UIControlHUD>();

    public void Init() { }
    public void Ready() { }
    public void ReInit() { }

    /// <summary>No currency has its place yet.</summary>
    public void MoveUIParticleToCurrencyIcon(int pCurrencyType, UIFXParticle pFX, Action? pOnFinished, BigNumberAlpha pOffsetAmount) => pOnFinished?.Invoke();
}
