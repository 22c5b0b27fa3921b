using System.Numerics;

namespace Varrow.Ui;

/// <summary>A bar whose picture gets longer. Full, it is as long as the background was when the bar was first shown.</summary>
public sealed class NoFillProgressBar2 : ProgressBar2
{
    private Vector2 mBackgroundSize;

    protected override float ShownFill
    {
        get => BackgroundSize.X == 0 ? 0 : imgProgressValue.Rect.Width / BackgroundSize.X;
        set => imgProgressValue.Rect.Width = BackgroundSize.X * value;
    }

    private Vector2 BackgroundSize => mBackgroundSize == Vector2.Zero ? mBackgroundSize = imgBackground.Rect.Size : mBackgroundSize;

    protected override void OnEnable()
    {
        base.OnEnable();
        _ = BackgroundSize;
    }
}
