/*
 * Edits a line of text held as a string and two positions in it, cursor and anchor, with the
 * selection between them. Presses and drags set the positions through Select; Update hands the
 * frame's keystrokes to Take, where edits end in Insert and cursor moves in Select. Both finish in
 * Show, which places the label, cursor and selection anew. Keystrokes are read only while
 * PointerEvents holds this field as its Focus, which Enter sets and Leave clears.
 */
using System.Numerics;

namespace Varrow.Engine;

/// <summary>One line of text that the player writes. A press gives it the keyboard; a press elsewhere takes it away.</summary>
public sealed class TextField : Control, IDragHandler, IUpdate
{
    /// <summary>Seconds for which the cursor is shown, and then hidden.</summary>
    private const float BlinkTime = 0.5f;

    private string text = "";
    /// <summary>
    /// Both count gaps between characters, from 0 to text.Length. They are equal when nothing is
    /// selected, and the cursor may stand before the anchor.
    /// </summary>
    private int cursor, anchor;
    private float blink;

    /// <summary>The text is another one, whoever changed it.</summary>
    public event Action<string>? Changed;

    /// <summary>Enter was pressed.</summary>
    public event Action<string>? Submitted;

    /// <summary>Shows the text. It should be plain, left-aligned and inside a clip area.</summary>
    public Label? Label { get; set; }

    /// <summary>Shown while the field is empty.</summary>
    public SceneObject? Placeholder { get; set; }

    /// <summary>Two images below the label's object.</summary>
    public Image? Cursor { get; set; }
    public Image? Selection { get; set; }

    /// <summary>
    /// Applied as text comes in: lowering it leaves a longer text as it is.
    /// </summary>
    public int MaxLength { get; set; } = int.MaxValue;

    public bool HasFocus => PointerEvents.Of(World).Focus == this;

    public string Text
    {
        get => text;
        set
        {
            value = Clean(value, MaxLength);
            if (text == value) return;
            text = value;
            cursor = Math.Min(cursor, text.Length);
            anchor = Math.Min(anchor, text.Length);
            Show();
            Changed?.Invoke(text);
        }
    }

    public string SelectedText => text[Math.Min(cursor, anchor)..Math.Max(cursor, anchor)];

    public void Enter()
    {
        var events = PointerEvents.Of(World);
        if (events.Focus == this) return;
        // The former field must leave while it still has the focus, as Leave does nothing
        // otherwise. Focus is set before Select because Show goes by HasFocus.
        events.Focus?.Leave();
        events.Focus = this;
        Select(0, text.Length);
    }

    public void Leave()
    {
        var events = PointerEvents.Of(World);
        if (events.Focus != this) return;
        // Cleared first, so that the Show within Select hides the cursor and the selection.
        events.Focus = null;
        Select(cursor, cursor);
    }

