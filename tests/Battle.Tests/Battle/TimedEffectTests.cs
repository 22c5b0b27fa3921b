/*
 * Checks how timed effects on battle units add up, run out and end. A test opens a BattleField,
 * puts units on it and calls addEffect with a source, a kind, a length in seconds and a power. It
 * then plays time with BattleField.Step, or onManagedUpdate for an exact frame, and reads power,
 * health, state, gold or markers. Charmed enemies get the most cases, since they change sides, pay
 * gold and go back to a pool, and each of these must happen once. Steps add up within a test, so a
 * later check counts from the moment the effect was added.
 */
namespace Varrow.Battle.Tests;

public class TimedEffectTests
{
    /// <summary>
    /// An effect is told apart by source and kind together. The same pair again replaces power and
    /// time, while another source adds its power to the sum.
    /// </summary>
    [Fact]
    public void The_same_source_starts_anew_and_others_add_up()
    {
        using var field = new BattleField();
        var hero = field.Hero(0);
        var effects = hero.getDurationEffectManager();
        hero.addEffect("one", ID.EFFECT_ARMOR, 1, 5);
        hero.addEffect("one", ID.EFFECT_ARMOR, 2, 20);
        hero.addEffect("two", ID.EFFECT_ARMOR, 1, 30);
        // A length of -1 does not run out with time. This one is still there after 11.5 seconds
        // and goes only through removeEffect.
        hero.addEffect("three", ID.EFFECT_ARMOR, -1, 100);
        // 20 + 30 + 100 = 150. The first 5 of "one" is replaced; had it been added, the sum would
        // be 155.
        Assert.Equal(150, effects.getEffectValue(ID.EFFECT_ARMOR));
        BattleField.Step(1.5f, hero);
        // After 1.5 seconds the 30 of "two" is over, but "one" lasts 2 seconds from its second
        // start, so 20 + 100 are left.
        Assert.Equal(120, effects.getEffectValue(ID.EFFECT_ARMOR));
        BattleField.Step(10, hero);
        Assert.Equal(100, effects.getEffectValue(ID.EFFECT_ARMOR));
        hero.removeEffect("three", ID.EFFECT_ARMOR);
        Assert.Empty(effects.getEffectList());
    }

    /// <summary>
    /// The power is a percentage of full health, which the expected numbers put at 1000. Three
    /// seconds bring two beats, as the third second ends the effect instead of working: 500 - 2 *
    /// 50 = 400, and 500 + 2 * 100 = 700.
    /// </summary>
    [Theory]
    [InlineData(ID.EFFECT_HP_BURN_PERCENTAGE, -5, 400)]
    [InlineData(ID.EFFECT_HP_REGEN_PERCENTAGE, 10, 700)]
    public void Burns_and_cures_work_every_second(int effect, float power, int left)
    {
        using var field = new BattleField();
        var hero = field.Hero(0);
        hero.lostHp(null, 500);
        hero.addEffect(this, effect, 3, power);     // the last second ends it
        BattleField.Step(4, hero);
        Assert.Equal(left, hero.getHealthController().getHp().ToInt());
    }

    /// <summary>
    /// The number of beats must follow from elapsed time, not from frames. Three seconds give two
    /// beats of 50, so 900 are left. At 3.02 seconds the third beat comes before the end and 850
    /// are left, though the 38th frame goes from 2.96 to 3.04 and passes both.
    /// </summary>
    [Theory]
    [InlineData(1 / 30f, 3, 900)]
    [InlineData(1 / 60f, 3, 900)]
    [InlineData(0.08f, 3.02f, 850)]     // the third second and the end lie in one frame
    public void A_burn_hurts_as_often_at_every_frame_rate(float frame, float seconds, int left)
    {
        using var field = new BattleField();
        var hero = field.Hero(0);
        hero.addEffect(this, ID.EFFECT_HP_BURN_PERCENTAGE, seconds, -5);
        // The unit is updated directly so that each frame has exactly the length under test. Four
        // seconds reach well past the end, so a beat too many would show as well.
        for (var time = 0f; time < 4; time += frame) hero.onManagedUpdate(frame);
        Assert.Equal(left, hero.getHealthController().getHp().ToInt());
    }

    /// <summary>
    /// Once the fight is won, addEffect refuses a stun: it returns null and leaves the state alone.
    /// Callers must therefore expect null.
    /// </summary>
    [Fact]
    public void What_lasts_a_while_does_not_begin_between_two_fights()
    {
        using var field = new BattleField();
        var hero = field.Hero(0);
        field.Game.setGameState(GAME_STATE.WIN);
        Assert.Null(hero.addEffect(this, ID.EFFECT_STUN, 5, 1));
        Assert.True(hero.getCharacterState().isState(CHARACTER_STATE.IDLE));
    }

