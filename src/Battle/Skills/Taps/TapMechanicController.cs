using System.Numerics;

namespace Varrow.Battle;

/// <summary>Makes a king's strikes visible. It owns their effects, and drives the mechanic that decides when to strike.</summary>
public abstract partial class TapMechanicController : Component, IUpdate
{
    private const string MixAttack = "mixAttack", Idle = "idle1";
    private const int MixTrack = 1;

    protected const int EffectOrder = 10000;

    /// <summary>Of battle time. The power-up plays as many as are due: it is as strong on every screen, and in boots.</summary>
    private const float AutoTapStep = 1 / 60f;

    private static readonly string[] Attacks = ["attackmelee1", "attackmelee2"];

    private Action? mFreeEffects;
    private float mAutoTapSeconds;

    protected GameManager mGameManager { get; private set; } = null!;
    protected TapMechanic? mTapMechanic { get; set; }

    public GameCharacterController? King => mGameManager.getMyTower(GameCharacterType.ALLIES);
    public TapMechanic? getTapMechanic() => mTapMechanic;

    public void init(GameManager pGameManager, TapPanel? pTapPanel)
    {
        mGameManager = pGameManager;
        init();
        mTapMechanic!.setGameManager(pGameManager, pTapPanel);
        mTapMechanic.setEnergy(0);
    }

    /// <summary>Makes the pools of effects and the mechanic.</summary>
    protected abstract void init();

    public void Update(float delta)
    {
        if (!checkRunningCondition()) return;
        var seconds = GameProperties.getInstance().getGameTimeDelta();
        if (GameProperties.getInstance().isAutoTap()) playSteps(seconds);
        else mTapMechanic?.onManagedUpdate(seconds);
    }

    public bool checkRunningCondition() => mGameManager != null && mGameManager.isGameState(GAME_STATE.RUNNING) && King != null;

    public void onPointerDown(PointerEvent pEvent)
    {
        if (checkRunningCondition()) mTapMechanic?.handlePointerDown();
    }

    public void resetTap() => mTapMechanic?.reset();

    /// <summary>Fires, waves and whirlwinds, which go on by themselves.</summary>
    public void freeAllEffects() => mFreeEffects?.Invoke();

    /// <summary>The king strikes too, over his steps if he walks.</summary>
    public void playAttackAnimation()
    {
        if (King is not { } king || king.getAnimationController().getAnimation() is not { } figure) return;
        var animations = king.getAnimationController();
        if (king.getCharacterState().isState(CHARACTER_STATE.IDLE))
        {
            if (Array.IndexOf(Attacks, figure.CurrentAnimation) < 0) animations.playAnimation(MathUtils.random(Attacks), false, 1, Idle);
        }
        else if (figure.Tracks.Current(MixTrack)?.Name != MixAttack) animations.playAnimation(MixAttack, false, 1, pTrack: MixTrack);
    }

    /// <summary>Anywhere near the ground: the band on which units walk.</summary>
    protected static Vector2 ToGround(Vector2 pPosition) => new(pPosition.X, Math.Clamp(pPosition.Y, -3.5f, 0.5f));

    /// <summary>A pool of frame animations that show and hide themselves.</summary>
    protected Pool<AnimatedSprite> PoolOf(Template pTemplate, float pSecondsPerFrame, Action<AnimatedSprite, int, int>? pListener) =>
        Pool<AnimatedSprite>.create(_ =>
        {
            var sprite = pTemplate.Create(Object).Get<AnimatedSprite>()!;
            sprite.spriteRenderer!.Order = EffectOrder;
            (sprite.secondsPerFrame, sprite.frameChangeListener) = (pSecondsPerFrame, pListener);
            return sprite;
        }).setOnObtainListener(static (_, sprite) =>
        {
            sprite.SetActive(true);
            sprite.restart();
        }).setOnFreeListener(static (_, sprite) => sprite.SetActive(false));

    /// <summary>A pool of effects that know when they are over.</summary>
    protected Pool<T> PoolOf<T>(Template<T> pTemplate, Action<T, Pool<T>> pSet) where T : Component, new()
    {
        var effects = Pool<T>.create(pool =>
        {
            var item = pTemplate.Create(Object);
            pSet(item, pool);
            return item;
        }).setOnObtainListener(static (_, item) => item.SetActive(true)).setOnFreeListener(static (_, item) => item.SetActive(false));
        mFreeEffects += effects.freeAll;
        return effects;
    }

    protected override void OnCreate() => TGame.addListener<GameCharacterSpawn>(onCharacterSpawn);
    protected override void OnDestroy() => TGame.removeListener<GameCharacterSpawn>(onCharacterSpawn);

    /// <summary>A strike may end the battle on the way.</summary>
    private void playSteps(float seconds)
    {
        for (mAutoTapSeconds += seconds; mAutoTapSeconds >= AutoTapStep && checkRunningCondition(); mAutoTapSeconds -= AutoTapStep)
            mTapMechanic?.onManagedUpdate(AutoTapStep);
    }

    private void onCharacterSpawn(GameCharacterSpawn e)
    {
        if (e.character is { } unit && unit.getData().getHeroData().getHeroType() == HeroType.CHAR_KING) mTapMechanic?.updateData(unit);
    }
}
