namespace Varrow.Battle;

/// <summary>Whom the dryad looks after first.</summary>
internal static class DryadCare
{
    /// <summary>Puts the weakest of the dryad's side first; the army stays in this order.</summary>
    public static List<GameCharacterController> SortAlliesByHealth(this GameCharacterController dryad)
    {
        var army = dryad.getMySideArmy();
        army.SortAgain(static ally => ally.getHealthController().getHpPercentage());
        return army;
    }
}
