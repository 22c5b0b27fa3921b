/*
 * Slides a plate with a hero, a piece of gear and an amount into view, holds it there and takes it
 * out again. Init fills the plate; Play then switches the object on and starts the motion from its
 * beginning. The event at the end of the motion switches the object off and calls what was given
 * to Play.
 */
using System.Numerics;

namespace Varrow.Game;

/// <summary>Gear that a hero has just got: it slides in from the right and out again.</summary>
public sealed class ShowOffNewItem : Component
{
    private const string ShowOff = "itemShowOff", End = "end";
    private const float Outside = 320, Width = 206, Height = 100, Side = 64;

    public static readonly Template<ShowOffNewItem> Template = new("ShowOffNewItem", (item, view) => view.Build()) { Size = new Vector2(Width, Height), StartsInactive = true };

    /// <summary>
    /// The plate is in after 0.3 seconds, stands until 1.95 and is out at 2.2, when the event
    /// fires. The track finds its target by the name "Plate", so Build has to give the same name.
    /// </summary>
    private static readonly AnimatorData Motion = new(new AnimatorState("rest", 0), new AnimatorState(ShowOff, 2.2f)
    {
        Tracks = [new ClipTrack("Plate", ClipChannel.X, new(0, Outside), new(0.3f, 0, Easing.OutBack), new(1.95f, 0), new(2.2f, Outside, Easing.InQuad))],
        Events = [new MotionEvent(2.2f, End)],
    });

    private TileView hero = null!, gear = null!;
    private Label mTxtAmount = null!;
    private Animator mFXAnim = null!;
    private Action? mOnFinished;

    public void Init(EquipmentData item, int amount, int rarity)
    {
        var count = NumberText.Of(amount);
        if (item.GetOwner() is not { } owner)
        {
            mTxtAmount.Text = "NULL " + count;
            return;
        }
        hero.Show(owner.GetIcon(), owner.rarity);
        gear.Show(item.GetIcon(rarity), rarity);
        mTxtAmount.Text = "x" + count;
    }

    /// <param name="onFinished">Called when it is out of sight again.</param>
    public void Play(Action? onFinished)
    {
        mOnFinished = onFinished;
        Object.SetActive(true);
        mFXAnim.Rebind();
        mFXAnim.Play(ShowOff);
    }

    protected override void OnCreate() => mFXAnim.Signalled += _ =>
    {
        // Switched off before the callback runs: if the callback calls Play again, the new showing
        // stays visible.
        Object.SetActive(false);
        mOnFinished?.Invoke();
    };

    private void Build()
    {
        var plate = Kit.PlumPlate(Object, new Spot(0, 0, Width, Height)).Object;
        plate.Name = "Plate";
        hero = Kit.Portrait(plate, -58, 6, Side, 0, "");
        gear = Kit.Tile(plate, 16, 6, Side, 0, "");
        mTxtAmount = Kit.Text(plate, new Spot(74, -4, 56, 40), "", 28);
        mFXAnim = Object.Add<Animator>(a => (a.Data, a.IsUnscaled) = (Motion, true));
    }
}
