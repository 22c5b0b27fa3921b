/*
 * Previews what the rank after the hero's present one brings: up to three gear tiles, then a line
 * and the new skill. Callers can ask HasNews first, which looks at the same next rank. ShowData
 * lays the row out from the left, moving x on for each tile shown, so that hidden slots leave no
 * gap and the skill follows the last tile.
 */
namespace Varrow.Game;

/// <summary>The gear that a hero may wear from its next rank on, and the skill that opens.</summary>
public sealed class NextRankPreview : DataView
{
    private const float TileSide = 118, TilePitch = 138, FirstX = -224;

    /// <summary>The skill stands a little apart from the gear.</summary>
    private const float LineX = -54, SkillX = 30;

    /// <summary>
    /// One tile for each of the gear slots 0 to 2; the index is also the one given to GetGear.
    /// </summary>
    private readonly TileView[] gearTiles = new TileView[3];
    private Label caption = null!;
    private Image line = null!;
    private ExtButton skillDisc = null!;
    private Image mImgSkillIcon = null!;
    private HeroData? hero;

    protected override bool HasData => hero != null;

    /// <summary>The last ranks only make a hero stronger.</summary>
    public static bool HasNews(HeroData hero) =>
        hero.GetNewSkillAtRank(hero.rank + 1) != null || hero.GetAllGears()?.Exists(gear => gear.GetEquipableRarityAtRank(hero.rank + 1) != IDs.RARITY_NULL) == true;

    public void setData(HeroData pHero)
    {
        hero = pHero;
        Refresh();
    }

    protected override void Build()
    {
        caption = Kit.Words(Object, new Spot(0, 82, 576, 36), "", 27);
        for (var i = 0; i < gearTiles.Length; i++)
        {
            gearTiles[i] = Kit.Tile(Object, 0, 0, TileSide, 0, "");
            // Tiles and disc are buttons by type, but here they only show something.
            gearTiles[i].Button.Interactable = false;
        }
        line = Kit.Round(Object, new Spot(0, 0, 5, 100), KitColors.Tan, 2);
        skillDisc = Kit.Disc(Object, 0, 0, 116, Color.White, "");
        skillDisc.Interactable = false;
        mImgSkillIcon = Kit.Icon(skillDisc.Object, Spot.Fill(), "");
    }

    protected override void ShowData()
    {
        var next = hero!.rank + 1;
        caption.Text = Utils.formatString(Localization.Get(Localization.ID.NEW_AT_RANK), next);
        var x = FirstX;
        for (var i = 0; i < gearTiles.Length; i++)
        {
            var gear = hero.GetGear(i);
            // A missing piece counts like one that gains nothing at this rank: its tile is hidden
            // and takes no room.
            var rarity = gear?.GetEquipableRarityAtRank(next) ?? IDs.RARITY_NULL;
            gearTiles[i].Object.SetActive(rarity != IDs.RARITY_NULL);
            if (rarity == IDs.RARITY_NULL) continue;
            gearTiles[i].Show(gear!.GetIcon(rarity), rarity);
            gearTiles[i].Object.Rect!.SetX(x);
            // With gear in slots 0 and 2 the tiles stand at -224 and -86, and x ends at 52.
            x += TilePitch;
        }
        var skill = hero.GetNewSkillAtRank(next);
        skillDisc.SetActive(skill != null);
        // x has moved only if a tile was shown, so the line appears just when it has gear and a
        // skill to part.
        line.SetActive(skill != null && x > FirstX);
        if (skill == null) return;
        mImgSkillIcon.SetIcon(skill.GetIcon());
        line.Rect.SetX(x + LineX);
        // With x at 52 the line stands at -2 and the skill at 82. Without gear the skill takes the
        // first tile's place at -224.
        skillDisc.Rect.SetX(x > FirstX ? x + SkillX : x);
    }
}
