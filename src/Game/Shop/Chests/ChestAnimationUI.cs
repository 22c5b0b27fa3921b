namespace Varrow.Game;

/// <summary>A chest that stands, opens and stays open.</summary>
public sealed partial class ChestAnimationUI(SkeletonGraphic pChestAnimation)
{
    public const string IDLE_CLOSE = "idleClose", IDLE_OPENED = "idleOpened", IDLE_STAND = "idleClose";
    public const string OPEN_CONT = "openCont", OPEN_START = "openStart";

    /// <summary>By chest type.</summary>
    private static readonly string[] Skins = ["2", "1", "3", "4", "5"];

    /// <summary>By chest type: the colour of its card.</summary>
    private static readonly int[] Tones = [IDs.RARITY_MYTHICAL, IDs.RARITY_COMMON, IDs.RARITY_UNCOMMON, IDs.RARITY_LEGENDARY, IDs.RARITY_EPIC];

    public readonly SkeletonGraphic chestAnimation = pChestAnimation;

    public int type { get; private set; }

    /// <summary>Stands on the place.</summary>
    public static ChestAnimationUI Create(SceneObject parent, float x, float y, float scale) => new(Kit.Figure(parent, x, y, "chest", scale, animation: IDLE_CLOSE));

    public static int ToneOf(int pType) => Tones[Math.Clamp(pType, 0, Tones.Length - 1)];

    /// <summary>A type without a look of its own keeps the one before.</summary>
    public void SetType(int pType)
    {
        type = pType;
        if (pType < 0 || pType >= Skins.Length) return;
        chestAnimation.InitialSkin = Skins[pType];
        chestAnimation.SetSkin(Skins[pType]);
    }

    // Each opening begins anew: the one before tells nothing any more.
    public void Open(Action? onFinished, Action? onEvent) => Play(OPEN_START, onFinished, onEvent);
    public void Cont(Action? onFinished, Action? onEvent) => Play(OPEN_CONT, onFinished, onEvent);

    public void Stand() => chestAnimation.Tracks.Set(0, IDLE_STAND, true);

    private void Play(string animation, Action? onFinished, Action? onEvent)
    {
        var opening = chestAnimation.Tracks.Set(0, animation, false);
        if (onEvent != null) opening.Signalled += (_, _) => onEvent();
        opening.Completed += _ =>
        {
            chestAnimation.Tracks.Set(0, IDLE_OPENED, true);
            onFinished?.Invoke();
        };
    }
}
