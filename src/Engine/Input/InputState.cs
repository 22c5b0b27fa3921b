using System.Numerics;

namespace Varrow.Engine;

public enum TouchPhase { Began, Moved, Stationary, Ended }

/// <summary>Keys that edit a text, and move what can be moved.</summary>
public enum EditKey { Backspace, Delete, Left, Right, Up, Down, Home, End, Enter, SelectAll, Copy, Cut, Paste }

/// <summary>A letter that was typed, or a key that edits; with Shift it selects.</summary>
public readonly record struct Keystroke(char Letter, EditKey? Key = null, bool Selects = false);

/// <summary>A finger, or the left mouse button.</summary>
public readonly record struct Touch(int Id, TouchPhase Phase, Vector2 Position);

/// <summary>
/// What the player does, frame by frame. The host reports; the game reads. Positions are pixels of the window, origin
/// in the lower left corner. An ended touch is gone from the list, and <see cref="IsHeld"/> agrees with it.
/// </summary>
public sealed class InputState
{
    public const int MouseTouchId = 0;

    /// <summary>Each frame shows one tap. More than this may not wait, or the game would go on tapping long after the player.</summary>
    private const int MostWaiting = 32;

    private readonly List<Touch> touches = [];
    private readonly List<Touch> reported = [];
    private readonly List<Keystroke> typed = [];
    private bool backReported;
    private float wheelReported;
    private bool isLettingGo;

    /// <summary>The size of the window in pixels.</summary>
    public Vector2 ScreenSize { get; set; } = new(1920, 1080);
    public Vector2 Pointer { get; private set; }
    public IReadOnlyList<Touch> Touches => touches;
    public IReadOnlyList<Keystroke> Typed => typed;

    /// <summary>Notches since the last frame, away from the player is positive.</summary>
    public float Wheel { get; private set; }

    /// <summary>Escape was pressed.</summary>
    public bool BackPressed { get; private set; }
    public bool IsHeld { get; private set; }
    public bool WasPressed { get; private set; }

    /// <summary>What was held has ended because the window lost it, not because the player let go: nothing is clicked.</summary>
    public bool WasInterrupted { get; private set; }

    /// <summary>The pointer is over something that can be clicked: the host shows a hand.</summary>
    public bool ShowsHand { get; internal set; }

    public void ReportPointer(Vector2 position) => Pointer = position;

    public void ReportPress(Vector2 position, int id = MouseTouchId)
    {
        if (reported.Count < MostWaiting) reported.Add(new Touch(id, TouchPhase.Began, position));
    }

    public void ReportMove(Vector2 position, int id = MouseTouchId) => reported.Add(new Touch(id, TouchPhase.Moved, position));
    public void ReportRelease(Vector2 position, int id = MouseTouchId) => reported.Add(new Touch(id, TouchPhase.Ended, position));
    public void ReportWheel(float notches) => wheelReported += notches;
    public void ReportBack() => backReported = true;
    public void ReportText(char letter) => typed.Add(new Keystroke(letter));
    public void ReportKey(EditKey key, bool selects = false) => typed.Add(new Keystroke('\0', key, selects));

    /// <summary>The window lost the focus: everything held is let go, and what nobody has seen yet never was.</summary>
    public void ReleaseAll()
    {
        reported.Clear();
        foreach (var touch in touches) ReportRelease(touch.Position, touch.Id);
        isLettingGo = true;
    }

    internal void BeginFrame()
    {
        WasPressed = false;
        WasInterrupted = isLettingGo;
        isLettingGo = false;
        for (var i = 0; i < touches.Count; i++) touches[i] = touches[i] with { Phase = TouchPhase.Stationary };
        var taken = 0;
        for (; taken < reported.Count; taken++)
        {
            var news = reported[taken];
            var at = touches.FindIndex(touch => touch.Id == news.Id);
            // A press and its release within one frame show as a press now and a release in the next one.
            if (news.Phase == TouchPhase.Ended && at >= 0 && touches[at].Phase == TouchPhase.Began) break;
            if (news.Id == MouseTouchId) Pointer = news.Position;
            Take(news, at);
        }
        reported.RemoveRange(0, taken);
        IsHeld = touches.Count > 0;
        BackPressed = backReported;
        Wheel = wheelReported;
        backReported = false;
        wheelReported = 0;
    }

    internal void EndFrame() => typed.Clear();

    private void Take(Touch news, int at)
    {
        if (news.Phase == TouchPhase.Began)
        {
            WasPressed = true;
            if (at < 0) touches.Add(news);
            else touches[at] = news;
        }
        else if (at >= 0 && news.Phase == TouchPhase.Ended) touches.RemoveAt(at);
        else if (at >= 0)
            touches[at] = touches[at].Phase == TouchPhase.Began ? touches[at] with { Position = news.Position } : news;
    }
}
