/*
 * Checks that numbers from the game's data and from hand-made fighters arrive unchanged, or
 * changed by the right factor, in damage, gold, cooldowns, respawn time and movement. xUnit builds
 * a new instance for every test case, so each one gets its own field, and Dispose closes it. Most
 * tests place units, switch on one rule, effect or power-up, and compare what the unit then
 * reports with a value worked out from the sheet. Damage measures a fresh hero, and Use claims a
 * power-up and returns the number to expect.
 */
using System.Numerics;

namespace Varrow.Battle.Tests;

/// <summary>What the numbers of the sheets come to on the field.</summary>
public sealed class SheetNumberTests : IDisposable
{
    private const int PepperMage = IDs.ENEMIES_3;

    /// <summary>
    /// An attack of 100 makes percentages readable: a buff of 30 must give 130.
    /// </summary>
    private static readonly (int, float)[] Sword = [(IDs.ATT_BASE_MELEE_ATTACK, 100), (IDs.ATT_BASE_MELEE_ATTACK_SPD, 1), (IDs.ATT_BASE_CRITICAL_DAMAGE, 50)];
    /// <summary>
    /// Without a critical bonus of its own, a critical hit of this gun is a plain 100, so the
    /// critical damage rule can be measured from the same base as the others.
    /// </summary>
    private static readonly (int, float)[] Gun = [(IDs.ATT_BASE_RANGED_ATTACK, 100), (IDs.ATT_BASE_RANGED_ATTACK_SPD, 1), (IDs.ATT_BASE_MAXIMUM_RANGE, 8)];
    private static readonly (int, float) Magic = (IDs.ATT_BASE_ATTACK_TYPE, IDs.ATK_TYPE_MAGIC);

    private readonly BattleField field = new();

    public void Dispose() => field.Dispose();

    /// <summary>
    /// Both weapons are compared as one pair, so melee and ranged values that changed places would
    /// fail too.
    /// </summary>
    [Fact]
    public void Every_enemy_strikes_with_his_own_weapon()
    {
        foreach (var enemy in field.Run.Data.enemiesGroup.getEnemies())
        {
            var unit = field.Game.spawnNormalEnemy(enemy.getId())!;
            Assert.Equal((enemy.GetAttributeValue(IDs.ATT_BASE_MELEE_ATTACK, false), enemy.GetAttributeValue(IDs.ATT_BASE_RANGED_ATTACK, false)),
                (unit.getDamage(true, false).readableValue, unit.getDamage(false, false).readableValue));
        }
    }

    [Fact]
    public void The_beam_of_the_pepper_mage_burns_its_target()
    {
        FixedShell.Open();
        var hero = field.Hero(0, (IDs.ATT_BASE_HP, 10000));
        BattleField.Place(field.Game.spawnNormalEnemy(PepperMage)!, null, 3);
        field.PlayUntil(() => hero.Lost() > 0);
    }

    /// <summary>What a king's strikes do besides.</summary>
    [Theory]
    [InlineData(IDs.LEADER_QUEEN, ID.EFFECT_HP_BURN_QUANTITY)]
    [InlineData(IDs.LEADER_PRINCE, ID.EFFECT_MOVE_SPEED)]
    [InlineData(IDs.LEADER_PRINCE, ID.EFFECT_STUN)]
    [InlineData(IDs.LEADER_PRINCESS, ID.EFFECT_MOVE_SPEED)]
    public void Strikes_burn_slow_and_stun(int king, int effect)
    {
        // The enemy's million health points keep it alive while the king strikes. The effect is
        // looked for after each whole second, for up to 60, so it must still be running at such a
        // moment to be noticed.
        field.King(0, king);
        var enemy = field.Enemy(5, (IDs.ATT_BASE_HP, 1e6f));
        GameProperties.getInstance().setAutoTap(true);
        for (var seconds = 0; seconds < 60 && !enemy.getDurationEffectManager().hasActiveEffect(effect); seconds++) field.Play(1);
        Assert.True(enemy.getDurationEffectManager().hasActiveEffect(effect));
    }

    /// <summary>By how much each rule of a dungeon multiplies what it is for.</summary>
    public static TheoryData<int, Func<SheetNumberTests, float>, Func<float, float>> DungeonRules => new()
    {
        { IDs.DUNGEON_RULES_MELEE_BUFF, t => t.Damage(Sword), percent => 100 + percent },
        { IDs.DUNGEON_RULES_RANGED_BUFF, t => t.Damage(Gun), percent => 100 + percent },
        { IDs.DUNGEON_RULES_PHYSICAL_BUFF, t => t.Damage(Sword), percent => 100 + percent },
        { IDs.DUNGEON_RULES_MAGICAL_BUFF, t => t.Damage([.. Sword, Magic]), percent => 100 + percent },
        { IDs.DUNGEON_RULES_CRITICAL_DAMAGE_BUFF, t => t.field.Hero(0, Gun).getDamage(false, true).readableValue, percent => 100 + percent },
        { IDs.DUNGEON_RULES_RESURRECT_BUFF, t => t.field.Hero(0, Sword).getData().getRespawnTime(), percent => Math.Max(0.1f, Constants.RESPAWN_TIME * (100 - percent) / 100) },
    };

