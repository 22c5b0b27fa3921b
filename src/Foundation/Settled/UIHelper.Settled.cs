using System.Numerics;

namespace Varrow.Foundation;

public static partial class UIHelper
{
    /// <summary>Keeps the old sprite when there is no new one.</summary>
    public static Image? setSprite(Image? pImage, Sprite? pSprite)
    {
        if (pImage.Exists() && pSprite != null) pImage.Sprite = pSprite;
        return pImage;
    }

    public static T? setAlpha<T>(T? pGraphic, float pAlpha) where T : Graphic
    {
        if (pGraphic.Exists()) pGraphic.Alpha = pAlpha;
        return pGraphic;
    }

    /// <summary>The width and height in units that the camera shows.</summary>
    public static Vector2 getCameraSize(OrthoCamera pCamera) => pCamera.WorldSize;

    /// <summary>In units of the world.</summary>
    public static Vector2 getSpriteSize(Sprite pSprite) => pSprite.WorldFrame.Size;
}
