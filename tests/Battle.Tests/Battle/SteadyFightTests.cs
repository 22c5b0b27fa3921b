/*
 * Measures how much memory a running battle allocates per frame, with eight heroes against eight
 * enemies that carry both weapons. A warm-up comes first, then 600 frames are measured one by one,
 * counting both the frames that allocated and their bytes. A billion health points keep everybody
 * alive.
 */
namespace Varrow.Battle.Tests;

public class SteadyFightTests
{
    [Fact]
    public void Blows_allocate_nothing_in_a_steady_fight()
    {
        using var field = new BattleField();
        (int, float)[] both =
        [
            (IDs.ATT_BASE_HP, 1e9f), (IDs.ATT_BASE_MELEE_ATTACK, 1), (IDs.ATT_BASE_MELEE_RANGE, 2), (IDs.ATT_BASE_MELEE_ATTACK_SPD, 1),
            (IDs.ATT_BASE_RANGED_ATTACK, 1), (IDs.ATT_BASE_MAXIMUM_RANGE, 6), (IDs.ATT_BASE_RANGED_ATTACK_SPD, 1), (IDs.ATT_BASE_MOVE_SPD, 2),
        ];
        for (var i = 0; i < 8; i++)
        {
            // Passive skills are set before the hero is placed; the first three of each list are
            // skipped.
            foreach (var passive in field.Run.Data.skillTreeGroup.GetSkills(i)!.Skip(3)) passive.setLevel(1);
            field.Hero(-i, new Fighter(HeroType.CHAR_HERO, both) { Id = i }, i);
            field.Enemy(2 + i, new Fighter(HeroType.CHAR_MONSTER, both), i);
        }
        // These 20 seconds let first-time costs pass before the counting.
        field.Play(20);
        var (frames, bytes) = (0, 0L);
        for (var frame = 0; frame < 600; frame++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            field.Run.Frame(1 / 60f);
            var allocated = GC.GetAllocatedBytesForCurrentThread() - before;
            if (allocated > 0) frames++;
            bytes += allocated;
        }
        // Sixteen units strike once a second, in some 160 frames. Only what skills add now and then is new.
        Assert.InRange(frames, 0, 30);
        // Whole-number division: up to 6599 bytes in all still count as 10 per frame.
        Assert.InRange(bytes / 600, 0, 10);
    }
}
