using System.Numerics;

namespace Varrow.AutoPlay;

/// <summary>
/// A simple attentive player: looks after his company twice a second, levels whoever gives most for the gold, learns
/// and casts skills, and fights a lost boss again once he is stronger.
/// </summary>
public sealed class Player(Playthrough game)
{
    private const float SecondsBetweenLooks = 0.5f;

    /// <summary>How many times stronger he must be to try a boss again that has won.</summary>
    private const double StrongerBy = 1.3;

    private readonly Random random = new(1);
    private readonly HomeVisit home = new(game);
    private readonly HeldMouse hand = new(game);
    private float untilLook, untilTap;
    private bool isTouching;
    private BigNumberAlpha strengthAtLoss;

    /// <summary>How often a second the player strikes, here and there on the road, where the gold lies. At most every other frame.</summary>
    public float TapsPerSecond { get; init; }

    /// <summary>He goes home from this stage and makes artifacts; 0: never.</summary>
    public int HomeFromStage { get; init; }

    /// <summary>Something on the screen that is worth a strike of its own.</summary>
    public Func<Vector2?>? Target { get; init; }

    /// <summary>Somebody answers the screens, which give what the milestones pay.</summary>
    public bool LeavesMilestones { get; init; }

    /// <summary>Levels bought.</summary>
    public int Purchases { get; private set; }
    public int BossesTriedAgain { get; private set; }

    private GameModeData Mode => game.Mode;

    public void Play(float seconds)
    {
        if (TapsPerSecond > 0) Strike(seconds);
        untilLook -= seconds;
        if (untilLook > 0) return;
        if (HomeFromStage > 0) home.Leave();
        if (game.Battle is not { } battle || !battle.isGameRunning()) return;
        untilLook = SecondsBetweenLooks;
        foreach (var milestone in game.Data.challengeGroup.GetMilestones())
            if (!LeavesMilestones && milestone.CanClaim()) milestone.Claim(-1);
        if (HomeFromStage > 0 && home.Go(HomeFromStage)) return;
        FillPlaces(battle);
        LearnSkills();
        if (battle.getAliveEnemies().Count > 0)
            foreach (var hero in battle.getAliveTroops().ToArray()) hero.doSkillManual(0);
        while (FindBest() is { } best && Mode.LevelUp(best)) Purchases++;
        ThinkOfBoss(battle);
    }

    /// <summary>A courier is clicked with every king.</summary>
    private void Strike(float seconds)
    {
        if (Mode.getEquippedKingId() <= IDs.LEADER_KING || Target?.Invoke() != null) Tap(seconds);
        else hand.Hold(seconds);
    }

    private void Tap(float seconds)
    {
        untilTap -= seconds;
        var input = game.World.Input;
        if (isTouching) input.ReportRelease(input.Pointer);
        isTouching = !isTouching && untilTap <= 0;
        if (!isTouching) return;
        untilTap = Math.Max(0, untilTap + 1 / TapsPerSecond);
        input.ReportPress(Target?.Invoke() ?? new Vector2(random.Next(200, 1700), random.Next(280, 500)));
    }

    private void FillPlaces(GameManager battle)
    {
        foreach (var hero in game.Data.heroesGroup.mHeroesList)
        {
            if (!hero.isUnlocked() || Mode.isHeroEquipped(hero.getId()) || !Mode.hasFreePlace()) continue;
            Mode.equipHero(hero.getId());
            battle.refreshEquip(false);
        }
    }

    private void LearnSkills()
    {
        foreach (var id in Mode.getEquippedHeroIds())
            foreach (var skill in game.Data.heroesGroup.getHero(id)?.GetSkills() ?? [])
                skill.levelUp();
    }

    private void ThinkOfBoss(GameManager battle)
    {
        if (!Mode.isBossNotPassed() || Mode.CurrentStageData.isBossWave())
        {
            strengthAtLoss = Strength();
            return;
        }
        if (Strength() < strengthAtLoss * StrongerBy) return;
        strengthAtLoss = Strength();
        BossesTriedAgain++;
        battle.startFightBossNow();
    }

    private BigNumberAlpha Strength()
    {
        BigNumberAlpha sum = 0;
        foreach (var unit in Company()) sum += DamageAt(unit, unit.getLevel());
        return sum;
    }

    private IEnumerable<IHeroData> Company()
    {
        if (game.Data.leadersGroup.GetLeader(Mode.getEquippedKingId()) is { } king) yield return king;
        foreach (var id in Mode.getEquippedHeroIds())
            if (game.Data.heroesGroup.getHero(id) is { } hero) yield return hero;
    }

    /// <summary>Whose next level adds the most damage for its price, among those that can be paid.</summary>
    private IHeroData? FindBest()
    {
        IHeroData? best = null;
        BigNumberAlpha most = 0;
        foreach (var unit in Company())
        {
            if (!Mode.CanLevelUp(unit)) continue;
            var level = unit.getLevel();
            var gain = (DamageAt(unit, level + 1) - DamageAt(unit, level)) / unit.getLevelUpCost(level)!.Value;
            if (best != null && gain <= most) continue;
            (best, most) = (unit, gain);
        }
        return best;
    }

    private static BigNumberAlpha DamageAt(IHeroData unit, int level) =>
        BigNumberAlpha.Max(unit.getDamageByLevel(true, level), unit.getDamageByLevel(false, level));
}
