/*
 * Makes one template for each pet figure, in the order of FigureNames.Pets. The build step adds
 * skeleton, movement and render controller and hands them to PetController, which drives them.
 */
namespace Varrow.Battle;

/// <summary>The pets, by id.</summary>
public static class PetTemplates
{
    private const float ShadowWidth = 0.7f;

    public static Template<PetController>[] All { get; } = [.. FigureNames.Pets.Select(Make)];

    private static Template<PetController> Make(string figure) => new(figure, (item, pet) =>
    {
        var skeleton = item.Add<Skeleton>(s => s.Data = World.Current.Services.Content.FindFigure(figure));
        pet.skeletonAnimation = skeleton;
        pet.movementController = item.Add<MovementController>();
        // Kept out of otherRenderers, the shadow escapes both the pet's draw order and the white
        // fill.
        pet.renderController = item.Add<GameCharacterRenderController>(renderers =>
            (renderers.shadowRender, renderers.otherRenderers) = (UnitTemplates.AddShadow(item, ShadowWidth), [skeleton]));
    });
}
