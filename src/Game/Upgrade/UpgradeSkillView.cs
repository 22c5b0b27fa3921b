/*
 * Shows the skill tree of one hero, with a list of the equipped heroes beside it. Build makes the
 * fixed parts once, the tree's bridges and buttons among them, and ShowData fills them for
 * mCurrentSelectHero. Choosing a tile goes through focusHero, which stores the hero and refreshes
 * everything. The switch for upgrades with one tap writes the shared InstantUpgrade flag, which
 * the skill buttons read when they are drawn and tapped.
 */
using System.Numerics;

namespace Varrow.Game;

/// <summary>The skills of one of those who fight, as a road that winds from skill to skill.</summary>
public sealed class UpgradeSkillView : DataView
{
    /// <summary>
    /// Pitch is the distance between neighbours in a row and also between rows; TreeX and TreeY are
    /// the place of skill 0, the middle of the middle row.
    /// </summary>
    private const float Pitch = 206, TreeX = 95, TreeY = -88;

    /// <summary>The places of a hero's list, row by row from the top left.</summary>
    private static readonly int[][] Rows = [[3, 5, 7, 9], [1, 0, 2], [10, 8, 6, 4]];

    /// <summary>
    /// Filled by BuildTree; the index is the skill's place in the hero's list, and ShowData relies
    /// on that.
    /// </summary>
    private readonly UpgradeSkillButton[] mUpgradeSkillButtons = new UpgradeSkillButton[SkillTreeGroup.SkillsOfHero];
    private Rows<HeroSlotItem> mSkillViewCharacterList = null!;
    private Label txtSkillPoints = null!;
    private CustomToggle instantUpgrade = null!;
    private HeroData? mCurrentSelectHero;

    private static GameData Data => GameData.getInstance();

    /// <summary>Shows the first hero's skills for one who does not fight.</summary>
    public void focusHero(HeroData pHero)
    {
        mCurrentSelectHero = pHero;
        Refresh();
    }

    protected override void Build()
    {
        var root = Object;
        var heroes = new Spot(-523, Kit.PageY, 174, 702);
        Kit.Field(root, heroes);
        mSkillViewCharacterList = Kit.Rows(root, heroes.Inset(12, 6), HeroSlotItem.Template, 14, new Margins(16, 14));
        Kit.Field(root, new Spot(95, Kit.PageY, 1030, 702));
        txtSkillPoints = Kit.Chip(root, new Spot(88, UpgradeSkillPanel.ChipY, 232, 54), "star_gold", "").Value;
        txtSkillPoints.Tint = KitColors.LightGain;

        Kit.Words(root, new Spot(210, 233, 420, 44), "", 28, Align.Right).Says(Localization.ID.ONE_TAP_UPGRADE);
        var about = Kit.Words(root, new Spot(-120, 233, 540, 44), "", 26, Align.Left);
        about.Says(Localization.ID.SKILL_STARS).Tint = KitColors.Secondary;
        instantUpgrade = Kit.Switch(root, 509, 233);
        // Each button's Costs depends on the flag, so all are redrawn. The handler needs the
        // buttons that BuildTree makes further down, so the switch must not change before then.
        instantUpgrade.onValueChanged += isOn =>
        {
            InstantUpgrade.Instance.IsOn = isOn;
            foreach (var skill in mUpgradeSkillButtons) skill.refreshUI();
        };
        BuildTree(root);
        Watch<CharacterSkillUpgrade>();
    }

    protected override void ShowData()
    {
        var heroes = Data.CurrentGameMode().getEquippedHeroIds().Select(Data.heroesGroup.getHero).OfType<HeroData>().ToList();
        // The choice survives a refresh while that hero still fights. Otherwise the first one
        // takes over, or null when no hero is equipped.
        if (mCurrentSelectHero == null || !heroes.Contains(mCurrentSelectHero)) mCurrentSelectHero = heroes.FirstOrDefault();
        mSkillViewCharacterList.Show(heroes, (tile, hero, _) =>
        {
            tile.setData(hero, chosen => focusHero((HeroData)chosen)).IsChosen = hero == mCurrentSelectHero;
            tile.setNotificationVisible(hero.CanLearn()).setNotification(NumberText.Of(hero.skillPoint));
        });
        instantUpgrade.Show(InstantUpgrade.Instance.IsOn);
        txtSkillPoints.Text = $"+{NumberText.Of(mCurrentSelectHero?.skillPoint ?? 0)}";
        var skills = mCurrentSelectHero?.GetSkills();
        // With no hero the comparison with a null count is false, so each button gets null and
        // hides. A list of 9 skills leaves places 9 and 10 empty in the same way.
        for (var i = 0; i < mUpgradeSkillButtons.Length; i++) mUpgradeSkillButtons[i].setData(i < skills?.Count ? skills[i] : null);
    }

    /// <summary>Lines first, so that they lie below the discs.</summary>
    private void BuildTree(SceneObject root)
    {
        var places = new Vector2[mUpgradeSkillButtons.Length];
        // Each row is centred on TreeX. Skill 3 is first of four in the top row: x = 95 - 1.5 *
        // 206 = -214 and y = -88 + 206 = 118.
        for (var row = 0; row < Rows.Length; row++)
            for (var i = 0; i < Rows[row].Length; i++)
                places[Rows[row][i]] = new Vector2(TreeX + (i - (Rows[row].Length - 1) / 2f) * Pitch, TreeY + (1 - row) * Pitch);
        var bridges = new SkillSlotBridge[places.Length];
        for (var i = 0; i < places.Length; i++)
        {
            // One arm leads back to the ultimate, the other away from it.
            var other = i % 2 == 1 ? Math.Max(0, i - 2) : Math.Min(i + 2, places.Length - 1);
            // Odd places step back by two and even ones forward: 5 leads to 3, 1 is held at 0, and
            // 4 leads to 6. The last even place is held at itself, which gives a length of zero.
            var way = places[other] - places[i];
            bridges[i] = SkillSlotBridge.Create(root, way.Length());
            bridges[i].Object.Rect!.AnchoredPosition = places[i];
            bridges[i].Object.LocalRotation = MathUtils.atanDeg(way.Y, way.X);
        }
        for (var i = 0; i < places.Length; i++) mUpgradeSkillButtons[i] = UpgradeSkillButton.Create(root, places[i].X, places[i].Y, i, bridges[i]);
    }
}
