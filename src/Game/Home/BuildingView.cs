/*
 * Keeps the look of a floor in step with its building. Init takes the data and subscribes to its
 * upgrade events; Show and Hide flip isActive; each of them then calls Refresh. ShowData works out
 * everything visible from the data, isActive and awaitsUnveiling, and keeps no look of its own. A
 * finished upgrade sets awaitsUnveiling, which holds back the old rank and the scaffolds until
 * ShowNewLook clears it. Init has to come before Show and Hide, which read the data.
 */
using System.Collections;

namespace Varrow.Game;

/// <summary>
/// A floor of the tower with its building. The one where the player has stopped is lit and moves; the others wait in the
/// dark. What was built while nobody looked shows its new look when the player comes by.
/// </summary>
public abstract partial class BuildingView : DataView
{
    private const float FadeSeconds = 0.3f, WaitingShade = 0.5f, LockedShade = 0.62f;

    private readonly List<BuildingStuffView> mBuildingAssets = [];
    private Image mImgDarkCover = null!;
    private SceneObject mImgLock = null!;
    private Image? light;
    private SceneObject stuff = null!, taps = null!, way = null!;
    /// <summary>
    /// Whether this floor has the building noise running; PlaySound acts only when that changes.
    /// </summary>
    private bool sounds;

    /// <summary>What stands here.</summary>
    public abstract FloorPlan Plan { get; }

    /// <summary>For those who stand before everything else.</summary>
    protected SceneObject Front { get; private set; } = null!;

    public BuildingPanel Panel { get; private set; } = null!;
    public NameBoard Board { get; private set; } = null!;
    public BuildingData data { get; private set; } = null!;

    /// <summary>The player has stopped here.</summary>
    public bool isActive { get; private set; }

    public IReadOnlyList<BuildingStuffView> GetBuildingAssets() => mBuildingAssets;

    /// <summary>Scaffolds are up, also for the moment in which they come down.</summary>
    protected bool IsUnderConstruction => data.isUpgrading || awaitsUnveiling;

    /// <summary>The rank that can be seen.</summary>
    protected int ShownRank => awaitsUnveiling ? data.rank - 1 : data.rank;

    /// <summary>Open, or about to be.</summary>
    protected bool IsAlive => ShownRank > 0 || IsUnderConstruction;

    protected override bool HasData => data != null;

    /// <summary>
    /// Finds figures only, as pictures are not in the list; a name that is not there gives null
    /// despite the return type.
    /// </summary>
    protected BuildingStuffView FindStuff(string name) => mBuildingAssets.Find(part => part.Object.Name == name)!;

    public void Init(BuildingData pData, BuildingPanel pPanel, NameBoard pBoard)
    {
        (data, Panel, Board) = (pData, pPanel, pBoard);
        // These three are taken back in OnDestroy; a handler added here needs its counterpart
        // there.
        data.onStartUpgrade += OnStartUpgrade;
        data.onCancelUpgrade += OnCancelUpgrade;
        data.onUpgradeCompleted += OnUpgradeCompleted;
        Refresh();
    }

    public void Show()
    {
        if (isActive) return;
        isActive = true;
        Refresh();
        // The flag survives if the player leaves before the scaffolds fall, as TakeScaffoldsDown
        // does nothing on an inactive floor. The next visit tries again.
        if (awaitsUnveiling) Unveil();
    }

    public void Hide()
    {
        if (!isActive) return;
        isActive = false;
        Refresh();
    }

    protected override void ShowData()
    {
        var name = data.GetName();
        // A first building at rank 0 that is being worked on counts as alive: it has its plain
        // name and no lock, but no level yet.
        var isLocked = !IsAlive;
        Board.Show((isLocked ? Utils.formatString(Localization.Get(Localization.ID.NAME_LOCKED), name) : name).ToUpperInvariant(),
            ShownRank > 0 ? $"{Localization.Get(Localization.ID.LEVEL)} {NumberText.Of(ShownRank)}".ToUpperInvariant() : "", isLocked);
        mImgLock.SetActive(isLocked);
        Fade(mImgDarkCover, isLocked ? LockedShade : isActive ? 0 : WaitingShade);
        if (light != null) Fade(light, isActive && !isLocked ? 1 : 0);
        // At a locked floor where the player has stopped, both taps and way are off, which leaves
        // the padlock to be tapped.
        taps.SetActive(isActive && !isLocked);
        way.SetActive(!isActive);
        // To spare the device, waiting floors put away the same loose parts that make room for
        // builders.
        var isSpared = !isActive && MainPanel.instance is { needOptimizeUI: true };
        foreach (var part in mBuildingAssets)
        {
            part.SetRank(ShownRank, IsUnderConstruction || isSpared);
            part.EnableAnimation(isActive && !isLocked);
        }
        ShowConstruction();
        PlaySound(isActive && IsUnderConstruction);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        // Figures with a single idle need no routine: they keep the one they start with.
        if (mBuildingAssets.Exists(part => part.IdleCount > 1)) StartRoutine(IdleInStep(mBuildingAssets.FindAll(part => part.IdleCount > 1)));
    }

    protected override void OnDisable() => PlaySound(false);

    protected override void OnDestroy()
    {
        if (data == null) return;
        data.onStartUpgrade -= OnStartUpgrade;
        data.onCancelUpgrade -= OnCancelUpgrade;
        data.onUpgradeCompleted -= OnUpgradeCompleted;
    }

    private void OnStartUpgrade()
    {
        // A new upgrade ends a pending unveiling, so the rank reached before is shown at once,
        // while isUpgrading keeps the scaffolds up.
        awaitsUnveiling = false;
        OnWorkChanged();
    }

    private void OnCancelUpgrade() => OnWorkChanged();

    private void OnWorkChanged()
    {
        Refresh();
        Panel.RefreshActiveBuilding();
        GameData.getInstance().saveGame();
    }

    private void OnUpgradeCompleted()
    {
        // Has to be set before the refresh in OnWorkChanged. With the rank now 4, ShownRank stays
        // 3 and the new look is not given away early.
        awaitsUnveiling = true;
        OnWorkChanged();
        if (isActive) Unveil();
    }

    /// <summary>Those who know several idles change them together: one pleads, the other looks away.</summary>
    private IEnumerator IdleInStep(List<BuildingStuffView> parts)
    {
        while (true)
        {
            // The index is used for all parts, so IdleChances may not have more entries than the
            // part with the fewest idles; the filter in OnEnable guarantees two.
            var index = LogicGeneral.CalcRandomWithChances(IdleChances);
            if (isActive) parts.ForEach(part => part.IdleManually(index));
            // The first part sets the beat, also while the floor is inactive and nothing new is
            // played.
            yield return Wait.RealSeconds(parts[0].GetIdleSeconds(index));
        }
    }

    private void PlaySound(bool value)
    {
        if (sounds == value) return;
        sounds = value;
        if (value) SoundManager.instance.PlaySFX(SoundIDs.SOUND_BUILDING_UNDER_CONSTRUCTION, false, true);
        else SoundManager.instance.StopSFX(SoundIDs.SOUND_BUILDING_UNDER_CONSTRUCTION, false);
    }

    private static void Fade(Image image, float alpha)
    {
        var tweens = image.World.Tweens;
        // Cancels before comparing: an earlier fade that happens to pass the wanted value would
        // otherwise run on and carry the image away from it.
        tweens.CancelAll(image.Object);
        if (image.Alpha == alpha) return;
        tweens.Value(image.Alpha, alpha, FadeSeconds, value => image.Alpha = value, image.Object).Unscaled();
    }
}