    /// <summary>
    /// Stuns of two sources last one after the other: 1 + 1 = 2 seconds. The unit is still blocked
    /// at 1.9 and free at 2.1.
    /// </summary>
    [Fact]
    public void Stuns_add_up()
    {
        using var field = new BattleField();
        var enemy = field.Enemy(0);
        enemy.addEffect("a", ID.EFFECT_STUN, 1, 1);
        enemy.addEffect("b", ID.EFFECT_STUN, 1, 1);
        BattleField.Step(1.9f, enemy);
        Assert.True(enemy.getCharacterState().isState(CHARACTER_STATE.BLOCK));
        BattleField.Step(0.2f, enemy);
        Assert.False(enemy.getCharacterState().isState(CHARACTER_STATE.BLOCK));
    }

    [Fact]
    public void A_stun_that_a_victory_cut_short_is_over()
    {
        using var field = new BattleField();
        var hero = field.Hero(0);
        hero.addEffect("a", ID.EFFECT_STUN, 5, 1);
        // Winning must drop the remaining stun and not just hide it. If its 5 seconds were kept,
        // they would add to the next stun and the hero would still be blocked after 1.1 seconds.
        hero.setToWin();
        Assert.Null(hero.getAnimationController().getAnimation()!.Tracks.Current(2));       // nobody cheers with a dazed face
        hero.setToIdle();
        hero.addEffect("b", ID.EFFECT_STUN, 1, 1);
        BattleField.Step(1.1f, hero);
        Assert.False(hero.getCharacterState().isState(CHARACTER_STATE.BLOCK));
    }

    [Fact]
    public void Who_is_stunned_or_asleep_looks_it_until_the_last_of_it_ends()
    {
        using var field = new BattleField();
        var enemy = field.Enemy(0);
        enemy.addEffect("blow", ID.EFFECT_STUN, 1, 1);
        enemy.addEffect("dust", ID.EFFECT_SLEEP, 2, 1);
        // The looks are read at 0.7, 1.4 and 2.1 seconds. The stun ends at 1 and the sleep at 2,
        // so at 1.4 the sleep alone must keep the dazed animation on track 2.
        foreach (var isDazed in (bool[])[true, true, false])
        {
            BattleField.Step(0.7f, enemy);
            Assert.Equal(isDazed, enemy.getAnimationController().getAnimation()!.Tracks.Current(2) != null);
        }
    }

    [Fact]
    public void A_charmed_enemy_holds_no_wave_open_and_pays_and_walks_off_at_the_end()
    {
        using var field = new BattleField();
        var enemy = field.Enemy(0, (IDs.ATT_BASE_MOVE_SPD, 2), (IDs.ATT_BASE_GOLD_DROP, 7));
        enemy.addEffect(this, ID.EFFECT_CHANGE_SIDE, 2, 1);
        // The change of side counts at once: the enemy is an ally and no longer among the living
        // enemies, but its gold is not paid yet.
        Assert.Equal((GameCharacterType.ALLIES, 0, 0), (enemy.getCharacterType(), field.Game.getTotalEnemiesAlives(), field.Gold));
        BattleField.Step(2.1f, enemy);
        // When the charm ends, the 7 gold are paid and the enemy retreats. It needs its move speed
        // of 2 to get away and be stored during the next 10 seconds.
        Assert.Equal((CHARACTER_STATE.RETREAT, 7), (enemy.getCharacterState().getCurrentState(), field.Gold));
        BattleField.Step(10, enemy);
        Assert.True(enemy.getCharacterState().isState(CHARACTER_STATE.STORE));
    }

    [Fact]
    public void Clearing_the_field_stores_charmed_enemies_once()
    {
        using var field = new BattleField();
        var pools = field.Game.getPoolsManager();
        for (var i = 0; i < 3; i++) field.Enemy(i).addEffect(this, ID.EFFECT_CHANGE_SIDE, 9, 1);
        pools.freeAll();
        // Three enemies went back, and four are taken out. If one had been stored twice, the pool
        // would hand it out twice and fewer than four would be distinct.
        Assert.Equal(4, Enumerable.Range(0, 4).Select(_ => pools.obtainEnemy(0)).Distinct().Count());
    }

    [Fact]
    public void A_charmed_enemy_forgets_the_kings_pace_in_its_next_life()
    {
        using var field = new BattleField();
        var king = field.King();
        var enemy = field.Enemy(-3, (IDs.ATT_BASE_MOVE_SPD, 1));
        enemy.addEffect(this, ID.EFFECT_CHANGE_SIDE, 9, 1);
        BattleField.Step(1, king, enemy);
        // Its own speed is 1, so anything faster shows that the charmed enemy has taken on the
        // king's pace.
        Assert.True(enemy.getMovementController().getVelocity().X > 1);
        field.Game.getPoolsManager().freeAllEnemies();
        // The pool must hand out the very same object, or the speed check below would prove
        // nothing about what is left from its former life.
        Assert.Same(enemy, field.Enemy(5, (IDs.ATT_BASE_MOVE_SPD, 1)));
        enemy.moveToTarget(enemy.Object.Position with { X = -20 });
        // Walking left at its own speed of 1 gives exactly -1; a pace kept from the king would
        // make it faster.
        Assert.Equal(-1, enemy.getMovementController().getVelocity().X);
    }

