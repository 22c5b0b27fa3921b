/*
 * Shows one skill with its name, a slider and the level as a number. Create builds the row and
 * ties it to a callback; Show fills it for a skill, or hides it when there is none, so rows can be
 * reused from hero to hero. A move of the slider updates the number and reports the level, and
 * what becomes of it is up to the caller.
 */
namespace Varrow.Game;

/// <summary>A skill and a slider for its level.</summary>
public sealed class CheatSkillRow : Component
{
    private Label name = null!, value = null!;
    private Slider slider = null!;

    public static CheatSkillRow Create(SceneObject parent, Spot spot, Action<int> onLevel) =>
        Kit.Area(parent, spot, "Skill").Object.Add<CheatSkillRow>(row => row.Build(spot.Inside, onLevel));

    public void Show(SkillData? skill, int level)
    {
        Object.SetActive(skill != null);
        if (skill == null) return;
        name.Text = skill.GetName();
        // The range comes before the value, so that the level is measured against this skill and
        // not against the one shown before.
        slider.Max = skill.getMaxLevel();
        slider.Value = level;
        value.Text = NumberText.Of(level);
    }

    private void Build(Spot area, Action<int> onLevel)
    {
        var places = new Row(area, 16);
        name = Kit.Text(Object, places.Next(260), "", 26, Align.Left);
        value = Kit.Text(Object, places.Last(50), "", 28, Align.Right);
        slider = Kit.Slider(Object, places.Rest with { Height = 26 });
        slider.IsWhole = true;
        slider.Changed += level =>
        {
            value.Text = NumberText.Of(level);
            // The slider gives a float, but moves in whole steps, so the cast cuts nothing off.
            onLevel((int)level);
        };
    }
}
