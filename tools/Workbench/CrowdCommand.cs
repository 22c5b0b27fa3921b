/*
 * Plays automatic fights for two party strengths over a list of stages and prints, as a table, how
 * often figures hide one another. For each row one Tally takes notes after every simulated step in
 * which the battle is running, over one fight without a boss and one with. Finished rows are added
 * to a grand total, printed last. The shares are of moments in which somebody in view was
 * attacking, while boss blows are counted apart from that.
 */
using System.Globalization;
using Varrow.AutoPlay;
using Varrow.Desktop;

namespace Varrow.Workbench;

/// <summary>Tells how well fights can be seen: whether figures stand apart, the king is free, and bosses are whole when they are struck.</summary>
internal static class CrowdCommand
{
    private const float Step = 1 / 30f, SecondsOfFight = 45;

    private static readonly int[] Stages = [4, 10, 16, 25, 30, 45, 60, 75];

    /// <summary>Levels of king and heroes for each stage.</summary>
    private static readonly (string Name, float Levels)[] Parties = [("usual", 2 / 3f), ("strong", 2)];

    public static int Run(int seed)
    {
        var content = GameProgram.OpenContent();
        var all = new Tally();
        Console.WriteLine("party   stage  bodies covered  king covered  enemies beyond the edge  blows at a boss who is cut");
        foreach (var (name, levels) in Parties)
            foreach (var stage in Stages)
            {
                // Shared by the fights without and with a boss, so a row mixes both. Levels are
                // cut to whole numbers: stage 25 gives the usual party level 16 and the strong one
                // 50.
                var tally = new Tally();
                foreach (var hasBoss in new[] { false, true })
                {
                    using var game = new Playthrough(content, seed);
                    game.Begin();
                    BattleScenes.Fight(stage, (int)(stage * levels), hasBoss);
                    game.World.IsDrawn = true;      // figures step aside only where somebody looks
                    var player = new Player(game);
                    for (var seconds = 0f; seconds < SecondsOfFight; seconds += Step)
                    {
                        game.Frame(Step);
                        player.Play(Step);
                        if (game.Battle!.isGameRunning()) tally.Note(game.Battle);
                    }
                }
                all.Add(tally);
                Console.WriteLine($"{name,-8}{stage,5}{tally}");
            }
        Console.WriteLine($"{"all",-13}{all}");
        return 0;
    }

    private sealed class Tally
    {
        /// <summary>From this share of the smaller body on, one covers the other.</summary>
        private const float Covered = 0.35f;

        /// <summary>
        /// The last known health of each boss. Add leaves it out, because a total takes no notes of
        /// its own.
        /// </summary>
        private readonly Dictionary<GameCharacterController, float> hitPoints = [];
        private int moments, heaps, hiddenKings, beyond, blows, cutBlows;

        public void Note(GameManager battle)
        {
            var (left, right) = (battle.cameraFollower.getLeftEdgeX(), battle.cameraFollower.getRightEdgeX());
            // Stands before the early return below, so a blow counts even when nobody in view is
            // in the attack state.
            foreach (var boss in battle.getAliveEnemies().Where(static enemy => enemy.getData().isBoss())) NoteBoss(boss, right);

            var king = battle.getMyTower(GameCharacterType.ALLIES)!;
            // Whoever overlaps the view from left to right, if only by a part. Height is not
            // looked at.
            var seen = battle.getAliveTroops().Concat(battle.getAliveEnemies()).Append(king)
                .Where(unit => unit.getCharacterState().isAlive() && unit.getFigureRect() is var body && body.Max.X > left && body.Min.X < right).ToList();
            if (!seen.Exists(IsFighting)) return;
            moments++;
            if (seen.Exists(unit => IsCovered(unit, seen))) heaps++;
            if (IsCovered(king, seen)) hiddenKings++;
            // The middle is past the edge though part of the body is in view: a body from 9 to 12
            // with the edge at 10 has its middle at 10.5.
            if (seen.Exists(unit => IsFighting(unit) && unit.getFigureRect().Center.X > right)) beyond++;
        }

        public void Add(Tally other)
        {
            moments += other.moments;
            heaps += other.heaps;
            hiddenKings += other.hiddenKings;
            beyond += other.beyond;
            blows += other.blows;
            cutBlows += other.cutBlows;
        }

        public override string ToString() => string.Create(CultureInfo.InvariantCulture,
            $"{Share(heaps, moments),16:0%}{Share(hiddenKings, moments),14:0%}{Share(beyond, moments),25:0%}{cutBlows,21} of {blows}");

        private void NoteBoss(GameCharacterController boss, float right)
        {
            var health = boss.getHealthController();
            // Below any percentage, so the killing blow is a drop even from 0.
            var left = health.isOutOfHp() ? -1 : health.getHpPercentage();
            // A boss not met before counts as whole. Several hits between two notes make one blow,
            // and healing raises the stored value, so the next loss is noticed again.
            if (left < hitPoints.GetValueOrDefault(boss, 100))
            {
                blows++;
                if (boss.getFigureOutline().Max.X > right) cutBlows++;
            }
            hitPoints[boss] = left;
        }

        private static bool IsFighting(GameCharacterController unit) => unit.getCharacterState().isState(CHARACTER_STATE.ATTACK);

        /// <summary>
        /// Which of the two is drawn in front plays no part. Without the first test each unit would
        /// be compared with itself.
        /// </summary>
        private static bool IsCovered(GameCharacterController unit, List<GameCharacterController> others) =>
            others.Exists(other => other != unit && unit.getFigureRect().CommonShare(other.getFigureRect()) > Covered);

        /// <summary>
        /// With no moments noted this gives 0 instead of dividing by zero.
        /// </summary>
        private static float Share(int part, int whole) => part / (float)Math.Max(1, whole);
    }
}
