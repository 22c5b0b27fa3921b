/*
 * Hands out the toggle's own button, which may be null.
 */
namespace Varrow.Ui;

public partial class CustomToggle
{
    public Button? GetButton() => mButton;
}
