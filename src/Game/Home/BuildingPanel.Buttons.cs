/*
 * Builds the button column and hands it from floor to floor. The floor the buttons serve is
 * buttonsOf, while mCurrentBuilding is the one the tower has reached. When the two differ,
 * MoveButtons, run on each Update, shrinks the buttons, lets BringButtons take over the new floor
 * and then lets them grow again. ShowButtons switches single buttons on or off by the state of the
 * building, on each refresh and from the Follow routine. Click handlers use buttonsOf, so they act
 * on the floor whose buttons are seen.
 */
using System.Numerics;

namespace Varrow.Game;

// The column at the right edge. Each button has its own place, whatever else is there.
public sealed partial class BuildingPanel
{
    /// <summary>The tower has moved so far: the buttons make room until it rests.</summary>
    private const float ButtonsLeave = 60;
    /// <summary>
    /// PopSeconds is both the length of the movement and the wait before BringButtons may change
    /// the buttons; PopStep separates one button from the next.
    /// </summary>
    private const float PopSeconds = 0.18f, PopStep = 0.05f;

    /// <summary>
    /// MainPlace is shared by the doors, the collect button and the instant button, so ShowButtons
    /// must leave at most one of them active. The places keep gaps of 14: the main button ends at
    /// 28 - 70 = -42 and the info button begins at -112 + 56 = -56.
    /// </summary>
    private static readonly Spot MainPlace = ButtonPlace(28, 140), InfoPlace = ButtonPlace(-112), SpeedUpPlace = ButtonPlace(168), CancelPlace = ButtonPlace(-238);

    private readonly List<SceneObject> buttonPlaces = [];
    private SceneObject[] doorBadges = null!;
    private SceneObject infoBadge = null!;
    private ExtButton mBtnInfo = null!, mBtnCastle = null!, mBtnTavern = null!, mBtnMagicRoom = null!, mBtnBlacksmith = null!, mBtnCancel = null!;
    private ExtButton mBtnCollect = null!, mBtnSpeedUpByAds = null!;
    private BuyButtonTMP mBtnInstant = null!;
    /// <summary>
    /// Scroll position at the last rest; the way the tower has moved is measured from here.
    /// </summary>
    private float restedAt;
    /// <summary>
    /// Unscaled time of the last change in either direction, though it is read just while the
    /// buttons are away.
    /// </summary>
    private double leftAt;

    /// <summary>Those of the last floor leave before those of the next one come.</summary>
    private BuildingView? buttonsOf;
    private bool areButtonsAway;

    public ExtButton BtnInfo => mBtnInfo;
    public ExtButton BtnCastle => mBtnCastle;
    public ExtButton BtnTavern => mBtnTavern;
    public ExtButton BtnMagicLab => mBtnMagicRoom;
    public ExtButton BtnBlacksmith => mBtnBlacksmith;

    private static Spot ButtonPlace(float y, float height = 112) => new(854, y, 164, height, Align.Right);

    private void BuildButtons()
    {
        mBtnSpeedUpByAds = Add(SpeedUpPlace, "video", Localization.ID.SPEEDUP, ButtonColor.Violet,
            () => BuildingWork.SpeedUpByVideo(buttonsOf!.data, AnalyticConstants.ADS_WATCHED_FROM_BUILDING, Refresh));
        BuildingWork.TellSaving(mBtnSpeedUpByAds, 42, 42, 34);
        mBtnCastle = Add(MainPlace, "crown", Localization.ID.KINGS, ButtonColor.Blue, static () => Main.ShowCastlePanel());
        mBtnTavern = Add(MainPlace, "icon_helmet", Localization.ID.HEROES, ButtonColor.Blue, static () => Main.ShowTavernPanel());
        mBtnMagicRoom = Add(MainPlace, "icon_potion", Localization.ID.ARTIFACTS, ButtonColor.Blue, static () => Main.ShowMagicRoomPanel());
        mBtnBlacksmith = Add(MainPlace, "icon_anvil", Localization.ID.FORGE, ButtonColor.Blue, static () => Main.ShowBlackSmithPanel());
        mBtnCollect = Add(MainPlace, "icon_cart", Localization.ID.COLLECT, ButtonColor.Green, () => mMineView.CollectAll());
        mBtnInstant = AddInstant();
        mBtnInfo = Add(InfoPlace, "icon_info", Localization.ID.INFO, ButtonColor.Violet, () => Main.ShowBuildingInfoPanel(buttonsOf!));
        mBtnCancel = Add(CancelPlace, "icon_cancel", Localization.ID.CANCEL, ButtonColor.Red, () => BuildingWork.AskToCancel(buttonsOf!.data, Refresh));
        // ShowBadges sets these all alike, which works because only the door of the served floor
        // is active.
        doorBadges = [.. new[] { mBtnCastle, mBtnTavern, mBtnMagicRoom, mBtnBlacksmith, mBtnCollect }.Select(door => Badge(door, MainPlace))];
        infoBadge = Badge(mBtnInfo, InfoPlace);
        // Gems decide whether finishing at once can be paid; no other price stands in this column.
        Watch<CurrencyChangeEvent>(e => { if (e.currencyId == IDs.CURRENCY_GEM) Refresh(); });

        // The badge sits 6 inside the corner: on a place of 164 by 140 that is 76 and 64 from the
        // middle. The parent is returned, so that switching it off hides the whole badge.
        static SceneObject Badge(ExtButton button, Spot place) => Kit.Badge(button.Object, place.Width / 2 - 6, place.Height / 2 - 6).Object.Parent!;
    }

