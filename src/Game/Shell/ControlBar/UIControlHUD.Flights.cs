using System.Collections;
using System.Numerics;

namespace Varrow.Game;

// What the player gets flies to where it is shown.
public sealed partial class UIControlHUD
{
    private const float FlySeconds = 0.25f, BurstSeconds = 0.5f, BurstDelay = 0.5f, LandingSeconds = 0.2f;
    private const int MostShownOff = 3;

    private readonly Arrivals arrivals = new();
    private CustomPool<ShowOffNewItem>? mFXShowOffItemPool;

    /// <summary>The end is told exactly once, when the object has arrived or cannot fly; at the latest when the game closes.</summary>
    /// <param name="pWorldObj">Lies on the battlefield.</param>
    public void MoveToCurrencyIcon(int pCurrencyType, SceneObject pWorldObj, Action? pOnFinished)
    {
        if (FindShownCurrency(pCurrencyType)?.GetIconRect() is { } icon)
        {
            Fly(pWorldObj, icon, pOnFinished, () =>
            {
                World.Tweens.CancelAll(icon.Object);
                icon.Object.LocalScale = Vector2.One;
                LeanFX.instance.BubbleLight(icon.Object, LandingSeconds);
            });
        }
        else if (CurrencyUpdateHUD.GetDisplay(pCurrencyType) is { } display) Fly(pWorldObj, display.Object.Rect!, pOnFinished);
        else pOnFinished?.Invoke();
    }

    public void MoveToUpperCenter(SceneObject pWorldObj, Action? pOnFinished) => Fly(pWorldObj, mUpperCenter, pOnFinished);

    /// <summary>Where pieces of a currency should fly; null when it is not shown anywhere.</summary>
    /// <param name="pDisplay">Set when that is one of the small displays.</param>
    public RectArea? GetHud(int pCurrencyType, out CurrencyUpdateDisplay? pDisplay)
    {
        var shown = FindShownCurrency(pCurrencyType);
        pDisplay = shown == null ? CurrencyUpdateHUD.GetDisplay(pCurrencyType) : null;
        return shown?.GetIconRect() ?? pDisplay?.Object.Rect;
    }

    /// <param name="pOffsetAmount">What is on its way, and not counted there yet.</param>
    public void MoveUIParticleToCurrencyIcon(int pCurrencyType, UIFXParticle pFX, Action? pOnFinished, BigNumberAlpha pOffsetAmount)
    {
        if (GetHud(pCurrencyType, out var display) is not { } target)
        {
            pOnFinished?.Invoke();
            return;
        }
        display?.AddOffset(pOffsetAmount);
        pFX.fx.onFinishedMovement = arrivals.Expect(() =>
        {
            if (display.Exists()) display.AddOffset(-pOffsetAmount);
            pOnFinished?.Invoke();
        });
        StartRoutine(pFX.fx.IE_MoveEmitsSeparately(target.Object, BurstSeconds, BurstDelay, Easing.InCircular));
    }

    /// <summary>Shows that a reward was granted.</summary>
    /// <param name="pTarget">Where it comes from.</param>
    public void ShowRewardFX(RewardInfo? pRewardInfo, SceneObject? pTarget)
    {
        switch (pRewardInfo?.type)
        {
            case IDs.REWARD_TYPE_CURRENCY:
                UIFXManager.instance?.PlayCurrencyFX(pRewardInfo.id, pRewardInfo.bigAmount ?? new BigNumberAlpha(pRewardInfo.amount), pTarget, null, true);
                break;
            case IDs.REWARD_TYPE_EQUIPMENT_SETS:
                ShowOffItemSet(pRewardInfo.id, pRewardInfo.amount, pRewardInfo.rarity);
                break;
            case IDs.REWARD_TYPE_HERO_EQUIPMENT:
                ShowOffItem(pRewardInfo.id, pRewardInfo.amount, pRewardInfo.rarity);
                break;
        }
    }

    /// <summary>At most three at once; more wait for their turn.</summary>
    public void ShowOffItem(int pGearId, int pAmount, int pRarity)
    {
        mFXShowOffItemPool ??= new CustomPool<ShowOffNewItem>(ShowOffNewItem.Template, 1, mItemShowOffContainer.Object) { siblingPosition = CustomPool<ShowOffNewItem>.Push.Last };
        mFXShowOffItemPool.RelocateInactive();
        if (mFXShowOffItemPool.activeList.Count >= MostShownOff)
        {
            StartRoutine(ShowOffLater(pGearId, pAmount, pRarity));
            return;
        }
        if (GameData.getInstance().equipmentGroup.GetEquipment(pGearId) is not { } gear) return;
        var item = mFXShowOffItemPool.Spawn();
        item.Init(gear, pAmount, pRarity);
        item.Play(() => mFXShowOffItemPool.Release(item));
    }

    public void ShowOffItemSet(int pHeroId, int pAmount, int pRarity)
    {
        foreach (var gear in GameData.getInstance().heroesGroup.getHero(pHeroId)?.GetAllGears() ?? []) ShowOffItem(gear.getId(), pAmount, pRarity);
    }

    /// <summary>Whatever is on its way arrives now.</summary>
    public void EndFlights() => arrivals.EndAll();

    private IEnumerator ShowOffLater(int gear, int amount, int rarity)
    {
        var pool = mFXShowOffItemPool!;
        do
        {
            yield return null;
            pool.RelocateInactive();
        }
        while (pool.activeList.Count >= MostShownOff);
        ShowOffItem(gear, amount, rarity);
    }

    /// <summary>Follows the target, should it move. What vanishes on the way arrives in time all the same.</summary>
    private void Fly(SceneObject item, RectArea target, Action? onArrival, Action? onLanding = null)
    {
        var arrive = arrivals.Expect(onArrival);
        var (from, life) = (item.Position, item.Life);
        World.Tweens.Value(0, 1, FlySeconds / GameProperties.getInstance().getGameSpeed(), t =>
        {
            if (item.Exists() && item.Life == life && target.Object.Exists()) item.Position = Vector3.Lerp(from, UICamera.GetCorrespondedPositionInNonUICamera(target), t);
        }, Object).OnComplete(() =>
        {
            arrive();
            if (target.Object.Exists()) onLanding?.Invoke();
        });
    }
}
