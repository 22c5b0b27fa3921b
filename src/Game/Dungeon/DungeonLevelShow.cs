/*
 * Shows one dungeon floor as a card with two faces, one for an open floor and one for a locked
 * floor. Init hands over the floor, the mode and the panel that shows the rules, then refreshes.
 * Build makes a fixed number of rule and reward places once, and ShowData fills or hides them.
 * Enter pays the ticket and starts the battle with this floor.
 */
namespace Varrow.Game;

/// <summary>A floor of the dungeon: its rules, what it gives now, and the way in.</summary>
public sealed class DungeonLevelShow : DataView
{
    private const int PRICE = 1, MostRules = 3, MostRewards = 3;
    private const float Width = 518, Height = 356, Head = 63, RuleSide = 48, RewardSide = 118;

    public static readonly ViewTemplate<DungeonLevelShow> Template = new("DungeonLevel", Width, Height);

    private static readonly Template<RewardDisplay> RewardTemplate = RewardDisplay.Template(RewardSide);

    private readonly Image[] mImgRules = new Image[MostRules];
    private readonly RewardDisplay[] mImgRewards = new RewardDisplay[MostRewards];
    private CardView card = null!;
    private ExtButton mBtnInfo = null!;
    private SceneObject mInfo = null!, locked = null!;
    private DungeonData? mLevelData;
    private BattleModePanel? panel;
    private int mMode;

    public BuyButtonTMP BtnEnter { get; private set; } = null!;

    /// <summary>
    /// Reads the floor without a null check, so Init has to come first.
    /// </summary>
    public bool IsOpen => mLevelData!.IsUnlocked();

    protected override bool HasData => mLevelData != null;

    private static BattleGroup Battles => GameData.getInstance().arenaGroup;

    public void Init(DungeonData pData, int pMode, BattleModePanel pPanel)
    {
        (mLevelData, mMode, panel) = (pData, pMode, pPanel);
        Refresh();
    }

    public void ShowRules() => panel!.ShowModeRules(mLevelData!, Object.Rect!);

    protected override void Build()
    {
        card = Kit.Card(Object, new Spot(0, 0, Width, Height), 0, "");
        // The card's own button is off; presses belong to the info and enter buttons lying on it.
        card.Button.Enabled = false;
        (card.Title.Align, card.Title.Size) = (Align.Left, 36);
        card.Title.Rect.SetX(8);
        var face = card.Face.Object;
        mInfo = Kit.Area(face, Spot.Fill(), "Info").Object;
        var head = new Row(new Spot(0, Height / 2 - Head / 2 - 1, Width - 28, RuleSide), 8);
        var info = head.Last(56);
        mBtnInfo = Kit.InfoButton(mInfo, info.X, info.Y);
        mBtnInfo.Clicked += ShowRules;
        // The row is filled from its right end, after the info button. Counting down puts the last
        // icon beside that button and keeps the array in order from left to right.
        for (var i = MostRules - 1; i >= 0; i--)
        {
            var plate = Kit.Round(mInfo, head.Last(RuleSide), KitColors.Parchment, 14);
            mImgRules[i] = Kit.Icon(plate.Object, Spot.Fill(5), "");
        }

        // The height is 356 - 63 - 42 = 251. The button takes 104 of it and leaves 147, enough for
        // rewards 118 high.
        var places = new Column(new Spot(0, -Head / 2 + 4, Width - 50, Height - Head - 42), 0);
        BtnEnter = Captions.PriceButton(mInfo, places.Last(104), Localization.ID.ENTER, "iconBigTicket");
        BtnEnter.Clicked += Enter;
        var rewards = Kit.Line(mInfo, places.Rest with { Height = RewardSide }, 22, Align.Center);
        for (var i = 0; i < MostRewards; i++) mImgRewards[i] = RewardTemplate.Create(rewards);

        locked = Kit.Area(face, Spot.Fill(), "Locked").Object;
        Kit.Icon(locked, new Spot(0, 0, 160, 180), "icon_lock");
        var why = Kit.Words(locked, new Spot(0, -112, Width - 58, 44), "", 30, Align.Center).Says(Localization.ID.FLOOR_LOCKED);
        why.Tint = KitColors.Secondary;
        // Tickets of another mode don't change whether this floor can be entered.
        Watch<TicketChangedEvent>(e => { if (e.mode == mMode) Refresh(); });
    }

    protected override void ShowData()
    {
        var (level, isOpen) = (mLevelData!, IsOpen);
        // Ids count from 0 and the title from 1, so id 0 is shown as floor 1.
        card.Title.Text = Utils.formatString(Localization.Get(Localization.FLOOR), level.getId() + 1);
        card.Rarity = isOpen ? IDs.RARITY_RARE : IDs.RARITY_COMMON;
        card.IsLocked = !isOpen;
        mInfo.SetActive(isOpen);
        locked.SetActive(!isOpen);
        var rules = level.baseData.rules;
        mBtnInfo.SetActive(rules.Length > 0);
        for (var i = 0; i < MostRules; i++)
        {
            // They stand on the right.
            var at = i - (MostRules - rules.Length);
            // With one rule, at is -2, -1 and 0: the first two places hide and the third shows
            // rules[0]. The parent is the parchment plate, which has to vanish together with its
            // icon.
            mImgRules[i].Object.Parent!.SetActive(at >= 0);
            if (at >= 0) mImgRules[i].SetIcon(GeneralSetting.instance.GetRuleIcon(rules[at]));
        }
        // The flag is true until the floor is completed, so the rewards can differ between a first
        // win and a later one.
        var rewards = level.GetRewards(!level.IsCompleted);
        for (var i = 0; i < MostRewards; i++)
        {
            mImgRewards[i].SetActive(i < rewards.Count);
            if (i < rewards.Count) mImgRewards[i].Init(new RewardInfo(rewards[i]).Foresee());
        }
        BtnEnter.SetPrice(NumberText.Of(PRICE), Battles.CanPayTicket(mMode, PRICE), GeneralSetting.instance.GetTicketIcon(mMode, true));
    }

    private void Enter()
    {
        // Paying is also the test: when it fails, nothing is started. The button's state alone is
        // not relied on.
        if (!Battles.PayTicket(mMode, PRICE)) return;
        var dungeon = GameData.getInstance().gamePlayGroup.GameModeManager.getGame<DungeonGameMode>()!;
        // The mode object is shared, so it must be given this floor before the game starts.
        dungeon.DungeonData = mLevelData;
        GameBattleInit.instance!.startGame(dungeon);
    }
}
