/*
 * Builds the row of tabs above a page and the contents that belong to each. Tabs works out a
 * shared pitch and width, lets Tab make each button under one toggle group, then gives each view
 * an inactive contents area and opens the first. Callers fill Contents on the returned views.
 */
using System.Numerics;

namespace Varrow.Ui;

public static partial class Kit
{
    private const float TabHeight = 80, TabPitch = 206, OpenTabRise = 10;

    /// <summary>On its upper right corner.</summary>
    public static Label Badge(TabView tab) => Badge(tab.Object, tab.Object.Rect!.Size.X / 2 - 8, tab.Object.Rect.Size.Y / 2 - 4);

    /// <summary>The tabs on the upper edge of a page, from its left end. The first one is open. What each shows goes below its contents.</summary>
    /// <param name="page">On a narrow one the tabs share its width.</param>
    public static TabView[] Tabs(SceneObject parent, Spot page, params ReadOnlySpan<(string Icon, string Text)> tabs)
    {
        var group = Area(parent, new Spot(0, 0, 1920, 1080), "Tabs").Object;
        group.Add<ToggleGroup>();
        var isNarrow = page.Width < 700;
        // Three tabs on a page 600 wide get 572 / 3, about 190.7, and are 188.7 wide; from 700 on
        // they are 200 wide, however many there are.
        var pitch = isNarrow ? (page.Width - 28) / tabs.Length : TabPitch;
        var width = pitch - (isNarrow ? 2 : 6);
        var x = page.X - page.Width / 2 + (isNarrow ? 14 : 28) + width / 2;
        var made = new TabView[tabs.Length];
        for (var i = 0; i < tabs.Length; i++)
            made[i] = Tab(group, At(x + i * pitch, page.Y + page.Height / 2 + 42, width, TabHeight), tabs[i].Icon, tabs[i].Text);
        foreach (var tab in made)
        {
            tab.Contents = Area(parent, new Spot(0, 0, 1920, 1080), "Contents").Object;
            tab.Contents.SetActive(false);
            tab.Tab.Contents.Add(tab.Contents);
        }
        // Comes last, when the contents are already registered with their tabs; without tabs
        // nothing opens and the array is empty.
        if (made.Length > 0) made[0].Tab.IsOn = true;
        return made;
    }

    private static TabView Tab(SceneObject group, Spot spot, string icon, string text)
    {
        var plate = Draw(group, spot, new Art("tab_closed", 0, 6), "Tab");
        plate.Overhang = new Margins(3, 3, 3, 0);
        // With the pivot at the foot, the open tab's growth from 80 to 90 goes upward and its
        // lower edge stays at the page.
        plate.Rect.SetPivotInPlace(new Vector2(0.5f, 0));
        var tab = plate.Object.Add<Tab>(t =>
        {
            (t.Image, t.ActiveSprite, t.InactiveSprite) = (plate, FindSprite("tab_open"), FindSprite("tab_closed"));
            (t.changeSizeY, t.activeSizeY, t.inactiveSizeY) = (true, spot.Height + OpenTabRise, spot.Height);
        });
        return plate.Object.Add<TabView>(v =>
        {
            v.Tab = tab;
            v.Icon = Icon(plate.Object, At(0, 12, 50, 46), icon);
            v.Label = Text(plate.Object, At(0, -24, spot.Width - 14, 28), text, 22);
            v.Lock = Icon(plate.Object, At(0, 12, 40, 46), "icon_lock");
        });
    }
}
