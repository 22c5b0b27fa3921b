/*
 * Shows a glow, and a circle if there is one, for most of a skill's casting time. startFx picks
 * the skin, plays the appearance followed by the idle loop, and schedules both the disappearance
 * and the release. Glow and circle get the same animations, but the circle keeps its own fixed
 * draw order.
 */
using System.Collections;

namespace Varrow.Battle;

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

    /// <summary>The skill has just been cast.</summary>
    public void startFx(GameCharacterController pCharacter, SkillBehavior pSkill)
    {
        Object.SetActive(true);
        // Ends the wait of an earlier cast, which could otherwise make the new glow disappear too
        // soon.
        StopRoutines();
        var skin = (int)pSkill.GetAttributeValue(IDs.ATT_SKILL_TYPE);
        // A type outside the list, such as 3, falls back to "atk".
        appear(skeletonAnimation, SKINS[skin >= 0 && skin < SKINS.Length ? skin : 0]);
        if (circleRender != null) appear(circleRender, skeletonAnimation.Skin);
        // A cast of 2 seconds fades at 1.7 and is freed at 2.2; one of 0.1 fades at 0.2 and is
        // freed at 0.7.
        var seconds = Math.Max(pSkill.getCastingSeconds() * ShareOfCast, ShortestCast);
        StartRoutine(DisappearAfter(seconds));
        free(seconds + SecondsToDisappear);
        Object.Position = pCharacter.getFigurePosition();
        updateZOrder(pCharacter.getCurrentZOrder() + 1);
    }

    private IEnumerator DisappearAfter(float seconds)
    {
        yield return Wait.Seconds(seconds);
        play(ANIM_DISAPEAR);
        circleRender?.Tracks.Set(0, ANIM_DISAPEAR, false);
    }

    private static void appear(Skeleton skeleton, string skin)
    {
        skeleton.SetSkin(skin);
        skeleton.Tracks.Set(0, ANIM_APPEAR, false);
        skeleton.Tracks.Queue(0, ANIM_IDLE, true);
    }
}
