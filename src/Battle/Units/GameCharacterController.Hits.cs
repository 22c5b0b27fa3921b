/*
 * Takes a unit through a hit, from the first check to its death and the gold it leaves. getHit
 * reflects damage, lets Defence weaken the rest, subtracts it and then branches to survival, the
 * king's fall or onDeath. Damage over time enters by the same way through lostHp. The bounty is
 * worked out first and kept in mBounty, so that it can be paid at once or later through
 * collectBounty or payOwedBounty.
 */
using System.Numerics;

namespace Varrow.Battle;

// Hits, death and bounty
public abstract partial class GameCharacterController
{
    /// <summary>
    /// Seconds until a unit without a death animation is freed, so that the delay stays above 0.
    /// </summary>
    private const float ShortestDeath = 0.001f;
    private const int MostGiftPieces = 15;

    private static readonly Vector3 GoldTextOffset = new(0.1f, 0, 0);

    /// <summary>
    /// Must be assigned before the first hit or armor query, since both go straight to it.
    /// </summary>
    private Defence mDefence = null!;

    /// <summary>What the unit was worth when it died or was charmed, until it has paid: another wave may have begun by then, or another mode.</summary>
    private RewardInfo? mBounty;

    /// <summary>Says the same after every hit.</summary>
    private GameCharacterGetHit? mGetHitEvent;

    /// <summary>
    /// getHit asks this twice, because a reflected blow in between can change the answer. While a
    /// skill is cast, the present figure decides, so a change of shape can change the result.
    /// </summary>
    public bool canReceiveDamage() =>
        mGameManager.isGameRunning() && !mInvincible && mCharacterReady && mInsideGameView
        && !(mProperties.isShield() && getCharacterType() == GameCharacterType.ALLIES)
        && mCharacterState.getCurrentState() switch
        {
            CHARACTER_STATE.DIE or CHARACTER_STATE.RETREAT or CHARACTER_STATE.WIN => false,
            CHARACTER_STATE.SKILL => mCharacterInfo!.canReceiveDamageOnSkill,
            _ => true,
        };

    /// <summary>The unit answers the attacker before it defends itself.</summary>
    public virtual void getHit(AttackInfo pInfo, bool pIgnoreEvasion)
    {
        if (!canReceiveDamage())
        {
            // The skills hear even of a refused hit. Their flag is true for one evaded, blocked or
            // softened, and false for one refused or landed in full.
            mSkillController?.onGetHit(pInfo, false);
            return;
        }
        var killer = pInfo.killer;
        mAttackController.setHighPiorityTarget(killer);
        var blow = pInfo;
        // The side is the present one, so a charmed enemy takes no artifact bonus from skills.
        if (pInfo.fromSkill && getCharacterType() == GameCharacterType.ENEMY)
            blow.damage = LogicGeneral.calcBuffValue(pInfo.damage, GameData.getInstance().CurrentGameMode().getArtifactValue(IDs.ATT_ARTIFACT_HERO_SKILL_DAMAGE));

        // Reflection is reckoned from the blow before evasion, block and armor, so even an evaded
        // hit is sent back. A reflected hit is not reflected again, or two such units would strike
        // each other without end.
        if (killer != null && !pInfo.reflected && mDefence.calcReflectDamage(blow.damage) is { } reflected)
        {
            killer.getHit(new AttackInfo { killer = this, damage = reflected, reflected = true }, false);
            if (!canReceiveDamage()) return;        // the attacker's answer was too much
        }

        // Without an attacker, the hit counts as physical and is measured against armor.
        var (outcome, damage) = mDefence.takeHit(blow, killer?.getData().getAttackType() ?? IDs.ATK_TYPE_PHYSIC, pIgnoreEvasion);
        if (outcome is HitOutcome.Evaded or HitOutcome.Blocked)
        {
            showDamageText(Localization.Get(outcome == HitOutcome.Evaded ? Localization.ID.MISS : Localization.ID.BLOCK), calcDmgTextPosition());
            mSkillController?.onGetHit(pInfo, true);
            return;
        }

        if (pInfo.crit)
        {
            showCritDamageText(damage, calcDmgTextPosition());
            if (killer?.getCharacterType() == GameCharacterType.ALLIES) TGame.raiseEvent(new DoCritHitEvent(killer.getData().getId()));
        }
        else showDamageText(damage, calcDmgTextPosition());

        var isHeavy = mHealthController.subtractHp(damage);
        mSkillController?.onGetHit(pInfo, outcome == HitOutcome.Softened);
        // Hit points are checked only after the skills have heard of the hit, so what they do to
        // them still counts. The king is sorted out before onDeath, which would owe a bounty and
        // set DIE.
        if (!mHealthController.isOutOfHp()) onHitSurvived(pInfo, isHeavy);
        else if (getMyTower() == this) onKingFallen();
        else onDeath(killer);
    }

