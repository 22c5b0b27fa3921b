/*
 * Builds the tower: scenery, six floors from the roof down to the mine, the layer of name boards,
 * the scrolling and at last the buttons. The list buildingViews runs from top to bottom, and its
 * index is what the snapping, OnSnap and Init use to name a floor. The floors get their data and
 * boards later, in Init, which therefore needs Build to have run.
 */
using System.Numerics;

namespace Varrow.Game;

public sealed partial class BuildingPanel
{
    /// <summary>How much further than elsewhere the tower can be pulled: the roof comes down as a whole, the earth ends.</summary>
    private const float RoofReach = 530, EarthReach = -40;

    public static readonly PanelTemplate<BuildingPanel> Template = new("BuildingPanel");

    private readonly List<BuildingView> buildingViews = [];
    private BuildingScrollViewSnap mScrollViewSnap = null!;
    private RooftopView mRooftopView = null!;
    private CastleView mCastleView = null!;
    private TavernView mTavernView = null!;
    private MagicLabView mMagicLabView = null!;
    private BlacksmithView mBlacksmithView = null!;
    private MineView mMineView = null!;
    private SceneObject boards = null!;

    public TavernView GetTavernView => mTavernView;
    public MagicLabView GetMagicLabView => mMagicLabView;
    public BlacksmithView GetBlacksmithView => mBlacksmithView;
    public MineView GetMineView => mMineView;

    protected override void Build()
    {
        (enableSFX, onlyButtonsClose) = (false, true);
        var tower = Kit.Area(Object, Spot.Fill(), "Tower").Object;
        tower.Add<TouchArea>();
        var content = Kit.Area(tower, new Spot(0, 0, FloorPlan.Width, TowerScenery.Height), "Content");
        // Hung from the middle of its top edge, as the floors are within it, so heights in the
        // tower count downwards from 0.
        content.Place(new Vector2(0.5f, 1), Vector2.Zero, content.Size);
        TowerScenery.Create(content.Object);

        // Each floor lies over the one below it.
        mMineView = Floor<MineView>(5);
        mBlacksmithView = Floor<BlacksmithView>(4);
        mMagicLabView = Floor<MagicLabView>(3);
        mTavernView = Floor<TavernView>(2);
        mCastleView = Floor<CastleView>(1);
        mRooftopView = Floor<RooftopView>(0);
        // Made after the floors, so that no floor covers the board of another.
        boards = Kit.Area(content.Object, Spot.Fill(), "Boards").Object;

        // The scroll view just follows the drag. Limits, stops and the wheel are left to
        // BuildingScrollViewSnap, so its own are switched off.
        var scroll = tower.Add<ScrollView>(s => (s.Content, s.Movement, s.HasInertia, s.WheelStep) = (content, ScrollMovement.Unrestricted, false, 0));
        mScrollViewSnap = tower.Add<BuildingScrollViewSnap>(snap =>
        {
            snap.mScrollView = scroll;
            // ConvertAll copies the list as it is now, so the floors must exist already. Having
            // the same order, an index from the snapping fits buildingViews.
            snap.mItems = buildingViews.ConvertAll(view => view.Object.Rect!);
            snap.mRestrictedItem = mRooftopView.Object.Rect;
            snap.mThresholdOffsetBot = RoofReach;
            snap.mThresholdOffsetTop = EarthReach;
            snap.onSnap += OnSnap;
        });
        // Comes after the tower, so that the buttons lie over it.
        BuildButtons();

        T Floor<T>(int index) where T : BuildingView, new()
        {
            var view = Kit.Part<T>(content.Object, new Spot(0, 0, FloorPlan.Width, FloorPlan.Height));
            // Distance from the top to the middle of the floor: floor 0 lies half a floor below
            // the sky, floor 2 two and a half.
            var middle = TowerScenery.SkyAbove + (index + 0.5f) * FloorPlan.Height;
            view.Object.Rect!.Anchor(0.5f, 1);
            view.Object.Rect.AnchoredPosition = new Vector2(0, -middle);
            // The floors are made from the lowest up, and inserting at the front turns that round:
            // the mine, made first, ends at index 5.
            buildingViews.Insert(0, view);
            return view;
        }
    }

    /// <summary>
    /// Floors have a negative Y, so negating it gives the distance from the top; taking off 346
    /// puts the board above the middle of its floor. The floor must have been placed before.
    /// </summary>
    private NameBoard BoardOf(BuildingView view) =>
        Kit.Part<NameBoard>(boards, TowerScenery.At(316, -view.Object.Rect!.AnchoredPosition.Y - 346));
}