    [Fact]
    public void A_charmed_enemy_dies_like_any_other()
    {
        using var field = new BattleField();
        var enemy = field.Enemy(0, (IDs.ATT_BASE_GOLD_DROP, 7));
        enemy.addEffect(this, ID.EFFECT_CHANGE_SIDE, 9, 1);
        enemy.lostHp(null, 5000);
        Assert.Equal((CHARACTER_STATE.DIE, 7), (enemy.getCharacterState().getCurrentState(), field.Gold));
    }

    [Fact]
    public void A_charmed_enemy_pays_once_whatever_becomes_of_it()
    {
        using var field = new BattleField();
        var pools = field.Game.getPoolsManager();
        // Four ways to end a charm: it runs out and the enemy walks off, the enemy is killed, it
        // is freed early, or it is killed after CollectAll has already run.
        Action<GameCharacterController>[] ends =
        [
            static enemy => BattleField.Step(20, enemy),
            static enemy => enemy.lostHp(null, 5000),
            static enemy => enemy.freeCharacter(),
            static enemy =>
            {
                GiftManager.instance.CollectAll();      // the player looks in at home
                enemy.lostHp(null, 5000);
            },
        ];
        for (var i = 0; i < ends.Length; i++)
        {
            var enemy = field.Enemy(0, (IDs.ATT_BASE_MOVE_SPD, 2), (IDs.ATT_BASE_GOLD_DROP, 7));
            enemy.addEffect(this, ID.EFFECT_CHANGE_SIDE, 9, 1);
            ends[i](enemy);
            pools.freeAll();
            // The field is shared by the rounds, so the gold grows by exactly 7 in each: 7, 14,
            // 21, 28. The freeAll before it would expose a second payment on storing.
            Assert.Equal(7 * (i + 1), field.Gold);
        }
    }

    [Fact]
    public void Badges_stand_side_by_side_each_kind_once()
    {
        using var field = new BattleField();
        FixedShell.Open();
        var hero = field.Hero(0);
        hero.addEffect("one", ID.EFFECT_BUFF_DAMAGE, 1, 20);
        hero.addEffect("two", ID.EFFECT_BUFF_DAMAGE, 3, 20);
        hero.addEffect("two", ID.EFFECT_ARMOR, 2, -5);
        // A second hero carries the same source and kind for longer. He stands too far off for
        // Shown to count him, and his badge must not keep the first hero's alive.
        field.Hero(5).addEffect("two", ID.EFFECT_ARMOR, 9, -5);
        Assert.Equal([FxIconBuff.BUFF_DMG, FxIconBuff.DEBUFF_ARMOR], Shown());
        BattleField.Step(1.5f, hero);
        Assert.Equal([FxIconBuff.BUFF_DMG, FxIconBuff.DEBUFF_ARMOR], Shown());     // the other source still lasts
        BattleField.Step(1, hero);
        // At 2.5 seconds the armor effect of 2 seconds is over, while the damage effect of source
        // "two" lasts until 3.
        Assert.Equal([FxIconBuff.BUFF_DMG], Shown());

        // Lists the active badges less than 1 from the hero, sorted by icon so that the order of
        // creation does not matter. Doubles are kept, so a kind shown twice fails the comparison.
        // It also checks that no two badges share an x position.
        int[] Shown()
        {
            List<FxIconBuff> badges = [];
            InGameFxManager.getInstance()!.Object.GetAllBelow(badges);
            var seen = badges.Where(badge => badge.skeletonAnimation.Object.IsActive && MathF.Abs(badge.Object.Position.X - hero.Object.Position.X) < 1)
                .Select(badge => (badge.Icon, badge.skeletonAnimation.Object.Position.X)).OrderBy(badge => badge.Icon).ToArray();
            Assert.Equal(seen.Length, seen.Select(badge => badge.X).Distinct().Count());
            return [.. seen.Select(badge => badge.Icon)];
        }
    }

    [Fact]
    public void A_hero_wears_his_badges_into_a_boss_fight()
    {
        using var field = new BattleField();
        FixedShell.Open();
        field.Hero(0).addEffect(this, ID.EFFECT_BUFF_DAMAGE, 10, 20);
        field.Enemy(5).addEffect(this, ID.EFFECT_HP_BURN_PERCENTAGE, 10, -1);
        // The burn marker must be seen first, so that its absence after the boss fight starts
        // means it was taken away.
        Assert.NotNull(field.Run.World.Find<FxDebuffBurn>());
        field.Game.startFightBossNow();
        Assert.NotNull(field.Run.World.Find<FxIconBuff>());
        Assert.Null(field.Run.World.Find<FxDebuffBurn>());
    }
}
