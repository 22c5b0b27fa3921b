/*
 * Edits a draft of the company: five places, each with a hero id and the levels of his skills.
 * Load fills the draft from the current game mode, and nothing goes back to the game before Apply.
 * Slot buttons, chooser and sliders all work on Chosen, the place that Select made current, and
 * ShowChosen brings the view in line with it. Load needs the controls and the hero list that Build
 * creates.
 */
namespace Varrow.Game;

/// <summary>Any heroes in the five places, with any skills.</summary>
public sealed class CheatHeroTab : DataView
{
    private const int Slots = 5;
    private const string None = "NONE";

    private readonly HeroInfo[] mEquippedHeroes = [.. Enumerable.Range(0, Slots).Select(static _ => new HeroInfo())];
    private readonly ExtButton[] heroEquipViewList = new ExtButton[Slots];
    private readonly List<CheatSkillRow> heroSkillInfo = [];

    /// <summary>As the chooser lists them, with nobody last: the tavern sorts those of the game.</summary>
    private int[] heroIds = [];
    private Dropdown heroSelector = null!;
    private int mCurrentSelectSlot;

    private static GameData Data => GameData.getInstance();
    private static GameModeData Mode => Data.CurrentGameMode();
    private HeroInfo Chosen => mEquippedHeroes[mCurrentSelectSlot];

    private sealed class HeroInfo
    {
        /// <summary>
        /// -1 stands for nobody, here as in heroIds and in what Load puts into places that the mode
        /// does not have.
        /// </summary>
        public int heroId = -1;
        /// <summary>
        /// In the order of the hero's skills in the skill tree: index 2 here is index 2 there.
        /// Empty when there is no hero.
        /// </summary>
        public List<int> skillLevels = [];
    }

    /// <summary>What the places hold now.</summary>
    public void Load()
    {
        // The mode may offer fewer places than the five buttons. With three, the last two are
        // loaded as empty, and Apply leaves them out.
        var places = Math.Min(Slots, Mode.getTotalHeroCanEquip());
        for (var i = 0; i < Slots; i++) Put(mEquippedHeroes[i], i < places ? Mode.getEquippedHeroIdAt(i) : -1);
        Select(0);
    }

    public void Apply()
    {
        for (var i = 0; i < Math.Min(Slots, Mode.getTotalHeroCanEquip()); i++)
        {
            var (id, levels) = (mEquippedHeroes[i].heroId, mEquippedHeroes[i].skillLevels);
            Mode.equipHero(i, id);
            for (var skill = 0; skill < levels.Count; skill++)
            {
                // Put took one level for each skill of this same hero, so the index fits and the
                // list is there. For an empty place the loop has no rounds.
                var changed = Data.skillTreeGroup.GetSkills(id)![skill];
                changed.setLevel(levels[skill]);
                TGame.raiseEvent(new CharacterSkillUpgrade(changed));
            }
        }
        // Comes last, when all heroes and levels are written. Without a running battle there is
        // nothing to refresh.
        GameManager.instance?.refreshEquip(false);
    }

    protected override void Build()
    {
        var places = new Column(new Spot(0, 0, 1440, 530), 10);
        var slots = new Row(places.Next(70), 10).Share(Slots);
        for (var i = 0; i < Slots; i++)
        {
            // A copy for each round. The lambda would otherwise share the loop variable, and each
            // button would select slot 5, which does not exist.
            var slot = i;
            heroEquipViewList[i] = Kit.Button(Object, slots[i], None, ButtonColor.Blue, 28);
            heroEquipViewList[i].Clicked += () => Select(slot);
        }
        var chooser = places.Next(64) with { Width = 460 };
        var sides = new Row(places.Rest, 40).Share(2);
        var (left, right) = (new Column(sides[0]).Share(6), new Column(sides[1]).Share(6));
        // Six rows fit in a column. The left one is used whole, and the right one gives just what
        // is missing up to SkillsOfHero.
        foreach (var place in left.Concat(right.Take(SkillTreeGroup.SkillsOfHero - left.Length)))
        {
            // The index of this row, fixed before it joins the list. The slider writes to the same
            // index in the levels of whichever hero is chosen at that moment.
            var number = heroSkillInfo.Count;
            heroSkillInfo.Add(CheatSkillRow.Create(Object, place, level => Chosen.skillLevels[number] = level));
        }
        // Its list unfolds over the skills.
        heroIds = [.. Data.heroesGroup.mHeroesList.Select(static hero => hero.getId()), -1];
        heroSelector = Kit.Dropdown(Object, chooser, [.. heroIds.Select(NameOf)]);
        heroSelector.Changed += Choose;
    }

    protected override void ShowData()
    {
        for (var i = 0; i < Slots; i++)
        {
            heroEquipViewList[i].label!.Text = NameOf(mEquippedHeroes[i].heroId);
            heroEquipViewList[i].color = i == mCurrentSelectSlot ? ButtonColor.Gold : ButtonColor.Blue;
        }
        var skills = Data.skillTreeGroup.GetSkills(Chosen.heroId);
        // A row beyond the hero's skills gets null and hides itself. With nobody chosen that
        // happens to each row.
        for (var i = 0; i < heroSkillInfo.Count; i++) heroSkillInfo[i].Show(skills?.ElementAtOrDefault(i), Chosen.skillLevels.ElementAtOrDefault(i));
    }

    private void Select(int slot)
    {
        mCurrentSelectSlot = slot;
        ShowChosen();
    }

    /// <summary>Nobody can stand in two places.</summary>
    private void Choose(int option)
    {
        var id = heroIds[option];
        // Choosing the same hero again must not run Put, which would replace the edited levels by
        // those of the game. A hero who already stands elsewhere is refused, while nobody may be
        // chosen for several places.
        if (id != Chosen.heroId && (id < 0 || !Array.Exists(mEquippedHeroes, slot => slot.heroId == id))) Put(Chosen, id);
        ShowChosen();
    }

    private void ShowChosen()
    {
        // Sets the chooser back after a refused choice. An empty place finds its -1 at the end of
        // heroIds, which is the NONE entry.
        heroSelector.Value = Array.IndexOf(heroIds, Chosen.heroId);
        Refresh();
    }

    private static string NameOf(int id) => Data.heroesGroup.getHero(id)?.getName() ?? None;

    /// <summary>
    /// Takes the levels as plain numbers, so moving a slider changes the draft and leaves the skill
    /// itself alone until Apply.
    /// </summary>
    private static void Put(HeroInfo slot, int id) =>
        (slot.heroId, slot.skillLevels) = (id, Data.skillTreeGroup.GetSkills(id)?.ConvertAll(static skill => skill.getLevel()) ?? []);
}
