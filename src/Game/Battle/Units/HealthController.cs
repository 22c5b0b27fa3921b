/*
 * Stands for one unit's hit points and drives the HpProgress bar above it.
 * GameCharacterController.onCreate adds it to the unit's object, and WaveHpController adds up
 * getHp and getMaxHp over the enemies for the wave's bar. As getHp keeps its value after a lethal
 * hit, whoever sums or compares hit points must also check that the unit is alive.
 */
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>A unit's hit points, and the bar that shows them.</summary>
public sealed class HealthController : Component
{
    /// <summary>
    /// May be null, so a unit can have hit points without a bar.
    /// </summary>
    public HpProgress? hpProgress { get; set; }

    public HealthController init(GameCharacterController pCharacter) => throw new NotImplementedException();

    /// <summary>A lethal hit leaves it as it was: ask <see cref="isOutOfHp"/>.</summary>
    public BigNumberAlpha getHp() => throw new NotImplementedException();
    /// <summary>
    /// WaveHpController sums this when a wave begins and keeps the sum, so a later change doesn't
    /// reach the wave's bar until refreshHp(true) runs again.
    /// </summary>
    public BigNumberAlpha getMaxHp() => throw new NotImplementedException();
    public float getHpPercentage() => throw new NotImplementedException();
    public bool isOutOfHp() => throw new NotImplementedException();
    public bool isLostHp() => throw new NotImplementedException();

    public void setHp(BigNumberAlpha pHp) => throw new NotImplementedException();

    /// <summary>True for a heavy hit that the unit survives.</summary>
    public bool subtractHp(BigNumberAlpha pDamage) => throw new NotImplementedException();
    public void addHp(BigNumberAlpha pHp, bool pShowEffect) => throw new NotImplementedException();
    public void addHpQuantity(BigNumberAlpha pQuantity) => throw new NotImplementedException();
    public void addHpPercentage(BigNumberAlpha pPercentage) => throw new NotImplementedException();
    public void healQuantity(BigNumberAlpha pQuantity) => throw new NotImplementedException();
    public void healPercentage(BigNumberAlpha pPercentage) => throw new NotImplementedException();
    public void resetData(BigNumberAlpha pMaxHp, bool pAddToCurrent) => throw new NotImplementedException();
    public void refresh() => throw new NotImplementedException();
    public void onManagedUpdate(float pSecondsElapsed) => throw new NotImplementedException();
    public void updateHpProgressColor(GameCharacterType pCharType) => throw new NotImplementedException();
    public void setProgressVisible(bool pVisible) => throw new NotImplementedException();
}
