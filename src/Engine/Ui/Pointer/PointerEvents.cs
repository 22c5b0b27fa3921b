using System.Numerics;

namespace Varrow.Engine;

/// <summary>Delivers what fingers and the mouse do to the widgets of all canvases, at the beginning of each frame.</summary>
public sealed class PointerEvents
{
    /// <summary>A press that moves this far, in units of the 1920 x 1080 canvas, becomes a drag.</summary>
    public const float DragDistance = 12;

    /// <summary>Two presses within this time may be a double click.</summary>
    public const float DoubleClickSeconds = 0.5f;

    /// <summary>
    /// A price that comes under a pointer that clicks answers when that has rested for so long: the clicks were meant for what was there before.
    /// Whoever never rests gets through after the longer time.
    /// </summary>
    public const float PriceRestSeconds = 1.2f, LongestPriceSeconds = 5;

    private readonly World world;
    private readonly List<Canvas> canvases = [];
    private readonly List<PointerEvent> pointers = [];
    private readonly List<SceneObject> chain = [];

    private PointerEvents(World world)
    {
        this.world = world;
        world.InputRead += Deliver;
    }

    /// <summary>How far a press may move and still be a click. In a small window a hand trembles as much as in a large one.</summary>
    public float DragPixels => DragDistance * Math.Max(1, Math.Min(world.Input.ScreenSize.X / 1920, world.Input.ScreenSize.Y / 1080));

    public static PointerEvents Of(World world)
    {
        if (world.FindSingleton<PointerEvents>() is { } found) return found;
        var made = new PointerEvents(world);
        world.SetSingleton(made);
        return made;
    }

    /// <summary>Told the place of a click that comes later than its press, just before it.</summary>
    public event Action<Vector2>? ClickingLate;

    /// <summary>The text field that gets what is typed.</summary>
    public TextField? Focus { get; internal set; }

    /// <summary>What catches touches at a place of the window, or null.</summary>
    public SceneObject? HitAt(Vector2 pixel) => Find(pixel, out _);

    /// <summary>Clicks what lies at a place of the window now, for a press that something in front of it has caught.</summary>
    public void ClickLate(Vector2 pixel)
    {
        var mouse = PointerOf(InputState.MouseTouchId);
        if (mouse.IsHeld) return;
        ClickingLate?.Invoke(pixel);
        (mouse.Position, mouse.Answered) = (pixel, default);
        Press(mouse);
        Release(mouse);
    }

    /// <summary>Whether a pointer has entered it and not left it since.</summary>
    internal bool IsOver(SceneObject item) => pointers.Exists(pointer => pointer.Entered.Contains(item));

    /// <summary>Whether it got a press that still lasts.</summary>
    internal bool IsHolding(SceneObject item) => pointers.Exists(pointer => pointer.IsHeld && pointer.DownTarget == item);

    internal void Join(Canvas canvas)
    {
        var at = canvases.Count;
        while (at > 0 && canvases[at - 1].Serial > canvas.Serial) at--;
        canvases.Insert(at, canvas);
    }

    internal void Leave(Canvas canvas) => canvases.Remove(canvas);

    private SceneObject? Find(Vector2 pixel, out byte view)
    {
        var test = new HitTest(world, pixel);
        foreach (var canvas in canvases)
            if (canvas.Top == canvas) test.Test(canvas);
        view = test.View;
        return test.Hit;
    }

    /// <summary>As long as it stays the same, so does what lies at that place. Null when that cannot be told: the battle moves by itself.</summary>
    private (int, Vector2, Matrix3x2)? Look(Vector2 pixel)
    {
        foreach (var canvas in canvases)
            if (canvas.View != DrawOrder.InterfaceView) return null;
        return (world.TouchVersion, pixel, world.Cameras.ToScreen(DrawOrder.InterfaceView));
    }

    private PointerEvent PointerOf(int id)
    {
        foreach (var pointer in pointers)
            if (pointer.Id == id) return pointer;
        var made = new PointerEvent(id);
        pointers.Add(made);
        return made;
    }

