namespace Varrow.Game;

public sealed partial class MessagesPopup
{
    /// <summary>Shown where something cannot be bought.</summary>
    public static Message CreateComingSoonMessage() => CreateNotice(Localization.Get(Localization.COMING_SOON_INFO));
}