    /// <param name="to">The cursor stands here.</param>
    public void Select(int from, int to)
    {
        (anchor, cursor) = (Math.Clamp(from, 0, text.Length), Math.Clamp(to, 0, text.Length));
        Show();
    }

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        if (!IsUsable) return;
        Enter();
        var at = GapAt(pointer);
        // Replaces the full selection made by Enter. The anchor then stays here while OnDrag moves
        // the cursor.
        Select(at, at);
    }

    public void OnBeginDrag(PointerEvent pointer) { }
    public void OnDrag(PointerEvent pointer)
    {
        if (HasFocus) Select(anchor, GapAt(pointer));
    }
    public void OnEndDrag(PointerEvent pointer) { }

    public void Update(float delta)
    {
        if (!HasFocus) return;
        if (!IsUsable)
        {
            Leave();
            return;
        }
        foreach (var stroke in World.Input.Typed) Take(stroke);
        // Runs from 0 to 1 second and starts over; the cursor is shown in the first half. Show
        // sets it back to 0, so the cursor does not vanish while keys are being typed.
        blink = (blink + World.Clock.UnscaledDelta) % (2 * BlinkTime);
        // HasFocus is asked again, since a listener to Changed or Submitted may have ended it.
        Cursor?.Object.SetActive(HasFocus && blink < BlinkTime);
    }

    protected internal override void OnCreate() => Show();

    protected internal override void OnDisable()
    {
        Leave();
        base.OnDisable();
    }

    private void Take(Keystroke stroke)
    {
        switch (stroke.Key)
        {
            case null: Insert(stroke.Letter.ToString()); break;
            case EditKey.Backspace: Erase(cursor - 1); break;
            case EditKey.Delete: Erase(cursor + 1); break;
            // An arrow key folds a selection up to its edge on that side; with nothing selected,
            // or while selecting, it goes one further. Select clamps, so -1 becomes 0.
            case EditKey.Left: Move(cursor != anchor && !stroke.Selects ? Math.Min(cursor, anchor) : cursor - 1, stroke.Selects); break;
            case EditKey.Right: Move(cursor != anchor && !stroke.Selects ? Math.Max(cursor, anchor) : cursor + 1, stroke.Selects); break;
            case EditKey.Home: Move(0, stroke.Selects); break;
            case EditKey.End: Move(text.Length, stroke.Selects); break;
            case EditKey.SelectAll: Select(0, text.Length); break;
            case EditKey.Copy: Copy(); break;
            case EditKey.Cut:
                Copy();
                Insert("");
                break;
            case EditKey.Paste: Insert(World.Services.Platform.ReadClipboard() ?? ""); break;
            case EditKey.Enter: Submitted?.Invoke(text); break;
        }
    }

    private void Move(int to, bool selects) => Select(selects ? anchor : to, to);

    private void Copy()
    {
        if (cursor != anchor) World.Services.Platform.WriteClipboard(SelectedText);
    }

    private void Erase(int to)
    {
        // With nothing selected, the one character beside the cursor is selected and then removed
        // by Insert. At the start or end of the text the clamp leaves nothing to remove.
        if (cursor == anchor) anchor = Math.Clamp(to, 0, text.Length);
        Insert("");
    }

    /// <summary>Replaces what is selected.</summary>
    private void Insert(string letters)
    {
        var from = Math.Min(cursor, anchor);
        // With MaxLength 6 and "el" selected in "hello", pasting "abcd" leaves "hlo" and room for
        // 3, so the text becomes "habclo" with the cursor at 4.
        var rest = text.Remove(from, Math.Max(cursor, anchor) - from);
        letters = Clean(letters, MaxLength - rest.Length);
        cursor = anchor = from;
        var changed = rest.Insert(from, letters);
        if (changed == text)
        {
            Show();
            return;
        }
        // Set directly, as the Text setter would only clamp the cursor and not put it behind the
        // new letters.
        text = changed;
        cursor = anchor = from + letters.Length;
        Show();
        Changed?.Invoke(text);
    }

    /// <summary>Texts from elsewhere may have line ends, and any length.</summary>
    private string Clean(string? letters, int room) =>
        string.Concat((letters ?? "").Where(static c => !char.IsControl(c)).Take(Math.Max(0, room)));

    private int GapAt(PointerEvent pointer) =>
        Label == null ? text.Length : Label.Arranged.NearestGap(Label.Object.ToLocal(pointer.WorldPoint).X - Label.TextCorner.X);

    private void Show()
    {
        // What is set before creation is shown by OnCreate.
        if (!IsCreated) return;
        blink = 0;
        Placeholder?.SetActive(text.Length == 0);
        Cursor?.Object.SetActive(HasFocus);
        Selection?.Object.SetActive(HasFocus && cursor != anchor);
        if (Label == null) return;
        Label.Text = text;
        var pen = Label.Arranged.PenBefore(cursor);
        KeepInView(Label.Rect, pen);
        if (Cursor != null) SetSpan(Cursor.Rect, pen, pen, Cursor.Rect.Width);
        if (Selection == null) return;
        var other = Label.Arranged.PenBefore(anchor);
        SetSpan(Selection.Rect, Math.Min(pen, other), Math.Max(pen, other), 0);
    }

    private static void SetSpan(RectArea rect, float from, float to, float least)
    {
        // With anchors and pivot at the left edge, AnchoredPosition.X is the distance from that
        // edge and the width grows to the right. The cursor's span is empty, so least keeps it at
        // its own width.
        rect.AnchorMin = new Vector2(0, rect.AnchorMin.Y);
        rect.AnchorMax = new Vector2(0, rect.AnchorMax.Y);
        rect.Pivot = new Vector2(0, rect.Pivot.Y);
        rect.Width = Math.Max(to - from, least);
        rect.AnchoredPosition = new Vector2(from, rect.AnchoredPosition.Y);
    }

    /// <summary>Long texts slide so that the cursor stays in sight.</summary>
    private static void KeepInView(RectArea label, float pen)
    {
        var room = label.Size.X;
        var shift = label.AnchoredPosition.X;
        // In a room of 200, a pen at 250 shifts the label to -50. A pen then going back to 30
        // would stand at -20, out of sight, so the shift becomes -30.
        if (pen + shift > room) shift = room - pen;
        if (pen + shift < 0) shift = -pen;
        label.AnchoredPosition = new Vector2(Math.Min(0, shift), label.AnchoredPosition.Y);
    }
}