    /// <summary>A hit that cannot be evaded, of damage over time.</summary>
    public void lostHp(GameCharacterController? pKiller, BigNumberAlpha pHp) => getHit(new AttackInfo { killer = pKiller, damage = pHp }, true);

    public float getArmor() => mDefence.getArmor();
    public float getResistance() => mDefence.getResistance();

    /// <summary>Where the unit's next number rises.</summary>
    public virtual Vector3 calcDmgTextPosition() =>
        getFigurePosition() + new Vector3(MathUtils.random(-0.2f, 0.2f), mCharacterInfo!.touchRect.Size.Y + MathUtils.random(0.1f, 0.2f), 0);

    public virtual void blinkRed()
    {
        if (Object.IsActive && mCharacterInfo!.blinkRedOnGetHit) mAnimationController.blink();
    }

    public void onDeath(GameCharacterController? pKiller)
    {
        // A unit already dying or back in its pool does not die or pay twice.
        if (!mCharacterState.isAlive()) return;
        if (mCharacterInfo != mDefaultCharacterInfo)
            InGameFxManager.getInstance()?.obtainFx<FxPigDie>()?.startFx(getFigurePosition(), getCurrentZOrder() + 10, 0.5f);
        // Has to come before endFight, which clears the effects, and with them the charm that
        // getCharacterType reads.
        if (getCharacterType() == mCharacterType) oweBounty();      // the charmed do already
        mStaysOnField = true;
        endFight();
        mStaysOnField = false;
        mCharacterState.setCurrentState(CHARACTER_STATE.DIE);
        var seconds = mAnimationController.getAnimationSecondDuration(AnimCfg.ANIM_DIE);
        mSecondsDelayToFree = seconds > 0 ? seconds : ShortestDeath;
        blinkRed();
        // A figure that collects by hand leaves mBounty standing until collectBounty or
        // payOwedBounty is called.
        if (!mCharacterInfo!.manualCollectBounty) collectBounty();
        TGame.raiseEvent(new GameCharacterDeath(this));
        onKilled(pKiller);
        SoundManager.instance.PlaySFX(SoundIDs.SOUND_BATTLE_GENERAL_DEATH, true, false, Object.Position.AsVector2());
    }

    /// <summary>Drops the unit's gold, and at times a boss's gift.</summary>
    public void collectBounty()
    {
        // The unit's own record, not that of a shape it wears, decides on coins and gift.
        var record = mCharacterData!.getHeroData();
        var mode = GameData.getInstance().CurrentGameMode();
        var from = new Vector3(getFigureCenter(), 0);
        if (mBounty is { } bounty)
        {
            // Cleared before it is thrown up, so a second call finds no gold to pay.
            mBounty = null;
            GiftManager.instance.ThrowUp(bounty, from, record.getBountyCoinQuantity());
            showGoldText("+" + bounty.bigAmount!.Value.GetKKKString(), from);
        }
        if (!mCharacterData.isBoss()) return;
        var chance = LogicGeneral.calcBuffValue(Constants.BOSS_GIFT_DROP_CHANCE, mode.getArtifactValue(IDs.ATT_ARTIFACT_BOSS_DROP_CHANCE));
        // The gift does not depend on mBounty: a boss without gold still rolls for one. A failed
        // roll or an empty draw ends it here.
        if (!roll(chance) || GameData.getInstance().giftGroup.RandomizeBountyGift() is not { } gift) return;
        var reward = new RewardInfo(gift.baseData);
        // A gift of 40 flies up in 15 pieces, one of 3 in 3.
        GiftManager.instance.ThrowUp(reward, from, Math.Min(reward.amount, MostGiftPieces));
    }

