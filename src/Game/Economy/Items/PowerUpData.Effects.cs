/*
 * Applies a power-up to the battle and takes it back. OnStart picks the case by id, sets values on
 * the shared GameProperties, shows effects and strengthens allies, then raises an event. OnStop
 * must run on the same object, since ally effects and spawn listeners are tied to it. The gold bag
 * and the skipped wave act once and have nothing to undo.
 */
using System.Numerics;

namespace Varrow.Game;

// What a power-up does to the battle, and how it shows.
public sealed partial class PowerUpData
{
    private const float IceBelowClock = 0.08f, PuffSeconds = 0.5f;

    public void OnStart()
    {
        mTimerIsRuning = true;
        var battle = GameProperties.getInstance();
        switch (getId())
        {
            case IDs.POWER_UPS_SPEED:
                // The base is 1, the normal speed that OnStop puts back.
                battle.setGameSpeed(LogicGeneral.calcBuffValue(1f, getBonusPercent()));
                if (showAnew<FxPowerUpSpeedUp>() is { } haste) haste.Object.LocalPosition = Vector3.Zero;
                break;
            case IDs.POWER_UPS_GOLD_BAG: openGoldBag(); break;
            case IDs.POWER_UPS_AUTO_TAP: battle.setAutoTap(true); break;
            case IDs.POWER_UPS_SKIP_WAVE: sendWaveAway(); break;
            case IDs.POWER_UPS_SHIELD:
                battle.setShield(true);
                // This reaches the allies already on the field; the listener below takes care of
                // those who come later.
                strengthenAllies(ID.EFFECT_POWER_UP_SHIELD);
                TGame.addListener<GameCharacterSpawn>(shieldOnCharacterSpawn);
                break;
            case IDs.POWER_UPS_GOLD_BOOST: battle.setBoostGoldDrop(2); break;
            case IDs.POWER_UPS_DAMAGE_BOOST:
                // The bonus is set before the allies are strengthened, because strengthen
                // refreshes their damage.
                battle.setBonusDamage(getDamageBoost());
                strengthenAllies(ID.EFFECT_POWER_UP_DMG);
                TGame.addListener<GameCharacterSpawn>(dmgOnCharacterSpawn);
                break;
            case IDs.POWER_UPS_FREEZE_TIME:
                // The freeze has a length of its own, which replaces the remaining time.
                mSecondsRemain.setValue(getFreezeSeconds());
                battle.setTimerBoost(0);
                // The clock is looked up first, so no ice is taken from the effects manager when
                // there is no place to put it.
                if (GameManager.instance?.gameTimerController is { } clock && showAnew<FxPowerUpFreezeTimer>() is { } ice)
                    ice.Object.Position = clock.Object.Position - new Vector3(0, IceBelowClock, 0);
                break;
            case IDs.POWER_UPS_DOUBLE_GOLD: battle.setBoostGoldDrop(LogicGeneral.calcBuffValue(1f, GetAttributeValue(IDs.ATT_POWER_UPS_GOLD_MULTIPLIER))); break;
            case IDs.POWER_UPS_FAST_COOLDOWN: battle.setUltimateSkillTimeBoost(GetAttributeValue(IDs.ATT_POWER_UPS_FAST_COOLDOWN)); break;
        }
        // Raised last, so listeners find the battle already changed.
        TGame.raiseEvent(new ActivePowerUpEvent(this));
    }

    /// <summary>
    /// Puts back the neutral values: 1 for speed, gold, timer and cooldown, 0 for bonus damage. A
    /// power-up that gets a lasting effect in OnStart needs its counterpart here.
    /// </summary>
    public void OnStop()
    {
        var battle = GameProperties.getInstance();
        switch (getId())
        {
            case IDs.POWER_UPS_SPEED:
                battle.setGameSpeed(1);
                InGameFxManager.getInstance()?.freeAll<FxPowerUpSpeedUp>();
                break;
            case IDs.POWER_UPS_AUTO_TAP: battle.setAutoTap(false); break;
            case IDs.POWER_UPS_SHIELD:
                battle.setShield(false);
                weakenAllies(ID.EFFECT_POWER_UP_SHIELD);
                // Two delegates for the same method on the same object are equal, so this matches
                // the one added in OnStart. A lambda written anew here would not.
                TGame.removeListener<GameCharacterSpawn>(shieldOnCharacterSpawn);
                break;
            case IDs.POWER_UPS_GOLD_BOOST or IDs.POWER_UPS_DOUBLE_GOLD: battle.setBoostGoldDrop(1); break;
            case IDs.POWER_UPS_DAMAGE_BOOST:
                battle.setBonusDamage(0);
                weakenAllies(ID.EFFECT_POWER_UP_DMG);
                TGame.removeListener<GameCharacterSpawn>(dmgOnCharacterSpawn);
                break;
            case IDs.POWER_UPS_FREEZE_TIME:
                battle.setTimerBoost(1);
                InGameFxManager.getInstance()?.freeAll<FxPowerUpFreezeTimer>();
                break;
            case IDs.POWER_UPS_FAST_COOLDOWN: battle.setUltimateSkillTimeBoost(1); break;
        }
    }

