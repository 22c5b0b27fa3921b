/*
 * Shows a running power-up as a small flag with icon and remaining time, and gives itself back to
 * its pool when that is over. Show fills the flag and switches it on, which starts a loop that
 * calls Refresh every half second. Whoever takes a flag has to set pool before it can expire.
 */
using System.Collections;
using System.Numerics;

namespace Varrow.Game;

/// <summary>How long a power-up still runs, on the player's clock.</summary>
public sealed class PowerUpCooldownFlag : Component
{
    private const float WAIT_INTERVAL = 0.5f, Height = 60;

    public static readonly Template<PowerUpCooldownFlag> Template = new("PowerUpFlag", (item, flag) => flag.Build()) { Size = new Vector2(104, Height), StartsInactive = true };

    private Image icon = null!;
    private Label tTimer = null!;

    public PowerUpData? data { get; private set; }
    public Pool<PowerUpCooldownFlag> pool { get; set; } = null!;

    public void Show(PowerUpData powerUp)
    {
        // Set before the object is switched on: Refresh does nothing without it, and the loop's
        // first step calls Refresh.
        data = powerUp;
        icon.SetIcon(GeneralSetting.instance.GetPowerUpSmallIcon(powerUp.getId()));
        tTimer.Object.SetActive(powerUp.getId() != IDs.POWER_UPS_SKIP_WAVE);        // it waits for its wave, however long
        Object.SetActive(true);
        if (Object.IsActive) KitMotion.Jump(Object);
    }

    public void Refresh()
    {
        if (data == null) return;
        var mode = GameData.getInstance().CurrentGameMode();
        // Another game, or another mode, has power-ups of its own.
        if (data.IsRunning() && mode.getPowerUpById(data.getId()) == data)
        {
            tTimer.Text = TimeHelper.FormatHMs(mode.getPlayerSeconds(data.SecondsRemain), false);
            return;
        }
        // Switched off before it is freed, so the pool gets it back hidden, as the template
        // starts.
        Object.SetActive(false);
        pool.free(this);
    }

    protected override void OnEnable() => StartRoutine(IEUpdate());

    private IEnumerator IEUpdate()
    {
        var wait = Wait.Seconds(WAIT_INTERVAL);
        while (true)
        {
            Refresh();
            yield return wait;
        }
    }

    private void Build()
    {
        Object.MakeRect().FitsWidth = true;
        var plate = Kit.PlumPlate(Object, Spot.Fill());
        // The plate is the background. Left in the row, it would take a place beside icon and
        // timer instead of lying behind them.
        plate.Object.Add<LayoutElement>(e => e.IsIgnored = true);
        Object.Add<RowLayout>(l => (l.Padding, l.Spacing, l.ChildWidth, l.Align) = (new Margins(12, 0), 6, ChildSize.Preferred, Align.Left));
        icon = Kit.Icon(Object, new Spot(0, 0, 40, 40), "");
        icon.Object.Add<LayoutElement>(e => e.Width = 40);
        tTimer = Kit.Text(Object, new Spot(0, 0, 0, 36), "", 26);
        tTimer.Shrinks = false;
    }
}
