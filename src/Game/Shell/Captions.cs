namespace Varrow.Game;

/// <summary>Puts the game's words on the widgets of the kit, in the player's language.</summary>
public static class Captions
{
    /// <summary>A price button needs its words from the start: they share the room with the price.</summary>
    public static BuyButtonTMP PriceButton(SceneObject parent, Spot spot, Localization.ID text, string icon, ButtonColor color = ButtonColor.Green) =>
        Kit.PriceButton(parent, spot, Localization.Get(text).ToUpperInvariant(), icon, "", color).Says(text);

    public static ExtButton SquareButton(SceneObject parent, Spot spot, string icon, Localization.ID text, ButtonColor color = ButtonColor.Violet) =>
        Kit.SquareButton(parent, spot, icon, "-", color).Says(text);

    public static TabView[] Tabs(SceneObject parent, Spot page, params ReadOnlySpan<(string Icon, Localization.ID Name)> tabs)
    {
        var icons = new (string, string)[tabs.Length];
        for (var i = 0; i < icons.Length; i++) icons[i] = (tabs[i].Icon, "");
        var made = Kit.Tabs(parent, page, icons);
        for (var i = 0; i < made.Length; i++) made[i].Says(tabs[i].Name);
        return made;
    }

    public static T Says<T>(this T button, Localization.ID text) where T : ExtButton
    {
        LocalizedLabel.Put(button.label!, text);
        return button;
    }

    public static WindowView Says(this WindowView window, Localization.ID title)
    {
        LocalizedLabel.Put(window.Title, title);
        return window;
    }

    /// <summary>The screen of a building is called after it, and tells its rank.</summary>
    public static void Says(this WindowView window, Localization.ID title, BuildingData building)
    {
        var form = Localization.Get(building.rank > 0 ? Localization.ID.NAME_LEVEL : Localization.ID.NAME_LOCKED);
        window.Title.Text = Utils.formatString(form, Localization.Get(title), building.rank).ToUpperInvariant();
    }

    public static TabView Says(this TabView tab, Localization.ID text)
    {
        LocalizedLabel.Put(tab.Label, text);
        return tab;
    }

    public static StatView Says(this StatView stat, Localization.ID text)
    {
        stat.Text.Says(text);
        return stat;
    }

    /// <summary>As it is written; on buttons and ribbons it stands in capitals.</summary>
    public static Label Says(this Label label, Localization.ID text)
    {
        LocalizedLabel.Put(label, text, LocalizedLabel.Style.None);
        return label;
    }

    /// <summary>The stage at which something is won or opens; empty when no milestone leads there.</summary>
    public static string OpensAt(MilestoneData? milestone) => milestone == null ? "" : OpensAt(milestone.baseData.stage);
    public static string OpensAt(int stage) => Utils.formatString(Localization.Get(Localization.ID.MILESTONE_UNLOCK_REQUIREMENT_1), stage);

    /// <summary>Names a rarity on a pill in its colour.</summary>
    public static void ShowRarity(this Label pill, int rarity)
    {
        pill.Text = GeneralSetting.instance.GetRarityName(rarity, false).ToUpperInvariant();
        Kit.PaintPill(pill, rarity);
    }

    /// <summary>Names the kind of a skill on a pill in its colour.</summary>
    public static void ShowKind(this Label pill, SkillData skill)
    {
        pill.Text = Localization.Get(skill.isActiveType() ? Localization.SKILL_ACTIVE : Localization.SKILL_PASSIVE).ToUpperInvariant();
        Kit.PaintPill(pill, skill.isActiveType() ? "orange" : "teal");
    }

    /// <summary>Puts a switch where it stands, with the words for both sides.</summary>
    public static void Show(this CustomToggle toggle, bool isOn)
    {
        (toggle.mStringsEnable, toggle.mStringsDisable) = ([Localization.Get(Localization.ID.ON)], [Localization.Get(Localization.ID.OFF)]);
        toggle.SetValue(isOn, true);
    }

    /// <summary>05, 04:59, 01:02:03, 2 days 01:02:03; empty for 0.</summary>
    public static string Time(long seconds) => seconds < TimeUtils.SECONDS_PER_DAY ? TimeHelper.FormatHHMMss(seconds, false) : FullClock(seconds);

    /// <summary>The same with minutes to the end: 00:05.</summary>
    public static string Clock(long seconds) => seconds < TimeUtils.SECONDS_PER_DAY ? TimeHelper.FormatDayHHMMss(seconds, false, false) : FullClock(seconds);

    /// <summary>The same with hours to the end: 00:00:05, and 00:00:00 for 0.</summary>
    public static string FullClock(long seconds)
    {
        var (days, rest) = Math.DivRem(seconds, TimeUtils.SECONDS_PER_DAY);
        return (days == 0 ? "" : Days(days) + " ") + TimeHelper.FormatHHMMss(rest, true);
    }

    /// <summary>10 minutes, 90 seconds: as one says it.</summary>
    public static string Duration(float seconds) => seconds > TimeUtils.SECONDS_PER_MINUTE && seconds % TimeUtils.SECONDS_PER_MINUTE == 0
        ? Utils.formatString(Localization.Get(Localization.ID.MINUTES), NumberText.Of(seconds / TimeUtils.SECONDS_PER_MINUTE))
        : Seconds(seconds);

    public static string Seconds(float seconds) => Utils.formatString(Localization.Get(Localization.ID.SECONDS), NumberText.Of(seconds));

    public static string Days(long days) => Utils.formatString(Localization.Get(days == 1 ? Localization.ID.ONE_DAY : Localization.ID.SEVERAL_DAYS), days);
}
