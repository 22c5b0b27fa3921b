using Varrow.Engine;

namespace Varrow.Game;

/// <summary>Sorts a unit's pictures and floods them with white.</summary>
public sealed class GameCharacterRenderController : Component
{
    public IRenderer? shadowRender { get; set; }
    public IRenderer[] otherRenderers { get; set; } = [];

    /// <summary>0 the unit's own colours, 1 all white.</summary>
    public void fillPhase(float pValue) => throw new NotImplementedException();
    public void resetCharacter() => fillPhase(0);
    public void fadePhase(float pFromValue, float pToValue, float pDuration) => throw new NotImplementedException();
    public void setZOrder(int pZOrder) => throw new NotImplementedException();
}
