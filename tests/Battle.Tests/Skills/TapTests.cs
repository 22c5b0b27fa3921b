/*
 * Plays the leaders' tap attacks with simulated fingers and measures damage, energy and special
 * attacks. King chooses the leader and with him the tap mechanic under test. Press, Move and
 * Release put screen positions into the input state, and the tests then run frames so that the
 * game acts on them. Auto tap, the power-up, strikes without a player's finger. Tests that measure
 * several times on one battle call King again and free their enemies afterwards, and many also
 * reset the taps, so that one measurement does not spoil the next.
 */
using System.Numerics;

namespace Varrow.Battle.Tests;

public sealed class TapTests : IDisposable
{
    private const float Frame = 1 / 60f;
    /// <summary>
    /// The energy at which the king's mechanic reports its maximum.
    /// </summary>
    private const int Full = 100;

    private readonly BattleField battle = new();
    /// <summary>
    /// Listens from the constructor on, so it holds the special attacks of the whole test.
    /// </summary>
    private readonly List<UseSpecialAttackEvent> specials;

    public TapTests() => specials = battle.Run.Hear<UseSpecialAttackEvent>();

    private InputState Input => battle.Run.World.Input;
    /// <summary>
    /// Looked up anew on each use, since another leader brings another mechanic.
    /// </summary>
    private TapMechanic Mechanic => battle.Game.tapController.getTapMechanicController()!.getTapMechanic()!;

    public void Dispose() => battle.Dispose();

    private void Run(float seconds = Frame)
    {
        // Stops at half a frame instead of 0, because repeated subtraction leaves a rounding error
        // that could add a frame. 0.3 seconds make 18 frames.
        for (var left = seconds; left > Frame / 2; left -= Frame) battle.Run.Frame(Frame);
    }

    /// <summary>
    /// Uses the camera as it stands now: a pixel reported before the camera moves would mean
    /// another place afterwards.
    /// </summary>
    private Vector2 Pixel(float x, float y) => battle.Game.cameraFollower.viewCamera.WorldToScreen(new Vector2(x, y));
    private void Press(float x, float y, int finger = 0) => Input.ReportPress(Pixel(x, y), finger);
    private void Move(float x, float y) => Input.ReportMove(Pixel(x, y));
    /// <summary>
    /// Lifts the finger where it was last reported.
    /// </summary>
    private void Release() => Input.ReportRelease(Input.Pointer);

    /// <summary>
    /// One frame sees the finger down and the next sees it gone.
    /// </summary>
    private void Tap(float x = 3, float y = 0)
    {
        Press(x, y);
        Run();
        Release();
        Run();
    }

    /// <summary>
    /// Holds for enemies with 1000 hit points. Tests that give them more do their own sum.
    /// </summary>
    private static int Lost(GameCharacterController unit) => 1000 - unit.getHealthController().getHp().ToInt();

    /// <summary>
    /// The actions take the test as a parameter because this data is static and has no battle of
    /// its own.
    /// </summary>
    public static TheoryData<string, Action<TapTests>, int> Touches => new()
    {
        { "a click", t => t.Tap(), 1 },
        { "a held finger", t => { t.Press(3, 0); t.Run(1); }, 1 },
        { "two fingers at once", t => { t.Press(3, 0); t.Press(4, 0, 1); t.Run(); }, 2 },
        { "a second finger", t => { t.Press(3, 0); t.Run(); t.Press(4, 0, 1); t.Run(); }, 2 },
        { "a click within one frame", t => { t.Press(3, 0); t.Release(); t.Run(); }, 1 },
        { "a button over the field", t => { t.Cover(); t.Tap(); }, 0 },
        { "a battle that stands", t => { t.battle.Game.setGameState(GAME_STATE.PAUSE); t.Tap(); t.battle.Game.setGameState(GAME_STATE.RUNNING); }, 0 },
    };

