namespace Varrow.Workbench;

/// <summary>One hero with all his skills at work on enemies who do not fall. Each of the three that are cast comes after the other.</summary>
public sealed class SkillScenes : SceneSet
{
    /// <summary>Its first wave has some who shoot.</summary>
    private const int Stage = 12;
    private const float Plenty = 1e6f;

    // Seconds from the start of the scene
    private const float FirstCast = 8.5f, Pause = 3;

    public SkillScenes()
    {
        AddFor("skills", Show);
        Add("summons", Summons);
    }

    /// <param name="hero">The name of his figure.</param>
    private static void Show(World world, string hero)
    {
        var id = FigureNames.Heroes.ToList().IndexOf(hero);
        if (id < 0) throw new ArgumentException($"There is no hero \"{hero}\" but {string.Join(", ", FigureNames.Heroes)}.");
        BattleScenes.BeginWithKing(world);
        world.Delayed.When(() => GameManager.instance?.isGameRunning() == true, () => Equip(id));
        for (var slot = 0; slot < 3; slot++)
        {
            var skill = slot;
            world.Delayed.After(FirstCast + slot * Pause, () => Cast(id, skill));
        }
    }

    /// <summary>The dryad's fairies and her rabbit, who is soon found out.</summary>
    private static void Summons(World world)
    {
        Show(world, FigureNames.Heroes[IDs.HERO_DRYAD]);
        world.Delayed.After(FirstCast, () =>
        {
            var pools = GameManager.instance!.getPoolsManager();
            var dryad = GameManager.instance.getHero(IDs.HERO_DRYAD)!;
            List<A13GuardFairy> fairies = [];
            for (var i = 0; i < 2; i++) fairies.Add(pools.obtainGuardFairy().setUp(dryad, fairies, float.MaxValue));
            var rabbit = pools.obtainRabbit().setUp(dryad);
            rabbit.distractTarget();
            world.Delayed.After(Pause, () => rabbit.onDeath(null), owner: rabbit.Object);
        });
    }

    private static void Equip(int id)
    {
        var data = GameData.getInstance();
        var mode = data.CurrentGameMode();
        data.heroesGroup.getHero(id)!.unlock();
        foreach (var skill in data.skillTreeGroup.GetSkills(id)!) skill.setLevel(skill.getMaxLevel());
        for (var place = 0; place < mode.getTotalHeroCanEquip(); place++) mode.equipHero(place, place == 0 ? id : -1);
        BattleScenes.GoTo(Stage);
        TGame.addListener<GameCharacterSpawn>(spawn =>
        {
            if (spawn.character.getCharacterType() == GameCharacterType.ENEMY) spawn.character.getHealthController().resetData(Plenty, false);
        });
        var battle = GameManager.instance!;
        battle.resetGame(mode.CurrentStageData);
        battle.getMyTower(GameCharacterType.ALLIES)!.setInvincible(true);
        var hero = battle.getHero(id)!.setInvincible(true);
        for (var slot = 0; slot < 3; slot++) hero.getSkillController()!.getSkillByIndex(slot)?.setAuto(false);
    }

    /// <summary>With somebody in reach, as he would cast it himself.</summary>
    private static void Cast(int id, int slot)
    {
        var battle = GameManager.instance!;
        var skill = battle.getHero(id)!.getSkillController()!.getSkillByIndex(slot);
        if (skill is A3Skill02_Charm)
            foreach (var enemy in battle.getAliveEnemies()) enemy.getHealthController().setHp(1);       // only the weak fall in love
        skill?.hasTarget();
        skill?.doSkill();
    }
}
