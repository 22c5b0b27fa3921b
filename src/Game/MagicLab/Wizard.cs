/*
 * Puts the wizard's animated figure into a framed picture and keeps it moving. Create builds
 * picture, figure and component together; each time the component is enabled, Idle starts and
 * changes the animation after random pauses.
 */
using System.Collections;

namespace Varrow.Game;

/// <summary>He keeps the player company at his cauldron.</summary>
public sealed class Wizard : Component
{
    private const string Stirs = "idle1";
    private const float LeastSeconds = 5, MostSeconds = 13;

    private static readonly string[] mWizardAnims = [Stirs, "idle2", "idle3"];

    private SkeletonGraphic mWizardModel = null!;

    /// <summary>Then he only stirs.</summary>
    private bool isAtWork;

    /// <summary>In his picture, at the left of the lab's window.</summary>
    public static Wizard Create(SceneObject window, bool isAtWork = false)
    {
        var picture = Kit.Picture(window, new Spot(-624, 84, 396, 600), IDs.RARITY_RARE);
        return picture.Object.Add<Wizard>(wizard =>
        {
            // Both fields are set inside the Add callback because Idle, started by OnEnable, needs
            // the figure in its first step.
            wizard.mWizardModel = Kit.Figure(picture.Object, 0, -300, "wizard");
            wizard.isAtWork = isAtWork;
        });
    }

    protected override void OnEnable() => StartRoutine(Idle());

    private IEnumerator Idle()
    {
        while (true)
        {
            mWizardModel.Play(isAtWork ? Stirs : mWizardAnims[World.Random.Int(0, mWizardAnims.Length)], true);
            // Real seconds, so the pause of 5 to 13 seconds doesn't depend on the game's speed.
            yield return Wait.RealSeconds(World.Random.Float(LeastSeconds, MostSeconds));
        }
    }
}
