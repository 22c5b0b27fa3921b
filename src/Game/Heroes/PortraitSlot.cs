namespace Varrow.Game;

/// <summary>The portrait of a hero, a king or a skin, of whom the player chooses one.</summary>
public abstract class PortraitSlot<T> : DataView where T : class
{
    public const float Side = 174;

    private Action<T>? mSelect;

    public T? data { get; private set; }
    public ExtButton BtnSelect => tile.Button;

    protected TileView tile { get; private set; } = null!;
    protected override bool HasData => data != null;

    public void setData(T shown, bool isChosen, Action<T> select)
    {
        (data, mSelect) = (shown, select);
        tile.IsChosen = isChosen;
        Refresh();
    }

    protected override void Build()
    {
        tile = Kit.Portrait(Object, 0, 0, Side, 0, "");
        tile.Button.Clicked += () => mSelect?.Invoke(data!);
    }
}
