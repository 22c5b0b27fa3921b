/*
 * Reuses the inherited row steps and fitting, but reads and writes anchored positions, so Align
 * and AlignByTweener work on interface elements.
 */
using System.Numerics;

namespace Varrow.Ui;

/// <summary>A row of interface elements, counted from their anchors.</summary>
public sealed class HorizontalAlignmentUI : HorizontalAlignment
{
    public float tweenTime = 0.25f;
    public bool autoWhenStart;

    protected override float Seconds => tweenTime;

    protected override Vector2 PlaceOf(SceneObject child) => child.MakeRect().AnchoredPosition;
    protected override void Place(SceneObject child, Vector2 position) => child.MakeRect().AnchoredPosition = position;

    protected override void OnStart()
    {
        // When false, children keep their places until Align or AlignByTweener is called.
        if (autoWhenStart) Align();
    }
}