    /// <summary>
    /// A strike takes 3 hit points and brings 3 energy, so both figures count the strikes: two
    /// fingers give 6 and 6. The 0.3 seconds after the touch let a strike in flight land.
    /// </summary>
    [Theory, MemberData(nameof(Touches))]
    public void Every_finger_that_comes_down_on_the_field_strikes_once(string touch, Action<TapTests> play, int strikes)
    {
        battle.King();
        var enemy = battle.Enemy(3);
        play(this);
        Run(0.3f);
        Assert.True(Lost(enemy) == 3 * strikes, $"{touch}: {Lost(enemy)}");
        Assert.Equal(3 * strikes, Mechanic.getCurrentEnergy());
    }

    [Theory]
    [InlineData(IDs.LEADER_QUEEN)]
    [InlineData(IDs.LEADER_PRINCESS)]
    public void Who_strikes_only_where_the_finger_runs_swings_at_a_click_too(int id)
    {
        battle.King(0, id);
        // So far away that the click cannot hit him; the swing alone is tested.
        battle.Enemy(60);
        var figure = battle.Game.getMyTower(GameCharacterType.ALLIES)!.getAnimationController().getAnimation()!;
        Run(1);
        // Shows that the figure was not attacking already, without which the check after the tap
        // would prove nothing.
        Assert.DoesNotContain("attack", Playing(), StringComparison.OrdinalIgnoreCase);
        Tap();
        Assert.Contains("attack", Playing(), StringComparison.OrdinalIgnoreCase);

        // The swing may run as the main animation or on track 1, so both names are searched. An
        // empty track adds nothing to the text.
        string Playing() => figure.CurrentAnimation + figure.Tracks.Current(1)?.Name;
    }

    [Fact]
    public void Artifacts_for_the_kings_critical_hits_reach_his_strikes()
    {
        // Worn before the king comes on. A chance of 100 makes the single strike certainly
        // critical.
        battle.Run.Data.WearArtifact((IDs.ATT_ARTIFACT_KING_CRIT_CHANCE, 100), (IDs.ATT_ARTIFACT_KING_CRIT_DAMAGE, 100));
        battle.King();
        var enemy = battle.Enemy(3);
        Tap();
        Run(0.3f);
        // A plain strike takes 3; the factors for the critical hit bring it to 9.
        Assert.Equal(3 * 1.5f * 2, Lost(enemy));
    }

    private void Cover()
    {
        var canvas = battle.Run.World.MakeCanvas();
        // Fills the whole canvas, so a press anywhere meets the button before the field.
        Kit.Area(canvas, Spot.Fill(), "Button").Object.Add<TouchArea>();
    }

    [Fact]
    public void Full_energy_strikes_with_all_might_leaps_on_and_drains()
    {
        battle.King();
        var enemies = new[] { battle.Enemy(1), battle.Enemy(3), battle.Enemy(5), battle.Enemy(7) };
        var energy = battle.Run.Hear<TapEnergyChangeEvent>();
        Mechanic.setEnergy(Full);
        // Two fingers come down in the same frame, but the full energy may be spent only once.
        Press(3, 0);
        Press(4, 0, 1);
        Run();
        Assert.Single(specials);
        Run(0.2f);
        Tap();                                  // while it drains, nobody listens
        Run(0.5f);                              // time stands almost still at the blow
        // Sorted, so it does not matter who gets which blow: one takes 36, two take 3 and one is
        // left out.
        Assert.Equal([0, 3, 3, 36], enemies.Select(Lost).Order());
        Assert.Equal(0, Mechanic.getCurrentEnergy());
        // Equal to its own descending order means that the reported energy did not rise at any
        // point, not even through the tap in between.
        Assert.Equal(energy.Select(e => e.energyPercentage).OrderDescending(), energy.Select(e => e.energyPercentage));
    }

