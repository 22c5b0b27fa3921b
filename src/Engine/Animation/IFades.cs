namespace Varrow.Engine;

/// <summary>Something that can be made transparent.</summary>
public interface IFades
{
    /// <summary>0 is unseen, 1 is full.</summary>
    float Alpha { get; set; }
}
