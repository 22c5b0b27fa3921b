namespace Varrow.Game;

/// <summary>The mark on the upgrade button: somebody who fights can be levelled up.</summary>
public sealed class UpgradeNotification : Component
{
    private const double SecondsBetweenChecks = 0.25;

    private double mLastCheck;

    /// <summary>What is shown.</summary>
    public SceneObject Badge { get; set; } = null!;
    public bool canUpgrade { get; private set; }

    public void Check()
    {
        mLastCheck = World.Clock.Time;
        canUpgrade = GameData.getInstance().CurrentGameMode().HasUpgradableHero();
        Badge.SetActive(canUpgrade);
    }

    protected override void OnCreate()
    {
        Badge.SetActive(false);
        TGame.addListener<CurrencyChangeEvent>(onCurrencyChanged);
        TGame.addListener<BattleInitializedEvent>(_ => Check());
    }

    /// <summary>Changes that follow each other closely are passed over.</summary>
    private void onCurrencyChanged(CurrencyChangeEvent e)
    {
        if (e.currencyId == GameData.getInstance().CurrentGameMode().getBaseCurrencyId() && World.Clock.Time - mLastCheck >= SecondsBetweenChecks) Check();
    }
}
