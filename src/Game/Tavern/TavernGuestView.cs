/*
 * Shows one hero as an animated guest who changes pose at random. Create makes an empty, hidden
 * place; Init puts a hero there and Leave hides it again. Active says whether the guest moves, and
 * Behave applies that by freezing the model and restarting the routine. Meanwhile the guest
 * listens to its hero's events, so that a new skin or rarity shows at once.
 */
using System.Collections;

namespace Varrow.Game;

/// <summary>A hero who has the evening off: stands about, cheers now and then, and turns to one side or the other.</summary>
public sealed class TavernGuestView : Component
{
    private const float Scale = 1.24f;

    // What a guest may do, how often, and for how many seconds.
    private static readonly string[] mAnimations = ["idle1", "idle2", "victory"];
    /// <summary>
    /// The three arrays share one index: a draw of 2 plays "victory", the rarest, for 4 seconds.
    /// </summary>
    private static readonly float[] mAnimationsRate = [70, 20, 10];
    private static readonly float[] mBehaviourTime = [12, 12, 4];

    private SkeletonGraphic mAnimModel = null!;
    private bool mActive;

    public HeroData? mData { get; private set; }

    /// <summary>Nobody has come yet.</summary>
    public static TavernGuestView Create(SceneObject parent, Spot ground)
    {
        var place = Kit.Area(parent, ground, "Guest").Object;
        // Hidden until Init, as there is no hero or animation data yet.
        place.SetActive(false);
        var shadow = Kit.Icon(place, new Spot(0, 0, 190, 24), "disc_plain");
        (shadow.KeepsAspect, shadow.Tint) = (false, KitColors.Ink.WithAlpha(0.2f));
        return place.Add<TavernGuestView>(guest => guest.mAnimModel = Kit.Area(place, new Spot(0, 0, 0, 0), "Model").Object.Add<SkeletonGraphic>());
    }

    public void Init(HeroData hero)
    {
        // Must come before mData changes, or the former hero would go on calling this guest.
        Follow(false);
        mData = hero;
        Follow(true);
        mAnimModel.Data = GeneralSetting.instance.GetHeroAnimationAsset(hero.getId());
        // The events report only later changes, so the present skin is put on by hand.
        RefreshSkin();
        Object.SetActive(true);
    }

    /// <summary>
    /// The hero stays in mData and is still listened to; Init or OnDestroy ends that.
    /// </summary>
    public void Leave() => Object.SetActive(false);

    /// <summary>Moves while the player looks.</summary>
    public void Active(bool active)
    {
        if (mActive == active) return;
        mActive = active;
        Behave();
    }

    /// <summary>
    /// Active may have been called while the guest was hidden; the flag is kept, and the routine
    /// starts here.
    /// </summary>
    protected override void OnEnable() => Behave();
    protected override void OnDestroy() => Follow(false);

    private void Behave()
    {
        mAnimModel.IsFrozen = !mActive;
        // Stopping first leaves one routine at most, however often Behave is called.
        StopRoutines();
        if (mActive && IsRunning) StartRoutine(IEChangeBehaviour());
    }

    private IEnumerator IEChangeBehaviour()
    {
        while (true)
        {
            var next = LogicGeneral.CalcRandomWithChances(mAnimationsRate);
            mAnimModel.Tracks.Set(0, mAnimations[next], true);
            // Some look rather to the right than to the left.
            mAnimModel.Object.LocalScale = new(World.Random.Int(1, 10) % 2 == 1 ? Scale : -Scale, Scale);
            yield return Wait.Seconds(mBehaviourTime[next]);
        }
    }

    private void Follow(bool isOn)
    {
        if (mData == null) return;
        // Removing first, which does no harm when nothing was added, keeps RefreshSkin from being
        // attached twice.
        mData.onSkinChanged -= RefreshSkin;
        mData.onRarityChanged -= RefreshSkin;
        if (!isOn) return;
        mData.onSkinChanged += RefreshSkin;
        mData.onRarityChanged += RefreshSkin;
    }

    private void RefreshSkin()
    {
        // Without an equipped skin the model is left as it is.
        if (mData!.GetEquipedSkin() is { } skin) mAnimModel.SetSkin(skin.baseData.skinId);
    }
}
