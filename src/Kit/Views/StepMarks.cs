/*
 * Draws thin upright marks on the line of the ProgressView beside it, once on creation, so Steps
 * must be set before that.
 */
namespace Varrow.Ui;

/// <summary>Cuts a progress line into steps of equal length.</summary>
public sealed class StepMarks : Component
{
    private const float Width = 2.5f;

    public int Steps { get; set; } = 10;

    protected override void OnCreate()
    {
        var bar = Get<ProgressView>()!.Line;
        // The ends get no mark: 10 steps give 9, from 0.1 to 0.9.
        for (var i = 1; i < Steps; i++)
        {
            var mark = Kit.Area(bar, new Spot(0, 0, Width, 0), "Mark");
            (mark.AnchorMin, mark.AnchorMax) = (new(i / (float)Steps, 0), new(i / (float)Steps, 1));
            mark.Object.Add<Image>(image => (image.Tint, image.CatchesTouches) = (KitColors.Ink.WithAlpha(0.35f), false));
        }
    }
}
