using System.Numerics;

namespace Varrow.Game;

/// <summary>One who fights, with what the next level costs. Held down, the button buys faster and faster.</summary>
public sealed class UpgradeHeroItem : DataView, IUpdate
{
    // Seconds, and seconds per second
    private const float HOLD_INTERVAL_START = 0.75f, HOLD_INTERVAL_ACCEL = 2, HOLD_INTERVAL_MIN = 0.1f, ALL_IN_SECONDS = 3;

    private const float FlashSeconds = 0.25f, LeapSeconds = 0.6f, LeapReadSeconds = 1.4f, LeapRise = 46;

    private static readonly Color KingsRow = Color.Rgb(0xFFE08A);

    public static readonly ViewTemplate<UpgradeHeroItem> Template = new("UpgradeHeroItem", 1220, 112);

    private RowView row = null!;
    private TileView avatar = null!;
    private Image kingFlag = null!, flash = null!;
    private ProgressBar rankBar = null!;
    private Label txtHp = null!, txtAtk = null!, nextLeap = null!, skillPointValue = null!, leap = null!;
    private CharacterData? mData;
    private HeroData? mListenedHero;
    private bool mIsLeader, mTouchDown;
    private float mTouchSecondsElapsed, mTotalHoldSeconds;

    public BuyButtonTMP btnUpgrade { get; private set; } = null!;
    public CharacterData? Data => mData;

    protected override bool HasData => mData?.getHeroData() != null;

    private static string HpWord => Localization.Get(Localization.ID.HP) + " ";
    private static string AtkWord => Localization.Get(Localization.ID.ATK) + " ";

    private BigNumberAlpha Damage => mData!.calcStrike(mData.getHeroData().getLevel());

    /// <summary>LEVEL UP costs a multiple of what the levels before it did: whoever fills the bar by holding can stop there.</summary>
    private bool IsLevelUpNext => mData?.getHeroData() is { } unit && LogicGeneral.isReachLevelMilestone(unit);

    private static GameModeData Mode => GameData.getInstance().CurrentGameMode();

    public void setData(CharacterData pData, bool pKing, int pIndex)
    {
        (mData, mIsLeader, row.Index) = (pData, pKing, pIndex);
        UnregisterEvents();
        RegisterEvents();
        Refresh();
    }

    public void Update(float delta)
    {
        if (!btnUpgrade.enabledExt) return;     // whoever holds it on goes on when there is gold again
        if (btnUpgrade.IsHeldDown != mTouchDown)
        {
            mTouchDown = btnUpgrade.IsHeldDown;
            mTouchSecondsElapsed = mTotalHoldSeconds = 0;
            if (mTouchDown) upgrade(false);
        }
        if (!mTouchDown) return;
        mTotalHoldSeconds += World.Clock.UnscaledDelta;
        mTouchSecondsElapsed += World.Clock.UnscaledDelta;
        var interval = IsLevelUpNext ? HOLD_INTERVAL_START : Math.Max(HOLD_INTERVAL_START - HOLD_INTERVAL_ACCEL * mTotalHoldSeconds, HOLD_INTERVAL_MIN);
        var isAllIn = mTotalHoldSeconds >= ALL_IN_SECONDS;
        if (!isAllIn && mTouchSecondsElapsed <= interval) return;
        mTouchSecondsElapsed = Math.Max(0, mTouchSecondsElapsed - interval);
        upgrade(isAllIn);
    }

    /// <summary>Buys one level, or as many as the wallet can pay.</summary>
    public void upgrade(bool pAllIn)
    {
        if (mData?.getHeroData() is not { } unit) return;
        var (level, hp, damage) = (unit.getLevel(), unit.getHP(), Damage);
        if (!Mode.LevelUp(unit, pAllIn)) return;
        Refresh();
        KitMotion.Count(txtHp, hp, unit.getHP(), HpWord);
        KitMotion.Count(txtAtk, damage, Damage, AtkWord);
        if (IsLeap(unit, level, unit.getLevel())) Celebrate(Damage / damage);
        else
        {
            KitMotion.Flash(flash, Color.White, 0.7f, FlashSeconds);
            if (mTotalHoldSeconds > 0) World.FindSingleton<IUiSounds>()?.Click();       // the press itself has been heard
        }
    }

    protected override void Build()
    {
        row = Kit.ListRow(Object, Spot.Fill(), 0);
        var root = row.Object;
        flash = Kit.Round(root, Spot.Fill(), Color.White.WithAlpha(0), 24);
        avatar = Kit.Portrait(root, -551, 0, 100, 0, "");
        avatar.Button.Clicked += onBtnAvatarClick;
        kingFlag = Kit.Icon(avatar.Object, new Spot(-38, 39, 56, 48), "crown");
        skillPointValue = Kit.Badge(avatar.Face.Object, 44, 44);
        rankBar = Kit.RankBar(root, new Spot(-312, 0, 192, 34), gap: 42, steps: Constants.HERO_LEVEL_UPGRADE_BREAK);
        Kit.Icon(root, new Spot(-182, 0, 44, 44), "iconBigHeart");
        txtHp = Kit.Words(root, new Spot(-76, 0, 158, 50), "", 31);
        Kit.Icon(root, new Spot(38, 0, 46, 46), "item_03_0_0");
        txtAtk = Kit.Words(root, new Spot(147, 0, 168, 50), "", 31);
        nextLeap = Kit.Words(root, new Spot(147, -34, 168, 28), "", 22);
        nextLeap.Tint = KitColors.Gain;
        btnUpgrade = Kit.PriceButton(root, new Spot(422, 0, 356, 88), Localization.Get(Localization.LEVEL_UP), "iconBigGold", "88.8UU");
        btnUpgrade.RestSeconds = 0;     // each press buys
        // The next press may begin in the frame in which the last one ends. One that only lacks gold goes on.
        btnUpgrade.StateChanged += () => mTouchDown &= btnUpgrade.IsHeldDown || !btnUpgrade.enabledExt;
        leap = Kit.Text(root, new Spot(-300, 0, 280, 60), "", 46);
        (leap.Tint, leap.Alpha) = (KitColors.Ring, 0);
        Watch<CurrencyChangeEvent>(onCurrencyChange);
        Watch<WaveChangeEvent>();       // a king's hit points follow the stage
    }

