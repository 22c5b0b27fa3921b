using System.Numerics;

namespace Varrow.Battle;

/// <summary>Short ways to show timed effects and numbers.</summary>
public static class FxUtils
{
    /// <summary>Added to the order of a unit for what it wears.</summary>
    internal const int MarkerDeviation = 100;

    /// <summary>Canvas units by which texts at one place lie apart.</summary>
    private const int TextSpread = 20;

    /// <summary>Hangs the marker of an effect that has just begun on its unit; it goes with the effect.</summary>
    public static void showFxOfEffect(DurationEffect pEffect, GameCharacterController pCharacter)
    {
        if (InGameFxManager.getInstance() is not { IsActive: true } manager) return;
        if (findMarker(manager, pEffect.getId(), pEffect.getEffectValue()) is not { } marker) return;
        marker.startFxAtTargetPosition(pCharacter, pCharacter.getCurrentZOrder(), -1, true, MarkerDeviation);
        pEffect.setFx(marker);
    }

    public static void showFxText<T>(string pText, Vector3 pPosition) where T : FxIngameText => showTextFx<T>(pText, pPosition);
    public static void showFxText<T>(BigNumberAlpha pNumber, Vector3 pPosition) where T : FxIngameText
    {
        if (InGameFxManager.getInstance() is { IsActive: true } manager) showTextFx<T>(manager.numbers.write(pNumber), pPosition);
    }

    public static void showTextFx<T>(string pText, Vector3 pPosition) where T : FxIngameText
    {
        if (InGameFxManager.getInstance() is not { IsActive: true, viewCamera: { } camera, canvasLayer: { } canvas } manager) return;
        if (manager.obtainFx<T>() is not { } text) return;
        text.showMessage(pText);
        var place = (camera.WorldToViewport(pPosition.AsVector2()) - new Vector2(0.5f)) * canvas.Size;
        text.Object.LocalPosition = new Vector3(place + new Vector2(MathUtils.random(-TextSpread, TextSpread), MathUtils.random(-TextSpread, TextSpread)), 0);
        text.free(FxIngameText.Seconds);
        manager.texts.add(text, canvas.Size / 2);
    }

    /// <summary>What shows a timed effect; null for one that is not shown.</summary>
    /// <param name="power">A positive one of the attack speed lengthens the time between attacks.</param>
    public static InGameFx? findMarker(InGameFxManager manager, int id, float power)
    {
        switch (id)
        {
            case ID.EFFECT_ATTACK_SPEED: return power < 0 ? manager.obtainFx<FxBuffSpeed>() : icon(FxIconBuff.DEBUFF_SPEED);
            case ID.EFFECT_MOVE_SPEED: return power > 0 ? manager.obtainFx<FxBuffSpeed>() : icon(FxIconBuff.DEBUFF_SPEED);
            case ID.EFFECT_HP_REGEN_PERCENTAGE or ID.EFFECT_HP_REGEN_QUANTITY: return manager.obtainFx<FxBuffRegen>();
            case ID.EFFECT_HP_BURN_PERCENTAGE or ID.EFFECT_HP_BURN_QUANTITY: return manager.obtainFx<FxDebuffBurn>();
            case ID.EFFECT_HP_POISON_PERCENTAGE or ID.EFFECT_HP_POISON_QUANTITY: return manager.obtainFx<FxDebuffPoison>();
            case ID.EFFECT_BUFF_DAMAGE: return icon(power > 0 ? FxIconBuff.BUFF_DMG : FxIconBuff.DEBUFF_DMG);
            case ID.EFFECT_ARMOR: return power > 0 ? manager.obtainFx<FxBuffArmor>() : icon(FxIconBuff.DEBUFF_ARMOR);
            case ID.EFFECT_STUN: return manager.obtainFx<FxDebuffStun>();
            case ID.EFFECT_SLEEP: return manager.obtainFx<FxDebuffSleep>();
            case ID.EFFECT_POWER_UP_DMG: return manager.obtainFx<FxPowerUpBuffDmg>()?.showFx(FxIconBuff.BUFF_DMG);
            case ID.EFFECT_POWER_UP_SHIELD: return manager.obtainFx<FxPowerUpBuffShield>();
            default: return null;
        }

        FxIconBuff? icon(int icon) => manager.obtainFx<FxIconBuff>()?.showFx(icon);
    }
}
