/*
 * Sets up the screen around the battle in two ways. Bar builds the main panel and the bar over
 * fresh game data, and Battle adds a battle panel and tells it the state by raising events, so no
 * match has to be played to reach it. Late instead starts the game itself, waits until a battle
 * runs, strengthens the player and then calls back. Win plays gains of currency on top of a screen
 * that Bar has already built.
 */
namespace Varrow.Workbench;

/// <summary>What lies on the rim of the battle and of the home screen, with everything unlocked.</summary>
public sealed class BattleScreenScenes : SceneSet
{
    public BattleScreenScenes()
    {
        Add("bar/home", world =>
        {
            Bar(world, MainPanel.MODE_HOME);
            // Must follow Bar, which creates the data and the bar that Win takes from their
            // singletons.
            Win(world, IDs.CURRENCY_GEM, 1320);
        });
        Add("bar/battle", world =>
        {
            Battle(world, 4, isBoss: false);
            Win(world, IDs.CURRENCY_GOLD, 48600);
        });
        Add("bar/boss", world => Battle(world, 10, isBoss: true));
        Add("bar/dungeon", world => Battle(world, 1, isBoss: false, IDs.MODE_DUNGEON));
    }

    /// <summary>The real battle with five strong heroes, some days after the start.</summary>
    internal static void Late(World world, Action then)
    {
        DevSetting.SkipLessons = true;
        GameStart.Begin(world);
        // Stands in for the player's choice of a king. It waits for the panel, since the battle
        // awaited below comes only after the game has started.
        world.Delayed.When(static () => MainPanel.instance?.SelectCharacterPanel?.IsShowing == true, static () => MainPanel.instance!.SelectCharacterPanel!.BtnSelect.Click());
        // All changes wait for a running battle, so callers must put what depends on them into
        // "then", not after the call to Late.
        world.Delayed.When(static () => GameManager.instance is { } battle && battle.isGameRunning(), () =>
        {
            var data = GameData.getInstance();
            var mode = data.CurrentGameMode();
            foreach (var hero in data.heroesGroup.mHeroesList)
            {
                if (!hero.isUnlocked()) hero.unlock();
                hero.levelUpTo(300);
                // Fills places in the order of the hero list until none is free, and passes over
                // heroes who already stand in one.
                if (mode.hasFreePlace() && !mode.isHeroEquipped(hero.getId())) mode.equipHero(hero.getId());
            }
            data.gamePlayGroup.UnlockPrestigeFeature();
            data.currencyGroup.addCurrency(IDs.CURRENCY_GOLD, 48600);
            mode.CurrentStageData.jumpStage(46);
            // Starts the battle anew after heroes and stage have changed; "then" comes last and so
            // finds the new state.
            GameManager.instance!.startGame(mode);
            UIControlHUD.instance!.RefreshButtons();
            then();
        });
    }

    /// <summary>
    /// The order matters: the data is created and its features unlocked before the panels are made,
    /// and both panels exist before either is initialised. The mode is set only after that. Returns
    /// the data so that Battle can go on from it.
    /// </summary>
    private static GameData Bar(World world, int mode)
    {
        TGame.newInstance();
        var data = GameData.createInstance();
        data.init();
        data.shopItemGroup.UnlockFeature();
        data.gamePlayGroup.UnlockPrestigeFeature();
        var screen = ShellScenes.Canvas(world, 100);
        var main = MainPanel.Template.Create(screen);
        var bar = UIControlHUD.Template.Create(screen);
        world.Create("UIFXManager").Add<UIFXManager>();
        foreach (var button in bar.Object.FindComponentsInChildren<ExtButton>()) button.Clicked += static () => { };
        main.Init();
        bar.Init();
        main.setUIMode(mode);
        bar.displayControls = true;
        return data;
    }

    private static void Battle(World world, int wave, bool isBoss, int game = IDs.MODE_NORMAL)
    {
        var modes = Bar(world, MainPanel.MODE_BATTLE).gamePlayGroup.GameModeManager;
        // Given for normal battles too, and before the mode is chosen, so that a dungeon has its
        // level when it becomes the current game.
        modes.getGame<DungeonGameMode>()!.DungeonData = GameData.getInstance().arenaGroup.GetDungeonLevels()[0];
        modes.CurrentGameMode = modes.getGame(game)!;
        UIControlHUD.instance!.RefreshButtons();
        FxScenes.Clash(world);
        BattlePanel.Build(world.Create("Battle"));
        // The events come after the panels are built, since a listener that does not exist yet
        // would miss them. The start of the battle is told first, then energy, stage and wave.
        TGame.raiseEvent(new BattleInitializedEvent());
        TGame.raiseEvent(new TapEnergyChangeEvent(isBoss ? 100 : 80));
        TGame.raiseEvent(new StageChangeEvent(45, 46));
        TGame.raiseEvent(new WaveChangeEvent(wave, 46, false, true, isBoss, 10));
    }

    private static void Win(World world, int currency, int amount)
    {
        var data = GameData.getInstance();
        data.currencyGroup.addCurrency(currency, amount);
        // The second gain comes 1.2 seconds after the first, so gems go up by 1320 and then by 95,
        // with 12 crystals just before.
        world.Delayed.After(1.2f, () =>
        {
            data.currencyGroup.addCurrency(IDs.CURRENCY_CRYSTAL, 12);
            data.currencyGroup.addCurrency(currency, 95);
            UIControlHUD.instance!.ShowOffItem(0, 1, 2);
            UIControlHUD.instance.ShowOffItem(5, 2, 3);
        });
    }
}
