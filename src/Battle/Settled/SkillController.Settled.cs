/*
 * Hands out the character of the skill controller, which may be null.
 */
namespace Varrow.Battle;

public abstract partial class SkillController
{
    public GameCharacterController? getCharacter() => mCharacter;
}