    [Theory]
    [InlineData(IDs.LEADER_KING, IDs.PET_DOG)]
    [InlineData(IDs.LEADER_QUEEN, IDs.PET_DOG_3)]
    [InlineData(IDs.LEADER_PRINCE, IDs.PET_TURTLE)]
    [InlineData(IDs.LEADER_PRINCESS, IDs.PET_BIRD)]
    public void The_castle_tells_what_a_blow_of_each_special_deals(int id, int pet)
    {
        var king = battle.Run.Data.leadersGroup.GetLeader(id)!;
        // Unlocked and equipped before King, so the battle starts with the pet in place.
        battle.Run.Data.petsGroup.GetPet(pet)!.Unlock();
        king.EquipPet(pet);
        battle.King(0, id);
        var enemy = battle.Enemy(3, (IDs.ATT_BASE_HP, 1000));
        Press(3, 0);
        Run();
        // Half as much again as full, 150, set while the finger is already down.
        Mechanic.setEnergy(1.5f * Full);
        // Leaders let loose differently: the king needs a new press, the prince strikes when the
        // finger goes up, and for the queen and the princess it stays down.
        if (id is IDs.LEADER_KING or IDs.LEADER_PRINCE) Release();
        if (id == IDs.LEADER_KING) Press(3, 0);
        var (hardest, before) = (0f, 1000f);
        // Watches 2 seconds and keeps the largest loss within a single frame, so that weaker hits
        // before or after the special do not count.
        for (var frame = 0; frame < 120; frame++)
        {
            Run();
            var hp = enemy.getHealthController().getHp().readableValue;
            (hardest, before) = (Math.Max(hardest, before - hp), hp);
        }
        Assert.Equal(LogicGeneral.CalcKingSpecialStrike(king), hardest, 0.01f);
    }

    [Fact]
    public void Full_energy_waits_for_somebody_to_strike()
    {
        battle.King();
        // Out of view, he is nobody to strike, so the tap must leave the energy untouched.
        battle.Enemy(60).setInsideGameView(false);
        Mechanic.setEnergy(Full);
        Tap();
        Assert.Empty(specials);
        Assert.True(Mechanic.isMaxEnergy());
    }

    [Fact]
    public void A_strike_in_flight_misses_who_has_left_the_field()
    {
        battle.King();
        battle.Enemy(60);
        var enemy = battle.Enemy(3);
        Press(3, 0);
        Run();
        // Goes back to the pool while the strike is on its way. The next enemy is the same object,
        // so a strike that recognised its target by reference alone would hit the newcomer.
        enemy.freeCharacter();
        Assert.Same(enemy, battle.Enemy(3));     // out of the pool, as somebody else
        Run(0.3f);
        Assert.Equal(0, Lost(enemy));
    }

    [Fact]
    public void Idle_kings_never_gain_energy()
    {
        foreach (var king in battle.Run.Data.leadersGroup.GetLeaders()) Assert.True(king.GetAttributeValue(IDs.ATT_KING_ENERGY_PER_INACTIVE_SECOND, false) <= 0);
    }

    [Theory]
    [InlineData(IDs.LEADER_KING)]
    [InlineData(IDs.LEADER_QUEEN)]
    [InlineData(IDs.LEADER_PRINCE)]
    [InlineData(IDs.LEADER_PRINCESS)]
    public void The_power_up_plays_each_king_and_lets_go_in_the_end(int id)
    {
        battle.King(0, id);
        // So many hit points that he outlives the power-up and there is always someone to strike.
        var enemy = battle.Enemy(5, (IDs.ATT_BASE_HP, 1e6f));
        GameProperties.getInstance().setAutoTap(true);
        Run(20);
        Assert.True(enemy.getHealthController().getHp() < 1e6f - 50);
        Assert.NotEmpty(specials);
        GameProperties.getInstance().setAutoTap(false);
        // Lets whatever has already begun run out. Only after that do the 3 quiet seconds have to
        // leave hit points and specials unchanged.
        Run(12);
        var (left, before) = (enemy.getHealthController().getHp(), specials.Count);
        Run(3);
        Assert.Equal((left, before), (enemy.getHealthController().getHp(), specials.Count));
    }

