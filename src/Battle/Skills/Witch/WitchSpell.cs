namespace Varrow.Battle;

/// <summary>What the witch's two spells on an enemy share.</summary>
internal static class WitchSpell
{
    /// <summary>Whom her magic reaches; gold monsters are proof against it.</summary>
    public static bool CanBewitch(this GameCharacterController witch, GameCharacterController target) =>
        target.getData().getId() != IDs.ENEMIES_99 && witch.CanHit(target) && witch.getAttackController().IsInReach(target);
}
