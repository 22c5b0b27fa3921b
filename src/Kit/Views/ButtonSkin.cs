namespace Varrow.Ui;

/// <summary>Shows the state of a button: pressed, its face sinks onto the lip; disabled, all of it is grey.</summary>
public sealed class ButtonSkin : Component
{
    /// <summary>The lip's part of the height.</summary>
    private const float Lip = 0.07f;

    private ButtonColor color;

    /// <summary>Holds everything that lies on the button.</summary>
    public RectArea Face { get; set; } = null!;

    public ButtonColor Color
    {
        get => color;
        set
        {
            color = value;
            Show();
        }
    }

    protected override void OnCreate()
    {
        Get<ExtButton>()!.StateChanged += Show;
        Show();
    }

    private void Show()
    {
        if (Get<ExtButton>() is not { Target: Image plate } button) return;
        var shown = button.LooksEnabled ? color : ButtonColor.Grey;
        var name = shown switch
        {
            ButtonColor.Gold => "button_gold",
            ButtonColor.Green => "button_green",
            ButtonColor.Blue => "button_blue",
            ButtonColor.Violet => "button_violet",
            ButtonColor.Red => "button_red",
            _ => "button_grey",
        };
        plate.Grey = 0;
        plate.Sprite = Kit.FindSprite(button.IsHeldDown ? name + "_pressed" : name);
        var height = Face.Size.Y;
        Face.SetY(height * (button.IsHeldDown ? 0 : Lip / 2));
    }
}
