using Varrow.Engine;

namespace Varrow.Game;

/// <summary>The control bar, which stays at home and in battle. It has no button yet.</summary>
public sealed class UIControlHUD : Component
{
    public static UIControlHUD? instance => World.Current.FindSingleton<UIControlHUD>();

    /// <summary>Whether the bar is to be seen.</summary>
    public bool displayControls { get; set; }

    public void Init() { }
    public void Ready() { }
    public void ReInit() { }

    public void RefreshButtons() { }

    /// <summary>While something else needs all attention.</summary>
    public void LockAllButtons(bool pValue) { }
    public void ActivePowerUpButton(bool pValue) { }

    /// <summary>Flies something from the battlefield to where its currency is shown. It pays when it arrives, whatever happens on the way.</summary>
    public void MoveToCurrencyIcon(int pCurrencyType, SceneObject pWorldObj, Action? pOnFinished) => pOnFinished?.Invoke();
    public void MoveToUpperCenter(SceneObject pWorldObj, Action? pOnFinished) => pOnFinished?.Invoke();

    /// <summary>No currency has its place yet.</summary>
    public void MoveUIParticleToCurrencyIcon(int pCurrencyType, UIFXParticle pFX, Action? pOnFinished, BigNumberAlpha pOffsetAmount) => pOnFinished?.Invoke();

    /// <summary>Shows that a reward was granted.</summary>
    public void ShowRewardFX(RewardInfo? pRewardInfo, SceneObject? pTarget) { }
    public void ShowOffItem(int pGearId, int pAmount, int pRarity) { }
    public void ShowOffItemSet(int pHeroId, int pAmount, int pRarity) { }
}
