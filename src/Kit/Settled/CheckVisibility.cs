namespace Varrow.Ui;

/// <summary>Switches components off while the picture on its object is out of everybody's sight.</summary>
public sealed class CheckVisibility : Component, IUpdate
{
    public Action? onBeCameInvisible;
    public Component[] components = [];
    public IRenderer[] renderers = [];

    private bool isInSight = true;

    public void Update(float delta)
    {
        if (Get<SpriteRenderer>() is not { } picture || World.Cameras.Of(picture.View) is not { } camera) return;
        // Not asked of the picture itself, which may be one of those that are off.
        var now = camera.Sight.Overlaps(picture.WorldBounds);
        if (now == isInSight) return;
        isInSight = now;
        foreach (var component in components) component.Enabled = now;
        foreach (var renderer in renderers)
            if (renderer is Component component) component.Enabled = now;
        if (!now) onBeCameInvisible?.Invoke();
    }
}
