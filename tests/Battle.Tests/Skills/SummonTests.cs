/*
 * Checks helpers that are taken from the pools and set up for the dryad: guard fairies, which
 * shield whoever was hit, and a rabbit, which draws enemies to itself. The constructor puts her at
 * 0 and an enemy at 6. Each test sets up its helpers, lets battle time pass and then looks at
 * their state, their position and whether they have left the field. Hit deals 100 in that enemy's
 * name.
 */
namespace Varrow.Battle.Tests;

/// <summary>The dryad's helpers have her hit points and her speed.</summary>
public sealed class SummonTests : IDisposable
{
    private readonly BattleField field = new();
    private readonly GameCharacterController dryad;
    private readonly GameCharacterController enemy;

    public SummonTests()
    {
        dryad = field.Hero(0, (IDs.ATT_BASE_HP, 10000), (IDs.ATT_BASE_MOVE_SPD, 3));
        enemy = field.Victim(6);
    }

    public void Dispose() => field.Dispose();

    [Fact]
    public void A_fairy_guards_who_was_hit_until_its_time_is_over()
    {
        List<A13GuardFairy> fairies = [];
        // Both fairies share the list and get 8 seconds. The three plays below last 2 + 4 + 2.1 =
        // 8.1 seconds, after which the list must be empty although the test removes nobody.
        for (var i = 0; i < 2; i++) fairies.Add(field.Game.getPoolsManager().obtainGuardFairy().setUp(dryad, fairies, 8));
        var (friend, fairy) = (field.Hero(-3), fairies[0]);
        Hit(friend);
        // Only he who was hit gets a fairy; the dryad was not.
        Assert.Equal((true, false), (friend.hasGuardFairy(), dryad.hasGuardFairy()));

        field.Play(2);
        Assert.True(fairy.getCharacterState().isState(CHARACTER_STATE.ATTACK));
        Assert.InRange(fairy.Object.Position.X - friend.Object.Position.X, 0, 0.2f);
        Assert.InRange(fairies[1].Object.Position.X - dryad.Object.Position.X, 0, 0.2f);
        // Half of the 140: the call returns 70 and the fairy loses 70, while the other fairy loses
        // nothing.
        Assert.Equal(70, fairy.absorbDamage(enemy, 140).ToInt());
        Assert.Equal((70, 0), (fairy.Lost(), fairies[1].Lost()));

        // His death releases the fairy, which has to fly back to the dryad and wait there.
        friend.lostHp(enemy, 10000);
        field.Play(4);
        Assert.True(fairy.getCharacterState().isState(CHARACTER_STATE.IDLE));
        Assert.InRange(fairy.Object.Position.X - dryad.Object.Position.X, 0, 0.2f);

        field.Play(2.1f);
        Assert.Empty(fairies);
        Assert.True(fairy.getCharacterState().isState(CHARACTER_STATE.STORE));
    }

    [Fact]
    public void A_beaten_rabbit_runs_off_the_field_and_can_be_called_again()
    {
        var attacker = field.Enemy(2, (IDs.ATT_BASE_MELEE_ATTACK, 1), (IDs.ATT_BASE_MELEE_RANGE, 5), (IDs.ATT_BASE_MELEE_ATTACK_SPD, 1));
        var pools = field.Game.getPoolsManager();
        var rabbit = pools.obtainRabbit().setUp(dryad);
        rabbit.setInsideGameView(true);
        rabbit.distractTarget();
        // Moves only the attacker on, long enough for him to choose a new target.
        BattleField.Step(0.3f, attacker);
        Assert.Same(rabbit, attacker.getAttackController().getCurrentEnemy());

        rabbit.lostHp(attacker, 10000);
        // Beaten, it stops being a target at once, although it still needs time to run away.
        Assert.Equal((true, false), (rabbit.getCharacterState().isAlive(), rabbit.canBeTarget(GameCharacterType.ENEMY)));
        field.Play(15);
        Assert.DoesNotContain(rabbit, pools.getAliveTroops());
        // The pool hands out the same object again. It must then be listed once, not a second time
        // beside an old entry.
        Assert.Same(rabbit, pools.obtainRabbit().setUp(dryad));
        Assert.Equal(1, pools.getAliveTroops().Count(unit => unit == rabbit));
        rabbit.setInsideGameView(true);
        Hit(rabbit);
        // Exactly 100 are missing, so the 10000 from its former life have been forgotten.
        Assert.Equal(100, rabbit.Lost());
    }

    private void Hit(GameCharacterController unit) => unit.getHit(new AttackInfo { killer = enemy, damage = 100 }, true);
}
