namespace Varrow.Battle;

public sealed partial class SoundManager
{
    /// <summary>A sound that can be asked for, by id or by file name.</summary>
    public sealed class Sound(SoundClipInfo source) : IComparable<Sound>
    {
        private int lastVersion = -1;

        public string fileName { get; } = source.Name;
        public int id { get; } = source.Id;

        /// <summary>How many sources may play it at once.</summary>
        public int limitNumber { get; } = source.Limit;
        public SoundClipInfo? clip { get; } = source.Versions > 0 ? source : null;

        internal double LastPlayed { get; set; } = double.NegativeInfinity;

        public int CompareTo(Sound? other) => id.CompareTo(other?.id);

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
