/*
 * Shows one pet and lets the player unlock, feed, equip and dress it. setData must name the pet
 * before anything is shown; it moves the skin subscription over and refreshes. ShowData then takes
 * one of two ways: ShowGrowth for an unlocked pet, with rank bar and feeding, or ShowPieces for
 * one that still lacks pieces or waits to be unlocked. The button handlers change only the pet or
 * its king, and the screen follows through the watched events. The bonuses and the skins share one
 * place, and ShowSkins decides which of them is seen.
 */
using System.Numerics;

namespace Varrow.Game;

/// <summary>One pet: pieces bring it to life, food lets it grow, and it can trot beside its king, in clothes of its own.</summary>
public sealed class PetPopUp : MyVarrowBasePanel
{
    /// <summary>The most food that one click gives.</summary>
    private const int DEFAULT_FEEDING = 100;

    private const float FigureScale = 2.9f;

    private static readonly Vector2 Feet = new(0, -226);

    public static readonly PanelTemplate<PetPopUp> Template = new("PetPopUp");

    private StageView mModel = null!;
    private CurrencyShow mFoodShow = null!;
    private ProgressBar mRankProgessBar = null!;
    private ProgressBar2 mUnlockProgressBar = null!;
    private Rows<PetProperty> mPetProperties = null!;
    private SkinsView mSkins = null!;
    private ExtButton mBtnSkins = null!;
    private NoteView mTxtRequirement = null!;
    private PetData? mPetData;

    /// <summary>Unlocks the pet; afterwards it sends it to its king's side and back.</summary>
    public ExtButton BtnUnlockOrFeed { get; private set; } = null!;

    public BuyButtonTMP ButtonFeed { get; private set; } = null!;

    protected override bool HasData => mPetData != null;

    private static CurrencyGroup Purse => GameData.getInstance().currencyGroup;

    /// <summary>Never more than the next rank still needs.</summary>
    private int FeedingValue => Math.Min(mPetData!.GetNextRequiredFood() - mPetData.totalFeedingValue, Math.Min(Purse.GetNumberValue(IDs.CURRENCY_FOOD), DEFAULT_FEEDING));

    public void setData(PetData pet)
    {
        // Detached first, so that setting the same pet twice leaves one handler and not two. After
        // OnDisable the handler is already gone, and removing it again does no harm.
        if (mPetData != null) mPetData.onSkinChanged -= Refresh;
        mPetData = pet;
        pet.onSkinChanged += Refresh;
        // Each pet opens on its bonuses, even if the last one was left on its skins.
        ShowSkins(false);
        Refresh();
    }

    protected override void Build()
    {
        window = Kit.Popup(Object, new Spot(0, -26, 1180, 800)).Says(Localization.ID.P_TITLE_PET);
        var root = window.Object;
        mModel = Kit.Stage(root, new Spot(-328, 36, 440, 560));
        BtnUnlockOrFeed = Kit.Button(root, new Spot(-328, -316, 400, 104));
        // A click changes what this button does next, from unlock to equip to unequip. The rest
        // keeps the second half of a double click from setting off that next action.
        BtnUnlockOrFeed.RestSeconds = PointerEvents.DoubleClickSeconds;
        BtnUnlockOrFeed.Clicked += OnBtnUse_Pressed;

        mFoodShow = CurrencyShow.Create(root, window.Chip());
        mRankProgessBar = Kit.RankBar(root, new Spot(258, 226, 580, 48), fill: "white");
        // Lies almost where the rank bar does; ShowData switches on one of the two.
        mUnlockProgressBar = Kit.Progress<ProgressBar2>(root, new Spot(236, 226, 624, 48));
        var page = new Spot(236, -32, 624, 404);
        mPetProperties = Kit.Rows(root, page, PetProperty.Template, 11);
        mSkins = Kit.Part<SkinsView>(root, new Spot(236, -31, 624, 462));
        mSkins.onTriedOn = ShowModel;
        mBtnSkins = Kit.SquareButton(root, new Spot(-164, -190, 84, 76), "icon_skins");
        mBtnSkins.Clicked += () => ShowSkins(!mSkins.Object.IsActive);
        // Both the bonuses and the skins must exist by now, since ShowSkins switches one off and
        // the other on.
        ShowSkins(false);
        // The feed button and the note share this place. The note is emptied whenever there is
        // nothing to explain.
        var action = new Spot(236, -316, 624, 104);
        ButtonFeed = Captions.PriceButton(root, action, Localization.ID.FEED, "iconBigPetFood");
        ButtonFeed.RestSeconds = 0;     // a meal has many helpings
        ButtonFeed.Clicked += OnBtnFeed_Pressed;
        mTxtRequirement = Kit.Note(root, action);
        Watch<CurrencyChangeEvent>();
        Watch<PetEquipChange>();
        // A handler of its own takes the place of a plain refresh, which is why Celebrate calls
        // Refresh itself.
        Watch<PetRankUpEvent>(_ => Celebrate());
    }

