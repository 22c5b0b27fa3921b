namespace Varrow.Battle;

/// <summary>What the kind of a sound means when many are heard at once.</summary>
public static class SoundKinds
{
    public const string Hit = "hit";

    private const int LoopWeight = int.MaxValue;        // only who started a loop may end it

    /// <summary>In a crowd the lightest sound gives way.</summary>
    public static int Weight(SoundClipInfo clip) => clip.Kind switch { "flight" => 0, "often" => 1, Hit => 2, "tap" => 3, _ => 4 };

    public static int Weight(AudioSource source) => source.Loop ? LoopWeight : source.Clip == null ? 0 : Weight(source.Clip);

    /// <summary>One of many that come together, of which some may be left out; what answers the player's own hand is always heard.</summary>
    public static bool IsOfCrowd(SoundClipInfo clip) => clip.Kind is "flight" or Hit;

    /// <summary>By how many decibels music steps back while the sound plays.</summary>
    public static float Ducking(SoundClipInfo clip) => clip switch
    {
        { Kind: "result" } => 14,
        { Id: SoundIDs.SOUND_UI_OPEN_CHEST or SoundIDs.SOUND_UI_LEVEL_UP } => 4,
        { Kind: "ultimate" } => 3,
        _ => 0,
    };
}
