namespace Varrow.Game;

/// <summary>Whom the dryad looks after first.</summary>
internal static class DryadCare
{
    /// <summary>Puts the weakest of the dryad's side first; the army stays in this order.</summary>
    public static List<GameCharacterController> SortAlliesByHealth(this GameCharacterController dryad)
    {
        var army = dryad.getMySideArmy();
        for (var i = 1; i < army.Count; i++)
        {
            var ally = army[i];
            var health = ally.getHealthController().getHpPercentage();
            var at = i;
            for (; at > 0 && army[at - 1].getHealthController().getHpPercentage() > health; at--) army[at] = army[at - 1];
            army[at] = ally;
        }
        return army;
    }
}
