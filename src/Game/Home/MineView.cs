namespace Varrow.Game;

/// <summary>The mine: each of its workers has a line that fills, and a load to be taken.</summary>
public sealed class MineView : BuildingView
{
    private static readonly float[] MinerPlaces = [-455, -15, 422];

    /// <summary>In the order in which they are hired.</summary>
    private static readonly string[] Workers = ["mine_miner_crystal", "mine_miner_food", "mine_miner_brick"];

    private readonly List<MinerView> miners = [];

    public override FloorPlan Plan => FloorPlans.Mine;

    /// <summary>Some load can be taken.</summary>
    public bool collectable => miners.Exists(miner => miner.CanCollect);

    private BuildingMineData mMineData => (BuildingMineData)data;

    public void UpdateStatus()
    {
        foreach (var miner in miners) miner.Refresh();
    }

    public void CollectAll()
    {
        foreach (var miner in miners) miner.Collect();
    }

    protected override void Build()
    {
        base.Build();
        foreach (var x in MinerPlaces) miners.Add(Kit.Part<MinerView>(Front, new Spot(x, 80, 200, 180)));
        EverySecond(() => { if (isActive) miners.ForEach(static miner => miner.ShowGain()); });
    }

    protected override void ShowData()
    {
        base.ShowData();
        for (var i = 0; i < miners.Count; i++)
        {
            miners[i].setData(mMineData, BuildingMineData.MINE_TYPES[i]);
            // The first one is there even while the mine is locked: he waits for the others.
            if (i > 0 && !mMineData.IsMinerUnlocked(BuildingMineData.MINE_TYPES[i], ShownRank)) FindStuff(Workers[i]).SetPresent(false);
        }
    }

    protected override Image BuildCover() => Cover("home_cover_mine", FloorPlan.At(960, 392, 1440, 752));
    protected override void BuildWalls() => Picture(Object, "tower_walls_mine", FloorPlan.At(960, 400, 1540, FloorPlan.Height));
}
