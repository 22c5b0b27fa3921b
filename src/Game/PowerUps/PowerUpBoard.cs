/*
 * Shows name and description of one power-up on a plate that grows with its text. Show stores the
 * power-up, switches the board on or off and refreshes; after that it refreshes itself every
 * second, which keeps text and height current while the mouse rests.
 */
namespace Varrow.Game;

/// <summary>Says over the tray what the power-up under the mouse does: a click would already use it.</summary>
public sealed class PowerUpBoard : DataView
{
    private const float TextWidth = 520, NameHeight = 40, Padding = 18;

    private Label tName = null!, tDescription = null!;
    private PowerUpData? powerUp;

    protected override bool HasData => powerUp != null;

    /// <param name="data">Null: the mouse is on none.</param>
    public void Show(PowerUpData? data)
    {
        powerUp = data;
        Object.SetActive(data != null);
        Refresh();
    }

    protected override void Build()
    {
        Kit.PlumPlate(Object, Spot.Fill());
        tName = Kit.Text(Object, new Spot(0, 0, TextWidth, NameHeight), "", 32, Align.Left);
        tName.Rect.Anchor(0.5f, 1);
        tName.Rect.SetY(-Padding - NameHeight / 2);
        tDescription = Kit.Text(Object, new Spot(0, 0, TextWidth, 130), "", 25, Align.TopLeft);
        tDescription.Rect.Anchor(0.5f, 1);
        // Name and description hang from the top edge, so a new height doesn't move them. This is
        // the middle of a box 130 high, whose top lies at -58, right below the name.
        tDescription.Rect.SetY(-Padding - NameHeight - 65);
        (tDescription.Wraps, tDescription.Tint) = (true, KitColors.PaleViolet);
        EverySecond(Refresh);
    }

    protected override void ShowData()
    {
        tName.Text = powerUp!.GetName();
        tDescription.Text = PowerUpWords.Describe(powerUp);
        // Measured after the text is set: a description 60 high gives 40 + 60 + 36 = 136.
        Object.Rect!.Height = NameHeight + tDescription.TextSize.Y + 2 * Padding;
    }
}