    private void Deliver()
    {
        var input = world.Input;
        var mouse = PointerOf(InputState.MouseTouchId);
        mouse.Position = input.Pointer;
        foreach (var pointer in pointers)
            if (pointer.IsHeld && !IsStillHeld(pointer.Id)) Release(pointer);
        for (var i = 0; i < input.Touches.Count; i++)
        {
            var touch = input.Touches[i];
            var pointer = PointerOf(touch.Id);
            pointer.Position = touch.Position;
            if (touch.Phase == TouchPhase.Began) Press(pointer);
            else if (pointer.IsHeld) Hold(pointer);
        }
        if (!mouse.IsHeld) Hover(mouse);
        mouse.Wheel = input.Wheel;
        if (mouse.Wheel != 0) Roll(mouse);
        input.ShowsHand = (mouse.Pressed ?? mouse.Over)?.GetAbove<Control>() is { IsUsable: true, ShowsHand: true };
    }

    /// <summary>A press that began anew in this frame ended in between.</summary>
    private bool IsStillHeld(int id)
    {
        for (var i = 0; i < world.Input.Touches.Count; i++)
            if (world.Input.Touches[i].Id == id) return world.Input.Touches[i].Phase != TouchPhase.Began;
        return false;
    }

    private void Press(PointerEvent pointer)
    {
        Hover(pointer);
        pointer.IsHeld = true;
        pointer.IsDragging = false;
        pointer.PressPosition = pointer.Position;
        pointer.Pressed = pointer.Over;
        pointer.DownTarget = Nearest<IPointerDown>(pointer.Over);
        pointer.ClickTarget = Nearest<IPointerClick>(pointer.Over);
        pointer.DragTarget = Nearest<IDragHandler>(pointer.Over);
        if (!Answers(pointer)) pointer.DownTarget = pointer.ClickTarget = null;
        if (Focus != null && pointer.DownTarget != Focus.Object) Focus.Leave();
        Tell<IPointerDown>(pointer.DownTarget, pointer, static (handler, p) => handler.OnPointerDown(p));
        Tell<IDragHandler>(pointer.DragTarget, pointer, static (handler, p) => handler.OnGrab(p));
    }

    /// <summary>
    /// The second press of a double click, or any while the first button rests, is kept from a button that came under the pointer since,
    /// unless both only give: in a list that moves on, its gap may have been hit in between. One that costs something is new also when it
    /// cost nothing before, and waits for longer. All else feels every press.
    /// </summary>
    private bool Answers(PointerEvent pointer)
    {
        var (before, didCost, place, time) = pointer.Answered;
        var (button, now) = (pointer.Over?.GetAbove<Button>(), world.Clock.UnscaledTime);
        var isThere = Vector2.Distance(pointer.Position, place) < DragPixels;
        var isQuick = isThere && now - time < Math.Max(DoubleClickSeconds, before?.RestSeconds ?? 0);
        var goesOnGiving = isQuick && before is { OnlyGives: true } && button is null or { OnlyGives: true };
        var isNew = button != null && (button != before || button.Costs && !didCost);
        if (isNew && !goesOnGiving && (isQuick || isThere && button!.Costs && GoesOn(pointer)))
        {
            (pointer.HeldBackAt, pointer.Answered) = (now, pointer.Answered with { Place = pointer.Position });      // a hand that hammers wanders
            button!.HoldBack();
            return false;
        }
        pointer.Answered = (goesOnGiving ? button ?? before : button, button?.Costs == true, pointer.Position, now);
        return true;
    }

    /// <summary>The clicks that were meant for something else have not ended.</summary>
    private bool GoesOn(PointerEvent pointer)
    {
        var (now, answered) = (world.Clock.UnscaledTime, pointer.Answered.Time);
        return now - Math.Max(answered, pointer.HeldBackAt) < PriceRestSeconds && now - answered < LongestPriceSeconds;
    }

    private void Hold(PointerEvent pointer)
    {
        pointer.WorldPoint = world.Cameras.FromScreen(pointer.View, pointer.Position);
        // A list that is dragged by one of its buttons has left it.
        var owner = pointer.IsDragging ? pointer.DragTarget : pointer.ClickTarget ?? pointer.DownTarget ?? pointer.Pressed;
        SetEntered(pointer, owner.Exists() && HitTest.IsOn(owner, pointer) ? owner : null);
        if (!pointer.DragTarget.Exists()) return;
        if (!pointer.IsDragging)
        {
            if (Vector2.Distance(pointer.Position, pointer.PressPosition) < DragPixels) return;
            pointer.IsDragging = true;
            // Nor does it click it.
            if (pointer.DragTarget != pointer.ClickTarget) pointer.ClickTarget = null;
            Tell<IDragHandler>(pointer.DragTarget, pointer, static (handler, p) => handler.OnBeginDrag(p));
        }
        Tell<IDragHandler>(pointer.DragTarget, pointer, static (handler, p) => handler.OnDrag(p));
    }

