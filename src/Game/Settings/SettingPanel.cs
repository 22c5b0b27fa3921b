/*
 * Builds the settings popup: three switches on the left, buttons on the right and the language
 * button below. Build creates the widgets and keeps those that change in fields; ShowData fills
 * them from FreeData and Localization, so it needs Build to have run. Switches write back to
 * FreeData through the setters given to them. Buttons for smaller popups call ReplacePanel, and
 * ShowMain hides the body as long as TopPanel is set.
 */
namespace Varrow.Game;

/// <summary>What the player can switch, and the way to the smaller popups. Those take its place while they are open.</summary>
public sealed class SettingPanel : MyVarrowBasePanel
{
    public static readonly PanelTemplate<SettingPanel> Template = new("SettingPanel");

    private SceneObject mMain = null!;
    private CustomToggle mTglMusic = null!, mTglSFX = null!, mtglNotification = null!;
    private Label mTxtLanguage = null!;
    private Image languageFlag = null!;

    public override void OnAnyChildShow(PanelController panel)
    {
        base.OnAnyChildShow(panel);
        // Comes after the base call, so that ShowMain reads TopPanel as that call leaves it.
        ShowMain();
    }

    public override void OnAnyChildHide(PanelController panel)
    {
        base.OnAnyChildHide(panel);
        ShowMain();
    }

    protected override void Build()
    {
        window = Kit.Popup(Object, new Spot(0, 3, 1160, 670)).Says(Localization.ID.P_TITLE_SETTINGS);
        mMain = window.Object;
        var places = new Column(window.Content.Inset(new Margins(2, 20, 2, 20)), 6);
        var halves = new Row(places.Next(348), 28);
        BuildSwitches(new Column(halves.Next(512), 6).Share(3));
        BuildButtons(new Column(halves.Rest, 14).Share(3));
        // Taken before places.Rest is read, so that the thin line below falls between the upper
        // block and the language button.
        var last = places.Last(96);
        Kit.Round(mMain, places.Rest with { Height = 5 }, KitColors.Tan, 2);
        BuildLanguage(last);
    }

    protected override void ShowData()
    {
        // Show sets the toggle, which may report the value as if it had been switched; the
        // comparison in Switch keeps that from being stored again.
        mTglMusic.Show(FreeData.EnableMusic);
        mTglSFX.Show(FreeData.EnableSFX);
        mtglNotification.Show(FreeData.EnableNotification);
        mTxtLanguage.Text = LanguagePanel.NameOf(Localization.currentLanguage);
        languageFlag.SetIcon(LanguagePanel.FlagOf(Localization.currentLanguage));
    }

    protected override void AfterHiding()
    {
        base.AfterHiding();
        ShowMain();
    }

    private void BuildSwitches(Spot[] places)
    {
        mTglMusic = Switch(0, "icon_music", Localization.ID.MUSIC, static () => FreeData.EnableMusic, static isOn => FreeData.EnableMusic = isOn);
        mTglSFX = Switch(1, "icon_horn", Localization.ID.SOUND, static () => FreeData.EnableSFX, static isOn => FreeData.EnableSFX = isOn);
        mtglNotification = Switch(2, "icon_bell", Localization.ID.NOTIFICATION, static () => FreeData.EnableNotification, static isOn => FreeData.EnableNotification = isOn);

        // Builds one row. The getter and setter are passed in, so the same code serves all three
        // settings; index picks both the place and the row's number.
        CustomToggle Switch(int index, string icon, Localization.ID text, Func<bool> isSet, Action<bool> set)
        {
            var row = Kit.ListRow(mMain, places[index], index);
            var parts = new Row(places[index].Inside.Inset(22, 0), 18);
            Kit.Icon(row.Object, parts.Next(64), icon);
            var toggle = Kit.Switch(row.Object, parts.Last(146).X, 0);
            // With music stored as true, showing true changes nothing, while a click that reports
            // false differs from isSet() and is stored.
            toggle.onValueChanged += isOn => { if (isOn != isSet()) set(isOn); };       // it reports also what it is only shown
            Kit.Words(row.Object, parts.Rest, "", 32).Says(text);
            // A click on the row is passed to the toggle's own button, so both ways of switching
            // run through onValueChanged.
            row.Button.Clicked += () => toggle.mButton!.Click();
            return toggle;
        }
    }

