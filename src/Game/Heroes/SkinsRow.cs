namespace Varrow.Game;

/// <summary>Skins side by side. A row of them, because the board opens between two rows.</summary>
public sealed class SkinsRow : DataView
{
    public const int Capacity = 3;

    private const float Pitch = 194;

    public static readonly ViewTemplate<SkinsRow> Template = new("SkinsRow", Capacity * Pitch, SkinSlotDisplay.Side);

    private readonly SkinSlotDisplay[] skinButtons = new SkinSlotDisplay[Capacity];

    /// <param name="skins">As many as there is room for, or fewer.</param>
    public void setData(SkinData[] skins, SkinData? chosen, Action<SkinData> select)
    {
        for (var i = 0; i < Capacity; i++)
        {
            skinButtons[i].SetActive(i < skins.Length);
            if (i < skins.Length) skinButtons[i].setData(skins[i], skins[i] == chosen, select);
        }
    }

    /// <summary>Where a skin stands, from the middle of the row; null when it is not here.</summary>
    public float? PlaceOf(SkinData? skin) => Array.Find(skinButtons, button => button.Object.IsActive && button.data == skin) is { } found ? found.Object.Rect!.AnchoredPosition.X : null;

    protected override void Build()
    {
        var places = new Row(new Spot(0, 0, Capacity * Pitch, SkinSlotDisplay.Side)).Share(Capacity);
        for (var i = 0; i < Capacity; i++) skinButtons[i] = Kit.Part<SkinSlotDisplay>(Object, places[i]);
    }
}
