namespace Varrow.Ui;

/// <summary>A tab of a page: open it is parchment and joined to the page, closed it is wood, locked it is dark.</summary>
public sealed class TabView : Component
{
    public Tab Tab { get; set; } = null!;
    public Image Icon { get; set; } = null!;
    public Image Lock { get; set; } = null!;
    public Label Label { get; set; } = null!;

    /// <summary>Seen while the tab is open. As large as the canvas, like its window.</summary>
    public SceneObject Contents { get; set; } = null!;

    public bool IsLocked
    {
        get => Tab.Lock;
        set
        {
            Tab.Lock = value;
            Show(Tab.IsOn);
        }
    }

    protected override void OnCreate()
    {
        Tab.Changed += Show;
        Show(Tab.IsOn);
    }

    private void Show(bool isOn)
    {
        Tab.InactiveSprite = Kit.FindSprite(Tab.Lock ? "tab_locked" : "tab_closed");
        Tab.Image!.Sprite = isOn ? Tab.ActiveSprite : Tab.InactiveSprite;
        // The open one covers the page's rim below it.
        Tab.Image.Overhang = new Margins(3, 3, 3, isOn ? 7 : 0);
        Label.Tint = isOn ? KitColors.Text : KitColors.Parchment;
        Label.Outline = isOn ? 0 : Kit.SmallTextRim;
        Icon.Object.SetActive(!Tab.Lock);
        Lock.Object.SetActive(Tab.Lock);
    }
}