    /// <summary>From now on the player gets the unit's gold, whatever becomes of it.</summary>
    public void oweBounty() => mBounty = calcBounty();

    /// <summary>Whoever bursts into gold or is charmed has to do it now at the latest: the field is cleared, or the run ends.</summary>
    public void payOwedBounty()
    {
        // Without this check, a boss that has already paid would roll for its gift again.
        if (mBounty != null) collectBounty();
    }

    public void showDamageText(string pMessage, Vector3 pPosition) => FxUtils.showFxText<FxTextNormalDamage>(pMessage, pPosition);
    public void showDamageText(BigNumberAlpha pDamage, Vector3 pPosition) => FxUtils.showFxText<FxTextNormalDamage>(pDamage, pPosition);
    public void showCritDamageText(BigNumberAlpha pDamage, Vector3 pPosition) => FxUtils.showFxText<FxTextCritDamage>(pDamage, pPosition);
    public void showGoldText(string pMessage, Vector3 pPosition) => FxUtils.showFxText<FxTextGold>(pMessage, pPosition + GoldTextOffset);
    public void showHpText(BigNumberAlpha pDamage, Vector3 pPosition) => FxUtils.showFxText<FxTextHp>(pDamage, pPosition);

    private RewardInfo? calcBounty()
    {
        // The wave is read at this moment, which is why the result is stored. No gold, or an
        // amount of zero, gives null, and nothing is owed.
        if (mCharacterData!.getHeroData().getBounty(mGameManager.getCurrentEnemyWave()) is not { } gold || !gold.HasValue()) return null;
        var boost = mProperties.getBoostGoldDrop();
        // Only a boost above 1 counts: 100 gold at 1.5 becomes 150, and at 0.5 it stays 100.
        return new RewardInfo(IDs.REWARD_TYPE_CURRENCY, GameData.getInstance().CurrentGameMode().getBaseCurrencyId(), boost > 1 ? gold * boost : gold, 0);
    }

    private static bool roll(float chance) => MathUtils.randomChance(chance, 100);

    private void onHitSurvived(AttackInfo info, bool isHeavy)
    {
        // Both chances are percentages and share one roll: 10 from the attacker's effects and 15
        // from the hit make 25.
        var stunChance = (info.killer?.effectValue(ID.EFFECT_STUN_CHANCE) ?? 0) + info.GetAttribuleValue(ID.ATK_ATT_STUN_CHANCE);
        // The source is the struck unit itself, so stuns by different attackers count as one
        // effect, which starts anew. A duration of 0 is refused by addEffect.
        if (roll(stunChance)) addEffect(this, ID.EFFECT_STUN, info.GetAttribuleValue(ID.ATK_ATT_STUN_DURATION), 1);
        info.hitTargetAction?.Invoke(this);
        // The state is read after the stun and the hit's own action, so a unit that they have just
        // blocked only blinks. Otherwise it is held for as long as its flinch lasts.
        if (isHeavy && mCharacterState.getCurrentState() is CHARACTER_STATE.IDLE or CHARACTER_STATE.MOVE)
        {
            var seconds = mAnimationController.onGetHit();
            if (seconds > 0)
            {
                blinkRed();
                onBlocked(seconds);
            }
        }
        else blinkRed();
        // The hit's own action may have killed the unit, and the event is for survivors.
        if (mCharacterState.isAlive()) TGame.raiseEvent(mGetHitEvent ??= new GameCharacterGetHit(this));
    }

    /// <summary>The king neither dies nor pays: the battle is lost.</summary>
    private void onKingFallen()
    {
        endFight();
        TGame.raiseEvent(new KingFallenEvent());
        mGameManager.onTowerDestroy(GameCharacterType.ALLIES);
    }

    /// <summary>
    /// Leaves the state alone: onDeath sets DIE afterwards, while the king keeps the state he has.
    /// </summary>
    private void endFight()
    {
        clearAllFx();
        mSkillController?.onDeath();
        mAttackController.resetGame();
        mMovementController.stopMoving();
    }
}
