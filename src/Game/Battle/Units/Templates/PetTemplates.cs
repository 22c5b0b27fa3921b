/*
 * Builds one pet template for each figure name; a template's setup gives the pet its skeleton,
 * movement and renderers.
 */
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>The pets, by id.</summary>
public static class PetTemplates
{
    private const float ShadowWidth = 0.7f;

    /// <summary>
    /// The position is the id, so add new names at the end. This must also stay above All: static
    /// initialisers run from top to bottom, and All would otherwise convert a null array.
    /// </summary>
    public static string[] Figures { get; } = ["frog", "dog", "garlic", "dog_4", "dog_2", "dog_3", "turtle", "turtle_2", "turtle_3", "bird", "bird_2", "bird_3"];

    public static Template<PetController>[] All { get; } = Array.ConvertAll(Figures, Make);

    private static Template<PetController> Make(string figure) => new(figure, (item, pet) =>
    {
        var skeleton = item.Add<Skeleton>(s => s.Data = World.Current.Services.Content.FindFigure(figure));
        pet.skeletonAnimation = skeleton;
        pet.movementController = item.Add<MovementController>();
        pet.renderController = item.Add<GameCharacterRenderController>(renderers =>
            (renderers.shadowRender, renderers.otherRenderers) = (UnitTemplates.AddShadow(item, ShadowWidth), [skeleton]));
    });
}
