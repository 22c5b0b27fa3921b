/*
 * Drives the battle frame by frame with a simulated pointer and checks what a held press does to
 * the king's tap attack. Presses, moves and releases go into the world's input as screen pixels,
 * and Run lets the game read them. The results are read from an enemy's lost hit points or from
 * the energy events.
 */
using System.Numerics;

namespace Varrow.Battle.Tests;

/// <summary>The mouse button stays down, whatever happens meanwhile.</summary>
public sealed class HeldTapTests : IDisposable
{
    private const float Frame = 1 / 60f, Hp = 1e5f;
    private const int Full = 100;

    private readonly BattleField battle = new();

    private InputState Input => battle.Run.World.Input;
    private TapController Taps => battle.Game.tapController;
    private TapMechanic Mechanic => Taps.getTapMechanicController()!.getTapMechanic()!;

    public void Dispose() => battle.Dispose();

    private void Run(float seconds = Frame)
    {
        // Stopping at half a frame rounds to whole frames and absorbs the float remainder: 0.1
        // seconds give 6 frames, 0.34 give 20.
        for (var left = seconds; left > Frame / 2; left -= Frame) battle.Run.Frame(Frame);
    }

    private Vector2 Pixel(float x) => battle.Game.cameraFollower.viewCamera.WorldToScreen(new Vector2(x, BattleField.Y + 0.5f));
    private void Press(float x = 3) => Input.ReportPress(Pixel(x));
    private void Release() => Input.ReportRelease(Input.Pointer);
    private GameCharacterController Enemy(float x) => battle.Enemy(x, (IDs.ATT_BASE_HP, Hp));
    /// <summary>
    /// Counts from Hp, so it fits only units made by Enemy.
    /// </summary>
    private static float Lost(GameCharacterController unit) => Hp - unit.getHealthController().getHp().readableValue;

    [Theory]
    [InlineData(IDs.LEADER_QUEEN)]
    [InlineData(IDs.LEADER_PRINCESS)]
    public void Whoever_holds_on_strikes_as_hard_as_whoever_presses_anew(int id)
    {
        // 1800 frames down is a single press for the whole run; 60 makes thirty presses, one a
        // second.
        var (held, anew) = (Damage(1800), Damage(60));
        Assert.True(held > 0.9f * anew, $"{held} instead of {anew}");

        // In half a minute. The finger runs to and fro, and a new stage begins in the middle.
        float Damage(int framesDown)
        {
            battle.King(-6, id);
            var enemy = Enemy(1);
            for (var frame = 0; frame < 1800; frame++)
            {
                var x = 1 + 3 * MathF.Sin(frame / 10f);
                // The reset comes before the press of the same frame. Whoever presses anew does so
                // right after it, while the held press has to outlast the reset at frame 900.
                if (frame % 900 == 0) Taps.resetTap();
                if (frame % framesDown == 0)
                {
                    Release();
                    Press(x);
                }
                Input.ReportMove(Pixel(x));
                Run();
            }
            var damage = Lost(enemy);
            // Removes him, so that the second run strikes only its own enemy.
            enemy.freeCharacter();
            return damage;
        }
    }

    public static TheoryData<string, Action<HeldTapTests>, bool> Presses => new()
    {
        { "while the energy drains", t => t.Press(), true },
        { "while the battle stands", t => t.Stand(() => t.Press()), true },
        { "and lifted while the battle stands", t => { t.Press(); t.battle.PlayUntil(() => t.Mechanic.getCurrentEnergy() < 4); t.Stand(t.Release); }, false },
        { "on a button", t => { t.Cover(); t.Press(); }, false },
    };

    [Theory, MemberData(nameof(Presses))]
    public void A_press_counts_from_when_the_king_listens_if_it_still_lasts(string begun, Action<HeldTapTests> press, bool counts)
    {
        battle.King(0, IDs.LEADER_PRINCE);
        Enemy(60);
        Press();
        Run();
        Mechanic.setEnergy(Full);
        Release();
        Run(0.1f);
        // Listening starts after the first press has ended, so a later rise in energy can only
        // come from the press under test.
        var energy = battle.Run.Hear<TapEnergyChangeEvent>();
        press(this);
        Run(1);
        Assert.True(energy.Zip(energy.Skip(1)).Any(static e => e.Second.energyPercentage > e.First.energyPercentage) == counts, begun);
    }

    private void Stand(Action act)
    {
        battle.Game.setGameState(GAME_STATE.PAUSE);
        act();
        // One frame passes while the battle still stands, so the input is read during the pause
        // and not after it.
        Run();
        battle.Game.setGameState(GAME_STATE.RUNNING);
    }

    private void Cover() => Kit.Area(battle.Run.World.MakeCanvas(), Spot.Fill(), "Button").Object.Add<TouchArea>();

    [Fact]
    public void The_first_king_strikes_once_however_long_he_is_held()
    {
        battle.King();
        var enemy = Enemy(3);
        Press();
        Run(1);
        Taps.resetTap();
        Run(1);
        // One strike takes 3. A second one, from the long hold or after the reset, would show
        // here.
        Assert.Equal(3, Lost(enemy));
    }

    [Fact]
    public void The_princess_cuts_nobody_between_the_power_ups_finger_and_the_players()
    {
        battle.King(-8, IDs.LEADER_PRINCESS);
        Enemy(5);
        GameProperties.getInstance().setAutoTap(true);
        Press(-7);
        Run(0.34f);             // in the middle of a stroke
        // He appears only now, so earlier strokes cannot have touched him. He stands between the
        // enemy at 5 and the player's finger at -7, where a stroke joining the two would cut him.
        var between = Enemy(-4);
        GameProperties.getInstance().setAutoTap(false);
        Run(0.1f);
        Assert.Equal(0, Lost(between));
    }
}
