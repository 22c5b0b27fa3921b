/*
 * Gives callers the character and the animation controller a skill works with.
 */
namespace Varrow.Battle;

public abstract partial class SkillBehavior
{
    public GameCharacterController getCharacter() => mCharacter;

    public AnimationController getAnimationController() => mAnimController;
}
