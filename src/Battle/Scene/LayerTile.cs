/*
 * Keeps a tile's sprites beside the local positions they had when collected, in two lists that
 * share their indices. BackgroundLayerController collects them in init; in each update it calls
 * setPosition before cullingCheck, because the check reads bounds that depend on the new place.
 */
using System.Numerics;

namespace Varrow.Battle;

/// <summary>One copy of a layer's sprites.</summary>
public sealed class LayerTile
{
    private readonly List<SpriteRenderer> objectList = [];
    private readonly List<Vector3> objectListStartPositions = [];

    public void collect(SpriteRenderer pRenderer)
    {
        objectList.Add(pRenderer);
        objectListStartPositions.Add(pRenderer.Object.LocalPosition);
    }

    /// <param name="pStartX">In the layer.</param>
    public void setPosition(float pStartX)
    {
        for (var i = 0; i < objectList.Count; i++)
        {
            // Counted from the start position, so calls do not add up: a sprite collected at 0.5
            // lies at 19.7 whenever pStartX is 19.2.
            var place = objectListStartPositions[i];
            place.X += pStartX;
            if (objectList[i].Object.LocalPosition != place) objectList[i].Object.LocalPosition = place;
        }
    }

    /// <summary>What touches the edge of the picture is still shown.</summary>
    public void cullingCheck(float pMin, float pMax)
    {
        foreach (var sprite in objectList)
        {
            var bounds = sprite.WorldBounds;
            sprite.Enabled = bounds.Max.X >= pMin && bounds.Min.X <= pMax;
        }
    }
}
