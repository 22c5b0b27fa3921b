/*
 * Parses motion files line by line into one MotionText. A line that starts at the margin sets a
 * value or opens an animation or a skin, and the indented lines below add to whichever is open. An
 * "extends" line reads another file into the same result on the spot, so later lines override what
 * it brought. The helpers throw FormatException for faulty text; Read catches it for each line,
 * reports it and goes on. Results stay in the reader, so one reader serves one figure.
 */
using System.Globalization;

namespace Varrow.ContentBuilder;

/// <summary>Reads motion files; their format is told in content/rigs/motion.md.</summary>
public sealed class MotionReader(StepContext context, Palette palette)
{
    /// <summary>
    /// The second word of a key line is looked up here; if it is not found, it is read as the time
    /// of the first key.
    /// </summary>
    private static readonly Dictionary<string, MotionChannel> Channels = new()
    {
        ["r"] = MotionChannel.Turn, ["x"] = MotionChannel.X, ["y"] = MotionChannel.Y, ["s"] = MotionChannel.Scale,
        ["sx"] = MotionChannel.ScaleX, ["sy"] = MotionChannel.ScaleY, ["squash"] = MotionChannel.Squash,
        ["show"] = MotionChannel.Show, ["order"] = MotionChannel.Order,
    };

    private static readonly Dictionary<string, KeyEase> Eases = new()
    {
        ["soft"] = KeyEase.Soft, ["lin"] = KeyEase.Linear, ["in"] = KeyEase.In, ["out"] = KeyEase.Out, ["over"] = KeyEase.Over, ["step"] = KeyEase.Step,
    };

    private readonly MotionText text = new();
    /// <summary>
    /// The chain of files being read at the moment. A file leaves it when done, so two files may
    /// extend the same one, but none may extend itself.
    /// </summary>
    private readonly List<ContentFile> open = [];
    /// <summary>
    /// At most one of animation and skin is set; it receives the indented lines.
    /// </summary>
    private WrittenAnimation? animation;
    private WrittenSkin? skin;

