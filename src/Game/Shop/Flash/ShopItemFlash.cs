namespace Varrow.Game;

/// <summary>A deal that is there for two hours. It turns over when it changes.</summary>
public sealed class ShopItemFlash : ShopItemPack<FlashPackData>
{
    public const float LowHeight = 520;
    private const float TileSide = 142, TurnSeconds = 0.25f, TurnStep = 0.05f;

    public static readonly ViewTemplate<ShopItemFlash> Template = new("ShopItemFlash", Width, LowHeight);

    private RewardDisplay thing = null!;
    private Label mTxtReward = null!;
    private RewardInfo? shown;

    protected override void Build()
    {
        var places = BuildCard(Width, LowHeight);
        mTxtReward = Kit.Paragraph(Face, places.Last(118), "", 25, Align.Top);
        BuildPicture(places.Rest, TileSide);
        thing = RewardDisplay.Template(TileSide).Create(Picture.Object);
    }

    protected override void ShowData()
    {
        base.ShowData();
        if (mData!.GetMainReward() is not { } reward) return;
        if (shown != null && shown != reward) TurnOver();
        shown = reward;
        thing.Init(reward);
        mTxtReward.Text = Utils.JoinString("\n", RewardText.WithOwner(reward), RewardText.NeedOf(reward), RewardText.StockOf(reward));
    }

    /// <summary>The fight goes on behind the shop, and may have given the hero his last card a moment ago: the player sees the other one first.</summary>
    protected override void OnBtnBuy_Pressed()
    {
        if (mData!.GetMainReward() == shown) base.OnBtnBuy_Pressed();
        else Refresh();
    }

    /// <summary>One after the other.</summary>
    private void TurnOver()
    {
        Face.LocalScale = new System.Numerics.Vector2(0, 1);
        World.Tweens.Value(0, 1, TurnSeconds, t => Face.LocalScale = new System.Numerics.Vector2(t, 1), Face).With(Easing.OutBack).After(Object.SiblingIndex * TurnStep).Unscaled();
    }
}
