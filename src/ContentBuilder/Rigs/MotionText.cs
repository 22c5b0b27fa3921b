namespace Varrow.ContentBuilder;

/// <summary>Where something was written.</summary>
public readonly record struct Place(ContentFile File, int Line);

/// <summary>A key as written; <see cref="Word"/> names a picture or a part where the channel wants one.</summary>
public readonly record struct WrittenKey(float Time, float Value, string Word, KeyEase Ease);

/// <summary>Keys of a bone that may or may not exist. Copies share the keys and differ in gain and delay.</summary>
public sealed record WrittenTrack(string Bone, MotionChannel Channel, WrittenKey[] Keys, Place Place)
{
    public float Gain { get; init; } = 1;
    public float Delay { get; init; }
}

public sealed class WrittenAnimation(string name)
{
    public string Name => name;
    public float Length { get; set; }
    public float Travel { get; set; }
    public bool Loops { get; set; }
    public List<WrittenTrack> Tracks { get; } = [];
    public List<MotionEvent> Events { get; set; } = [];

    public void Put(WrittenTrack track)
    {
        Tracks.RemoveAll(t => t.Bone == track.Bone && t.Channel == track.Channel);
        Tracks.Add(track);
    }
}

/// <summary>One look: which colours change, where, and which parts are drawn anew.</summary>
public sealed class WrittenSkin(string name, Place place)
{
    public string Name => name;
    public Place Place => place;
    public List<(string From, string To, string[] Parts)> Colors { get; } = [];
    public (string File, Place Place)? Parts { get; set; }
}

/// <summary>A motion file with everything it extends.</summary>
public sealed class MotionText
{
    public Dictionary<string, WrittenAnimation> Animations { get; } = [];
    public Dictionary<string, WrittenSkin> Skins { get; } = [];

    /// <summary>Factors of the turns of all bones whose names begin so.</summary>
    public Dictionary<string, float> Turns { get; } = [];
    public Dictionary<string, SwingData> Swings { get; } = [];
    public (string File, Place Place)? Art { get; set; }
    public (string File, Place Place)? Faces { get; set; }
    public float? Ground { get; set; }
    public float Size { get; set; } = 1;
    public float Stride { get; set; } = 1;

    public float TurnOf(string bone)
    {
        var best = Turns.Keys.Where(k => bone.StartsWith(k, StringComparison.Ordinal)).MaxBy(k => k.Length);
        return best == null ? 1 : Turns[best];
    }
}
