/*
 * Groups the sprite renderers of one layer copy, so that they can be placed by start, step and
 * tile width and checked against a range together.
 */
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>One copy of a layer's sprites.</summary>
public sealed class LayerTile
{
    public void collect(SpriteRenderer pRenderer) => throw new NotImplementedException();
    public void setPosition(float pStartX, int pStep, float pTileWidth, int pZindex) => throw new NotImplementedException();
    public void cullingCheck(float pMin, float pMax) => throw new NotImplementedException();
}
