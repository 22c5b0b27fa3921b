/*
 * Shows the fighting heroes as a column of tiles and the chosen hero's skills as discs joined by
 * lines. Create runs Build, which lays out the list, the points chip, the instant upgrade switch
 * and the tree. refreshUI then fills the tiles from the current game mode and puts the choice back
 * through focusHero, while a tile's callback leads to selectHero, which hands the skills to the
 * buttons. The chosen hero is kept in mCurrentSelectHero, so it outlives a refresh. A
 * CharacterSkillUpgrade event redraws buttons and points without touching the choice.
 */
using System.Numerics;
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>The skills of one of those who fight, as a road that winds from skill to skill.</summary>
public sealed class UpgradeSkillView : Component
{
    /// <summary>
    /// TreeX and TreeY are the middle of the middle row, where skill 0 stands; Pitch is the
    /// distance between neighbours in a row and between rows.
    /// </summary>
    private const float Pitch = 206, TreeX = 95, TreeY = -88;

    /// <summary>The places of a hero's list, row by row from the top left.</summary>
    private static readonly int[][] Rows = [[3, 5, 7, 9], [1, 0, 2], [10, 8, 6, 4]];

    private readonly UpgradeSkillButton[] mUpgradeSkillButtons = new UpgradeSkillButton[SkillTreeGroup.SkillsOfHero];
    private ScrollView mSkillViewCharacterList = null!;
    private ToggleGroup heroSelectorGroup = null!;
    private CustomPool<HeroSlotItem> tiles = null!;
    private Label txtSkillPoints = null!;
    private HeroData? mCurrentSelectHero;

    public static UpgradeSkillView Create(SceneObject parent)
    {
        var root = Kit.Area(parent, Spot.Fill(), "Skills").Object;
        return root.Add<UpgradeSkillView>(view => view.Build(root));
    }

    public void refreshUI()
    {
        var mode = GameData.getInstance().CurrentGameMode();
        tiles.ReleaseAll();
        foreach (var id in mode.getEquippedHeroIds())
        {
            if (GameData.getInstance().heroesGroup.getHero(id) is not { } hero) continue;
            var tile = tiles.Spawn();
            // A tile from the pool can still have its old place among its siblings. Moving each
            // one to the front in turn makes their order follow the equipped ids.
            tile.Object.MoveToFront();
            tile.setData(hero, chosen => selectHero((HeroData)chosen));
            tile.toggle.Group = heroSelectorGroup;
        }
        focusHero(mCurrentSelectHero);
    }

    /// <summary>Chooses a hero's tile and brings it into sight; the first one for who does not fight.</summary>
    public void focusHero(HeroData? pHero)
    {
        // With no tile there is nothing to fall back on, so the index 0 below needs this check.
        if (tiles.activeList.Count == 0) return;
        var tile = tiles.activeList.Find(shown => shown.getData() == pHero) ?? tiles.activeList[0];
        tile.Choose();
    }

    public void selectHero(HeroData pHero)
    {
        mCurrentSelectHero = pHero;
        var skills = GameData.getInstance().skillTreeGroup.GetSkills(pHero.getId());
        // A place beyond the hero's skills gets null. When there is no list at all, the comparison
        // with a null count is false, so each button is emptied.
        for (var i = 0; i < mUpgradeSkillButtons.Length; i++) mUpgradeSkillButtons[i].setData(i < skills?.Count ? skills[i] : null);
        updateSkillPoint();
    }

    protected override void OnCreate()
    {
        // Build must have run by now, because the tiles are spawned into the list it makes.
        tiles = new CustomPool<HeroSlotItem>(HeroSlotItem.Template, 0, mSkillViewCharacterList.Content!.Object);
        TGame.addListener<CharacterSkillUpgrade>(onSkillUpgraded);
    }