    private void Release(PointerEvent pointer)
    {
        pointer.IsHeld = false;
        pointer.WorldPoint = world.Cameras.FromScreen(pointer.View, pointer.Position);
        // The click counts also when something has come to lie over the widget meanwhile.
        var clicked = !world.Input.WasInterrupted && pointer.ClickTarget.Exists() && HitTest.IsOn(pointer.ClickTarget, pointer) ? pointer.ClickTarget : null;
        Tell<IPointerUp>(Nearest<IPointerUp>(pointer.DownTarget ?? pointer.Pressed), pointer, static (handler, p) => handler.OnPointerUp(p));
        Tell<IPointerClick>(clicked, pointer, static (handler, p) => handler.OnPointerClick(p));
        // However long it was held, or how far a list was dragged: only now the player sees what it does.
        if (clicked != null || pointer.IsDragging) pointer.Answered = pointer.Answered with { Place = pointer.Position, Time = world.Clock.UnscaledTime };
        if (pointer.IsDragging) Tell<IDragHandler>(pointer.DragTarget, pointer, static (handler, p) => handler.OnEndDrag(p));
        pointer.IsDragging = false;
        pointer.Pressed = pointer.DownTarget = pointer.ClickTarget = pointer.DragTarget = null;
        // A finger is gone when it leaves the glass; the mouse stays.
        if (pointer.Id != InputState.MouseTouchId) SetEntered(pointer, null);
    }

    private void Hover(PointerEvent pointer)
    {
        if (Look(pointer.Position) is not { } look || pointer.Look != look)
        {
            pointer.Over = Find(pointer.Position, out var view);
            pointer.View = view;
            pointer.Look = Look(pointer.Position);      // anew: the search may have arranged a layout
        }
        pointer.WorldPoint = world.Cameras.FromScreen(pointer.View, pointer.Position);
        SetEntered(pointer, pointer.Over);
    }

    private void Roll(PointerEvent pointer) =>
        Tell<IWheelHandler>(Nearest<IWheelHandler>(pointer.Over), pointer, static (handler, p) => handler.OnWheel(p));

    /// <summary>Tells all from the innermost object upwards that the pointer came or went.</summary>
    private void SetEntered(PointerEvent pointer, SceneObject? innermost)
    {
        var entered = pointer.Entered;
        if (entered.Count > 0 ? entered[0] == innermost && innermost.Exists() : innermost == null) return;
        chain.Clear();
        for (var at = innermost; at != null; at = at.Parent) chain.Add(at);
        for (var i = 0; i < entered.Count; i++)
        {
            if (chain.Contains(entered[i])) continue;
            Tell<IPointerHover>(entered[i], pointer, static (handler, p) => handler.OnPointerExit(p));
            entered.RemoveAt(i--);
        }
        for (var i = chain.Count - 1; i >= 0; i--)
        {
            if (entered.Contains(chain[i])) continue;
            entered.Insert(0, chain[i]);
            Tell<IPointerHover>(chain[i], pointer, static (handler, p) => handler.OnPointerEnter(p));
        }
    }

    private static SceneObject? Nearest<T>(SceneObject? from) where T : class
    {
        for (var at = from; at != null; at = at.Parent)
            for (var i = 0; i < at.Components.Count; i++)
                if (at.Components[i] is T and Component { IsRunning: true }) return at;
        return null;
    }

    private void Tell<T>(SceneObject? target, PointerEvent pointer, Action<T, PointerEvent> call) where T : class
    {
        if (!target.Exists()) return;
        for (var i = 0; i < target.Components.Count; i++)
        {
            var component = target.Components[i];
            if (component is not T handler || !component.IsRunning) continue;
            try { call(handler, pointer); }
            catch (Exception e) { world.Log.Exception(e, component); }
        }
    }
}