    protected override void ShowData()
    {
        var pet = mPetData!;
        var isOwned = pet.IsUnlocked();
        mModel.ShowName(pet.GetName(), pet.rarity);
        // Comes before ShowModel, which asks mSkins which skin to put on the figure.
        mSkins.setData(pet, pet.GetSkins(), FigureOf(pet));
        // Needs an unlocked pet and at least two skins, for with one there is nothing to choose. A
        // null list hides the button as well.
        mBtnSkins.SetActive(isOwned && pet.GetSkins() is { Count: > 1 });
        ShowModel();
        mFoodShow.Init(IDs.CURRENCY_FOOD);
        // A bonus that is still closed is described as it will be when it opens: at rank 2 a bonus
        // that unlocks at 5 is written for rank 5 and marked as not reached. At rank 7 it is
        // written for 7.
        mPetProperties.Show(pet.getAttributes(), (line, bonus, _) =>
            line.Show(bonus.GetLocalizedBonusDesc(Math.Max(pet.rank, bonus.unlock), false), pet.rank >= bonus.unlock, bonus.unlock));

        mRankProgessBar.SetActive(isOwned);
        mUnlockProgressBar.SetActive(!isOwned);
        ButtonFeed.SetActive(isOwned);
        if (isOwned) ShowGrowth(pet);
        else ShowPieces(pet);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        // The pet itself is kept; only its link to this popup is cut, so that a closed popup is
        // not refreshed.
        if (mPetData != null) mPetData.onSkinChanged -= Refresh;
    }

    private static SkeletonData? FigureOf(PetData pet) => GeneralSetting.instance.GetPetAnimationAsset(pet.getId());

    /// <summary>
    /// With no skin to show, the id passed on is null.
    /// </summary>
    private void ShowModel() => mModel.ShowFigure(FigureOf(mPetData!), mSkins.GetShownSkin(mPetData!)?.baseData.skinId, FigureScale, Feet);

    /// <summary>In the place of the bonuses.</summary>
    public void ShowSkins(bool isOn)
    {
        mSkins.SetActive(isOn);
        mPetProperties.List.SetActive(!isOn);
    }

    private void ShowGrowth(PetData pet)
    {
        mRankProgessBar.rarity = pet.rarity;
        mRankProgessBar.fillColor = GeneralSetting.instance.GetRarityColor(pet.rarity);
        (mRankProgessBar.rank, mRankProgessBar.total, mRankProgessBar.value) = (pet.rank, pet.GetNextRequiredFood(), pet.totalFeedingValue);
        BtnUnlockOrFeed.Says(pet.equiped ? Localization.ID.UNEQUIP : Localization.ID.EQUIP);
        (BtnUnlockOrFeed.color, BtnUnlockOrFeed.enabledExt) = (ButtonColor.Blue, true);
        // The price is the size of the helping. If the next rank asks for 250 and 180 are eaten,
        // 70 is offered even with 500 in the purse; with 30 in the purse it is 30. At zero the
        // button counts as not payable.
        ButtonFeed.SetPrice(NumberText.Of(FeedingValue), FeedingValue > 0);
        mTxtRequirement.Text = FeedingValue > 0 ? "" : Localization.Get(Localization.ID.FEED) + "\n" + Localization.Get(Localization.ID.FOOD_IS_EMPTY);
    }

    private void ShowPieces(PetData pet)
    {
        (mUnlockProgressBar.total, mUnlockProgressBar.value) = (pet.baseData.totalPieces, pet.totalCollectedCard);
        BtnUnlockOrFeed.Says(Localization.ID.UNLOCK);
        (BtnUnlockOrFeed.color, BtnUnlockOrFeed.enabledExt) = (ButtonColor.Gold, pet.CanUnlock());
        var missing = pet.baseData.totalPieces - pet.totalCollectedCard;
        // The wording is singular for one missing piece and plural from two on: 29 of 30 leaves 1,
        // 20 of 30 leaves 10. The line is built in any case, but the note uses it only while the
        // pet cannot be unlocked.
        var line = Utils.formatString(Localization.Get(missing < 2 ? Localization.REQUIREMENT_NEED_MORE_HERO_SHARD : Localization.REQUIREMENT_NEED_MORE_HERO_SHARDS), missing);
        mTxtRequirement.Text = pet.CanUnlock() ? "" : Localization.Get(Localization.REQUIREMENT) + "\n" + Utils.formatString(Localization.Get(Localization.ID.PET_PIECES), line);
    }

    private void OnBtnFeed_Pressed()
    {
        // FeedingValue is worked out anew at each reading, so the helping fits the purse and the
        // rank at the moment of the click. If Feed refuses, the effects are left out too.
        if (FeedingValue <= 0 || !mPetData!.Feed(FeedingValue)) return;
        UIFXManager.instance?.PlayCurrencyFX(IDs.CURRENCY_FOOD, mModel.Model.Object, true);
        KitMotion.Jump(mModel.Ground.Object);
    }

    private void OnBtnUse_Pressed()
    {
        var pet = mPetData!;
        // For an unlocked pet the button is a switch: a pet at its king's side is replaced by
        // PET_NULL, any other is equipped by its id. An unlocked pet must therefore have its
        // leaderData.
        if (pet.IsUnlocked()) pet.leaderData!.EquipPet(pet.equiped ? IDs.PET_NULL : pet.getId());
        else if (pet.CanUnlock()) pet.Unlock();
    }

    /// <summary>A new rank, or the first.</summary>
    private void Celebrate()
    {
        // Refresh comes first because the rank bar is hidden until the pet is unlocked. It has to
        // be visible and show the new rank before it jumps.
        Refresh();
        SoundManager.instance.PlaySFX(SoundIDs.SOUND_UI_LEVEL_UP, false);
        KitMotion.Jump(mRankProgessBar.imgRank!.Object);
        UIFXManager.instance?.PlayStarFX(mModel.Model.Object);
        mModel.Model.Tracks.Set(0, "victory", false);
        // Victory plays once, and the queued idle1 then loops, so the pet does not stop in its
        // last pose.
        mModel.Model.Tracks.Queue(0, "idle1", true);
    }
}