    /// <summary>
    /// Writes the chosen hero's points on the chip, or +0 before a choice, and renews the mark on
    /// each tile, since the other heroes have points of their own.
    /// </summary>
    private void updateSkillPoint()
    {
        txtSkillPoints.Text = $"+{NumberText.Of(mCurrentSelectHero?.skillPoint ?? 0)}";
        foreach (var tile in tiles.activeList)
            if (tile.getData() is { } hero) tile.setNotificationVisible(hero.skillPoint > 0).setNotification(NumberText.Of(hero.skillPoint));
    }

    private void onSkillUpgraded(CharacterSkillUpgrade e)
    {
        // What the event carries is not looked at: all buttons are refreshed, whichever skill it
        // was.
        foreach (var button in mUpgradeSkillButtons) button.refreshUI();
        updateSkillPoint();
    }

    private void Build(SceneObject root)
    {
        Kit.Field(root, new Spot(-523, Kit.PageY, 174, 702));
        mSkillViewCharacterList = Kit.List(root, new Spot(-523, Kit.PageY, 150, 690), 14);
        mSkillViewCharacterList.Content!.Object.Get<ColumnLayout>()!.Padding = new Margins(16, 14);
        heroSelectorGroup = mSkillViewCharacterList.Object.Add<ToggleGroup>();
        Kit.Field(root, new Spot(95, Kit.PageY, 1030, 702));

        var points = Kit.Chip(root, new Spot(88, 373, 232, 54), "star_gold", "");
        txtSkillPoints = points.Value;
        txtSkillPoints.Tint = KitColors.LightGain;

        var caption = Kit.Words(root, new Spot(210, 233, 420, 44), "", 28, Align.Right);
        LocalizedLabel.Put(caption, Localization.ID.ONE_TAP_UPGRADE, LocalizedLabel.Style.None);
        var instantUpgrade = Kit.Switch(root, 509, 233);
        instantUpgrade.SetValue(false, true);
        // Attached after the first SetValue, so only later changes are written to InstantUpgrade.
        instantUpgrade.onValueChanged += isOn => InstantUpgrade.Instance.IsOn = isOn;
        BuildTree(root);
    }

    /// <summary>Lines first, so that they lie below the discs.</summary>
    private void BuildTree(SceneObject root)
    {
        // Indexed by skill number, not by order on the screen. Skill 3 is first of four in the top
        // row: x = 95 - 1.5 * 206 = -214, y = -88 + 206 = 118. Rows names 0 to 10, so the array
        // must have room for each of them.
        var places = new Vector2[mUpgradeSkillButtons.Length];
        for (var row = 0; row < Rows.Length; row++)
            for (var i = 0; i < Rows[row].Length; i++)
                places[Rows[row][i]] = new Vector2(TreeX + (i - (Rows[row].Length - 1) / 2f) * Pitch, TreeY + (1 - row) * Pitch);
        var bridges = new SkillSlotBridge[places.Length];
        // Odd skills point two numbers down and even ones two up: 3 leads to 1, 1 is held at 0,
        // and 0 leads to 2. With eleven places, 10 is held at itself, so its line has no length.
        for (var i = 0; i < places.Length; i++)
        {
            // One arm leads back to the ultimate, the other away from it.
            var other = i % 2 == 1 ? Math.Max(0, i - 2) : Math.Min(i + 2, places.Length - 1);
            var way = places[other] - places[i];
            bridges[i] = SkillSlotBridge.Create(root, way.Length());
            bridges[i].Object.Rect!.AnchoredPosition = places[i];
            // A bridge reaches to the right until it is turned, so it is put on its own skill and
            // rotated towards the other. From 3 to 1 the way is (103, -206), about 230 long at
            // about -63 degrees.
            bridges[i].Object.LocalRotation = MathUtils.atanDeg(way.Y, way.X);
        }
        for (var i = 0; i < places.Length; i++) mUpgradeSkillButtons[i] = UpgradeSkillButton.Create(root, places[i].X, places[i].Y, i, bridges[i]);
    }
}
