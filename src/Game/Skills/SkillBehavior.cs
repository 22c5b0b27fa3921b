namespace Varrow.Game;

/// <summary>A skill in the hands of its unit. There is none yet.</summary>
public abstract class SkillBehavior
{
    /// <summary>What is left of the cooldown, 0 to 1.</summary>
    public abstract float getFillPercentage();
    public abstract float getCooldownSeconds();

    /// <summary>The length of the last cast.</summary>
    public abstract float getCastingSeconds();
    public abstract float GetAttributeValue(int pId);
}
