/*
 * Lists the rules of a dungeon floor, one row with an icon and a line of text for each. Init keeps
 * the rule ids and asks for a refresh; until then HasData is false. Build makes the row pool that
 * ShowData draws from, so it has to run before ShowData.
 */
using System.Numerics;

namespace Varrow.Game;

/// <summary>Says in words what the small icons of a floor mean.</summary>
public sealed class BattleRulesBoard : DataView
{
    public const float Width = 500;

    private const float RowWidth = Width - 36, RowHeight = 66;

    private static readonly Template<ImageAndText> RowTemplate = new("Rule", (item, row) =>
    {
        var place = new Row(new Spot(0, 0, RowWidth, RowHeight).Inset(14, 0), 14);
        Kit.Round(item, Spot.Fill(), Color.Rgb(0xF6E6C6), 20);
        row.image = Kit.Icon(item, place.Next(46), "");
        row.text = Kit.Words(item, place.Rest, "", 28);
    })
    { Size = new Vector2(RowWidth, RowHeight), StartsInactive = true };

    private CustomPool<ImageAndText> mImageAnText = null!;
    private int[]? mRules;

    protected override bool HasData => mRules != null;

    public void Init(int[] pRules)
    {
        mRules = pRules;
        Refresh();
    }

    protected override void Build()
    {
        var board = Object.Rect!;
        (board.Pivot, board.FitsHeight) = (new Vector2(1, 0.5f), true);
        Kit.Page(Object, Spot.Fill()).Object.Add<LayoutElement>(e => e.IsIgnored = true);
        Object.Add<ColumnLayout>(l => (l.Spacing, l.Padding, l.Align) = (8, new Margins(18), Align.Top));
        mImageAnText = new CustomPool<ImageAndText>(RowTemplate, 0, Object) { siblingPosition = CustomPool<ImageAndText>.Push.Last };
    }

    protected override void ShowData()
    {
        mImageAnText.ReleaseAll();
        foreach (var id in mRules!)
        {
            // An id without a rule is skipped before a row is spawned, so it leaves no empty row.
            if (GameData.getInstance().arenaGroup.GetBattleRule(id) is not { } rule) continue;
            var row = mImageAnText.Spawn();
            row.image.SetIcon(GeneralSetting.instance.GetRuleIcon(id));
            // The fallen come back sooner: that rule cuts a time.
            var change = id == IDs.DUNGEON_RULES_RESURRECT_BUFF ? -rule.value : rule.value;
            // A minus comes with the number itself, so just the plus is added: 15 reads "+15%",
            // -15 reads "-15%", and 0 has no sign.
            row.text.Text = Utils.formatString(change > 0 ? "+{0}% {1}" : "{0}% {1}", change, Localization.Get(Localization.BATTLE_RULE_NAME_0 + id));
            // The colour goes by the stored value, not the turned one: a resurrect value of 20
            // reads "-20%" but is tinted Gain.
            row.text.Tint = rule.value < 0 ? KitColors.Loss : KitColors.Gain;
        }
    }
}
