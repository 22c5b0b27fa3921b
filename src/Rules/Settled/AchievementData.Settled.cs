/*
 * Exposes the stored mSubmited flag for reading only.
 */
namespace Varrow.Rules;

public sealed partial class AchievementData
{
    public bool Submited => mSubmited.getValue();
}
