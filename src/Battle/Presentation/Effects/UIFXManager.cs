/*
 * Spawns pooled particle bursts at scene objects and, for currencies, hands them to the current
 * purse bar, which takes the pieces on to the currency's icon. FindBurst turns a currency id into
 * a template, and PlayFX takes an instance from that template's pool, places it and plays it. Each
 * burst returns to its pool through the onHidden callback of its effect. The instance is looked up
 * as a singleton of the current world and may be null, so callers have to check it.
 */
using System.Numerics;

namespace Varrow.Battle;

/// <summary>Plays a burst where the player gets something, and sends its pieces to where the amount is shown.</summary>
public sealed class UIFXManager : Component
{
    private const float Piece = 52, SmallPiece = 40;
    private const int Pieces = 10, FewPieces = 5;

    /// <summary>
    /// Built once and shared, because PlayFX finds its pool by the template that it is given.
    /// </summary>
    public static readonly Template<UIFXParticle>
        mFXBrick = Full("iconBigWood"), mFXBrickMini = Mini("iconBigWood"),
        mFXGold = Full("iconBigGold"), mFXGoldMini = Mini("iconBigGold"),
        mFXGem = Full("iconBigGem"), mFXGemMini = Mini("iconBigGem"),
        mFXFood = Full("iconBigPetFood"), mFXFoodMini = Mini("iconBigPetFood"),
        mFXCrystal = Full("iconBigCrystal"), mFXCrystalMini = Mini("iconBigCrystal"),
        mFXHolydrop = Full("iconBigHolyDrop"), mFXHolydropMini = Mini("iconBigHolyDrop"),
        mFXEgg = Full("iconBigEgg"), mFXEggMini = Mini("iconBigEgg"),
        mFXStar = Full("star_gold"), mFXStarRing = UIFXParticle.Scatter("starRing", "star_gold", Pieces, Piece),
        mFXStageStars = UIFXParticle.Scatter("stageStars", "star_gold", Pieces, Piece, isBelowPanels: true);

    /// <summary>
    /// One pool for each template, made when that template is first played.
    /// </summary>
    private readonly Dictionary<Template, CustomPool<UIFXParticle>> mParticlePools = [];

    public static UIFXManager? instance => World.Current.FindSingleton<UIFXManager>();

    /// <summary>Null when there is no place to play it.</summary>
    public UIFXParticle? PlayFX(Template<UIFXParticle> pFX, SceneObject? pTarget)
    {
        // The check covers a null target too. The caller gets null, which the currency overload
        // with a callback treats as finished.
        if (!pTarget.Exists())
        {
            Debug.LogError("No Target");
            return null;
        }
        if (!mParticlePools.TryGetValue(pFX, out var pool)) mParticlePools[pFX] = pool = new CustomPool<UIFXParticle>(pFX, 0, Object);
        // Interface objects are met at the middle of their rectangle, others at their origin. Z is
        // set to 0 in both cases.
        var center = pTarget.Rect is { } rect ? rect.WorldCenter : pTarget.ToWorld.Translation;
        var burst = pool.Spawn(new Vector3(center, 0), true);
        // Set anew on each spawn and before Play, so that the release is in place when the burst
        // ends.
        burst.fx.onHidden = () => pool.Release(burst);
        burst.fx.Play(true);
        return burst;
    }

    /// <summary>For items.</summary>
    public void PlayStarFX(SceneObject? pTarget) => PlayFX(mFXStarRing, pTarget);

    /// <param name="pMinimal">With fewer pieces.</param>
    public UIFXParticle? PlayCurrencyFX(int pId, SceneObject? pTarget, bool pMinimal) =>
        FindBurst(pId, pMinimal) is { } burst ? PlayFX(burst, pTarget) : null;

    /// <summary>The pieces fly on to where the currency is shown.</summary>
    /// <param name="pOffsetValue">What is on its way, and not shown there yet.</param>
    /// <param name="pOnFinished">Not called for what has no burst.</param>
    public void PlayCurrencyFX(int pId, BigNumberAlpha pOffsetValue, SceneObject? pTarget, Action? pOnFinished, bool pMinimal)
    {
        if (FindBurst(pId, pMinimal) is not { } template) return;
        // The callback goes to the bar only when there are both a burst and a bar. Otherwise it
        // runs at once, so that a missing target or bar does not leave the caller waiting.
        if (PlayFX(template, pTarget) is { } burst && IPurse.Current is { } bar) bar.MoveUIParticleToCurrencyIcon(pId, burst, pOnFinished, pOffsetValue);
        else pOnFinished?.Invoke();
    }

    protected override void OnCreate() => World.ClaimSingleton(this);

    protected override void OnDestroy() => World.LeaveSingleton(this);

    /// <summary>
    /// The four event currencies share the star, which has no small form, so isSmall changes
    /// nothing for them. An id that is not listed gives null, and nothing is played.
    /// </summary>
    private static Template<UIFXParticle>? FindBurst(int currency, bool isSmall) => currency switch
    {
        IDs.CURRENCY_GOLD => isSmall ? mFXGoldMini : mFXGold,
        IDs.CURRENCY_GEM => isSmall ? mFXGemMini : mFXGem,
        IDs.CURRENCY_HOLYDROP => isSmall ? mFXHolydropMini : mFXHolydrop,
        IDs.CURRENCY_CRYSTAL => isSmall ? mFXCrystalMini : mFXCrystal,
        IDs.CURRENCY_FOOD => isSmall ? mFXFoodMini : mFXFood,
        IDs.CURRENCY_BRICK => isSmall ? mFXBrickMini : mFXBrick,
        IDs.CURRENCY_EASTER => isSmall ? mFXEggMini : mFXEgg,
        IDs.CURRENCY_NEW_YEAR or IDs.CURRENCY_VALENTINE or IDs.CURRENCY_HALLOWEEN or IDs.CURRENCY_CHRISTMAS => mFXStar,
        _ => null,
    };

    private static Template<UIFXParticle> Full(string sprite) => UIFXParticle.Burst(sprite, sprite, Pieces, Piece);
    /// <summary>
    /// The suffix keeps the template's name apart from the full one while the picture stays the
    /// same: "iconBigGold" gives "iconBigGoldMini" with 5 pieces of height 40 instead of 10 of 52.
    /// </summary>
    private static Template<UIFXParticle> Mini(string sprite) => UIFXParticle.Burst(sprite + "Mini", sprite, FewPieces, SmallPiece);
}
