/*
 * Swaps the sprites of sixteen lamps, eight down each side of a drum, on a timer that runs on
 * unscaled time; IsOn, IsFast and Flash only set state, which the lamps take up at the next step
 * that falls due in Update.
 */
namespace Varrow.Game;

/// <summary>The lamps around a drum chase each other.</summary>
public sealed class CasinoLight : Component, IUpdate
{
    private const int Lamps = 9, Pointer = 4;
    private const float X = 155, Top = 248, Step = 62, Side = 40;

    // Seconds
    private const float Pause = 0.2f, ShortPause = 0.07f, FlashSeconds = 1.2f;

    private readonly List<Image> mImgLights = [];
    private Sprite?[] mSptLights = [];
    private float untilNext, flashLeft;
    private int phase;

    public bool IsOn { get; set; }
    public bool IsFast { get; set; }

    /// <summary>All together for a moment.</summary>
    public void Flash() => flashLeft = FlashSeconds;

    public void Update(float delta)
    {
        var seconds = World.Clock.UnscaledDelta;
        flashLeft -= seconds;
        untilNext -= seconds;
        if (untilNext > 0) return;
        untilNext = IsFast || flashLeft > 0 ? ShortPause : Pause;
        // With two sprites phase flips between 0 and 1, so (i + phase) % 2 makes neighbours differ
        // and swap. During a flash i is left out, and the lamps blink as one.
        phase = (phase + 1) % mSptLights.Length;
        foreach (var (i, light) in mImgLights.Index())
            light.Sprite = IsOn ? mSptLights[flashLeft > 0 ? phase : (i + phase) % mSptLights.Length] : Kit.FindSprite("casino_lamp_off");
    }

    protected override void OnCreate()
    {
        mSptLights = [Kit.FindSprite("casino_lamp_0"), Kit.FindSprite("casino_lamp_1")];
        // Y falls from 248 to -248 in steps of 62. Index 4, at Y 0, is left free on both sides.
        foreach (var x in (ReadOnlySpan<float>)[-X, X])
            for (var i = 0; i < Lamps; i++)
                if (i != Pointer) mImgLights.Add(Kit.Icon(Object, new Spot(x, Top - Step * i, Side, Side), "casino_lamp_off"));
    }
}
