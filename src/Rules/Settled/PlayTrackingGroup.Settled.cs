using System.Globalization;

namespace Varrow.Rules;

public sealed partial class PlayTrackingGroup
{
    public float TotalMoneyInvest => mTotalMoneyInvest.getValue();

    public int LostCount => mLostCount.getValue();

    public bool Reviewed => mReviewed.getValue();

    public bool ReviewedLater => mReviewedLater.getValue();

    /// <summary>The earliest date when it was never put off.</summary>
    public DateTime LastTimeShowReview
    {
        get => DateTime.TryParseExact(mLastTimeShowReview.getValue(), "O", CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var time) ? time : DateTime.MinValue;
        set => mLastTimeShowReview.setValue(value.ToString("O", CultureInfo.InvariantCulture));
    }

    /// <summary>The server's time; null while it is unknown.</summary>
    public DateTime? Now => ServerManager.GetCurrentTime();

    public void ResetLike() => mPressedLike.setValue(false);

    public void AddInvestMoney(float pAmount) => mTotalMoneyInvest.addValue(pAmount);

    /// <summary>Without the server's time the day is not noted, and the prompt may come back at once.</summary>
    public void ReviewLater()
    {
        mReviewedLater.setValue(true);
        if (Now is { } now) LastTimeShowReview = now;
    }

    public bool ShouldShowReivew()
    {
        if (Now is not { } now) return false;
        if (ReviewedLater && LastTimeShowReview.Day != now.Day) mReviewedLater.setValue(false);
        return Reviewed;
    }
}
