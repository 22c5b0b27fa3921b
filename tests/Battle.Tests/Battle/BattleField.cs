using System.Numerics;
using System.Runtime.CompilerServices;

namespace Varrow.Battle.Tests;

/// <summary>The battle's scene without a wave: only those come whom a test places. Time passes when a test says so.</summary>
internal sealed class BattleField : IDisposable
{
    public const float Y = -2;
    private const int Imp = 0;

    public BattleField(int seed = 1)
    {
        Run = new GameRun(seed: seed);
        KnownNumbers.GiveSkills(Run.Data);
        Run.World.IsDrawn = false;
        Run.World.Scenes.Register(SceneLoader.SCENE_GAME, () => BattleScene.Build(root => Run.World.Create("Clock", root).Add<GameTimerController>()));
        Run.World.Scenes.Load(SceneLoader.SCENE_GAME, additive: true);
        Run.Frame(0);
        Run.Frame(0);
        Game.setGameState(GAME_STATE.RUNNING);
    }

    public GameRun Run { get; }
    public GameManager Game => GameManager.instance!;
    public int Gold => Run.Data.currencyGroup.GetValue(IDs.CURRENCY_GOLD).ToInt();

    public GameCharacterController Hero(float x, params (int, float)[] attributes) => Hero(x, new Fighter(HeroType.CHAR_HERO, attributes));
    public GameCharacterController Hero(float x, Fighter record, int id = IDs.HERO_KNIGHT) => Place(Game.getPoolsManager().obtainAllies(id), record, x);
    public GameCharacterController Enemy(float x, params (int, float)[] attributes) => Enemy(x, new Fighter(HeroType.CHAR_MONSTER, attributes));
    public GameCharacterController Enemy(float x, Fighter record, int id = Imp) => Place(Game.getPoolsManager().obtainEnemy(id)!, record, x);

    /// <summary>A king, through his place, so that he leads the player's side and the player strikes in his way.</summary>
    public GameCharacterController King(float x = 0, int id = IDs.LEADER_KING)
    {
        KnownNumbers.GiveStrike(Run.Data.leadersGroup.GetLeader(id)!);
        Run.Mode.equipKing(id);
        Game.tapController.init(Game);
        Game.refreshEquip(true);
        Game.getAlliesEquipManager().update(0);
        var king = Game.getMyTower(GameCharacterType.ALLIES)!;
        return Place(king, null, x);
    }

    /// <summary>Lets the battle run for some seconds.</summary>
    public void Play(float seconds) => Run.Play(seconds);

    /// <summary>Everything goes on until something has happened. It has ten seconds.</summary>
    public void PlayUntil(Func<bool> hasHappened, [CallerArgumentExpression(nameof(hasHappened))] string what = "")
    {
        for (var frames = 600; !hasHappened(); frames--)
        {
            Assert.True(frames > 0, $"This has not happened: {what}");
            Run.Frame(1 / 60f);
        }
    }

    /// <summary>Steps these units in turn, as the frame does.</summary>
    public static void Step(float seconds, params GameCharacterController[] units)
    {
        for (var left = seconds; left > 0; left -= 0.02f)
            foreach (var unit in units) unit.onManagedUpdate(0.02f);
    }

    public void Dispose() => Run.Dispose();

    /// <param name="record">Null leaves the unit its own.</param>
    public static GameCharacterController Place(GameCharacterController unit, IHeroData? record, float x)
    {
        if (record != null) unit.setData(CharacterData.create(record), true);
        unit.Object.Position = new Vector3(x, Y, 0);
        unit.setStandingPosition(unit.Object.Position);
        unit.getCharacterState().setCurrentState(CHARACTER_STATE.IDLE);
        return unit.setCharacterReady(true).setInsideGameView(true);
    }
}
