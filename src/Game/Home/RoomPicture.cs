namespace Varrow.Game;

/// <summary>A part of a floor in a frame, as it will look at some rank.</summary>
public sealed class RoomPicture : DataView
{
    /// <summary>What is seen of a floor, from its upper edge.</summary>
    private const float Ceiling = 22, FrontEdge = 748;

    private SceneObject? room;

    /// <param name="rank">At 0 it is still bare.</param>
    public void Show(FloorPlan plan, int rank, bool isWorkedOn)
    {
        room?.Destroy();
        var size = Object.Rect!.Size;
        var scale = size.Y / (FrontEdge - Ceiling);
        room = Kit.Area(Object, new Spot((FloorPlan.Width / 2 - plan.Focus) * scale, ((Ceiling + FrontEdge) / 2 - FloorPlan.Height / 2) * scale, FloorPlan.Width, FloorPlan.Height), plan.Name).Object;
        room.LocalScale = new System.Numerics.Vector2(scale);
        foreach (var picture in new[] { "_room", "_light" }) Kit.Icon(room, Spot.Fill(), plan.Name + picture);
        foreach (var part in plan.Parts)
            if (!(isWorkedOn && part.LeavesForBuilders)) part.Create(room, rank);
        if (isWorkedOn) Kit.Figure(room, 0, 0, "mUnderConstructionAnim", animation: "run");
    }

    protected override void Build() => Object.Add<ClipArea>();
}
