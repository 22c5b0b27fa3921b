namespace Varrow.Engine;

/// <summary>How a list moves along one axis.</summary>
internal static class ScrollMotion
{
    /// <summary>How much of its speed a gliding list keeps each second.</summary>
    private const float KeptSpeed = 0.135f;
    private const float SlowestGlide = 1;

    /// <summary>Seconds that a list takes back to its end, about.</summary>
    private const float SpringTime = 0.1f;

    /// <summary>How much a list gives that is pulled past its end: the further, the less.</summary>
    public static float Rubber(float overshoot, float view) =>
        view <= 0 ? 0 : (1 - 1 / (MathF.Abs(overshoot) * 0.55f / view + 1)) * view * MathF.Sign(overshoot);

    /// <summary>Slows down until it stands.</summary>
    public static (float Position, float Speed) Glide(float from, float speed, float delta)
    {
        speed *= MathF.Pow(KeptSpeed, delta);
        if (MathF.Abs(speed) < SlowestGlide) speed = 0;
        return (from + speed * delta, speed);
    }

    /// <summary>A spring that comes to rest without swinging.</summary>
    public static (float Position, float Speed) Spring(float from, float to, float speed, float delta)
    {
        const float Stiffness = 2 / SpringTime;
        var fade = MathF.Exp(-Stiffness * delta);
        var away = from - to;
        var push = (speed + Stiffness * away) * delta;
        var left = (away + push) * fade;
        if (MathF.Abs(left) < 0.1f || left * away < 0) return (to, 0);
        return (to + left, (speed - Stiffness * push) * fade);
    }

    /// <summary>By how much a list is past one of its ends.</summary>
    /// <param name="low">What is hidden before the view; less than 0 where there is a gap.</param>
    /// <param name="high">The same behind the view.</param>
    /// <param name="restsHigh">Content smaller than the view rests at the top.</param>
    public static float Past(float low, float high, bool restsHigh)
    {
        if (low + high <= 0) return restsHigh ? high : -low;
        return low < 0 ? -low : high < 0 ? high : 0;
    }

    /// <summary>Where the view stands between both ends, 0 to 1.</summary>
    public static float Share(float low, float high, float whenAllIsSeen) =>
        low + high <= 0.01f ? whenAllIsSeen : Math.Clamp(low / (low + high), 0, 1);
}
