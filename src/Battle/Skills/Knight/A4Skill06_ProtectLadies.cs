/*
 * Reacts to hits on others: when a lady of the knight's side is struck close to him, the opponents
 * fighting her are turned on him, and A4Skill08_Gallantry then heals him.
 */
namespace Varrow.Battle;

/// <summary>Who hurts a lady near the knight has to deal with him.</summary>
public sealed class A4Skill06_ProtectLadies : BasePassiveSkillBehavior
{
    private const float SecondsOfGallantry = 3;

    public override void onGameCharacterGetHitListener(GameCharacterGetHit pEvent)
    {
        var lady = pEvent.character;
        // She must be alive, on his side and not the knight himself.
        if (lady == mCharacter || !lady.getCharacterState().isAlive() || lady.getCharacterType() != mCharacter.getCharacterType() || lady.getData().getSex() != HeroSex.FEMALE) return;
        if (!lady.IsWithin(place, 2 * GetAttributeValue(IDs.ATT_SKILL_PROTECT_ALLIES_AOE))) return;
        var isAnyoneDrawn = false;
        foreach (var enemy in lady.getOpponentArmy())
        {
            // Opponents busy with somebody else keep their target.
            if (!mCharacter.CanHit(enemy) || enemy.getAttackController().getCurrentEnemy() != lady) continue;
            enemy.getAttackController().setAttractTarget(mCharacter);
            isAnyoneDrawn = true;
        }
        // Runs once per event, however many were drawn, and not at all if none was.
        if (isAnyoneDrawn) mCharacter.getSkillController()!.getSkill<A4Skill08_Gallantry>()?.dealEffect(SecondsOfGallantry);
    }
}
