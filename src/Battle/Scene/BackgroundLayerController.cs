using System.Numerics;

namespace Varrow.Battle;

/// <summary>One layer of a background. It scrolls at a speed of its own, and its tile is repeated without end.</summary>
public sealed class BackgroundLayerController : Component
{
    public enum LAYER { NORMAL, FORE_GROUND }

    private const int Tiles = 4;

    private readonly List<LayerTile> mTileList = [];
    private Vector3 mOriginPosition;

    /// <summary>In units. Its drawing's left and right edges must join, with the tile's place in the middle between them.</summary>
    public float tileWidth { get; set; } = 19.2f;

    /// <summary>0 stays with the camera like a far sky, 1 stays with the ground.</summary>
    public float velocityX { get; set; }
    public float velocityY { get; set; }
    public LAYER layer { get; set; }

    public void init(OrthoCamera pCamera)
    {
        mOriginPosition = Object.Position;
        var sprites = Object.Children.Select(child => child.Get<SpriteRenderer>()!).ToList();
        mTileList.Clear();
        for (var i = 0; i < Tiles; i++) mTileList.Add(new LayerTile());
        foreach (var sprite in sprites)
        {
            mTileList[0].collect(sprite);
            for (var i = 1; i < Tiles; i++) mTileList[i].collect(copy(sprite));
        }
    }

    /// <summary>The tiles lie around the camera: one behind its own, two ahead. A tile that falls out at one end comes in at the other.</summary>
    public void update(Vector3 pCameraCenter, float pMinCamX, float pMaxCamX)
    {
        var x = mOriginPosition.X + pCameraCenter.X * (1 - velocityX);
        Object.Position = mOriginPosition with { X = x };
        var first = (int)MathF.Floor((pCameraCenter.X - x) / tileWidth) - 1;
        for (var place = first; place < first + Tiles; place++)
        {
            var tile = mTileList[(place % Tiles + Tiles) % Tiles];
            tile.setPosition(place * tileWidth);
            tile.cullingCheck(pMinCamX, pMaxCamX);
        }
    }

    private static SpriteRenderer copy(SpriteRenderer sprite)
    {
        var holder = sprite.World.Create(sprite.Object.Name, sprite.Object.Parent);
        holder.LocalPosition = sprite.Object.LocalPosition;
        holder.LocalScale = sprite.Object.LocalScale;
        return holder.Add<SpriteRenderer>(s =>
        {
            s.Sprite = sprite.Sprite;
            s.Layer = sprite.Layer;
            s.Order = sprite.Order;
            s.Tint = sprite.Tint;
            s.FlipX = sprite.FlipX;
            s.SlicedSize = sprite.SlicedSize;
        });
    }
}
