namespace Varrow.Game;

/// <summary>One small flag for each power-up that runs.</summary>
public sealed class PowerUpCooldownHub : Component
{
    private Pool<PowerUpCooldownFlag> mPool = null!;

    public void Init()
    {
        mPool = Pool<PowerUpCooldownFlag>.create(pool =>
        {
            var flag = PowerUpCooldownFlag.Template.Create(Object);
            flag.pool = pool;
            return flag;
        });
        TGame.addListener<ActivePowerUpEvent>(onPowerUpUsed, this);
    }

    /// <summary>A flag that is there already goes on with the longer time.</summary>
    public void onPowerUpUsed(ActivePowerUpEvent pEvent)
    {
        if (mPool.getAlives().Exists(flag => flag.data == pEvent.powerUpData)) return;
        var flag = mPool.obtain();
        flag.Object.MoveToFront();
        flag.Show(pEvent.powerUpData);
    }
}
