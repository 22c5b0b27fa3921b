/*
 * Joins a portrait tile, a toggle and a callback, so that one hero can be picked from a list.
 * Build() makes the parts once; setData() then gives them a hero and an action, and may do so
 * again when the tile is reused. A click only turns the toggle on, and its Changed event moves the
 * ring and calls the action.
 */
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>A king's or hero's tile in a list of which one is chosen.</summary>
public sealed class HeroSlotItem : OptimizedScrollItem
{
    public const float Side = 118;

    public static readonly Template<HeroSlotItem> Template = new("HeroSlotItem", (item, slot) => slot.Build(item)) { Size = new(Side) };

    private TileView tile = null!;
    private Label notificationView = null!;
    private Action<IHeroData>? mSelectAction;
    private IHeroData? mHeroData;

    public Toggle toggle { get; private set; } = null!;

    public HeroSlotItem setData(IHeroData data, Action<IHeroData> action)
    {
        mHeroData = data;
        mSelectAction = action;
        tile.Icon.SetIcon(data.GetIcon());
        tile.Rarity = data.getRarity();
        return this;
    }

    public IHeroData? getData() => mHeroData;

    public HeroSlotItem setNotificationVisible(bool visible)
    {
        // The label's parent is switched, so that what surrounds the text goes with it.
        notificationView.Object.Parent!.SetActive(visible);
        return this;
    }

    public HeroSlotItem setNotification(string text)
    {
        notificationView.Text = text;
        return this;
    }

    /// <summary>Chooses this one, also if it already was.</summary>
    public void Choose()
    {
        // A reused tile may still be on, and turning it on again would be no change; raising the
        // event by hand runs the action for the new hero.
        if (toggle.IsOn) toggle.RaiseChanged();
        else toggle.IsOn = true;
    }

    private void Build(SceneObject item)
    {
        tile = Kit.Portrait(item, 0, 0, Side, 0, "");
        notificationView = Kit.Badge(tile.Face.Object, Side / 2 - 8, Side / 2 - 8);
        setNotificationVisible(false);
        toggle = World.Current.Create("Choice", item).Add<Toggle>();
        toggle.Changed += onToggleValueChange;
        tile.Button.Clicked += () => toggle.IsOn = true;
    }

    private void onToggleValueChange(bool isOn)
    {
        tile.IsChosen = isOn;
        // Turning off only removes the ring, and before setData() there is no hero to report.
        if (isOn && mHeroData != null) mSelectAction?.Invoke(mHeroData);
    }
}
