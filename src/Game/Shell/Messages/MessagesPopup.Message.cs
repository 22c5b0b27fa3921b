using System.Numerics;

namespace Varrow.Game;

public partial class MessagesPopup
{
    /// <summary>What a popup says, and what the player can answer. A button without an action is not shown.</summary>
    public sealed class Message
    {
        public string title = "", content = "";
        public Action? yesAction, noAction;

        /// <summary>Asked each second, for a text that changes while it is read.</summary>
        public Func<string>? contentNow;

        /// <summary>Acts at once; the popup stays.</summary>
        public Action? additionalAction;

        /// <summary>A picture above the text.</summary>
        public Sprite? repImage;

        /// <summary>Empty for the usual words.</summary>
        public string yesActionLabel = "", noActionLabel = "", additionalActionLabel = "";

        /// <summary>Of the window; zero keeps the size that it has.</summary>
        public Vector2 popupSize;

        /// <summary>The popup can be closed without an answer.</summary>
        public bool allowIgnore;

        /// <summary>Nothing but an answer removes the popup.</summary>
        public bool lockPopup;

        /// <summary>Yes takes something from the player: it is red, and no is green.</summary>
        public bool yesLoses;

        /// <inheritdoc cref="MyVarrowBasePanel.isGrave"/>
        public bool isGrave;

        /// <summary>The text is a list of lines to read from the left.</summary>
        public bool isReport;
    }
}