    [Theory]
    [InlineData(IDs.LEADER_QUEEN)]
    [InlineData(IDs.LEADER_PRINCE)]
    [InlineData(IDs.LEADER_PRINCESS)]
    public void The_power_up_strikes_as_hard_on_every_screen_and_in_boots(int id)
    {
        // The yardstick: 60 frames a second at normal speed. The other settings may differ from it
        // by a tenth.
        var usual = DamageOf(60, 1);
        foreach (var (framesPerSecond, speed) in new[] { (30, 1), (144, 1), (30, 3), (60, 3) })
            Assert.Equal(1, DamageOf(framesPerSecond, speed) / usual, 0.1f);

        // In half a minute of battle time.
        float DamageOf(int framesPerSecond, int speed)
        {
            battle.King(-6, id);
            // Clears what the previous measurement has left in the tap controller.
            battle.Game.tapController.resetTap();
            var enemy = battle.Enemy(0, (IDs.ATT_BASE_HP, 1e5f));
            GameProperties.getInstance().setAutoTap(true).setGameSpeed(speed);
            // Counts frames for 30 seconds of battle time: at 30 frames a second and speed 3 these
            // are 300 frames, or 10 seconds on the clock.
            for (var frames = 30 * framesPerSecond / speed; frames > 0; frames--) battle.Run.Frame(1f / framesPerSecond);
            var damage = 1e5f - enemy.getHealthController().getHp().readableValue;
            enemy.freeCharacter();
            return damage;
        }
    }

    /// <summary>
    /// The numbers are frames of a finger's rhythm. 4 of 20 are three short clicks a second, and
    /// 120 of 300 are a finger held for two seconds out of five.
    /// </summary>
    [Theory]
    [InlineData(IDs.LEADER_KING, 4, 20)]
    [InlineData(IDs.LEADER_QUEEN, 72, 87)]
    [InlineData(IDs.LEADER_QUEEN, 4, 20)]
    [InlineData(IDs.LEADER_PRINCE, 4, 20)]
    [InlineData(IDs.LEADER_PRINCE, 120, 300)]
    [InlineData(IDs.LEADER_PRINCESS, 72, 87)]
    public void The_power_up_weakens_nobody_who_plays_on(int id, int framesDown, int framesBetween)
    {
        // Measured before the power-up is switched on, as it stays on for the two measurements
        // after this one.
        var player = DamageOfMinute(id, framesDown, framesBetween);
        GameProperties.getInstance().setAutoTap(true);
        // With 0 and 1 the finger is only ever released, so the first figure belongs to the
        // power-up alone.
        var (powerUp, both) = (DamageOfMinute(id, 0, 1), DamageOfMinute(id, framesDown, framesBetween));
        // Playing along may cost at most 2 % against the better of the two alone.
        Assert.True(both > 0.98f * Math.Max(player, powerUp), $"{both} instead of {player} and {powerUp}");
    }

    [Theory]
    [InlineData(IDs.LEADER_KING, 4, IDs.PET_FROG, IDs.PET_GARLIC)]
    [InlineData(IDs.LEADER_QUEEN, 72, IDs.PET_DOG_4, IDs.PET_DOG_3)]
    [InlineData(IDs.LEADER_PRINCE, 4, IDs.PET_TURTLE, IDs.PET_TURTLE_3)]
    [InlineData(IDs.LEADER_PRINCESS, 72, IDs.PET_BIRD, IDs.PET_BIRD_3)]
    public void An_epic_pet_gives_more_than_an_uncommon_one(int id, int framesDown, int uncommon, int epic)
    {
        var pets = battle.Run.Data.petsGroup;
        var (more, less) = (DamageWith(epic), DamageWith(uncommon));
        Assert.True(more > less, $"At rank 5 {pets.GetPet(epic)!.GetName()} brings {more} damage, and {pets.GetPet(uncommon)!.GetName()}, who is less rare, {less}.");

        // Both pets are brought to rank 5 or more before they fight, and the finger pauses for 15
        // frames, a quarter of a second, between strokes.
        float DamageWith(int pet)
        {
            while (battle.Run.Data.petsGroup.GetPet(pet)!.rank < 5) battle.Run.Data.petsGroup.GetPet(pet)!.RankUp();
            battle.Run.Data.leadersGroup.GetLeader(id)!.EquipPet(pet);
            return DamageOfMinute(id, framesDown, framesDown + 15);
        }
    }

