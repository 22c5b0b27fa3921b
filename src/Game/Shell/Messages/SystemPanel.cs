/*
 * Keeps messages in a queue and shows the front one in a dialog on a canvas far above the main
 * panel's screens. The front message stays in the queue while it is shown; when its popup has
 * hidden, OnMessagePopupHidden removes it and shows the next. The panel also listens to the log
 * for the first exception, and turns it into a message of the same queue.
 */
namespace Varrow.Game;

/// <summary>
/// Shows messages over all else, one after the other. The first exception of a run is shown too, and the game goes on when
/// that message is closed.
/// </summary>
public sealed partial class SystemPanel : MyVarrowBasePanel, IUpdate
{
    private const int CanvasOrders = 2000, OrdersPerPanel = 10;

    public static readonly Template<SystemPanel> Template = new("SystemPanel", (item, panel) =>
    {
        item.MakeRect().Stretch();
        item.Add<Canvas>(c => (c.HasOwnOrder, c.Order) = (true, CanvasOrders));
        panel.mImgDarkLayer = Kit.Dim(item);
        panel.mImgDarkLayer.HideAtOnce();
    });

    private readonly Queue<MessagesPopup.Message> mMessageQueue = [];
    private DimView mImgDarkLayer = null!;

    public static SystemPanel? instance => World.Current.FindSingleton<SystemPanel>();

    /// <summary>A message waits for an answer: nothing else hears the back key.</summary>
    public bool IsOpen => StackCount > 0;

    public void ShowMessagePopup(MessagesPopup.Message message)
    {
        // Compares objects, not texts: the same message is refused while it waits or is shown, but
        // two messages with equal words both come.
        if (mMessageQueue.Contains(message)) return;
        mMessageQueue.Enqueue(message);
        // One in the queue means that none was showing. Any further message waits until the popup
        // before it hides.
        if (mMessageQueue.Count == 1) ShowMessagePopup();
    }

    /// <summary>The first one that waits.</summary>
    public void ShowMessagePopup()
    {
        if (mMessageQueue.Count == 0) return;
        var popup = CreatePanel(MessagesPopup.Template);
        // Set between creating and pushing, so that the popup has it before it opens.
        popup.comesUnasked = true;
        PushPanelToTop(popup);
        popup.onDidHide += OnMessagePopupHidden;
        // Only looked at, not taken out: the count must tell ShowMessagePopup that one is still on
        // screen.
        popup.InitMessage(mMessageQueue.Peek());
    }

    public override void OnAnyChildShow(PanelController panel) => RefreshOrders();
    public override void OnAnyChildHide(PanelController panel) => RefreshOrders();

    public void Update(float delta)
    {
        mImgDarkLayer.IsShown = IsOpen;
        // The popup decides itself whether it may go, by the allowIgnore of its message.
        if (World.Input.BackPressed) TopPanel?.Back();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // A second panel stops here and never listens to the log.
        if (!World.ClaimSingleton(this)) return;
        World.Log.Caught += OnLogMessageReceived;
        mImgDarkLayer.Button.Clicked += () =>
        {
            // Clicks during the opening or closing movement are ignored.
            if (TopPanel is { IsTransiting: false } top) top.Back();
        };
    }

    protected override void OnDestroy()
    {
        // Does no harm when the handler is already off, as it is after the first exception.
        World.Log.Caught -= OnLogMessageReceived;
        World.LeaveSingleton(this);
        base.OnDestroy();
    }

    private void OnLogMessageReceived(Exception exception, string place)
    {
        // Off at once, so that further exceptions, even ones from showing this message, open
        // nothing.
        World.Log.Caught -= OnLogMessageReceived;
        // It may have been thrown in the middle of anything, even of a panel's opening.
        World.Post(() => ShowMessagePopup(CreateErrorMessage(exception)));
    }

    private MessagesPopup.Message CreateErrorMessage(Exception exception)
    {
        // An exception that was never thrown has no stack trace.
        var trace = exception.StackTrace ?? "";
        return new MessagesPopup.Message
        {
            title = Localization.Get(Localization.ID.FATAL_ERROR),
            content = $"LOG ENTRY: {exception.Message}\n<color=#{KitColors.Secondary.ToHex()}>{trace}</color>",
            yesActionLabel = Localization.Get(Localization.QUIT),
            yesAction = World.Services.Platform.Quit,
            additionalActionLabel = Localization.Get(Localization.ID.EMAIL_US),
            additionalAction = () =>
            {
                var report = EmailUtils.CreateEmailReportContent($"{exception.Message}\n{trace}", FreeData.SyncedUserId);
                // The error is still at the front of the queue, so this notice appears only after
                // it is closed.
                if (!EmailUtils.SendEmailByDefaultApp(EmailUtils.CreateEmailReportSubject(), report, DevSetting.crashEmail, null)) ShowMessagePopup(MessagesPopup.CreateNoMailMessage());
            },
            yesLoses = true,
            isReport = true,
            lockPopup = true,
            allowIgnore = true,
        };
    }

    private void OnMessagePopupHidden()
    {
        // ShowMessagePopup attaches the handler anew. Left on, it would run twice on a popup that
        // is used again, and drop a message unseen.
        GetCachedPanel(MessagesPopup.Template)!.onDidHide -= OnMessagePopupHidden;
        mMessageQueue.Dequeue();
        ShowMessagePopup();
    }

    private void RefreshOrders()
    {
        // A panel of order 1 gets 2000 + 10 + 1 = 2011, which is above the dark layer's canvas at
        // 2000.
        foreach (var panel in panelStack) panel.CanvasOrder = CanvasOrders + panel.PanelOrder * OrdersPerPanel + 1;
        mImgDarkLayer.IsShown = IsOpen;
    }
}
