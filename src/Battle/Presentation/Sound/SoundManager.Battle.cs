/*
 * Turns a blow or a skill into a battle effect: the owner's type chooses the table in
 * BattleSounds, and PlaySFX pans the sound by its position. Nothing is looked up unless the
 * interface shows the battle.
 */
using System.Numerics;

namespace Varrow.Battle;

// Blows and shots
public sealed partial class SoundManager
{
    public void PlayCharacterAttackSFX(GameCharacterController pCharacter, AttackData pWeapon)
    {
        if (!ActiveBattleSound) return;
        var record = pCharacter.getData().getHeroData();
        var id = record.getHeroType() switch
        {
            HeroType.CHAR_HERO => BattleSounds.OfHeroAttack(record.getId(), pWeapon.isMelee()),
            HeroType.CHAR_MONSTER => BattleSounds.OfEnemyAttack(record.getId(), pWeapon.isMelee()),
            _ => BattleSounds.None,
        };
        if (id != BattleSounds.None) PlaySFX(id, true, false, pCharacter.Object.Position.AsVector2());
    }

    /// <summary>Passive skills are silent.</summary>
    public void PlaySkillSFX(SkillData pSkill, Vector3 pPosition)
    {
        if (!ActiveBattleSound || pSkill.GetOwner() is not { } owner) return;
        // Only monsters use the enemy table; every other owner type falls to the hero table, where
        // a slot outside 0 to 2 gives None.
        var id = owner.getHeroType() == HeroType.CHAR_MONSTER
            ? BattleSounds.OfEnemySkill(owner.getId())
            : BattleSounds.OfHeroSkill(owner.getId(), pSkill.baseData.skillSlot);
        if (id != BattleSounds.None) PlaySFX(id, true, false, pPosition.AsVector2());
    }
}