    /// <summary>A finger runs to and fro through three enemies, and is lifted now and then.</summary>
    /// <param name="framesDown">0: it never comes down.</param>
    private float DamageOfMinute(int king, int framesDown, int framesBetween)
    {
        battle.King(-6, king);
        battle.Game.tapController.resetTap();
        var places = new[] { -1f, 1, 3 };
        var enemies = places.Select(x => battle.Enemy(x, (IDs.ATT_BASE_HP, 1e6f))).ToArray();
        // 3600 frames of 1/60 second make the minute.
        for (var frame = 0; frame < 3600; frame++)
        {
            // Swings between -2 and 4 in about 63 frames, so it passes the enemies at -1, 1 and 3
            // in both directions.
            var (x, y) = (1 + 3 * MathF.Sin(frame / 10f), BattleField.Y + 0.5f);
            // With 4 and 20 the finger comes down at frame 0, moves through 1 to 3, goes up at 4
            // and moves on in the air until 20.
            if (framesDown > 0 && frame % framesBetween == 0) Press(x, y);
            else if (frame % framesBetween == framesDown) Release();
            else Move(x, y);
            Run();
            for (var i = 0; i < enemies.Length; i++) enemies[i].Object.SetX(places[i]);     // waves push them back
        }
        // The minute can end with the finger down: with 72 and 87 the last frame is number 32 of
        // its stroke. It must not stay down for the next measurement.
        Release();
        Run();
        var damage = enemies.Sum(enemy => 1e6f - enemy.getHealthController().getHp().readableValue);
        foreach (var enemy in enemies) enemy.freeCharacter();
        return damage;
    }

    [Fact]
    public void The_power_up_burns_with_the_queen_whom_her_heroes_fight_far_away()
    {
        var (near, far) = (DamageAt(6), DamageAt(14));
        // At 14 she may deal a tenth more or less than at 6, so the distance must not matter.
        Assert.InRange(far, 0.9f * near, 1.1f * near);

        float DamageAt(float x)
        {
            battle.King(0, IDs.LEADER_QUEEN);
            battle.Game.tapController.resetTap();
            var enemy = battle.Enemy(x, (IDs.ATT_BASE_HP, 1e5f));
            GameProperties.getInstance().setAutoTap(true);
            Run(30);
            var damage = 1e5f - enemy.getHealthController().getHp().readableValue;
            enemy.freeCharacter();
            return damage;
        }
    }

    [Fact]
    public void The_power_up_lays_no_fires_on_the_way_to_the_next_enemy()
    {
        battle.King(0, IDs.LEADER_QUEEN);
        var (near, _) = (battle.Enemy(3), battle.Enemy(16));
        GameProperties.getInstance().setAutoTap(true);
        Run(1);
        // Forces the power-up to turn from 3 to 16, across the stretch that must stay free of
        // fire.
        near.freeCharacter();
        Run(1);
        var fires = battle.Game.tapController.Object.FindComponentsInChildren<Tap2FireController>().ConvertAll(fire => fire.Object.Position.X);
        // These two checks come first because a list without fires would pass the last one.
        Assert.Contains(fires, static x => x < 7);
        Assert.Contains(fires, static x => x > 12);
        Assert.DoesNotContain(fires, static x => x is > 7 and < 12);
    }

