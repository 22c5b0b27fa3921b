using System.Numerics;

namespace Varrow.Game;

/// <summary>A hero's skills as a road that winds away from the ultimate. Ranks open them, one after another.</summary>
public sealed class TavernHeroSkill : DataView
{
    private const float JointWidth = 12, RimWidth = 5;

    /// <summary>Where the skills of a hero's list stand, the ultimate first.</summary>
    private static readonly Vector2[] Places =
    [
        new(512, -92), new(296, -92), new(728, -92), new(296, 142), new(728, -326), new(440, 142),
        new(584, -326), new(584, 142), new(440, -326), new(728, 142), new(296, -326),
    ];

    private readonly SkillDisc[] discs = new SkillDisc[Places.Length];
    private readonly SceneObject[] joints = new SceneObject[Places.Length];
    private HeroData? mHero;

    /// <summary>Told which skill the player wants to read about.</summary>
    public Action<SkillData>? onSelected { get; set; }

    protected override bool HasData => mHero != null;

    public void setData(HeroData hero)
    {
        mHero = hero;
        Refresh();
    }

    /// <summary>Lines first, so that they lie below the discs.</summary>
    protected override void Build()
    {
        for (var i = 0; i < Places.Length; i++) joints[i] = Joint(Places[i], Places[Math.Max(0, i - 2)]);
        for (var i = 0; i < Places.Length; i++)
        {
            var place = i;
            discs[i] = SkillDisc.Create(Object, Places[i].X, Places[i].Y, i == 0);
            discs[i].HasRing = i == 0;
            discs[i].Button.Clicked += () => onSelected?.Invoke(mHero!.GetSkills()![place]);
        }
    }

    protected override void ShowData()
    {
        var skills = mHero!.GetSkills();
        for (var i = 0; i < discs.Length; i++)
        {
            var skill = i < skills?.Count ? skills[i] : null;
            discs[i].SetActive(skill != null);
            joints[i].SetActive(skill?.IsUnlock() == true);
            if (skill == null) continue;
            discs[i].Show(skill);
            discs[i].Button.Interactable = skill.IsUnlock();
        }
    }

    /// <summary>A yellow bar on the pale line that always shows the way.</summary>
    private SceneObject Joint(Vector2 from, Vector2 to)
    {
        var (middle, way) = ((from + to) / 2, Vector2.Abs(to - from));
        Kit.Round(Object, new Spot(middle.X, middle.Y, way.X + JointWidth, way.Y + JointWidth), KitColors.Tan.WithAlpha(0.6f), JointWidth / 2);
        var rim = Kit.Round(Object, new Spot(middle.X, middle.Y, way.X + JointWidth + 2 * RimWidth, way.Y + JointWidth + 2 * RimWidth), KitColors.Ink, JointWidth / 2 + RimWidth);
        Kit.Round(rim.Object, Spot.Fill(RimWidth), KitColors.Yellow, JointWidth / 2);
        return rim.Object;
    }
}