    /// <summary>
    /// The rows are static and exist before any test instance, so each measure takes the instance
    /// as its argument. Most expected values are 100 plus the rule's percentage. The respawn time
    /// shrinks instead and stops at 0.1 seconds, for example when the percentage is 100.
    /// </summary>
    [Theory, MemberData(nameof(DungeonRules))]
    public void A_dungeon_keeps_to_its_rules(int rule, Func<SheetNumberTests, float> measure, Func<float, float> expected)
    {
        var (modes, arena) = (field.Run.Data.gamePlayGroup.GameModeManager, field.Run.Data.arenaGroup);
        var dungeon = modes.getGame<DungeonGameMode>()!;
        // Of the levels that have this rule, the one with the fewest rules is taken, to keep other
        // rules out of the measurement.
        dungeon.DungeonData = arena.GetDungeonLevels().Where(level => level.baseData.rules.Contains(rule)).MinBy(level => level.baseData.rules.Length);
        // Measured while the dungeon's data is set but its mode is not yet current. It must equal
        // expected(0), which shows that the rule acts only once the mode is switched.
        var before = measure(this);
        modes.CurrentGameMode = dungeon;
        Assert.Equal(expected(arena.GetBattleRule(rule)!.value), measure(this), 0.01f);
        Assert.Equal(expected(0), before, 0.01f);
    }

    [Fact]
    public void Gear_makes_hits_critical_and_such_hits_harder()
    {
        // The two bonuses multiply: 100 with the sword's 50 percent is 150, and the gear's 30
        // percent of that makes 195. A chance of 100 takes the luck out of it.
        var hero = field.Hero(0, [.. Sword, (IDs.ATT_ITEM_CRIT_CHANCE, 100), (IDs.ATT_ITEM_CRIT_DAMAGE, 30)]);
        var (damage, isCritical) = hero.getAttackController().calcReleaseDamage(hero.getData().getMainAttackData()!, true, false);
        Assert.Equal((195, true), (damage.ToInt(), isCritical));
    }

    [Fact]
    public void Twice_the_gold_falls_from_enemies()
    {
        var more = Use(IDs.POWER_UPS_DOUBLE_GOLD, IDs.ATT_POWER_UPS_GOLD_MULTIPLIER);
        // The damage of 5000 kills the enemy. As it drops 100 gold, the multiplier's percentage is
        // also the number of extra coins.
        field.Enemy(2, (IDs.ATT_BASE_GOLD_DROP, 100)).lostHp(null, 5000);
        Assert.Equal(100 + more, field.Gold);
    }

    [Fact]
    public void Ultimates_are_ready_sooner()
    {
        var faster = Use(IDs.POWER_UPS_FAST_COOLDOWN, IDs.ATT_POWER_UPS_FAST_COOLDOWN);
        var ultimate = field.Cast(field.Knight(0, 0), 0);
        var before = ultimate.getCooldownSeconds();
        ultimate.onManagedUpdate(1);
        // One second of updating must take the power-up's whole factor off the cooldown. A factor
        // of 1 would pass here even if the power-up did nothing, hence the next check.
        Assert.Equal(faster, before - ultimate.getCooldownSeconds(), 0.01f);
        Assert.True(faster > 1, "The power-up for ultimates changes nothing.");
    }

    [Fact]
    public void A_pet_keeps_up_with_its_king()
    {
        var record = field.Run.Data.leadersGroup.GetLeader(IDs.LEADER_KING)!;
        foreach (var pet in record.GetPets()!) pet.Unlock();
        // The dog is equipped before the king is placed, and is then looked up in the world.
        record.EquipPet(IDs.PET_DOG);
        var king = field.King();
        var dog = field.Run.World.Find<PetController>()!;
        king.Object.SetX(20);
        field.Play(5);
        // The king has jumped to 20 at once. The dog gets 5 seconds to catch up, and must stop
        // near him without standing on him.
        Assert.InRange(Vector3.Distance(king.Object.Position, dog.Object.Position), 0.5f, 3.5f);
    }

    [Fact]
    public void Coins_fall_as_fast_as_the_game_runs()
    {
        field.Run.World.Create("Physics").Add<GamePhysicHandler>();
        // The fall takes twice the frames at single speed. Counts are whole frames and the second
        // is doubled, so a rounding of one frame there already counts as two; four are allowed.
        Assert.Equal(FramesToLand(1), 2 * FramesToLand(2), 4f);

        int FramesToLand(float speed)
        {
            GameProperties.getInstance().setGameSpeed(speed);
            var coin = new ThrowingPhysicObject(field.Run.World.Create("Coin"), 10, Vector2.Zero, Vector2.Zero, pMaxBounce: 0);
            var (frames, hasLanded) = (0, false);
            coin.onHitGround = () => hasLanded = true;
            coin.Start(new Vector2(0, 10), 0);
            // The limit of 600 frames, 12 seconds, ends the loop if the coin stays up. Two such
            // coins would compare 600 with 1200 and fail.
            for (; !hasLanded && frames < 600; frames++) field.Run.Frame(1 / 50f);
            return frames;
        }
    }

    private float Damage((int, float)[] fighter) => field.Hero(0, fighter).getMainDamage().readableValue;

    /// <summary>Answers a number of its row.</summary>
    private float Use(int id, int attribute)
    {
        var modes = field.Run.Data.gamePlayGroup.GameModeManager;
        // The normal mode is asked first, then the dungeon. An id that neither knows ends in a
        // null reference at Unlock.
        var powerUp = modes.getGame(IDs.MODE_NORMAL)!.getPowerUpById(id) ?? modes.getGame(IDs.MODE_DUNGEON)!.getPowerUpById(id)!;
        powerUp.Unlock(false);
        powerUp.AddToStock(1);
        powerUp.Claim();
        // Single throws if the row lacks the attribute or has it twice.
        return powerUp.baseData.Attributes.Single(a => a.id == attribute).value;
    }
}
