using System.Numerics;
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>One layer of a background; its tile is repeated without end.</summary>
public sealed class BackgroundLayerController : Component
{
    public enum LAYER { NORMAL, FORE_GROUND }

    public float tileWidth { get; set; } = 19.2f;

    /// <summary>0 stays with the camera like a far sky, 1 stays with the ground.</summary>
    public float velocityX { get; set; }
    public float velocityY { get; set; }
    public LAYER layer { get; set; }

    public void init(OrthoCamera pCamera) => throw new NotImplementedException();
    public void update(Vector2 pCameraCenter, float pMinCamX, float pMaxCamX, float pOffsetY) => throw new NotImplementedException();
    public void setPosition(int pTileIndex, float pStartX, int pStep, int pZindex) => throw new NotImplementedException();
    public void createTiles(int pCount, int pStep) => throw new NotImplementedException();
}
