using System.Numerics;

namespace Varrow.Game;

/// <summary>A figure of a floor. It idles, has a joke for whoever taps it, and can hold a hidden gift.</summary>
public sealed class BuildingStuffView : Component
{
    private const string Tap = "tap", Ready = "ready", Idle = "idle";
    private const float HoverLight = 0.1f;

    private readonly Material highlight = new();
    private SkeletonGraphic figure = null!;
    private string[] animIdleNames = [];
    private string mPreIdleAnimtion = Idle;
    private BuildingView mBuildingView = null!;
    private FloorPart part = null!;

    public List<Button> btnTaps { get; } = [];

    /// <summary>The player has yet to tap it for the gift.</summary>
    public bool mActiveGift { get; private set; }

    public bool CanHoldGift => Object.IsActive && btnTaps.Count > 0 && figure.Data!.HasAnimation(Ready);

    /// <summary>Several idles are played in step with those of the others.</summary>
    public int IdleCount => animIdleNames.Length;

    /// <summary>Where most of it is, while the figure itself stands on the ground or hangs from a nail.</summary>
    public Vector2 Middle
    {
        get
        {
            var data = figure.Data!;
            var toMiddle = (data.Frame.Center - data.Bones[0].Pivot) / 2;
            return Object.ToWorldPoint(toMiddle with { Y = -toMiddle.Y });
        }
    }

    /// <param name="taps">The layer for what can be tapped: it lies over all figures.</param>
    internal static BuildingStuffView Create(BuildingView view, SceneObject parent, SceneObject taps, FloorPart part)
    {
        var item = part.Create(parent, 0);
        var figure = item.Get<SkeletonGraphic>()!;
        return item.Add<BuildingStuffView>(stuff =>
        {
            (stuff.mBuildingView, stuff.part, stuff.figure) = (view, part, figure);
            stuff.animIdleNames = [.. figure.Data!.Animations.Select(animation => animation.Name).Where(name => name.StartsWith(Idle, StringComparison.Ordinal))];
            stuff.mPreIdleAnimtion = stuff.animIdleNames[0];
            foreach (var place in part.Taps) stuff.AddTap(taps, place);
        });
    }

    /// <summary>Wears the look of the highest rank up to this one that has changed it.</summary>
    /// <param name="isCleared">Loose things and workers are away.</param>
    public void SetRank(int rank, bool isCleared)
    {
        SetPresent(!(isCleared && part.LeavesForBuilders));
        figure.SetSkin(part.SkinAt(figure.Data!, rank));
    }

    /// <summary>What is away can be neither seen nor tapped.</summary>
    public void SetPresent(bool value)
    {
        Object.SetActive(value);
        foreach (var tap in btnTaps) tap.Object.SetActive(value);
    }

    /// <summary>Whether it is new, or looks different, from that rank on.</summary>
    public bool ChangesAt(int rank) => figure.HasSkin(NumberText.Of(rank));

    public void EnableAnimation(bool pValue) => figure.IsFrozen = !pValue;

    /// <summary>A joke is not cut short, and what holds a gift goes on showing it.</summary>
    public void IdleManually(int pIndex)
    {
        mPreIdleAnimtion = animIdleNames[pIndex];
        if (!mActiveGift && figure.CurrentAnimation != Tap) figure.Play(mPreIdleAnimtion, true);
    }

    public float GetIdleSeconds(int pIndex) => figure.LengthOf(animIdleNames[pIndex]);

    public void ActiveGift()
    {
        mActiveGift = true;
        figure.Play(Ready, true);
    }

    /// <summary>The gift is no more.</summary>
    public void ForgetGift()
    {
        if (!mActiveGift) return;
        mActiveGift = false;
        figure.Play(mPreIdleAnimtion, true);
    }

    public void BtnTap_Pressed(Button pTapped)
    {
        if (!mBuildingView.data.IsUnlocked()) return;
        figure.PlayFromStart(Tap, false, _ => figure.Play(mPreIdleAnimtion, true));
        if (!mActiveGift) return;
        mActiveGift = false;
        mBuildingView.Panel.TakeGift(mBuildingView.data, pTapped);
    }

    /// <summary>It flashes and shakes: it is new.</summary>
    public void Hightlight(float pTime)
    {
        const float reach = 6, shakes = 8;
        figure.Material = highlight;
        LeanFX.instance.HighlighBuildingAnim(Object, highlight, pTime, null, () => figure.Material = null);
        var rest = Object.Rect!.AnchoredPosition;
        World.Tweens.Value(0, 1, pTime / 2, t => Object.Rect!.AnchoredPosition = rest + new Vector2(MathF.Sin(t * shakes * MathF.Tau) * reach * (1 - t), 0), Object).With(Easing.Linear).Unscaled();
    }

    private void AddTap(SceneObject taps, Spot place)
    {
        var area = Kit.Area(taps, FloorPlan.At(place), part.Name).Object;
        area.Add<TouchArea>();
        var button = area.Add<Button>();
        button.Clicked += () =>
        {
            World.FindSingleton<IUiSounds>()?.Click();
            BtnTap_Pressed(button);
        };
        button.StateChanged += () => figure.FillPhase = button.IsHovered ? HoverLight : 0;
        btnTaps.Add(button);
    }
}
