using System.Numerics;

namespace Varrow.Battle;

/// <summary>A way to strike in which the finger draws a trail.</summary>
public abstract class TapTrailController : TapMechanicController
{
    private Trail mMouseTrail = null!;

    public Template<Trail> mouseTrail { get; set; } = null!;

    protected override void init() => mMouseTrail = UIHelper.instantiate(mouseTrail, Object, pVisible: false);

    public void onMove(Vector2 pPosition)
    {
        mMouseTrail.SetActive(true);
        mMouseTrail.Object.Position = new Vector3(pPosition, 0);
    }

    /// <summary>A finger comes down anew; no trail leads to it from the last place. Even a click that strikes nobody is answered.</summary>
    public void onPress(Vector2 pPosition)
    {
        playAttackAnimation();
        onMove(pPosition);
        mMouseTrail.Clear();
    }
}
