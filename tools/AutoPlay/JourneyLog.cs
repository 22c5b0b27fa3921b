using System.Globalization;

namespace Varrow.AutoPlay;

/// <summary>How long each journey takes to the stage from which going home pays, and what is met on the way.</summary>
public sealed class JourneyLog
{
    public const int Goal = 30;

    private readonly Playthrough game;
    private readonly List<Journey> journeys = [];

    public JourneyLog(Playthrough game)
    {
        this.game = game;
        TGame.addListener<WaveChangeEvent>(OnWave);
    }

    private sealed class Journey(double began)
    {
        public double Began => began;
        public double? Ended { get; set; }
        public int Waves { get; set; }
        public int Bosses { get; set; }
    }

    /// <summary>Journeys that have come to the goal.</summary>
    public int Finished => journeys.Count(static journey => journey.Ended != null);

    /// <summary>Met on the last one.</summary>
    public int Bosses => journeys[^1].Bosses;

    /// <summary>A line for each journey.</summary>
    public string Write() => string.Join('\n', journeys.Select(static (journey, i) => string.Create(CultureInfo.InvariantCulture,
        $"Journey {i + 1}: stage {Goal} after {(journey.Ended - journey.Began) / 60:0.0} minutes, {journey.Waves} waves and {journey.Bosses} bosses.")));

    private void OnWave(WaveChangeEvent e)
    {
        if (game.Mode.getGameId() != IDs.MODE_NORMAL) return;
        var now = game.World.Clock.UnscaledTime;
        if (journeys.Count <= game.Data.playTrackingGroup.PrestigateCount) journeys.Add(new Journey(now));
        var journey = journeys[^1];
        if (journey.Ended != null) return;
        if (e.stage >= Goal)
        {
            journey.Ended = now;
            return;
        }
        journey.Waves++;
        if (e is { hasBoss: true, isBossWave: true }) journey.Bosses++;
    }
}
