namespace Varrow.Game;

/// <summary>What the witch's two spells on an enemy share.</summary>
internal static class WitchSpell
{
    /// <summary>Whom her magic reaches; gold monsters are proof against it.</summary>
    public static bool CanBewitch(this GameCharacterController witch, GameCharacterController target)
    {
        var attack = witch.getAttackController();
        return target.getData().getId() != IDs.ENEMIES_99 && witch.CanHit(target)
            && attack.getMainAttackData() is { } weapon && attack.isTargetInAttackRange(weapon, target, true);
    }
}
