using System.Numerics;
using Varrow.Engine;
using Varrow.Game;

namespace Varrow.Workbench;

/// <summary>The views of the battle's units with their bars and shadows, the pets, and what is shot.</summary>
public sealed class UnitScenes : SceneSet
{
    private const float Top = 2.6f, RowHeight = 3.4f, Left = -8.4f;

    public UnitScenes() => Add("battle/units", Units);

    private static void Units(World world)
    {
        var bosses = UnitTemplates.Enemies.Where(entry => entry.id % 5 == 4 && entry.id != IDs.ENEMIES_99);
        var others = UnitTemplates.Enemies.Except(bosses);
        Row(0, 1.45f, [.. UnitTemplates.Heroes, .. UnitTemplates.Kings]);
        Row(1, 1.35f, [.. others.Select(entry => entry.prefab)]);
        Row(2, 3.4f, [.. bosses.Select(entry => entry.prefab), UnitTemplates.Pig]);
        for (var i = 0; i < PetTemplates.All.Length; i++) Place(PetTemplates.All[i].Create().Object, new Vector2(Left + i * 0.9f, Top - 2.9f * RowHeight + 4.6f - 2.2f));
        Template[] bullets = [BulletTemplates.Arrow, BulletTemplates.CannonBall, BulletTemplates.Egg, BulletTemplates.IceCream, BulletTemplates.Slipper];
        for (var i = 0; i < bullets.Length; i++) Place(bullets[i].Create(), new Vector2(4 + i, -4.8f));
    }

    private static void Row(int row, float width, Template<GameCharacterInfo>[] views)
    {
        for (var i = 0; i < views.Length; i++)
        {
            var view = views[i].Create();
            view.characterView!.Tracks.Set(0, view.characterView.Data!.HasAnimation("idle1") ? "idle1" : "idle", true);
            view.hpProgress!.setPercentage(100 - i * 8);
            view.hpProgress.setHpProgressColor(row == 0 ? Color.Rgb(0x00FF00) : Color.Rgb(0xED4032));
            Place(view.Object, new Vector2(Left + i * width, Top - row * RowHeight));
        }
    }

    private static void Place(SceneObject item, Vector2 at) => item.Position = new Vector3(at, 0);
}
