/*
 * Keeps the battle's widgets together and switches them on when a battle is ready. OnCreate hides
 * them, subscribes to BattleInitializedEvent and initialises all but the timer; OnBattleInit then
 * shows and refreshes them. The widgets have to be assigned before OnCreate runs, since it uses
 * them without a null check.
 */
namespace Varrow.Game;

/// <summary>The battle's part of the screen. Its widgets stay hidden until a battle has started.</summary>
public sealed class GamePanel : Component
{
    public WaveHub mStageProgressHub { get; set; } = null!;
    public WaveHpController mWaveHPHub { get; set; } = null!;
    public ButtonBossFightController mBtnFightBoss { get; set; } = null!;
    public GameTimerController mGameTimer { get; set; } = null!;
    public EquipHeroHub mSkillsHub { get; set; } = null!;
    public PowerUpCooldownHub mPowerUpTimerHub { get; set; } = null!;

    public EquipHeroHub GetEquipHeroHub() => mSkillsHub;

    protected override void OnCreate()
    {
        // A new widget has to be added to this list too, or it shows before the battle.
        foreach (var widget in (Component[])[mStageProgressHub, mWaveHPHub, mBtnFightBoss, mGameTimer, mSkillsHub, mPowerUpTimerHub]) widget.SetActive(false);
        TGame.addListener<BattleInitializedEvent>(OnBattleInit);
        mStageProgressHub.Init();
        mWaveHPHub.Init();
        mBtnFightBoss.Init();
        mSkillsHub.Init();
        mPowerUpTimerHub.Init();
    }

    private void OnBattleInit(BattleInitializedEvent e)
    {
        mStageProgressHub.SetActive(true);
        mStageProgressHub.RefreshWaveProgress();
        mWaveHPHub.SetActive(true);
        mBtnFightBoss.SetActive(true);
        mBtnFightBoss.Refresh();
        mSkillsHub.SetActive(true);
        mSkillsHub.updateSlotsQuantity();
        mPowerUpTimerHub.SetActive(true);
        // The timer alone may stay hidden: it is shown only if a countdown is already running at
        // this moment.
        mGameTimer.SetActive(mGameTimer.isRunning);
        if (mGameTimer.isRunning) mGameTimer.Refresh();
    }
}
