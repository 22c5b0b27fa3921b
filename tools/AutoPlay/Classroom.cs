namespace Varrow.AutoPlay;

/// <summary>Makes one lesson due for a player who has had all others.</summary>
public static class Classroom
{
    /// <summary>Once the first battle runs.</summary>
    public static void Begin(int lesson)
    {
        var game = GameData.getInstance();
        DevSetting.SkipLessons = false;
        for (var other = TutFlowsGroup.TUT_1_TAP; other <= TutFlowsGroup.TUT_15_PET; other += 10) game.tutFlowsGroup.GetTutorial(other)!.SetComplete(other != lesson);
        UIControlHUD.instance!.RefreshButtons();
        Equip(game, lesson);
        TGame.raiseEvent(new TriggerTutorialEvent(lesson));
    }

    /// <summary>What the lesson is about.</summary>
    private static void Equip(GameData game, int lesson)
    {
        switch (lesson)
        {
            case TutFlowsGroup.TUT_2_UPGRADE:
                game.currencyGroup.addCurrency(IDs.CURRENCY_GOLD, 1000);
                break;
            case TutFlowsGroup.TUT_14_EQUIP_HERO:
                game.heroesGroup.getHero(IDs.HERO_DRYAD)!.collectCard(1);
                break;
        }
    }
}
