using System.Numerics;

namespace Varrow.Game;

/// <summary>Hangs from the ceiling of a floor: level and name of the building, and below them how long the work still takes.</summary>
public sealed class NameBoard : DataView
{
    private const float BoardHeight = 64, StatusHeight = 54, StatusDrop = 77, Overlap = 6, ChainInset = 40;

    /// <summary>The work time hangs from the board above it, also from a short one.</summary>
    private const float StatusChain = 200;

    private Label mTxtBuildingRank = null!, mTxtBuildingName = null!, lockedName = null!, mTxtStatus = null!;

    /// <summary>Somebody here has business with the player.</summary>
    public SceneObject Badge { get; private set; } = null!;

    /// <param name="level">Empty while it has none.</param>
    public void Show(string name, string level, bool isLocked)
    {
        (lockedName.Text, mTxtBuildingName.Text, mTxtBuildingRank.Text) = (name, name, level);
        lockedName.ShowPlate(isLocked);
        mTxtBuildingName.ShowPlate(!isLocked);
        mTxtBuildingRank.ShowPlate(!isLocked && level.Length > 0);
    }

    /// <param name="text">Empty for none.</param>
    public void ShowStatus(string text)
    {
        mTxtStatus.Text = text;
        mTxtStatus.Object.Parent!.Parent!.SetActive(text.Length > 0);
    }

    protected override void Build()
    {
        var status = Hang(-StatusDrop, StatusHeight, 0, new Vector2(0, StatusChain));
        mTxtStatus = Sign(status, "plate", StatusHeight, 30);
        Kit.Icon(mTxtStatus.Object.Parent!, new Spot(0, 0, 40, 40), "clock_mark").Object.MoveToBack();

        var board = Hang(0, BoardHeight, -Overlap, new Vector2(1, -ChainInset));
        mTxtBuildingRank = Sign(board, "name_board_level", BoardHeight, 26);
        mTxtBuildingName = Sign(board, "name_board", BoardHeight, 34, isOnParchment: true);
        lockedName = Sign(board, "name_board_locked", BoardHeight, 32, isOnParchment: true);
        lockedName.Alpha = 0.75f;
        Badge = OutsideOfLine(Kit.Badge(board, 0, 0).Object.Parent!, new Vector2(1, 1), new Vector2(-6, -2));
        Badge.SetActive(false);
        ShowStatus("");
    }

    /// <summary>As wide as its signs, on two chains.</summary>
    /// <param name="second">The end from which the second chain's place is counted, 0 or 1, and how far it is from there.</param>
    private SceneObject Hang(float y, float height, float gap, Vector2 second)
    {
        var line = Kit.Area(Object, new Spot(0, y, 0, height), "Board");
        (line.Pivot, line.FitsWidth) = (new Vector2(0, 0.5f), true);
        line.Object.Add<RowLayout>(l => l.Spacing = gap);
        foreach (var (end, shift) in new[] { (0, ChainInset), (second.X, second.Y) })
            OutsideOfLine(Kit.Icon(line.Object, new Spot(0, 0, 12, 48), "name_board_chain").Object, new Vector2(end, 1), new Vector2(shift, 16));
        return line.Object;
    }

    private static SceneObject OutsideOfLine(SceneObject item, Vector2 corner, Vector2 shift)
    {
        item.Add<LayoutElement>(e => e.IsIgnored = true);
        item.Rect!.Anchor(corner.X, corner.Y);
        item.Rect.AnchoredPosition = shift;
        return item;
    }

    private static Label Sign(SceneObject line, string sprite, float height, float size, bool isOnParchment = false)
    {
        var sign = Kit.Area(line, new Spot(0, 0, 0, height), sprite);
        sign.FitsWidth = true;
        sign.Object.Add<Image>(i => (i.Sprite, i.CatchesTouches) = (Kit.FindSprite(sprite), false));
        sign.Object.Add<RowLayout>(l => (l.Padding, l.Spacing, l.ChildWidth, l.Align) = (new Margins(24, 0), 10, ChildSize.Preferred, Align.Center));
        var place = new Spot(0, 0, 0, height);
        var label = isOnParchment ? Kit.Words(sign.Object, place, "", size, Align.Center) : Kit.Text(sign.Object, place, "", size);
        label.Shrinks = false;
        return label;
    }
}
