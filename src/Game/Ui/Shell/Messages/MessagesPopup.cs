using Varrow.Engine;

namespace Varrow.Game;

/// <summary>The game's one dialog: a title, a text and up to three buttons.</summary>
public partial class MessagesPopup : MyVarrowBasePanel
{
    public static readonly PanelTemplate<MessagesPopup> Template = new("MessagesPopup", popup => popup.Build());

    public void InitMessage(Message message) { }

    private void Build() => window = Kit.Popup(Object, new Spot(0, 0, 900, 600), "MESSAGE");
}
