/*
 * Registers two still pictures of the battle's views, made from templates without starting a
 * battle. Units lays out heroes, kings, enemies, pets and bullets in rows through Row and Place.
 * Company sets a chosen few against each other through Meet, which also orders them in depth and
 * turns the enemies around. Both loop an idle animation and fill the health bars by hand.
 */
using System.Numerics;

namespace Varrow.Workbench;

/// <summary>The views of the battle's units with their bars and shadows, the pets, and what is shot.</summary>
public sealed class UnitScenes : SceneSet
{
    private const float Top = 2.6f, RowHeight = 3.4f, Left = -8.4f;

    public UnitScenes()
    {
        Add("battle/units", Units);
        Add("battle/company", Company);
    }

    /// <summary>Both sides on the field, as they meet.</summary>
    private static void Company(World world)
    {
        Backgrounds.Plain.Create();
        Meet(UnitTemplates.Kings[0], -6.9f, -1.7f, 92, false);
        // Heroes are indexed by their id constants, the enemies below by plain position, so a
        // change in the order of UnitTemplates.Enemies changes this picture.
        Meet(UnitTemplates.Heroes[IDs.HERO_DRYAD], -4.4f, -0.6f, 100, false);
        Meet(UnitTemplates.Heroes[IDs.HERO_MUSKETEER], -5, -2.6f, 100, false);
        Meet(UnitTemplates.Heroes[IDs.HERO_DUELIST], -2, -0.3f, 55, false);
        Meet(UnitTemplates.Heroes[IDs.HERO_LION], -0.8f, -1.7f, 95, false);
        Meet(UnitTemplates.Heroes[IDs.HERO_KNIGHT], -2.6f, -3.4f, 100, false);
        Meet(UnitTemplates.Enemies[0].prefab, 0.6f, 0, 55, true);
        Meet(UnitTemplates.Enemies[0].prefab, 1.9f, -1.5f, 20, true);
        Meet(UnitTemplates.Enemies[2].prefab, 0.2f, -3.3f, 70, true);
        Meet(UnitTemplates.Enemies[1].prefab, 6, -1, 85, true);
        Meet(UnitTemplates.Enemies[3].prefab, 7.6f, -2.2f, 100, true);
        Meet(UnitTemplates.Enemies[15].prefab, 4.4f, 1.1f, 100, true);
    }

    private static void Meet(Template<GameCharacterInfo> template, float x, float y, float health, bool isEnemy)
    {
        var view = template.Create();
        // "idle1" is preferred, with "idle" for skeletons that lack it.
        view.characterView!.Tracks.Set(0, view.characterView.Data!.HasAnimation("idle1") ? "idle1" : "idle", true);
        view.hpProgress!.setPercentage(health);
        view.hpProgress.setHpProgressColor(Color.Rgb(isEnemy ? 0xED4032u : 0x00FF00u));
        // The order comes from the same y as the position, so the two have to change together.
        view.setZOrder(ZOrderController.calcZOrder(y));
        Place(view.Object, new Vector2(x, y));
        if (!isEnemy) return;
        view.Object.LocalScale = new Vector2(-1, 1);
        // The bar sits under the mirrored view, so it is mirrored once more: -1 times -1 leaves it
        // unmirrored on the screen.
        view.hpProgress.Object.LocalScale *= new Vector2(-1, 1);
    }

    private static void Units(World world)
    {
        // Ids such as 4, 9 and 14 count as bosses and go to the wider third row. ENEMIES_99 is
        // kept out here, so Except leaves it among the others.
        var bosses = UnitTemplates.Enemies.Where(entry => entry.id % 5 == 4 && entry.id != IDs.ENEMIES_99);
        var others = UnitTemplates.Enemies.Except(bosses);
        Row(0, 1.45f, [.. UnitTemplates.Heroes, .. UnitTemplates.Kings]);
        Row(1, 1.35f, [.. others.Select(entry => entry.prefab)]);
        Row(2, 3.4f, [.. bosses.Select(entry => entry.prefab), UnitTemplates.Pig, UnitTemplates.Rabbit, UnitTemplates.GuardFairy]);
        // The height works out to -4.86, a little below the third row at -4.2; the pets start at
        // the same left edge, 0.9 apart.
        for (var i = 0; i < PetTemplates.All.Length; i++) Place(PetTemplates.All[i].Create().Object, new Vector2(Left + i * 0.9f, Top - 2.9f * RowHeight + 4.6f - 2.2f));
        Template[] bullets = [BulletTemplates.Leaf, BulletTemplates.Shot, BulletTemplates.Star, BulletTemplates.Arrow, BulletTemplates.CannonBall, BulletTemplates.Egg, BulletTemplates.IceCream, BulletTemplates.Slipper];
        for (var i = 0; i < bullets.Length; i++) Place(bullets[i].Create(), new Vector2(1 + i, -4.8f));
    }

    private static void Row(int row, float width, Template<GameCharacterInfo>[] views)
    {
        for (var i = 0; i < views.Length; i++)
        {
            var view = views[i].Create();
            view.characterView!.Tracks.Set(0, view.characterView.Data!.HasAnimation("idle1") ? "idle1" : "idle", true);
            // Health drops by eight from one view to the next, so that the bars show different
            // fills: 100, 92, 84.
            view.hpProgress!.setPercentage(100 - i * 8);
            view.hpProgress.setHpProgressColor(row == 0 ? Color.Rgb(0x00FF00) : Color.Rgb(0xED4032));
            // Rows go down from Top in steps of RowHeight: 2.6, -0.8, -4.2. With a width of 1.45
            // the third view of row 0 stands at x = -5.5.
            Place(view.Object, new Vector2(Left + i * width, Top - row * RowHeight));
        }
    }

    private static void Place(SceneObject item, Vector2 at) => item.Position = new Vector3(at, 0);
}
