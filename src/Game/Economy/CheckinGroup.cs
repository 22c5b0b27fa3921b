namespace Varrow.Game;

/// <summary>Counts no days yet.</summary>
public sealed class CheckinGroup(int id) : DataGroup(id)
{
    public void UnlockFeature() { }
    public bool IsFirstDay() => true;
}
