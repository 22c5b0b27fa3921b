/*
 * Hands out the rectangle of the value's text, mTxtValuePro.
 */
namespace Varrow.Game;

public sealed partial class CurrencyShow
{
    public RectArea GetValueRect() => mTxtValuePro.Rect;
}
