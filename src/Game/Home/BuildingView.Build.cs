/*
 * Builds the scene objects of a floor once, from its Plan: room, layers, cover, lock and walls
 * first, then the parts. ShowData later switches and fades what is made here, so the fields have
 * to be filled before it runs. Subclasses vary the result through HasRoom, BuildCover and
 * BuildWalls.
 */
namespace Varrow.Game;

public abstract partial class BuildingView
{
    /// <summary>What is said first is said more often.</summary>
    private static readonly float[] IdleChances = [3, 1];

    private static readonly Spot Room = new(0, 0, FloorPlan.Width, FloorPlan.Height);

    /// <summary>The roof has neither room nor ladder.</summary>
    protected virtual bool HasRoom => true;

    protected override void Build()
    {
        if (HasRoom)
        {
            Picture(Object, Plan.Name + "_room", Room);
            light = Picture(Object, Plan.Name + "_light", Room);
            // Starts dark; ShowData fades it in when the floor is active and not locked. Without a
            // room, light stays null.
            light.Alpha = 0;
        }
        stuff = Layer("Stuff");
        if (HasRoom) Worn("tower_ladder", 1612, 733, Plan.Name);
        Front = Layer("Front");
        site = Layer("Site");
        mImgDarkCover = BuildCover();
        // Made even without a room, because ShowData fades it in any case.
        mImgDarkCover.SetActive(HasRoom);
        mImgLock = Layer("Lock");
        mImgLock.SetActive(false);
        Kit.Icon(mImgLock, FloorPlan.At(960, 370, 768, 768), "home_lock_glow");
        var padlock = Kit.Icon(mImgLock, FloorPlan.At(960, 366, 192, 270), "home_lock");
        padlock.CatchesTouches = true;
        padlock.Object.Add<ExtButton>().Clicked += () => MainPanel.instance!.ShowBuildingInfoPanel(this);
        BuildWalls();
        var outside = Layer("Outside");
        taps = Layer("Taps");
        way = Layer("Way");
        // Spans the whole floor and is on only while the floor is not active, so a tap on a
        // waiting floor leads there instead of reaching its figures.
        way.Add<TouchArea>();
        way.Add<Button>().Clicked += () =>
        {
            World.FindSingleton<IUiSounds>()?.Click();
            Panel.Visit(this);
        };
        // Comes after the layers, since a figure puts its touch areas into taps while it is being
        // created.
        foreach (var part in Plan.Parts) Place(part, stuff);
        foreach (var part in Plan.Outside) Place(part, outside);
    }

    protected virtual Image BuildCover() => Cover("home_cover", FloorPlan.At(960, 400, 1394, 752));
    protected virtual void BuildWalls() => Worn("tower_walls", 960, 800, Plan.Name);

    protected Image Cover(string sprite, Spot spot)
    {
        var cover = Picture(Object, sprite, spot);
        cover.Alpha = WaitingShade;
        return cover;
    }

    protected static Image Picture(SceneObject parent, string sprite, Spot spot)
    {
        var picture = Kit.Icon(parent, spot, sprite);
        picture.KeepsAspect = false;
        return picture;
    }

    private SceneObject Layer(string name) => Kit.Area(Object, Room, name).Object;

    private void Place(FloorPart part, SceneObject layer)
    {
        // Pictures stay out of mBuildingAssets, so ShowData gives them no rank and does not send
        // them away for builders.
        if (part.IsPicture) part.Create(layer, 0);
        else mBuildingAssets.Add(BuildingStuffView.Create(this, layer, taps, part));
    }

    /// <summary>A figure that wears the colours of the floor.</summary>
    private void Worn(string figure, float x, float y, string skin) => Kit.Area(Object, FloorPlan.At(x, y), figure).Object
        .Add<SkeletonGraphic>(s => (s.Data, s.InitialSkin, s.StartingAnimation) = (World.Services.Content.FindFigure(figure), skin, "idle"));
}
