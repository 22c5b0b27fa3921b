/*
 * Drives a MySkeletonGraphic on a headless host, once with a SkeletonGraphic on its scene object
 * and once without, to pin down how it handles skins, animations and freezing, and what it answers
 * when there is nothing to draw.
 */
namespace Varrow.Battle.Tests;

public class MySkeletonGraphicTests
{
    private static SkeletonData Figure(string name, params string[] skins) =>
        new(name, [new AnimationData("idle1", 1) { Loops = true }, new AnimationData("victory", 0.2f)]) { Skins = [.. skins.Select(skin => new FigureSkin(skin, [], []))] };

    [Fact]
    public void A_model_plays_wears_and_freezes()
    {
        using var host = new HeadlessHost();
        var item = host.World.Create("model");
        var graphic = item.Add<SkeletonGraphic>();
        var model = new MySkeletonGraphic(item) { skeletonDataAsset = Figure("knight", "plain", "gold") };
        Assert.Equal(("knight", "plain"), (model.name, graphic.Skin));
        Assert.Equal(["idle1", "victory"], model.GetAnimList());

        var finished = 0;
        // The clip lasts 0.2 seconds and does not loop, so either half second below is long enough
        // to finish it, and only the freeze can keep the count at 0.
        model.PlayFromStart("victory", false, _ => finished++);
        // An unknown animation name leaves the running one in place.
        model.Play("nosuch", false);
        Assert.Equal("victory", model.GetCurrentAnim());
        model.Freeze(true);
        host.Run(0.5f, 0.1f);
        Assert.Equal((true, 0), (model.isFreezed, finished));
        model.Freeze(false);
        host.Run(0.5f, 0.1f);
        Assert.Equal(1, finished);

        model.SetSkin("gold");
        Assert.Equal("gold", graphic.Skin);
        Assert.False(model.ContainSkin("silver"));
        // The initial skin counts when the next asset is set: the king comes up in gold, though
        // plain is his first skin.
        model.initialSkinName = "gold";
        model.skeletonDataAsset = Figure("king", "plain", "gold");
        Assert.Equal("gold", graphic.Skin);
    }

    [Fact]
    public void Without_a_skeleton_nothing_happens()
    {
        using var host = new HeadlessHost();
        var log = new List<string>();
        // Listening starts before the model is made, so the single line expected below covers its
        // construction and the four calls after it.
        host.World.Log.Written += (_, text) => log.Add(text);
        var model = new MySkeletonGraphic(host.World.Create("empty"));
        model.Play("idle1", true);
        model.SetSkin("plain");
        model.SetColor(Color.White);
        model.Initialize(true);
        Assert.Equal(["empty: No Skeleton Graphic Set"], log);
        Assert.Equal((true, "", "", "empty"), (model.isFreezed, model.initialSkinName, model.GetCurrentAnim(), model.name));
        Assert.Equal((false, null, null, 0), (model.ContainSkin("plain"), model.material, model.skeletonDataAsset, model.GetAnimList().Count));
    }
}
