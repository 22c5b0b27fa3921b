using System.Numerics;

namespace Varrow.Ui;

/// <summary>What a row, a tile or a card of a list is made of.</summary>
public sealed class ViewTemplate<T> : Template<T> where T : DataView, new()
{
    /// <param name="set">What the view must know before it is built.</param>
    public ViewTemplate(string name, float width, float height, Action<T>? set = null) : base(name, (_, view) =>
    {
        set?.Invoke(view);
        view.Make();
    }) =>
        (Size, StartsInactive) = (new Vector2(width, height), true);
}