    protected override void ShowData()
    {
        var unit = mData!.getHeroData()!;
        World.Tweens.CancelAll(txtHp.Object);
        World.Tweens.CancelAll(txtAtk.Object);
        txtHp.Text = HpWord + unit.getHP().GetKKKString();
        txtAtk.Text = AtkWord + Damage.GetKKKString();
        nextLeap.Text = WriteNextLeap(unit);
        row.Plate.Tint = mIsLeader ? KingsRow : Color.White;
        avatar.Show(unit.GetIcon(), unit.getRarity());
        avatar.Button.Interactable = !mIsLeader;        // a king has no skills to look at
        kingFlag.Object.SetActive(mIsLeader);
        rankBar.Show(unit);
        skillPointValue.ShowPlate(unit is HeroData hero && hero.CanLearn());
        skillPointValue.Text = NumberText.Of(unit.skillPoint);
        btnUpgrade.label!.Text = Localization.Get(LogicGeneral.isReachLevelMilestone(unit) ? Localization.LEVEL_UP : Localization.UPGRADE).ToUpperInvariant();
        btnUpgrade.SetPrice(unit.getLevelUpCost(unit.getLevel())?.GetKKKString() ?? "", Mode.CanLevelUp(unit), GeneralSetting.instance.GetCurrencyIcon(Mode.getBaseCurrencyId(), true));
    }

    protected override void OnDisable() => mTouchDown = false;

    protected override void OnDestroy() => UnregisterEvents();

    /// <summary>Gold comes all the time: it changes the button alone.</summary>
    private void onCurrencyChange(CurrencyChangeEvent e)
    {
        if (e.currencyId == Mode.getBaseCurrencyId() && mData?.getHeroData() is { } unit) btnUpgrade.enabledExt = Mode.CanLevelUp(unit);
    }

    private void onBtnAvatarClick()
    {
        if (mData?.getHeroData() is HeroData hero) MainPanel.instance?.showUpgradeSkillPanel(hero);
    }

    private void RegisterEvents()
    {
        if (mIsLeader || mData?.getHeroData() is not HeroData hero) return;
        mListenedHero = hero;
        hero.onRankChanged += Refresh;
        hero.onRarityChanged += Refresh;
        hero.onEquipmentChanged += Refresh;
    }

    private void UnregisterEvents()
    {
        if (mListenedHero is not { } hero) return;
        mListenedHero = null;
        hero.onRankChanged -= Refresh;
        hero.onRarityChanged -= Refresh;
        hero.onEquipmentChanged -= Refresh;
    }

    /// <summary>The tenth level itself has the strength of the next ten.</summary>
    private static bool IsLeap(IHeroData unit, int from, int to) => unit.getBigLevel(to + 1) > unit.getBigLevel(from + 1);

    /// <summary>Empty while the next level is like any other.</summary>
    private string WriteNextLeap(IHeroData unit)
    {
        var next = unit.getLevel() + 1;
        return IsLeap(unit, next - 1, next) ? Utils.formatString(Localization.Get(Localization.ID.NEXT_LEAP), (mData!.calcStrike(next) / Damage).GetKKKString()) : "";
    }

    /// <summary>Every tenth level is a leap, and says how far it went.</summary>
    private void Celebrate(BigNumberAlpha times)
    {
        KitMotion.Flash(flash, Color.White, 1, LeapSeconds);
        LeanFX.instance.BubbleHeavy(avatar.Object, LeapSeconds);
        UIFXManager.instance?.PlayStarFX(avatar.Object);
        SoundManager.instance.PlaySFX(SoundIDs.SOUND_UI_LEVEL_UP, false);
        leap.Text = Utils.formatString(Localization.Get(Localization.ID.LEVEL_LEAP), times.GetKKKString());
        World.Tweens.CancelAll(leap.Object);
        World.Tweens.Value(0, 1, LeapReadSeconds, ShowLeap, leap.Object).With(Easing.Linear).Unscaled();
    }

    /// <summary>It pops up on the bar that is full, rises, and fades at the end; the new numbers can be read beside it.</summary>
    private void ShowLeap(float time)
    {
        leap.Object.LocalScale = new Vector2(Math.Min(1, 0.4f + time * 6));
        leap.Rect.SetY(LeapRise * time);
        leap.Alpha = Math.Min(1, (1 - time) * 4);
    }
}
