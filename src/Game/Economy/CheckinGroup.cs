/*
 * Gives fixed answers: locked, and on the first day; UnlockFeature changes neither.
 */
namespace Varrow.Game;

/// <summary>Counts no days yet.</summary>
public sealed class CheckinGroup(int id) : DataGroup(id)
{
    public bool Unlocked => false;
    public void UnlockFeature() { }
    public bool IsFirstDay() => true;
}
