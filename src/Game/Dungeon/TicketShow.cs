/*
 * Shows how many tickets a mode has and a clock for the next one. Init sets the mode and
 * refreshes; after that a ticket event of the same mode redoes the whole view, while a tick each
 * second redoes the clock alone.
 */
namespace Varrow.Game;

/// <summary>The tickets of a mode, and when the next one comes.</summary>
public sealed class TicketShow : DataView
{
    private ChipView chip = null!;
    private Label next = null!;
    private int mMode;

    protected override bool HasData => mMode > 0;

    private static BattleGroup Battles => GameData.getInstance().arenaGroup;

    public void Init(int pMode)
    {
        mMode = pMode;
        Refresh();
    }

    protected override void Build()
    {
        chip = Kit.Chip(Object, new Spot(0, 0, 232, 54), "iconBigTicket", "", canBuyMore: true);
        chip.Plus!.Clicked += () => MainPanel.instance!.ShowBattleTicketPopup(mMode);
        next = Kit.Clock(Object, new Spot(-232, 0, 180, 54));
        Watch<TicketChangedEvent>(e => { if (e.mode == mMode) Refresh(); });
        EverySecond(ShowWait);
    }

    protected override void ShowData()
    {
        var count = Battles.GetTotalTicket(mMode);
        chip.Value.Text = NumberText.Of(count);
        // The way to the shop appears just when the count is down to 0.
        chip.Plus!.SetActive(count <= 0);
        ShowWait();
    }

    private void ShowWait()
    {
        // The tick starts in Build and doesn't ask HasData, so it can come before Init has set a
        // mode.
        if (mMode == 0) return;
        var seconds = Battles.GetRemainTime(mMode);
        next.Object.Parent!.SetActive(seconds > 0);
        next.Text = Captions.Time(seconds);
    }
}
