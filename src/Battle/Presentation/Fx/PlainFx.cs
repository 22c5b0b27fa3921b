/*
 * Gives each effect a class of its own because InGameFxManager finds pools by exact type;
 * FxTemplates adds the picture and InGameFx does the rest. Two effects that shared a class would
 * have to share one template and one pool.
 */
namespace Varrow.Battle;

// Effects that are nothing but their picture.

public sealed class FxA1FairyDust : InGameFx;
public sealed class FxA1LivingArmor : InGameFx;
public sealed class FxA2AnimedShot : InGameFx;
public sealed class FxA2SniperHit : InGameFx;
public sealed class FxA3Charm : InGameFx;
public sealed class FxA5Roar : InGameFx;
public sealed class FxA7Smoke : InGameFx;

public sealed class FxBuffArmor : InGameFx;
public sealed class FxBuffRegen : InGameFx;
public sealed class FxBuffSpeed : InGameFx;
public sealed class FxDebuffBurn : InGameFx;
public sealed class FxDebuffPoison : InGameFx;
public sealed class FxDebuffSleep : InGameFx;
public sealed class FxDebuffStun : InGameFx;

public sealed class FxPowerUpBuffShield : InGameFx;
public sealed class FxPowerUpFreezeTimer : InGameFx;
public sealed class FxPowerUpSpeedUp : InGameFx;
