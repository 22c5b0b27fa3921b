using System.Numerics;

namespace Varrow.Foundation;

/// <summary>Shortcuts for interfaces. A missing target makes a call do nothing.</summary>
public static class UIHelper
{
    public static Label? setText(Label? pLabel, string? pText)
    {
        if (pLabel.Exists()) pLabel.Text = pText ?? "";
        return pLabel;
    }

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

    public static T? setVisible<T>(T? pObject, bool pVisible) where T : Component
    {
        if (pObject.Exists()) pObject.Object.SetActive(pVisible);
        return pObject;
    }

    public static bool isVisible<T>(T? pObject) where T : Component => pObject.Exists() && pObject.Object.IsActive;

    /// <summary>A copy below the parent, at its origin.</summary>
    public static T instantiate<T>(Template<T> pT, SceneObject? pParent, string? pName = null, bool pVisible = true) where T : Component, new()
    {
        var made = pT.Create(pParent, pName);
        resetTransform(made.Object);
        made.Object.SetActive(pVisible);
        return made;
    }

    public static void resetTransform(SceneObject pObject) => pObject.Reset();
    public static SceneObject createSceneObject(string pName, SceneObject? pParent = null) => World.Current.Create(pName, pParent);

    /// <summary>The width and height in units that the camera shows.</summary>
    public static Vector2 getCameraSize(OrthoCamera pCamera) => pCamera.WorldSize;

    /// <summary>In units of the world.</summary>
    public static Vector2 getSpriteSize(Sprite pSprite) => pSprite.WorldFrame.Size;
}
