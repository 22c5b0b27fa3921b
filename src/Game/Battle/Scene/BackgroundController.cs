/*
 * Groups the layers of one background. Backgrounds fills the array from the farthest layer to the
 * nearest, the same order in which their sprites are drawn; until then it is empty, not null.
 */
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>Moves the layers of one background with the camera.</summary>
public sealed class BackgroundController : Component
{
    public bool staticBackground { get; set; }
    public BackgroundLayerController[] layers { get; set; } = [];

    public void setFollowCamera(OrthoCamera pCamera) => throw new NotImplementedException();
    public void setIndex(int pIndex) => throw new NotImplementedException();
    public int getIndex() => throw new NotImplementedException();
}
