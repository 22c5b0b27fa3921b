/*
 * Shows a title in capitals over a centred paragraph; Init sets both on the window that Build
 * made, so a kept popup can serve one text after another.
 */
namespace Varrow.Game;

/// <summary>A few lines of help.</summary>
public sealed class BasicInfoPopup : MyVarrowBasePanel
{
    public static readonly PanelTemplate<BasicInfoPopup> Template = new("BasicInfoPopup");

    private Label mTxtMessage = null!;

    public void Init(string pTitle, string pMessage)
    {
        window!.Title.Text = pTitle.ToUpperInvariant();
        mTxtMessage.Text = pMessage;
    }

    protected override void Build()
    {
        window = Kit.Popup(Object, new Spot(0, -10, 920, 520));
        var field = window.Content.Inset(new Margins(8, 8, 8, 24));
        Kit.Field(window.Object, field);
        mTxtMessage = Kit.Paragraph(window.Object, field.Inset(22, 20), "", 30, Align.Center);
    }
}
