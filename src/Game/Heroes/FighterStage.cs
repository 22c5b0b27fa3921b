using System.Numerics;

namespace Varrow.Game;

/// <summary>
/// The hero or king whom a screen is about. What has changed is seen on him at once: light runs up him, in it he changes
/// his clothes, and he cheers.
/// </summary>
public sealed class FighterStage : Component
{
    private const float HighlightSeconds = 1;

    private StageView stage = null!;
    private SkeletonGraphic mRankUpFXAnim = null!;
    private float scale;
    private Vector2 feet;
    private string? skin;
    private bool isDazzled;

    private SkeletonGraphic Model => stage.Model;

    /// <param name="scale">Of the figure.</param>
    /// <param name="feet">Where it stands, from the picture's middle.</param>
    public static FighterStage Create(SceneObject parent, Spot spot, float scale, Vector2 feet)
    {
        var view = Kit.Stage(parent, spot);
        return view.Object.Add<FighterStage>(made =>
        {
            (made.stage, made.scale, made.feet) = (view, scale, feet);
            made.mRankUpFXAnim = Kit.Figure(view.Ground.Object, 0, 0, "fxRankUp", scale / 2, animation: "");
            made.mRankUpFXAnim.Tracks.Completed += _ => made.mRankUpFXAnim.SetActive(false);
            made.mRankUpFXAnim.SetActive(false);
        });
    }

    /// <param name="worn">Null for the plain look.</param>
    public void Show(IHeroData who, SkeletonData? figure, SkinData? worn, bool isUnlocked)
    {
        if (figure != Model.Data) EndHighlight();
        skin = worn?.baseData.skinId;
        stage.ShowName(who.getName(), isUnlocked ? who.getRarity() : IDs.RARITY_COMMON);
        stage.ShowFigure(figure, isDazzled ? null : skin, scale, feet);
        stage.Ground.Object.SetActive(figure != null);
        (Model.FillColor, Model.FillPhase) = (KitColors.Ink, isUnlocked ? 0 : 1);
    }

    public void HighLightModel()
    {
        if (!IsRunning) return;
        isDazzled = true;
        mRankUpFXAnim.SetActive(true);
        mRankUpFXAnim.Tracks.Set(0, "run", false);
        var light = GeneralSetting.instance.skeletonFillableMat_hero;
        Model.Material = light;
        LeanFX.instance.HighlightHeroAnim(stage.Ground.Object, light, HighlightSeconds, Change, () => Model.Material = null);
    }

    public void Cheer()
    {
        Model.Tracks.Set(0, "victory", false);
        Model.Tracks.Queue(0, "idle1", true);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        if (Model.Exists()) EndHighlight();
    }

    /// <summary>At its brightest the light hides the change.</summary>
    private void Change()
    {
        isDazzled = false;
        if (skin != null) Model.SetSkin(skin);
        Cheer();
    }

    private void EndHighlight()
    {
        isDazzled = false;
        World.Tweens.CancelAll(stage.Ground.Object);
        mRankUpFXAnim.SetActive(false);
        Model.Material = null;
    }
}