    [Fact]
    public void The_queens_explosion_goes_to_the_power_ups_finger_when_the_players_would_strike_nobody()
    {
        battle.King(0, IDs.LEADER_QUEEN);
        var enemy = battle.Enemy(12);
        GameProperties.getInstance().setAutoTap(true);
        // The player's own finger lies at 0, too far from the enemy at 12 to burn him.
        Press(0, 0);
        Run(2 * Frame);
        Assert.Equal(0, Lost(enemy));
        // More than enough to set off the explosion. It hurts the enemy only if it goes to the
        // power-up's finger.
        Mechanic.setEnergy(1e6f);
        Run(2 * Frame);
        Assert.Single(specials);
        Assert.True(Lost(enemy) > 0);
    }

    [Fact]
    public void The_power_up_goes_on_with_the_prince_when_a_new_wave_comes()
    {
        battle.King(0, IDs.LEADER_PRINCE);
        battle.Enemy(5);
        GameProperties.getInstance().setAutoTap(true);
        Run(1);
        // Interrupts the prince while he is gathering.
        battle.Game.tapController.resetTap();
        Run(1);
        // A held finger gathers about 27 in its first second, as a test below shows. This range
        // therefore means that he started again right after the reset, with nothing kept from
        // before.
        Assert.InRange(Mechanic.getCurrentEnergy(), 20, 30);
    }

    /// <summary>
    /// The cases agree with one fire per 1.5 steps, counted from the start: 1.51 leaves fires at 0
    /// and 1.5, and 4.6 leaves them at 0, 1.5, 3 and 4.5. A shorter way leaves none.
    /// </summary>
    [Theory]
    [InlineData(1.4f, 0)]
    [InlineData(1.51f, 2)]
    [InlineData(4.6f, 4)]
    public void The_queen_leaves_fires_along_the_way_of_the_finger(float way, int fires)
    {
        battle.King(0, IDs.LEADER_QUEEN);
        battle.Enemy(60);
        Run(5);                                 // until the camera stands
        // Measured from the middle of the view, so that the stroke lies on the screen wherever the
        // camera has stopped.
        var from = battle.Game.cameraFollower.getCameraCenter().X;
        Press(from, 2);
        Run();
        Move(from + way, 2);
        Run(2 * Frame);
        // Counts only active objects, as a fire that has gone out may remain as a child.
        var burning = battle.Game.tapController.Object.FindComponentsInChildren<Tap2FireController>().FindAll(fire => fire.Object.IsActive);
        Assert.Equal(fires, burning.Count);
        // The finger ran at height 2, but the fires burn lower, at one fixed height.
        Assert.All(burning, fire => Assert.Equal(0.5f, fire.Object.Position.Y));
    }

    [Fact]
    public void A_fire_without_time_goes() => ShouldGo<Tap2FireController>(IDs.LEADER_QUEEN, 0, static fire => fire.duration = 0);

    [Fact]
    public void A_whirlwind_without_time_goes() => ShouldGo<Tap4UltimateController>(IDs.LEADER_PRINCESS, 1000, static whirl => whirl.duration = 0);

    /// <summary>
    /// Ends the effect by starting the game anew instead of taking its time away.
    /// </summary>
    [Fact]
    public void A_whirlwind_does_not_blow_into_the_next_run() =>
        ShouldGo<Tap4UltimateController>(IDs.LEADER_PRINCESS, 1000, _ => battle.Game.resetGame(battle.Run.Mode.CurrentStageData));

