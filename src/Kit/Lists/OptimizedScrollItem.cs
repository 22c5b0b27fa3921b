namespace Varrow.Ui;

/// <summary>A row of a recycling list: it shows one entry after another.</summary>
public class OptimizedScrollItem : Component
{
    /// <summary>The entry that it shows; -1 for none.</summary>
    protected int mIndex = -1;

    public int GetIndex() => mIndex;

    public virtual void UpdateContent(int pIndex) => mIndex = pIndex;
}
