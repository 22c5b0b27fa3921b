/*
 * Looks up a skill's sprite by name; callers must allow for null.
 */
namespace Varrow.Rules;

public sealed partial class GeneralSetting
{
    public Sprite? GetSkillIcon(string pName) => find(pName);
}
