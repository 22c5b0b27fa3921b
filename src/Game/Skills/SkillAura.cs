using Varrow.Engine;

namespace Varrow.Game;

/// <summary>The glow around a unit while a skill works on it.</summary>
public class SkillAura : Component
{
    public void onPassiveBuff(string pSkinName) { }
    public void sortZOrder(int pOrder) { }
}
