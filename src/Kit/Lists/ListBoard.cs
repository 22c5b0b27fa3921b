using System.Numerics;

namespace Varrow.Ui;

/// <summary>A board that opens between two rows of a list and tells about something in the upper one. What lies below slides down.</summary>
public abstract class ListBoard : DataView
{
    private const float RoomForPointer = 17, Seconds = 0.12f;

    private BoardView board = null!;
    private (SceneObject Row, float Place)? open;

    /// <param name="place">Of what it tells about, from the middle of its row.</param>
    public void OpenBelow(SceneObject row, float place)
    {
        board.PointerX = place;
        Object.SetActive(true);
        if (open == (row, place)) return;
        if (open?.Row != row) RestPrices();
        open = (row, place);
        Object.MoveToFront();
        Object.SiblingIndex = row.SiblingIndex + 1;
        KitMotion.Unfold(board.Object.Rect!);
        World.Tweens.CancelAll(Object);
        World.Tweens.Value(0, 1, Seconds, MakeRoom, Object).Unscaled();
    }

    public void Close()
    {
        if (open != null) RestPrices();
        open = null;
        Object.SetActive(false);
    }

    /// <summary>In <see cref="DataView.Build"/>: makes the board. Its widgets go below what is returned, which stays at its upper edge.</summary>
    protected SceneObject MakeBoard(float width, float height)
    {
        board = Kit.Board(Object, new Spot(0, 0, width, height));
        board.Object.Rect!.Place(new Vector2(0.5f, 1), new Vector2(0, -RoomForPointer), new Vector2(width, height));
        var body = Kit.Area(board.Object, new Spot(0, 0, 0, 0), "Body");
        body.Place(new Vector2(0.5f, 1), Vector2.Zero, new Vector2(width, height));
        return body.Object;
    }

    protected void SetHeight(float height)
    {
        if (board.Object.Rect!.Height == height) return;
        board.Object.Rect.Height = height;
        MakeRoom(1);
    }

    /// <summary>Those in the rows, too: they slide with them.</summary>
    private void RestPrices()
    {
        foreach (var button in Object.Parent!.FindComponentsInChildren<Button>())
            if (button.Costs) button.RestAfterSliding();
    }

    /// <summary>The list follows, so that the whole board can be seen.</summary>
    private void MakeRoom(float share)
    {
        var place = Object.Rect!;
        place.Height = (board.Object.Rect!.Height + RoomForPointer) * share;
        if (Object.GetAbove<ScrollView>() is not { Content: { } content } list) return;
        var hidden = -place.BotLeft().Y - content.AnchoredPosition.Y - list.Viewport.Size.Y;
        if (hidden <= 0) return;
        list.StopMovement();
        content.AnchoredPosition += new Vector2(0, hidden);
    }
}
