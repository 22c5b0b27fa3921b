
namespace Varrow.Battle;

/// <summary>Owns the pools of all battle effects, one for each class, and hands effects out while the player is in battle.</summary>
public sealed class InGameFxManager : Component
{
    private const int CanvasOrder = 4;

    private readonly Dictionary<Type, Pool<object>> mPools = [];
    private readonly Action<Pool<object>, object> mItemObtain = static (_, item) => Switch(item, true);
    private readonly Action<Pool<object>, object> mItemFree = static (_, item) => Switch(item, false);

    public ShownNumbers numbers { get; } = new();
    public FxTextPile texts { get; } = new();

    /// <summary>The canvas under which effects of the interface live.</summary>
    public RectArea canvasLayer { get; set; } = null!;
    public OrthoCamera? viewCamera { get; set; }

    /// <summary>These live in the world, below the manager's own object.</summary>
    public IReadOnlyList<Template> fxs { get; set; } = [];
    public IReadOnlyList<Template> canvasFxs { get; set; } = [];

    /// <summary>Null while no battle scene is loaded.</summary>
    public static InGameFxManager? getInstance() => World.Current.FindSingleton<InGameFxManager>();

    public bool IsActive => IShell.Current is { InBattle: true };

    /// <summary>The manager with every effect of the game.</summary>
    public static InGameFxManager create(SceneObject? pParent, OrthoCamera pViewCamera) => new Template<InGameFxManager>(nameof(InGameFxManager), (item, manager) =>
    {
        var canvas = World.Current.Create("FxCanvas", item);
        canvas.Add<Canvas>(c => (c.Order, c.CatchesTouches) = (CanvasOrder, false));
        canvas.Add<CanvasScaler>();
        manager.canvasLayer = canvas.Rect!;
        manager.viewCamera = pViewCamera;
        manager.fxs = FxTemplates.InWorld();
        manager.canvasFxs = FxTemplates.OnCanvas();
    }).Create(pParent);

    /// <summary>Null outside the battle, and for a class without a template.</summary>
    public T? obtainFx<T>() where T : InGameFx => obtainFx<T>(typeof(T));

    /// <summary>Frees the others of its class first.</summary>
    public T? obtainOnly<T>() where T : InGameFx
    {
        freeAll<T>();
        return obtainFx<T>();
    }

    /// <summary>One of the same class as the template's.</summary>
    public InGameFx? obtainFx(Template? pTemplate) => pTemplate?.MainType is { } type ? obtainFx<InGameFx>(type) : null;

    public T? obtainFx<T>(Type pType) where T : InGameFx
    {
        if (!IsActive || !mPools.TryGetValue(pType, out var pool)) return null;
        return (T)pool.obtain();
    }

    public void addPool(Template pTemplate, SceneObject pParent)
    {
        var pool = Pool<object>.create(pPool =>
        {
            var item = pTemplate.Create(pParent);
            UIHelper.resetTransform(item);
            var fx = item.Get<InGameFx>()!;
            fx.pool = pPool;
            item.SetActive(false);      // it is shown when its first life has begun
            return fx;
        }).setOnObtainListener(mItemObtain).setOnFreeListener(mItemFree);
        if (!mPools.TryAdd(pTemplate.MainType!, pool)) World.Log.Warning($"There are two templates of {pTemplate.MainType}.");
    }

    public void freeAll()
    {
        foreach (var pool in mPools.Values) pool.freeAll();
    }

    /// <summary>All but what those wear who stay on the field.</summary>
    public void freeUnworn()
    {
        foreach (var pool in mPools.Values)
        {
            var effects = pool.getAlives();
            for (var i = effects.Count - 1; i >= 0; i--)
                if (effects[i] is InGameFx { isWorn: false }) pool.free(effects[i]);
        }
    }

    public void freeAll<T>() where T : InGameFx => mPools.GetValueOrDefault(typeof(T))?.freeAll();

    public void createPools()
    {
        mPools.Clear();
        foreach (var template in fxs) addPool(template, Object);
        foreach (var template in canvasFxs) addPool(template, canvasLayer.Object);
    }

    protected override void OnCreate()
    {
        World.SetSingleton(this);
        createPools();
    }

    protected override void OnDestroy() => World.LeaveSingleton(this);

    private static void Switch(object item, bool active)
    {
        if (item is Component component && component.Exists()) component.Object.SetActive(active);
    }
}
