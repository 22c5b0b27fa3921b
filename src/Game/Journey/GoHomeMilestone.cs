/*
 * Draws one row of the list of reset multipliers: a stop with its state, a card with stage and
 * multiplier, and the piece of road that leads here from the stop above. The list calls
 * UpdateContent with an index, which leads through Refresh to setData. Two measures are used side
 * by side: the state of the stop follows the last claimed milestone, the yellow road the highest
 * stage reached. So a road can be full while its stop is still the next one.
 */
using System.Numerics;

namespace Varrow.Game;

/// <summary>A stop on the road of the reset multipliers: the stage, and by how much going home pays more beyond it.</summary>
public sealed class GoHomeMilestone : OptimizedScrollItem
{
    private const float Width = 504, Height = 112, RoadX = -212, RoadWidth = 15, StopSize = 60;

    public static readonly Template<GoHomeMilestone> Template = new("Milestone", (item, row) => row.Build(item)) { Size = new Vector2(Width, Height) };

    private Sprite? spriteIconPassed, spriteIconNotPassed, spriteIconNext, plainCard, nextCard;
    private Image card = null!, milestoneHolder = null!, iconState = null!, holyDropIcon = null!;
    private Label tMilestone = null!, tMultiplier = null!;

    /// <summary>The way here from the stop before, and how much of it is done.</summary>
    private Image road = null!, roadDone = null!;

    /// <summary>The first one whose multiplier is still to be earned; behind the last one when all are.</summary>
    public static int NextIndex => Entries.Count(static entry => entry.Stage <= Reached);

    private static ChallengeGroup Goals => GameData.getInstance().challengeGroup;
    private static List<MilestoneResetMultiplier> Entries => Goals.GetResetMultiplierMilestones();

    /// <summary>The last claimed milestone: what was earned on earlier journeys pays on this one, too.</summary>
    private static int Reached => Goals.GetLastestPassedMilestone()?.baseData.stage ?? 0;

    /// <summary>
    /// The same index again changes nothing. When the data behind it has changed, Refresh must be
    /// called directly, as GoHomePanel does.
    /// </summary>
    public override void UpdateContent(int pIndex)
    {
        if (pIndex == mIndex) return;
        base.UpdateContent(pIndex);
        Refresh();
    }

    public void Refresh()
    {
        // A row whose index lies outside the list keeps what it showed.
        if (mIndex >= 0 && mIndex < Entries.Count) setData(Entries[mIndex]);
    }

    public void setData(MilestoneResetMultiplier entry)
    {
        // NextIndex is a count, and serves as an index only because the entries rise by stage.
        // With stops at 100, 200 and 300 and 200 claimed it is 2: rows 0 and 1 are passed, row 2
        // is next.
        var next = NextIndex;
        var (isPassed, isNext) = (mIndex < next, mIndex == next);
        tMilestone.Text = NumberText.Of(entry.Stage);
        tMultiplier.Text = "x" + NumberText.Of(entry.Value);
        iconState.Sprite = isPassed ? spriteIconPassed : isNext ? spriteIconNext : spriteIconNotPassed;
        card.Sprite = isNext ? nextCard : plainCard;
        // Only later rows reach the comparison, so the difference is at least 1: the row right
        // after the next one gets 0.75, those beyond it 0.55.
        setAlpha(isPassed || isNext ? 1 : mIndex - next < 2 ? 0.75f : 0.55f);

        var before = mIndex > 0 ? Entries[mIndex - 1].Stage : 0;
        // From a stop at 100 to one at 200, a highest stage of 150 gives 0.5. The first row counts
        // from 0. Two neighbouring stops must not share a stage, as their distance is the divisor.
        var share = Math.Clamp((GameData.getInstance().gamePlayGroup.HighestStage - before) / (float)(entry.Stage - before), 0, 1);
        // Raising the lower anchor leaves the upper part filled, so the yellow grows downwards
        // from the stop before: a share of 0.25 puts the anchor at 0.75.
        roadDone.Rect.AnchorMin = new Vector2(0, 1 - share);
    }

    public void setAlpha(float alpha)
    {
        // The road is left out, so it keeps its full colour in faded rows.
        foreach (var image in (ReadOnlySpan<Image>)[card, milestoneHolder, iconState, holyDropIcon]) image.Alpha = alpha;
        tMilestone.Alpha = tMultiplier.Alpha = alpha;
    }

    private void Build(SceneObject item)
    {
        (spriteIconPassed, spriteIconNext, spriteIconNotPassed) = (Kit.FindSprite("check"), Kit.FindSprite("road_next"), Kit.FindSprite("road_later"));
        (plainCard, nextCard) = (Kit.FindSprite("board"), Kit.FindSprite("round_inked"));

        // The piece is 112 - 60 + 12 = 64 long and reaches from 27 to 91 above the middle of the
        // row. Its lower end lies under the stop's icon, which reaches up to 30, so no gap shows.
        road = Kit.Area(item, new Spot(RoadX, Height / 2 + 3, RoadWidth, Height - StopSize + 12), "Road").Object.Add<Image>();
        (road.Tint, road.CatchesTouches) = (KitColors.Tan, false);
        roadDone = Kit.Area(road.Object, Spot.Fill(), "Done").Object.Add<Image>();
        (roadDone.Tint, roadDone.CatchesTouches) = (KitColors.Yellow, false);
        iconState = Kit.Icon(item, new Spot(RoadX, 0, StopSize, StopSize), "road_later");

        card = Kit.Area(item, new Spot(38, 0, 412, 104), "Card").Object.Add<Image>();
        card.CatchesTouches = false;
        milestoneHolder = Kit.Icon(card.Object, new Spot(-162, 0, 56, 62), "milestone_flag");
        tMilestone = Kit.Words(card.Object, new Spot(-64, 0, 120, 60), "", 38);
        tMultiplier = Kit.Words(card.Object, new Spot(66, 0, 120, 60), "", 40, Align.Right);
        tMultiplier.Tint = KitColors.Gain;
        holyDropIcon = Kit.Icon(card.Object, new Spot(164, 0, 56, 56), "iconSmallHolyDrop");
    }
}
