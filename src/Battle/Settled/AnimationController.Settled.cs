/*
 * Small operations on mAnimation that also work without one: clearing its tracks, finding the
 * effect bone, switching it on or off.
 */
using System.Numerics;

namespace Varrow.Battle;

public sealed partial class AnimationController
{
    public void clearAnimationState() => mAnimation?.Tracks.Clear();

    /// <summary>
    /// Zero stands for a missing animation as well as a missing bone.
    /// </summary>
    public Vector3 getSkillFxPosition() => mAnimation?.HasBone(EffectBone) == true ? new Vector3(mAnimation.BonePosition(EffectBone), 0) : Vector3.Zero;

    public void enable(bool pValue)
    {
        if (mAnimation != null) mAnimation.Enabled = pValue;
    }
}