    /// <summary>
    /// Lets a stroke call up effects of type T, ends them through the given action and expects them
    /// to be inactive one frame later. The energy decides which effect appears: 0 for the queen's
    /// plain fire, 1000 for the whirlwind.
    /// </summary>
    private void ShouldGo<T>(int king, int energy, Action<T> end) where T : Component
    {
        battle.King(0, king);
        battle.Enemy(60);
        Press(0, 0);
        Run();
        // Set before the finger moves, because the stroke is what calls up the effect.
        Mechanic.setEnergy(energy);
        Move(5, 0);
        Run(2 * Frame);
        var effects = battle.Game.tapController.Object.FindComponentsInChildren<T>();
        // Without an active effect at this point the last assertion would pass for nothing.
        Assert.Contains(effects, static effect => effect.Object.IsActive);
        effects.ForEach(end);
        Run();
        Assert.DoesNotContain(effects, static effect => effect.Object.IsActive);
    }

    [Fact]
    public void The_prince_spends_what_a_held_finger_has_gathered()
    {
        battle.King(0, IDs.LEADER_PRINCE);
        var enemy = battle.Enemy(5);
        Press(3, 0);
        Run(1);
        // While the finger is held he only gathers and does not strike.
        Assert.Equal(0, Lost(enemy));
        Assert.Equal(5 + 22, Mechanic.getCurrentEnergy(), 1f);
        Release();
        // Time enough to spend everything; the further second at the end shows that no blow comes
        // after that.
        Run(4);
        Assert.InRange(Lost(enemy), 15, 30);
        Assert.Equal(0, Mechanic.getCurrentEnergy());
        var after = Lost(enemy);
        Run(1);
        Assert.Equal(after, Lost(enemy));
    }

    [Fact]
    public void The_princes_waves_hit_everybody_once_each_and_push_nobody_out_of_his_heroes_reach()
    {
        battle.King(0, IDs.LEADER_PRINCE);
        var (near, far) = (battle.Enemy(5), battle.Enemy(12));
        Press(3, 0);
        Run();
        // Filled up before the release, which is what sends the waves.
        Mechanic.setEnergy(Full);
        Release();
        // Long enough for the first wave to reach the near enemy, too short for the second.
        Run(1.6f);
        var first = Lost(near);
        Assert.InRange(first, 20, 30);
        // The first wave has pushed him from 5 to beyond 7.
        Assert.True(near.Object.Position.X > 7);
        Run(4);
        // The second wave takes as much again. A wave that hit in several frames would break this
        // sum.
        Assert.Equal(2 * first, Lost(near), 1f);
        // Pushed twice, he still stays short of 9.5, and the one at 12 is not moved at all.
        Assert.True(near.Object.Position.X < 9.5f);
        Assert.Equal(12, far.Object.Position.X);
        Assert.Single(specials);
    }

    /// <summary>The enemies stand at 1, 3 and 5; the finger is seen once in each frame.</summary>
    [Theory]
    [InlineData(new[] { 0f, 6f }, 3)]
    [InlineData(new[] { -1f, 0f, 6f }, 3)]
    [InlineData(new[] { -2f, -1f, 0f, 6f }, 3)]
    [InlineData(new[] { 2f, 2.02f, 2.04f }, 0)]
    public void The_princess_cuts_whoever_the_finger_runs_through(float[] places, int hits)
    {
        battle.King(-6, IDs.LEADER_PRINCESS);
        var enemies = new[] { battle.Enemy(1), battle.Enemy(3), battle.Enemy(5) };
        // Runs at the height of the figures' centres, so that the stroke passes through them and
        // not over their heads.
        var y = enemies[0].getFigureCenter().Y;
        Press(places[0], y);
        Run();
        // Each place is seen in one frame only. The jump from 0 to 6 still has to cut all three
        // enemies, so the way between two places counts, while 2 to 2.04 lies between two enemies
        // and cuts nobody.
        foreach (var x in places[1..])
        {
            Move(x, y);
            Run();
        }
        Run(2 * Frame);
        Release();
        Run(2 * Frame);
        Assert.Equal(hits, enemies.Count(enemy => Lost(enemy) > 0));
        // Each enemy who was cut brings 10 energy.
        Assert.Equal(10 * hits, Mechanic.getCurrentEnergy(), 1f);
    }

