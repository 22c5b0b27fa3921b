/*
 * Shows the fighting figures of one king or hero in three lines: hit points, strike and attack
 * interval. setData stores who it is and refreshes; ShowData creates his CharacterData and has the
 * strike calculated for his present level. Only a hero fills all three lines.
 */
namespace Varrow.Game;

/// <summary>With what somebody would march: the figures of his row in the upgrades, and for a hero how often he strikes. Of a king only his strike is to be chosen.</summary>
public sealed class FighterFigures : DataView
{
    public const float Width = 266, Height = 118;

    private Label hitPoints = null!, attack = null!, interval = null!;
    private Image heart = null!;
    private IHeroData? who;

    protected override bool HasData => who != null;

    public void setData(IHeroData pWho)
    {
        who = pWho;
        Refresh();
    }

    protected override void Build()
    {
        Kit.Field(Object, Spot.Fill());
        var lines = new Column(new Spot(0, 0, Width, Height).Inset(16, 6)).Share(3);
        (heart, hitPoints) = Line(lines[0], "iconBigHeart");
        (_, attack) = Line(lines[1], "item_03_0_0");
        (_, interval) = Line(lines[2], "");
        interval.Tint = KitColors.Secondary;
    }

    protected override void ShowData()
    {
        var fighter = CharacterData.create(who!);
        var strike = fighter.calcStrike(who!.getLevel());
        var isHero = who is HeroData;
        heart.SetActive(isHero);
        // Emptied for a king rather than left alone: the view is reused and would otherwise keep
        // the hit points of the hero shown before.
        hitPoints.Text = isHero ? $"{Localization.Get(Localization.ID.HP)} {who.getHP().GetKKKString()}" : "";
        attack.Text = $"{Localization.Get(Localization.ID.ATK)} {(isHero ? strike.GetKKKString() : StatSheet.Write(strike))}";
        // The attack data is asked for only on the hero's side of the choice. The interval is
        // rounded to two places, so 1.234 is written as 1.23.
        interval.Text = isHero ? Utils.formatString(Localization.Get(Localization.ID.ATTACK_EVERY), MathUtils.round(fighter.getMainAttackData()!.getAttackSpeed(), 2)) : "";
    }

    private (Image, Label) Line(Spot place, string icon)
    {
        var parts = new Row(place, 10);
        return (Kit.Icon(Object, parts.Next(36), icon), Kit.Words(Object, parts.Rest, "", 28));
    }
}
