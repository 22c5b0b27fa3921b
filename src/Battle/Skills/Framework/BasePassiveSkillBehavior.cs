namespace Varrow.Battle;

/// <summary>A skill that is never cast. It acts when the battle tells it something, or lends its values to others.</summary>
public abstract class BasePassiveSkillBehavior : SkillBehavior
{
    /// <summary>As the seconds of an effect.</summary>
    protected const float UntilRemoved = DurationEffect.UntilRemoved;

    protected override float onSkillActived() => 0;
    protected override void onSkillCastEventHandle(string pAnimation, string pEvent) { }
    public override bool hasTarget() => false;
}