    /// <summary>Fire, ice and whirlwind end just after a blow: one frame of a slow screen holds both.</summary>
    [Theory]
    [InlineData(30)]
    [InlineData(60)]
    [InlineData(75)]
    [InlineData(144)]
    [InlineData(240)]
    public void A_faster_screen_makes_nobody_stronger(int framesPerSecond)
    {
        // The tolerance of half a hit demands the same whole number of hits at each frame rate.
        Assert.Equal(3, HitsOf(IDs.LEADER_QUEEN, static () =>
        {
            Taps<Tap2Controller>().dealAttack(new Vector2(3, -2), false);
            // Set by hand, so that the end falls close behind a blow, where a slow screen might
            // lose it or a fast one might add one.
            Lit<Tap2FireController>().duration = 1.89f;
        }), 0.5f);
        Assert.Equal(4, HitsOf(IDs.LEADER_PRINCE, () =>
        {
            Mechanic.setEnergy(6.2f);
            Mechanic.handlePointerUp();
        }), 0.5f);
        // The result is divided by 2.5, because HitsOf counts in plain hits and a blow of the
        // whirlwind weighs 2.5 of them.
        Assert.Equal(9, HitsOf(IDs.LEADER_PRINCESS, static () =>
        {
            Taps<Tap4Controller>().dealAttack(new Vector2(3, -2), true);
            Lit<Tap4UltimateController>().duration = 4.505f;
        }) / 2.5f, 0.5f);
        // Puts the finger down for the last measurement, which only moves it.
        Press(-1, -1);
        Assert.InRange(HitsOf(IDs.LEADER_PRINCESS, null), 28, 36);

        // Goes through GameManager.instance because static functions cannot reach the test's own
        // battle.
        static T Taps<T>() where T : TapMechanicController => (T)GameManager.instance!.tapController.getTapMechanicController()!;
        static T Lit<T>() where T : Component => Assert.Single(GameManager.instance!.tapController.Object.FindComponentsInChildren<T>());

        // Six seconds. Without anything to do for the king, the finger runs to and fro through the enemy.
        float HitsOf(int king, Action? strike)
        {
            battle.King(-6, king);
            var enemy = battle.Enemy(3);
            strike?.Invoke();
            for (var frame = 0; frame < 6 * framesPerSecond; frame++)
            {
                // Runs from 7 down to -1 and back at 15 steps a second. The place depends on the
                // time passed, not on the number of frames, so the stroke is the same on each
                // screen.
                if (strike == null) Move(MathF.Abs(frame * 15f / framesPerSecond % 16 - 8) - 1, enemy.getFigureCenter().Y);
                battle.Run.Frame(1f / framesPerSecond);
                // Keeps the energy from filling up, as a special attack would falsify the count of
                // plain cuts.
                if (strike == null) Mechanic.setEnergy(0);
            }
            // Expresses the loss in plain hits, so that leaders of different strength can be
            // compared.
            var hits = Lost(enemy) / Mechanic.calcNormalDamage().readableValue;
            enemy.freeCharacter();
            return hits;
        }
    }

    /// <summary>The finger went up in the moment in which the battle began anew.</summary>
    [Fact]
    public void The_princess_forgets_the_finger_with_the_battle()
    {
        battle.King(-6, IDs.LEADER_PRINCESS);
        var enemies = new[] { battle.Enemy(1), battle.Enemy(5) };
        var y = enemies[0].getFigureCenter().Y;
        Press(-2, y);
        Run();
        // Comes before the finger goes up, so the release reaches a mechanic that has just been
        // reset.
        battle.Game.tapController.resetTap();
        Release();
        Run();
        // Were the old place at -2 still remembered, the line to 3 would cut the enemy at 1. Only
        // the way from 3 to 7 may count, and it meets the one at 5.
        Press(3, y);
        Run();
        Move(7, y);
        Run(2 * Frame);
        Assert.Equal([false, true], enemies.Select(enemy => Lost(enemy) > 0));
    }
}