    /// <summary>Violet ones open a popup, blue ones leave the game.</summary>
    private void BuildButtons(Spot[] places)
    {
        var upper = new Row(places[0], 16).Share(2);
        var hasPage = DevSetting.FanPage.Length > 0;
        // Without a fan page the row has one share and lower[1] does not exist, so the community
        // button below must stay behind the same flag.
        var lower = new Row(places[1], 16).Share(hasPage ? 2 : 1);
        Captions.SquareButton(mMain, upper[0], "icon_cloud", Localization.ID.CLOUD_DATA).Clicked += () => ReplacePanel(CloudPanel.Template);
        Captions.SquareButton(mMain, upper[1], "icon_gift", Localization.ID.GIFTCODE).Clicked += () => ReplacePanel(GiftCodePanel.Template);
        Captions.SquareButton(mMain, lower[0], "icon_credits", Localization.ID.CREDIT).Clicked += () => ReplacePanel(CreditPanel.Template);
        if (hasPage)
            Captions.SquareButton(mMain, lower[1], "icon_community", Localization.ID.COMMUNITY, ButtonColor.Blue).Clicked += () => World.Services.Platform.OpenLink(DevSetting.FanPage);

        var feedBack = Kit.BareButton<ExtButton>(mMain, places[2], ButtonColor.Blue, out var face);
        face.Add<RowLayout>(r => (r.Spacing, r.ChildWidth, r.Align) = (18, ChildSize.Preferred, Align.Center));
        // The spot is 0 wide and the row layout goes by preferred widths, so the layout element
        // gives the icon its 72.
        Kit.Icon(face, new Spot(0, 0, 0, 72), "icon_letter").Object.Add<LayoutElement>(e => e.Width = 72);
        Kit.Text(face, new Spot(0, 0, 0, 80), "", 44);
        feedBack.Says(Localization.ID.FEEDBACK).Clicked += OnBtnFeedBack_Pressed;
    }

    /// <summary>Whoever cannot read this screen finds the globe and the flag.</summary>
    private void BuildLanguage(Spot place)
    {
        var button = Kit.BareButton<ExtButton>(mMain, place, ButtonColor.Violet, out var face);
        var parts = new Row(place.Inside.Inset(30, 0), 20);
        Kit.Icon(face, parts.Next(64), "icon_language");
        languageFlag = Kit.Icon(face, parts.Last(78), null);
        // Shared after the globe has taken the left end and the flag the right, so the caption and
        // the language's name split what remains between them.
        var words = parts.Share(2);
        Kit.Text(face, words[0], "", 38, Align.Left);
        button.Says(Localization.ID.LANGUAGE).Clicked += () => ReplacePanel(LanguagePanel.Template);
        // Kept in a field and filled by ShowData, since it names the current language; the caption
        // beside it is bound to a fixed text by Says.
        mTxtLanguage = Kit.Text(face, words[1], "", 38, Align.Right);
    }

    /// <summary>The player's own mail program does the sending.</summary>
    private static void OnBtnFeedBack_Pressed()
    {
        // A false result means that no mail could be started, and a message tells the player. That
        // path needs MainPanel.instance to be set.
        if (!EmailUtils.SendEmailByDefaultApp(EmailUtils.CreateEmailFeedbackSubject(), "", DevSetting.crashEmail, null))
            MainPanel.instance!.ShowMessagePopup(MessagesPopup.CreateNoMailMessage());
    }

    /// <summary>
    /// Derived from TopPanel on each call instead of being switched back and forth, so repeated or
    /// nested calls cannot leave the body in the wrong state.
    /// </summary>
    private void ShowMain() => mMain.SetActive(TopPanel == null);
}
