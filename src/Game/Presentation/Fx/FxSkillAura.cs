/*
 * Plays a glow at a caster's position and, if there is one, a ground circle in step with it.
 * startFx picks the skin, starts appear and idle on both skeletons, and leaves a routine to queue
 * the disappearance and free the effect.
 */
using System.Collections;
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>The glow under a hero who casts.</summary>
public sealed class FxSkillAura : SkeletalFx
{
    public const string ANIM_APPEAR = "appear", ANIM_DISAPEAR = "disappear", ANIM_IDLE = "idle", ANIM_PASSIVE_ACTIVE = "passiveAuraActive";

    private const int GroundOrder = -10000;
    private const float ShareOfCast = 0.85f, ShortestCast = 0.2f, SecondsToDisappear = 0.5f;

    private static readonly string[] SKINS = ["atk", "def", "ult"];

    /// <summary>The circle on the ground, below everything. It moves like the glow.</summary>
    public Skeleton? circleRender { get; set; }

    public override void updateZOrder(int pZIndex)
    {
        base.updateZOrder(pZIndex);
        if (circleRender != null) circleRender.Order = GroundOrder;
    }

    /// <param name="pSkillType">The skill's attribute 168.</param>
    /// <param name="pCastSeconds">The length of its cast animation.</param>
    public void startFx(GameCharacterController pCharacter, float pSkillType, float pCastSeconds)
    {
        Object.SetActive(true);
        // A routine left from an earlier cast would end the new glow too soon.
        StopRoutines();
        var skin = (int)pSkillType;
        // A skill type outside the skin list falls back to the first skin.
        appear(skeletonAnimation, SKINS[skin >= 0 && skin < SKINS.Length ? skin : 0]);
        if (circleRender != null) appear(circleRender, skeletonAnimation.Skin);
        // A cast of 1 second gives 0.85 seconds; one of 0.1 would give 0.085 and is raised to 0.2.
        StartRoutine(DisappearAfter(Math.Max(pCastSeconds * ShareOfCast, ShortestCast)));
        Object.Position = pCharacter.Object.Position;
        updateZOrder(pCharacter.getCurrentZOrder() + 1);
    }

    private IEnumerator DisappearAfter(float seconds)
    {
        yield return Wait.Seconds(seconds);
        skeletonAnimation.Tracks.Queue(0, ANIM_DISAPEAR, false);
        circleRender?.Tracks.Queue(0, ANIM_DISAPEAR, false);
        // The delay leaves time for the disappear animation.
        free(SecondsToDisappear);
    }

    private static void appear(Skeleton skeleton, string skin)
    {
        skeleton.SetSkin(skin);
        skeleton.Tracks.Set(0, ANIM_APPEAR, false);
        skeleton.Tracks.Queue(0, ANIM_IDLE, true);
    }
}
