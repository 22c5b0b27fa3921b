using System.Numerics;

namespace Varrow.Game;

/// <summary>The tray with the power-ups of the battle. It grows out of the button that opens it, and the fight goes on.</summary>
public sealed class PowerUpWidget : Widget, IUpdate
{
    private const int PerRow = 4;
    private const float ColumnStep = 132, RowStep = 148, Padding = 15, GrowSeconds = 0.2f;

    /// <summary>The tray's lower right corner, seen from the middle of the button.</summary>
    private const float Right = 210, Bottom = 108;

    public static readonly Template<PowerUpWidget> Template = new("PowerUpWidget", (item, widget) => widget.Build()) { StartsInactive = true };

    private readonly List<UsePowerUpButton> buttons = [];
    private RectArea tray = null!, grid = null!;
    private ExtButton btnClose = null!;
    private PowerUpBoard board = null!;

    /// <summary>The first that can be used or bought.</summary>
    public UsePowerUpButton? GetUnlockedPowerUpSlot() => buttons.Find(static button => button.Object.IsActive && button.Data?.Unlocked == true);

    public void refreshUI()
    {
        var mode = GameData.getInstance().CurrentGameMode();
        var count = mode.getTotalPowerUps();
        while (buttons.Count < count) AddButton();
        for (var i = 0; i < buttons.Count; i++)
        {
            if (i < count) buttons[i].setData(mode.getPowerUpByIndex(i)!);
            buttons[i].SetActive(i < count);
        }
        var (columns, rows) = (Math.Min(count, PerRow), (count + PerRow - 1) / PerRow);
        tray.Size = new Vector2(columns * ColumnStep, rows * RowStep) + new Vector2(2 * Padding, 2 * Padding + 2);
    }

    /// <summary>
    /// Stays on its button when the window changes. A press beside the tray closes it, and is a strike on the field all the same;
    /// a lesson keeps both from happening.
    /// </summary>
    public void Update(float delta)
    {
        if (UIControlHUD.instance is { } bar) Object.Position = bar.BtnPowerUp.Object.Position;
        if (World.Input.WasPressed && MainPanel.instance is { IsActive: false } && TransitionFXController.Instance is not { IsFocusing: true } && !IsUnderPointer()) OnBtnClose_Pressed();
    }

    public void OnBtnClose_Pressed() => MainPanel.instance?.HidePowerUpWidget();

    protected override void OnEnable()
    {
        base.OnEnable();
        refreshUI();
        World.Tweens.CancelAll(tray.Object);
        World.Tweens.Value(0, 1, GrowSeconds, scale => tray.Object.LocalScale = new Vector2(scale), tray.Object).With(Easing.OutBack).Unscaled();
    }

    private void AddButton()
    {
        var button = UsePowerUpButton.Template.Create(grid.Object);
        button.BtnUse.StateChanged += () => board.Show(buttons.Find(static other => other.BtnUse.IsHovered)?.Data);
        buttons.Add(button);
    }

    private bool IsUnderPointer()
    {
        var point = UICamera.GetPointInInterface(World.Input.Pointer);
        return tray.Contains(point) || btnClose.Rect.Contains(point);
    }

    private void Build()
    {
        Object.MakeRect();
        tray = Kit.PlumPlate(Object, new Spot(0, 0, 0, 0));
        tray.Pivot = new Vector2(1, 0);
        tray.AnchoredPosition = new Vector2(Right, Bottom);
        var tail = Kit.Icon(tray.Object, new Spot(0, 0, 64, 50), "plate_tail").Rect;
        tail.Anchor(1, 0);
        tail.AnchoredPosition = new Vector2(-Right, -17);
        grid = Kit.Area(tray.Object, Spot.Fill(Padding), "PowerUps");
        grid.Object.Add<GridLayout>(g => (g.CellSize, g.Spacing, g.Columns, g.Align) =
            (UsePowerUpButton.Size, new Vector2(ColumnStep, RowStep) - UsePowerUpButton.Size, PerRow, Align.Center));
        board = Kit.Part<PowerUpBoard>(tray.Object, new Spot(0, 0, PerRow * ColumnStep + 2 * Padding, 0));
        board.Object.Rect!.Anchor(1, 1);
        (board.Object.Rect.Pivot, board.Object.Rect.AnchoredPosition) = (new Vector2(1, 0), new Vector2(0, 16));
        board.SetActive(false);
        btnClose = Kit.SquareButton(Object, new Spot(0, 0, 128, 112), "icon_cancel", color: ButtonColor.Red);
        btnClose.Clicked += OnBtnClose_Pressed;
    }
}