    public MotionText Read(ContentFile file)
    {
        open.Add(file);
        var lines = file.ReadLines();
        // True at the start, so that an indented line above any heading reaches ReadInner and is
        // reported.
        var hasHeading = true;
        for (var i = 0; i < lines.Length; i++)
        {
            // Everything after a # is a comment. A line left without words is skipped, so line[0]
            // below exists.
            var line = lines[i].Split('#')[0];
            var words = line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0) continue;
            var place = new Place(file, i + 1);
            try
            {
                if (!char.IsWhiteSpace(line[0]))
                {
                    hasHeading = false;         // until it is read: what stands below a faulty one is passed over
                    ReadOuter(words, place);
                    hasHeading = true;
                }
                else if (hasHeading) ReadInner(words, place);
            }
            catch (FormatException e)
            {
                context.Report(file, i + 1, e.Message);
            }
        }
        // Closes the heading too: an indented line after "extends" must not land in the last
        // animation or skin of the extended file.
        open.Remove(file);
        (animation, skin) = (null, null);
        return text;
    }

    private void ReadOuter(string[] words, Place place)
    {
        (animation, skin) = (null, null);
        switch (words[0])
        {
            case "anim": animation = Begin(words); break;
            // A skin written again replaces the earlier one of that name as a whole, colours and
            // parts included.
            case "skin": text.Skins[Word(words, 1)] = skin = new WrittenSkin(words[1], place); break;
            case "extends": Extend(Word(words, 1), place.File); break;
            case "art": text.Art = (Word(words, 1), place); break;
            // The path is resolved against the file that names it, so it still holds when a file
            // in another folder extends this one.
            case "faces": text.Faces = (Beside(place.File, Word(words, 1)), place); break;
            case "ground": text.Ground = Number(words, 1); break;
            case "size": text.Size = Number(words, 1); break;
            case "stride": text.Stride = Number(words, 1); break;
            case "turn": text.Turns[Word(words, 1)] = Number(words, 2); break;
            case "swing": text.Swings[Word(words, 1)] = new SwingData(Number(words, 2), Number(words, 3), Number(words, 4), words.Length > 5 ? Number(words, 5) : 0); break;
            default: throw new FormatException($"\"{words[0]}\" is not known here.");
        }
    }

    private void ReadInner(string[] words, Place place)
    {
        // A "copy" without a bone to copy falls through to AddKeys, which reports it as a faulty
        // key.
        if (skin != null) AddToSkin(skin, words, place);
        else if (animation == null) throw new FormatException("An indented line belongs below \"anim\" or \"skin\".");
        else if (words.Length > 2 && words[1] == "copy") Copy(animation, words, place);
        else AddKeys(animation, words, place);
    }

    private void Extend(string other, ContentFile from)
    {
        var path = Beside(from, other + ".motion");
        var file = context.Find(path) ?? throw new FormatException($"There is no {path}.");
        // Catches circles such as a extends b extends a, which would otherwise recurse without
        // end.
        if (open.Contains(file)) throw new FormatException($"{path} extends itself.");
        Read(file);
    }

    private void AddToSkin(WrittenSkin to, string[] words, Place place)
    {
        // Both colours are checked here because Palette.AddSwap looks them up without a check.
        // Words after them name the parts to colour; none means all parts.
        if (words[0] == "parts") to.Parts = (Word(words, 1), place);
        else if (words[0] != "color") throw new FormatException($"\"{words[0]}\" is not known in a skin.");
        else if (new[] { Word(words, 1), Word(words, 2) }.FirstOrDefault(w => !palette.Has(w)) is { } unknown) throw new FormatException($"The palette has no \"{unknown}\".");
        else to.Colors.Add((words[1], words[2], words[3..]));
    }

    /// <summary>anim NAME [LENGTH] [loop|once] [travel N] [like OTHER]</summary>
    private WrittenAnimation Begin(string[] words)
    {
        var made = new WrittenAnimation(Word(words, 1));
        // The length may be left out if "like" follows, which then lends its own.
        if (words.Length > 2 && TryNumber(words[2], out var length)) made.Length = length;
        var like = Array.IndexOf(words, "like");
        if (like > 0)
        {
            var other = text.Animations.GetValueOrDefault(Word(words, like + 1)) ?? throw new FormatException($"There is no animation \"{words[like + 1]}\" above.");
            // Must be set before Stretch, which divides the new length by the old one.
            if (made.Length <= 0) made.Length = other.Length;
            Stretch(other, made);
        }
        if (made.Length <= 0) throw new FormatException($"The animation \"{made.Name}\" needs a length in seconds.");
        // Read after "like", so that these words and "travel" override what was inherited.
        if (words.Contains("loop")) made.Loops = true;
        if (words.Contains("once")) made.Loops = false;
        var travel = Array.IndexOf(words, "travel");
        if (travel > 0) made.Travel = Number(words, travel + 1);
        // Stored only now, so "anim run 2 like run" can still take its tracks from the older "run"
        // before replacing it.
        return text.Animations[made.Name] = made;
    }

    private static void Stretch(WrittenAnimation from, WrittenAnimation to)
    {
        // From 1 to 2 seconds the factor is 2: a key at 0.25 moves to 0.5 and a delay of 0.1
        // becomes 0.2. Travel is not scaled.
        var factor = to.Length / from.Length;
        (to.Loops, to.Travel) = (from.Loops, from.Travel);
        to.Events = from.Events.ConvertAll(e => e with { Time = e.Time * factor });
        // Arrays are compared by reference here, so tracks that shared their keys share the
        // stretched ones as well.
        var keys = from.Tracks.Select(t => t.Keys).Distinct().ToDictionary(k => k, k => factor == 1 ? k : Array.ConvertAll(k, x => x with { Time = x.Time * factor }));
        to.Tracks.AddRange(from.Tracks.Select(t => t with { Keys = keys[t.Keys], Delay = t.Delay * factor }));
    }

    /// <summary>BONE copy OTHER [*gain] [+delay]</summary>
    private static void Copy(WrittenAnimation to, string[] words, Place place)
    {
        float gain = 1, delay = 0;
        foreach (var word in words[3..])
        {
            // Gain and delay may come in either order. "*-1" mirrors the movement; a number
            // without a star is the delay.
            if (word[0] == '*') gain = Number(word[1..]);
            else delay = Number(word);
        }
        // Takes the tracks of all channels written so far. The list is needed because Put changes
        // Tracks during the loop.
        var tracks = to.Tracks.Where(t => t.Bone == words[2]).ToList();
        if (tracks.Count == 0) throw new FormatException($"\"{words[2]}\" has no keys to copy.");
        // Gains multiply and delays add up: a copy with *0.5 of a track with gain 0.5 has 0.25.
        foreach (var t in tracks) to.Put(t with { Bone = words[0], Gain = t.Gain * gain, Delay = t.Delay + delay, Place = place });
    }

    /// <summary>BONE [CHANNEL] time value [ease], ... or: event time name, ...</summary>
    private static void AddKeys(WrittenAnimation to, string[] words, Place place)
    {
        var named = words.Length > 1 && Channels.ContainsKey(words[1]);
        // "arm 0 10, 0.5 20" names no channel and so turns the arm; for "face" the default is to
        // show a picture.
        var channel = named ? Channels[words[1]] : words[0] == "face" ? MotionChannel.Show : MotionChannel.Turn;
        var isEvent = words[0] == "event";
        var byWord = isEvent || channel is MotionChannel.Show or MotionChannel.Order;
        // The words are joined again and split at the commas, so spaces around commas do not
        // matter.
        var keys = string.Join(' ', words[(named ? 2 : 1)..]).Split(',', StringSplitOptions.RemoveEmptyEntries).Select(k => Key(k, byWord)).ToList();
        if (keys.Count == 0) throw new FormatException("A line in an animation needs keys: time and value, divided by commas.");
        // Equal times are allowed; only a step backwards is refused.
        for (var i = 1; i < keys.Count; i++)
            if (keys[i].Time < keys[i - 1].Time) throw new FormatException($"The key at {keys[i].Time} comes after the one at {keys[i - 1].Time}.");
        if (keys[^1].Time > to.Length + 0.001f) throw new FormatException($"The key at {keys[^1].Time} lies after the end at {to.Length}.");
        if (isEvent)
        {
            // Replaces all events of the animation, also those inherited through "like".
            to.Events = keys.ConvertAll(k => new MotionEvent(k.Time, k.Word));
            return;
        }
        // A track that starts late gets a key at 0 with the value at rest, which is 1 for scales
        // and 0 otherwise.
        var rest = channel is MotionChannel.Scale or MotionChannel.ScaleX or MotionChannel.ScaleY ? 1 : 0;
        if (keys[0].Time > 0) keys.Insert(0, new WrittenKey(0, rest, "-", KeyEase.Soft));
        to.Put(new WrittenTrack(words[0], channel, [.. keys], place));
    }

    private static WrittenKey Key(string written, bool byWord)
    {
        var words = written.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length is < 2 or > 3) throw new FormatException($"\"{written.Trim()}\" should be a time, a value and perhaps an easing.");
        var ease = KeyEase.Soft;
        if (words.Length > 2 && !Eases.TryGetValue(words[2], out ease)) throw new FormatException($"\"{words[2]}\" is no easing: {string.Join(", ", Eases.Keys)}.");
        // The second word is kept as written; where a word is wanted, Value stays 0 and is not
        // parsed.
        return new WrittenKey(Number(words[0]), byWord ? 0 : Number(words[1]), words[1], ease);
    }

    private static string Beside(ContentFile file, string path)
    {
        // From "rigs/a/x.motion", "../b.svg" gives "rigs/b.svg". A ".." above the top is dropped.
        var parts = new List<string>(file.Path.Split('/')[..^1]);
        foreach (var part in path.Split('/'))
        {
            if (part != "..") parts.Add(part);
            else if (parts.Count > 0) parts.RemoveAt(parts.Count - 1);
        }
        return string.Join('/', parts);
    }

    private static string Word(string[] words, int at) =>
        at < words.Length ? words[at] : throw new FormatException($"Something is missing after \"{words[^1]}\".");

    private static float Number(string[] words, int at) => Number(Word(words, at));
    private static float Number(string word) => TryNumber(word, out var number) ? number : throw new FormatException($"\"{word}\" should be a number.");
    /// <summary>
    /// The invariant culture makes "0.5" mean the same on every machine.
    /// </summary>
    private static bool TryNumber(string word, out float number) => float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out number);
}
