namespace Varrow.Battle;

public sealed partial class SoundManager
{
    /// <summary>A sound that can be asked for, by id or by file name.</summary>
    public sealed class Sound(SoundClipInfo source) : IComparable<Sound>
    {
        /// <summary>How long it rests after each play once it comes in a row, as a multiple of its own length.</summary>
        private const int REST = 2;

        private int lastVersion = -1;
        private double restedAt;

        public string fileName { get; } = source.Name;
        public int id { get; } = source.Id;

        /// <summary>How many sources may play it at once.</summary>
        public int limitNumber { get; } = source.Limit;
        public SoundClipInfo? clip { get; } = source.Versions > 0 ? source : null;

        internal double LastPlayed { get; private set; } = double.NegativeInfinity;

        public int CompareTo(Sound? other) => id.CompareTo(other?.id);

        /// <summary>Of a crowd's blows, deaths and coins the first few are heard, then one now and then: more would only tire the ear.</summary>
        internal bool IsWornOut(double now) => SoundKinds.IsOfCrowd(clip!) && restedAt - now > (limitNumber - 1) * REST * clip!.Seconds[0];

        internal void NotePlay(double now)
        {
            LastPlayed = now;
            restedAt = Math.Max(restedAt, now) + REST * clip!.Seconds[0];
        }

        /// <summary>Any version but the one that was heard last.</summary>
        internal int NextVersion(RandomSource random)
        {
            var versions = clip?.Versions ?? 0;
            if (versions < 2) return 0;
            var next = random.Int(0, lastVersion < 0 ? versions : versions - 1);
            if (lastVersion >= 0 && next >= lastVersion) next++;
            return lastVersion = next;
        }
    }
}
