namespace Varrow.Battle;

public abstract partial class TapMechanicController
{
    /// <summary>What effects of the tap hang on.</summary>
    public SceneObject getEffectParent() => Object;
}