    public void shieldOnCharacterSpawn(GameCharacterSpawn pEvent) => onCharacterSpawn(pEvent, ID.EFFECT_POWER_UP_SHIELD);
    public void dmgOnCharacterSpawn(GameCharacterSpawn pEvent) => onCharacterSpawn(pEvent, ID.EFFECT_POWER_UP_DMG);

    private void onCharacterSpawn(GameCharacterSpawn pEvent, int pEffect)
    {
        // Enemies spawn through the same event and must get nothing, nor may an ally once the time
        // has run out.
        if (IsRunning() && pEvent.character.getCharacterType() == GameCharacterType.ALLIES) strengthen(pEvent.character, pEffect);
    }

    private void strengthenAllies(int pEffect)
    {
        foreach (var ally in allies()) strengthen(ally, pEffect);
    }

    private void strengthen(GameCharacterController pAlly, int pEffect)
    {
        // The power-up passes itself as the source, and weakenAllies names the same source to take
        // the effect off again.
        pAlly.addEffect(this, pEffect, SecondsRemain, 1);
        // Damage is worked out anew after the effect is added or removed; the shield doesn't touch
        // damage and skips this.
        if (pEffect == ID.EFFECT_POWER_UP_DMG) pAlly.refreshDamage(false);
    }

    private void weakenAllies(int pEffect)
    {
        foreach (var ally in allies())
        {
            ally.removeEffect(this, pEffect);
            if (pEffect == ID.EFFECT_POWER_UP_DMG) ally.refreshDamage(false);
        }
    }

    /// <summary>Never two of a kind, however often the power-up is used.</summary>
    private static T? showAnew<T>() where T : InGameFx
    {
        var effects = InGameFxManager.getInstance();
        // The old effects are freed before a new one is taken, or the new one would be freed with
        // them. Without a manager the result is null, which callers check.
        effects?.freeAll<T>();
        return effects?.obtainFx<T>();
    }

    /// <summary>A copy of the list, the king last.</summary>
    private static List<GameCharacterController> allies()
    {
        if (GameManager.instance is not { } battle) return [];
        List<GameCharacterController> all = [.. battle.getAliveTroops()];
        // The king may already be among the troops; the check keeps him from being strengthened
        // twice.
        if (battle.getMyTower(GameCharacterType.ALLIES) is { } king && !all.Contains(king)) all.Add(king);
        return all;
    }

    /// <summary>Instant: no time is left to run.</summary>
    private void openGoldBag()
    {
        // Set before the battle is looked up, so the time is cleared even when there is no battle.
        mSecondsRemain.setValue(0);
        if (GameManager.instance is not { } battle) return;
        // The bonus comes on top of the wave's full gold: a bonus of 50 asks for 150 percent.
        var gold = LogicGeneral.calcPercentage(battle.calcCurrentWaveGold(), 100 + getBonusPercent());
        GiftManager.instance.Drop(new RewardInfo(IDs.REWARD_TYPE_CURRENCY, CurrentMode.getBaseCurrencyId(), gold, 0), GoldBagPieces);
    }

    private static void sendWaveAway()
    {
        if (GameManager.instance is not { } battle) return;
        var enemies = battle.getAliveEnemies();
        // Goes from the end because freeing an enemy can shorten the list.
        for (var i = enemies.Count - 1; i >= 0; i--)
        {
            // One enemy's end may take others along. If the list shrinks from 5 to 2 after index
            // 4, then 3 and 2 are skipped and the loop goes on at 1. Enemies that allies can't
            // target stay.
            if (i >= enemies.Count || !enemies[i].canBeTarget(GameCharacterType.ALLIES)) continue;
            var enemy = enemies[i];
            // The puff needs the enemy's place and order, so it starts before the enemy is freed.
            InGameFxManager.getInstance()?.obtainFx<FxA1BulletHit>()?.startFxAtTargetPosition(enemy, enemy.getCurrentZOrder(), PuffSeconds, false, 0);
            enemy.freeCharacter();
        }
    }
}