    private void ShowButtons()
    {
        // No floor is served until BringButtons has run for the first time.
        if (buttonsOf == null) return;
        var building = buttonsOf.data;
        var isWorkedOn = building.isUpgrading;
        // Work closes the door, so a door and the instant button are never active together in
        // MainPlace.
        var isOpen = building.IsUnlocked() && !isWorkedOn;
        buttonsOf.Board.ShowStatus(isWorkedOn ? Utils.formatString(Localization.Get(Localization.ID.UPGRADING), Captions.Clock(building.GetUpgradeRemainSeconds())).ToUpperInvariant() : "");
        mBtnCastle.SetActive(isOpen && buttonsOf == mCastleView);
        mBtnTavern.SetActive(isOpen && buttonsOf == mTavernView);
        mBtnMagicRoom.SetActive(isOpen && buttonsOf == mMagicLabView);
        mBtnBlacksmith.SetActive(isOpen && buttonsOf == mBlacksmithView);
        mBtnCollect.SetActive(isOpen && buttonsOf == mMineView);
        mBtnCollect.LooksEnabled = mMineView.collectable;
        mBtnCancel.SetActive(isWorkedOn);
        mBtnInstant.SetActive(isWorkedOn);
        mBtnInstant.SetPrice(NumberText.Of(building.GetInstantFinishCost()), Data.currencyGroup.canPayGem(building.GetInstantFinishCost()));
        mBtnSpeedUpByAds.SetActive(BuildingWork.CanSpeedUpByVideo(building));
    }

    /// <summary>They shrink away while the tower moves, and pop up again one after the other.</summary>
    private void MoveButtons()
    {
        // The mark follows the tower while it rests and stays put once it moves. From a rest at
        // 500, the buttons hold at 560 and leave beyond it.
        if (mScrollViewSnap.IsResting) restedAt = mScrollViewSnap.Position;
        // Waits until the buttons have shrunk, so they do not change before the player's eyes. It
        // stands before the next line because it can make buttonsOf equal the current floor, which
        // lets the buttons return in the same frame.
        if (areButtonsAway && World.Clock.UnscaledTime - leftAt > PopSeconds) BringButtons();
        // The second condition sends the buttons away even after a short move, and keeps them away
        // until the new floor has taken them over.
        var isMoving = MathF.Abs(mScrollViewSnap.Position - restedAt) > ButtonsLeave || buttonsOf != mCurrentBuilding;
        // Goes on only when the direction changes; otherwise the tweens would start anew in each
        // frame.
        if (isMoving == areButtonsAway) return;
        (areButtonsAway, leftAt) = (isMoving, World.Clock.UnscaledTime);
        var delay = 0f;
        foreach (var place in buttonPlaces)
        {
            // The old tween must end before a new one drives the same scale. The new one starts
            // from the present scale, so a button caught at 0.4 turns back without a jump.
            World.Tweens.CancelAll(place);
            var (from, to) = (place.LocalScale.X, isMoving ? 0 : 1);
            World.Tweens.Value(from, to, PopSeconds, scale => place.LocalScale = new Vector2(scale), place).With(isMoving ? Easing.InQuad : Easing.OutBack).After(delay).Unscaled();
            // Places without an active button cost no time: with a door and the info button
            // active, they start at 0 and 0.05 seconds. On the way out all leave together.
            if (!isMoving && place.Children.Any(static button => button.IsActive)) delay += PopStep;
        }
    }

    private void BringButtons()
    {
        if (buttonsOf == mCurrentBuilding) return;
        // ShowButtons writes to the board of the served floor alone, so the countdown on the old
        // one must be cleared before the change.
        buttonsOf?.Board.ShowStatus("");
        buttonsOf = mCurrentBuilding;
        ShowButtons();
    }

    private ExtButton Add(Spot place, string icon, Localization.ID text, ButtonColor color, Action onClick)
    {
        var button = Captions.SquareButton(Hold(place), place.Inside, icon, text, color);
        button.Clicked += onClick;
        return button;
    }

    private BuyButtonTMP AddInstant()
    {
        // Built by hand because ShowButtons sets a price on it: the gem icon and the price label
        // are made here and given to the button.
        var button = Kit.BareButton<BuyButtonTMP>(Hold(MainPlace), MainPlace.Inside, ButtonColor.Green, out var face);
        var price = Kit.Line(face, new Spot(0, 20, 136, 60), 2, Align.Center);
        button.imgCurrencyIcon = Kit.Icon(price, new Spot(0, 0, 48, 48), "iconBigGem");
        button.txtPrice = Kit.Text(price, new Spot(0, 0, 84, 50), "", 32, Align.Left);
        LocalizedLabel.Put(Kit.Text(face, new Spot(0, -40, 140, 34), "", 24), Localization.ID.INSTANT);
        button.Clicked += () => BuildingWork.Finish(buttonsOf!.data);
        return button;
    }

    /// <summary>
    /// Each button gets a holder of its own, even in a shared place. MoveButtons scales the holder
    /// and asks its children whether a button is active.
    /// </summary>
    private SceneObject Hold(Spot place)
    {
        var holder = Kit.Area(Object, place, "Button").Object;
        buttonPlaces.Add(holder);
        return holder;
    }
}
