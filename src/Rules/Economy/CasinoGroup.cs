namespace Varrow.Rules;

/// <summary>Has no wheel yet.</summary>
public sealed class CasinoGroup(int id) : DataGroup(id)
{
    public bool Unlocked => false;
    public void UnlockFeature() { }
}
