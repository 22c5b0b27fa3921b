namespace Varrow.Battle;

/// <summary>What a screen does with the skeleton on one of its objects. Without a skeleton every operation does nothing.</summary>
public sealed class MySkeletonGraphic
{
    private SkeletonGraphic? mSG;
    private bool mInitialized;

    public MySkeletonGraphic(SceneObject pContainer)
    {
        container = pContainer;
        Init();
    }

    public SceneObject container { get; }

    /// <summary>Keeps the pose; true without a skeleton.</summary>
    public bool isFreezed => mSG?.IsFrozen ?? true;

    /// <summary>Worn when the figure is built.</summary>
    public string initialSkinName
    {
        get => mSG?.InitialSkin ?? "";
        set { if (mSG != null) mSG.InitialSkin = value; }
    }

    public Material? material => mSG?.Material;

    public SkeletonData? skeletonDataAsset
    {
        get => Find()?.Data;
        set { if (Find() is { } graphic) graphic.Data = value; }
    }

    public string name => Find() is { } graphic ? graphic.Data?.Name ?? "" : container.Name;

    /// <summary>Started at once; queued behind itself when it plays already.</summary>
    public void Play(string pAnim, bool pLoop, Action<TrackEntry>? pOnFinished = null) => Find()?.Play(pAnim, pLoop, pOnFinished);

    public void PlayFromStart(string pAnim, bool pLoop, Action<TrackEntry>? pOnFinished = null) => Find()?.PlayFromStart(pAnim, pLoop, pOnFinished);

    public void SetSkin(string pSkin) => Find()?.SetSkin(pSkin);
    public bool ContainSkin(string pSkin) => Find()?.Data.ContainSkin(pSkin) == true;

    public void SetMaterial(Material? pMat)
    {
        if (Find() is { } graphic) graphic.Material = pMat;
    }

    public void Freeze(bool pValue)
    {
        if (Find() is { } graphic) graphic.IsFrozen = pValue;
    }

    /// <summary>The animation that was started last.</summary>
    public string GetCurrentAnim() => Find()?.StartingAnimation ?? "";

    public List<string> GetAnimList() => Find()?.Data is { } data ? [.. data.Animations.Select(animation => animation.Name)] : [];

    public void SetActive(bool pValue) => container.SetActive(pValue);

    public void SetColor(Color pColor)
    {
        if (mSG != null) mSG.Tint = pColor;
    }

    /// <summary>Builds the figure afresh; without <paramref name="pOverride"/> only if it is not there yet.</summary>
    public void Initialize(bool pOverride)
    {
        if (mSG != null && (pOverride || !mSG.IsBuilt)) mSG.Initialize();
    }

    private SkeletonGraphic? Find()
    {
        if (!mInitialized) Init();
        return mSG;
    }

    private void Init()
    {
        mSG = container.Get<SkeletonGraphic>();
        if (mSG == null) container.World.Log.Warning($"{container.Name}: No Skeleton Graphic Set");
        else Initialize(false);
        mInitialized = true;
    }
}
