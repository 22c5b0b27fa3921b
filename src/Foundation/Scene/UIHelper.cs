/*
 * Sets text and visibility on interface parts that may be missing, and creates objects for the
 * scene. The setters hand their target back, even a missing one, so calls can be nested. New
 * copies pass through resetTransform before their visibility is set.
 */
namespace Varrow.Foundation;

/// <summary>Shortcuts for interfaces. A missing target makes a call do nothing.</summary>
public static partial class UIHelper
{
    public static Label? setText(Label? pLabel, string? pText)
    {
        // A null text becomes an empty one, so the label is cleared.
        if (pLabel.Exists()) pLabel.Text = pText ?? "";
        return pLabel;
    }

    public static T? setVisible<T>(T? pObject, bool pVisible) where T : Component
    {
        if (pObject.Exists()) pObject.Object.SetActive(pVisible);
        return pObject;
    }

    /// <summary>
    /// Reads the object's own switch; a missing target counts as hidden.
    /// </summary>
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
}
