/*
 * Holds the short plays as plain data: for each actor a starting place and a list of cues, timed
 * from the opening of the curtain. All hands them out, and nothing here moves anybody. The actors
 * meet only because their times match, so when one cue is shifted, the cues that answer it must be
 * shifted too. In each role the cues rise in time, and a walk is over when the next cue comes.
 */
namespace Varrow.Game;

/// <summary>What is on the programme.</summary>
internal static class Sketches
{
    /// <summary>
    /// Both lie beyond the 800 at which an actor is out of sight, so these are the wings. A
    /// crossing is 1900 wide: the courier's first run starts at 0.2, takes 2.4 seconds and ends at
    /// 2.6; the dog behind him arrives at 3.2.
    /// </summary>
    private const float Left = -950, Right = 950;

    /// <summary>
    /// Filled once, so the same sketches are handed out on each call. The sketches themselves are
    /// private: a new one must be entered here to be reachable.
    /// </summary>
    public static Sketch[] All { get; } = [TheMail, TheFork, TheSpell, ThePurse, TheYawn];

    /// <summary>The dog hunts the courier, until the courier has had enough.</summary>
    private static Sketch TheMail => new(8.6f,
        new("courier", Left, 1.1f, 130, new(0.2f, "run", Right, 2.4f), new(4.2f, "run", Left, 2.5f), new(7, "run", 0, 0.8f), new(7.8f, "tap")),
        new("dog", Left, 1.5f, 0, new(0.7f, "run", Right, 2.5f), new(3.5f, "run", Left, 2.3f)),
        new("pot_walker", Right, 1.2f, 0, new(5.6f, "run", 300, 1), new(6.8f, "gethit"), new(7.3f, "retreat", Right, 0.9f)));

    /// <summary>An imp pokes the knight, and it was somebody else.</summary>
    private static Sketch TheFork => new(9.6f,
        new("knight", -120, 1.3f, 0, new(0.4f, "victory"), new(3.1f, "gethit"), new(3.6f, "idle1", -121, 0.05f), new(5.3f, "gethit"), new(8, "victory")),
        new("imp", Right, 1.2f, 0, new(1, "run", 190, 1.6f), new(2.7f, "attackmelee1"), new(4.9f, "attackmelee2"), new(7.3f, "gethit"), new(7.6f, "retreat", Right, 0.9f)),
        new("lion", Right, 1.3f, 0, new(5.6f, "run", 430, 1.3f), new(7, "attackmelee1"), new(8.1f, "victory")));

    /// <summary>Whom the witch turns into a pig is not pleased.</summary>
    private static Sketch TheSpell => new(8.4f,
        new("witch", Left, 1.2f, 0, new(0.3f, "run", -320, 1.4f), new(2.6f, "skill1"), new(4.4f, "victory"), new(6.3f, "gethit"), new(6.7f, "run", Left, 1.3f)),
        new("duelist", 220, 1.3f, 0, new(0.5f, "victory"), new(2.2f, "attackmelee1"), new(3.6f, "idle1", Right)),
        new("fxSmoke", 2 * Right, 1.3f, 40, [new(3.4f, "animation", 220)]),
        new("pig", Right, 1.4f, 0, new(3.6f, "idle1", 220), new(5, "gethit"), new(5.9f, "run", -250, 1.2f), new(7.2f, "run", Left, 1.2f)));

    /// <summary>The king runs after his purse; it has wings.</summary>
    private static Sketch ThePurse => new(8.8f,
        new("gold_monster", Right, 1.1f, 110, new(0.2f, "run", Left, 3), new(4.1f, "run", 260, 2), new(6.5f, "idle2"), new(7.5f, "retreat", Right, 0.8f)),
        new("king", Right, 1, 0, new(1, "run", Left, 2.8f), new(4.9f, "run", -60, 1.7f), new(6.7f, "attackmelee1"), new(7.8f, "gethit")));

    /// <summary>Yawning is catching.</summary>
    private static Sketch TheYawn => new(10,
        new("dryad", -430, 1.3f, 0, new(0.5f, "victory"), new(4.3f, "die")),
        new("musketeer", -160, 1.2f, 0, new(1.2f, "victory"), new(4.8f, "die")),
        new("baron_yawn", Right, 0.9f, 0, new(0.8f, "run", 330, 2.2f), new(3.2f, "skill1"), new(6, "die")),
        new("dog", Left, 1.5f, 0, new(6.6f, "run", 60, 1.6f), new(8.3f, "victory")));
}
