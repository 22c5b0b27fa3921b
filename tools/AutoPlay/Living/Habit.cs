using System.Collections.Immutable;

namespace Varrow.AutoPlay;

/// <summary>How much time somebody has for the game, and what he makes of it.</summary>
public sealed record Habit(string Name, float MinutesADay, IReadOnlyList<float> Hours)
{
    public static readonly IReadOnlyList<Habit> All =
    [
        new("keen", 90, [8, 12.5f, 18, 22]) { VisitsToDungeon = 0.6f, Catches = 0.9f, LikesShows = 0.6f, ShowsForGems = 2 },
        new("ordinary", 35, [8, 13, 20.5f]) { VisitsToDungeon = 0.33f, Catches = 0.8f, LikesShows = 0.4f, ShowsForGems = 1 },
        new("light", 10, [8, 20]) { Catches = 0.7f, LikesShows = 0.3f, ShowsForGems = 1 },
    ];

    /// <summary>By id.</summary>
    public static readonly ImmutableArray<string> Kings = ["king", "queen", "prince", "princess"];

    /// <summary>Who leads him, once he has joined.</summary>
    public int King { get; init; }

    /// <summary>The part of his visits that lead to the dungeon too.</summary>
    public float VisitsToDungeon { get; init; }

    /// <summary>The part of the couriers that he catches.</summary>
    public float Catches { get; init; }

    /// <summary>The part of the offers that he takes for watching a short show.</summary>
    public float LikesShows { get; init; }

    /// <summary>In each visit.</summary>
    public int ShowsForGems { get; init; }

    public float SecondsAVisit => MinutesADay * 60 / Hours.Count;

    public static Habit? Find(string name) => All.FirstOrDefault(habit => habit.Name == name);
}
