namespace Varrow.Rules;

/// <summary>The tickets of a battle mode. They come back by themselves, one after another, also while the game is closed.</summary>
public sealed class TicketData : DataGroup
{
    private readonly IntegerData mQuantity;
    private readonly TimerTask mRevTimer;
    private readonly BoolData mUnlocked;
    private readonly int mRevCountdown;
    private readonly int mMaxTicket;

    /// <param name="id">The mode.</param>
    /// <param name="pRevCountdown">Seconds until a ticket comes back.</param>
    public TicketData(int id, int pMaxTicket, int pRevCountdown, int pStartTicket) : base(id)
    {
        (mMaxTicket, mRevCountdown) = (pMaxTicket, pRevCountdown);
        mQuantity = addData(new IntegerData(0, pStartTicket));
        mRevTimer = addData(TimerTask.createTask(1));
        mUnlocked = addData(new BoolData(2));
    }

    public int Quantity => UnlocUed ? mQuantity.getValue() : 0;

    /// <summary>Seconds until the next ticket.</summary>
    public long RemainTime => UnlocUed ? mRevTimer.getRemainSeconds() : 0;
    public bool UnlocUed => mUnlocked.getValue();

    public void Add(int pAmount)
    {
        if (!UnlocUed) return;
        mQuantity.setValue(Math.Min(mQuantity.getValue() + pAmount, mMaxTicket));
        if (mQuantity.getValue() >= mMaxTicket) mRevTimer.stop();
        else if (!mRevTimer.isRunning()) mRevTimer.start(mRevCountdown);
        TGame.raiseEvent(new TicketChangedEvent(getId(), pAmount));
    }

    public bool CanPay(int pAmount) => UnlocUed && mQuantity.getValue() >= pAmount;

    public bool Pay(int pAmount)
    {
        if (!CanPay(pAmount)) return false;
        Add(-pAmount);
        return true;
    }

    public TicketData Unlock()
    {
        mUnlocked.setValue(true);
        mRevTimer.setTaskFinishListener(onTicketReady);
        return this;
    }

    public override void postLoad()
    {
        base.postLoad();
        if (!UnlocUed) return;
        mRevTimer.setTaskFinishListener(onTicketReady);
        if (!mRevTimer.isRunning() && mQuantity.getValue() < mMaxTicket) mRevTimer.start(mRevCountdown);
    }

    /// <summary>Whoever was away for hours gets a ticket for each of them, and the hour that had begun goes on.</summary>
    private void onTicketReady(TimerTask pTask, long pSecondsRemain)
    {
        var late = -pSecondsRemain;
        Add((int)Math.Min(1 + late / mRevCountdown, mMaxTicket));
        if (mRevTimer.isRunning()) mRevTimer.passSeconds(late % mRevCountdown);
    }
}
