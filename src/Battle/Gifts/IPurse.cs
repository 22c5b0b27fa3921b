namespace Varrow.Battle;

/// <summary>Where the player sees what he owns, and where all that he gets flies to.</summary>
public interface IPurse
{
    static IPurse? Current => World.Current.FindSingleton<IPurse>();

    /// <summary>Whether the player sees the currency or a change of it.</summary>
    bool IsCurrencyShown(int pId);

    /// <summary>The end is told exactly once, when the object has arrived or cannot fly; at the latest when the game closes.</summary>
    /// <param name="pWorldObj">Lies on the battlefield.</param>
    void MoveToCurrencyIcon(int pCurrencyType, SceneObject pWorldObj, Action? pOnFinished);
    void MoveToUpperCenter(SceneObject pWorldObj, Action? pOnFinished);

    /// <param name="pOffsetAmount">What is on its way, and not counted there yet.</param>
    void MoveUIParticleToCurrencyIcon(int pCurrencyType, UIFXParticle pFX, Action? pOnFinished, BigNumberAlpha pOffsetAmount);

    /// <summary>Shows that a reward was granted.</summary>
    /// <param name="pTarget">Where it comes from.</param>
    void ShowRewardFX(RewardInfo? pRewardInfo, SceneObject? pTarget);
}
