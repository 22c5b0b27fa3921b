/*
 * Tells how many seconds an effect still has, and zeroes its time and power together.
 */
namespace Varrow.Battle;

public partial class DurationEffect
{
    public float getSecondsRemain() => mSecondsRemain;

    public void reset() => mSecondsRemain = mEffectPower = 0;
}
