using System.Numerics;

namespace Varrow.Ui;

/// <summary>What a row, a tile or a card of a list is made of.</summary>
public sealed class ViewTemplate<T> : Template<T> where T : DataView, new()
{
    public ViewTemplate(string name, float width, float height) : base(name, static (_, view) => view.Make()) =>
        (Size, StartsInactive) = (new Vector2(width, height), true);
}
