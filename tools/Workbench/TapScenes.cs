/*
 * Registers scenes that play a real battle with simulated input, for four leaders with and without
 * a boost of energy, plus one with a drop of gold. The entries go through Play, which starts the
 * stage and creates an object with a Hand. From then on Hand.Update drives the scene: it counts
 * seconds, calls Equip once when the battle runs, and from second Start on reports the pointer at
 * the spot that Place yields.
 */
using System.Numerics;

namespace Varrow.Workbench;

/// <summary>The real game, and a hand that plays it. Look at it from the twelfth second on.</summary>
public sealed class TapScenes : SceneSet
{
    /// <summary>The first enemies are in sight.</summary>
    private const float Start = 12;

    /// <summary>Many enemies, and a company that needs some help.</summary>
    private const string Stage = "14/9";

    public TapScenes()
    {
        Add("taps/king", world => Play(world, IDs.LEADER_KING, false));
        Add("taps/king-ultimate", world => Play(world, IDs.LEADER_KING, true));
        Add("taps/queen", world => Play(world, IDs.LEADER_QUEEN, false));
        Add("taps/queen-ultimate", world => Play(world, IDs.LEADER_QUEEN, true));
        Add("taps/prince", world => Play(world, IDs.LEADER_PRINCE, false));
        Add("taps/prince-ultimate", world => Play(world, IDs.LEADER_PRINCE, true));
        Add("taps/princess", world => Play(world, IDs.LEADER_PRINCESS, false));
        Add("taps/princess-ultimate", world => Play(world, IDs.LEADER_PRINCESS, true));
        Add("taps/gold-rain", world =>
        {
            Play(world, IDs.LEADER_PRINCE, false);
            // GiftManager.instance is looked up when the delay ends, not during setup. The delay
            // equals the hand's own Start, so the gold falls as the tapping begins.
            world.Delayed.After(Start, () => GiftManager.instance.Drop(new RewardInfo(IDs.REWARD_TYPE_CURRENCY, IDs.CURRENCY_GOLD, new BigNumberAlpha(3000), 0), 20));
        });
    }

    private static void Play(World world, int king, bool isFull)
    {
        BattleScenes.StartAt(world, Stage, false);
        var hand = world.Create("Hand");
        // The clock and the flags live in the Hand component, so its object has to outlast a scene
        // load.
        world.Scenes.KeepAcrossLoads(hand);
        hand.Add<Hand>(h => (h.King, h.IsFull) = (king, isFull));
    }

    /// <summary>Taps four times a second for the king; for the others it holds and moves, and lets go now and then.</summary>
    private sealed class Hand : Component, IUpdate
    {
        private const float Pause = 0.25f, Hold = 1.2f;

        private bool isEquipped, isDown;
        private float seconds;

        public int King { get; set; }
        public bool IsFull { get; set; }

        public void Update(float delta)
        {
            seconds += delta;
            if (!isEquipped && GameManager.instance is { } battle && battle.isGameRunning()) Equip(battle);
            if (seconds < Start || GameManager.instance?.isGameRunning() != true) return;
            var t = seconds - Start;
            var pixel = World.Cameras.Of(DrawOrder.WorldView)!.WorldToScreen(Place(t));
            // The king's finger is down for the first 0.125 s of each quarter second. For the
            // others a cycle lasts 1.45 s: at t = 1.0 the hand holds, at 1.3 it is up, at 1.45 it
            // presses again.
            var holds = King == IDs.LEADER_KING ? t % Pause < Pause / 2 : t % (Hold + Pause) < Hold;
            // Press and release are reported only on a change; the frames between report a move,
            // even while the finger is up.
            if (holds == isDown) World.Input.ReportMove(pixel);
            else if (holds) World.Input.ReportPress(pixel);
            else World.Input.ReportRelease(pixel);
            isDown = holds;
        }

        private Vector2 Place(float t)
        {
            var middle = World.Cameras.Of(DrawOrder.WorldView)!.Sight.Center;
            return middle + (King == IDs.LEADER_KING ? new Vector2(2.2f + MathF.Sin(t * 3), 3) : new Vector2(3 + 4 * MathF.Sin(t * 4), -1 + 1.5f * MathF.Cos(t * 5)));
        }

        private void Equip(GameManager battle)
        {
            isEquipped = true;
            var mode = GameData.getInstance().CurrentGameMode();
            if (mode.getEquippedKingId() != King)
            {
                GameData.getInstance().leadersGroup.UnlockLeader(King);
                mode.equipKing(King);
                battle.startGame(mode);
            }
            // The delay is what is left until a tenth of a second before the first press: equipped
            // at second 2, it waits 9.9 s. The controller is looked up only then, after any
            // restart by startGame above.
            if (IsFull) World.Delayed.After(Start - 0.1f - seconds, () => battle.tapController.getTapMechanicController()!.getTapMechanic()!.setEnergy(1e6f));
        }
    }
}
