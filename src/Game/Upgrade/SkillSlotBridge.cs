namespace Varrow.Game;

/// <summary>The line from a skill to its neighbour on the road: solid, or dotted while another has to be learnt first.</summary>
public sealed class SkillSlotBridge : Component
{
    private const float Width = 22, RimWidth = 5, DotSide = 14, DotPitch = 26;

    private SceneObject line = null!;
    private SceneObject dash = null!;

    /// <summary>Reaches from the middle of its parent to the right, before it is turned.</summary>
    public static SkillSlotBridge Create(SceneObject parent, float length)
    {
        var root = Kit.Area(parent, new Spot(0, 0, 0, 0), "Bridge").Object;
        return root.Add<SkillSlotBridge>(bridge =>
        {
            bridge.line = Kit.Round(root, new Spot(length / 2, 0, length, Width), KitColors.Ink, 10).Object;
            Kit.Round(bridge.line, Spot.Fill(RimWidth), KitColors.Yellow, 6);
            bridge.dash = Kit.Area(root, new Spot(0, 0, 0, 0), "Dash").Object;
            for (var x = DotPitch / 2; x < length; x += DotPitch) Kit.Round(bridge.dash, new Spot(x, 0, DotSide, DotSide), KitColors.Tan, DotSide / 2);
        });
    }

    public void setDash(bool pValue)
    {
        dash.SetActive(pValue);
        line.SetActive(!pValue);
    }
}
