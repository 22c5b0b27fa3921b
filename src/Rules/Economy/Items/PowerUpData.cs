namespace Varrow.Rules;

/// <summary>
/// An effect on the battle for as long as its time runs. The shop's own one is the master, which unlocks; the battle of a
/// mode uses and saves a copy.
/// </summary>
public sealed class PowerUpData : ConsumableItemData, IComparable<PowerUpData>
{
    private const int ID_UNLOCKED = 11, ID_SECONDS_REMAIN = 12;

    private readonly BoolData mUnlocked;
    private readonly FloatData mSecondsRemain;
    private readonly List<Attribute> mAttributes;
    private readonly LocalizationGetter mLocalizedName;
    private readonly LocalizationGetter mLocalizedDesc;
    private PowerUpEffect? mEffect;
    private bool mTimerIsRuning;

    public PowerUpData(int pId, PowerUpDefinition pBaseData) : base(pId, pBaseData)
    {
        mUnlocked = addData(new BoolData(ID_UNLOCKED));
        mSecondsRemain = addData(new FloatData(ID_SECONDS_REMAIN));
        mAttributes = pBaseData.Attributes.ConvertAll(attribute => new Attribute(attribute.id, attribute.value));
        mLocalizedName = new LocalizationGetter("POWER_UP_NAME_" + NumberText.Of(pId), pBaseData.defaultName);
        mLocalizedDesc = new LocalizationGetter("POWER_UP_DESCRIPTION_" + NumberText.Of(pId));
    }

    public Action? onUnlocked { get; set; }

    /// <summary>Called after each use.</summary>
    public Action? onUsed { get; set; }
    public new PowerUpDefinition baseData => (PowerUpDefinition)base.baseData;
    public bool Unlocked => mUnlocked.getValue();

    /// <summary>The battle makes it; before the first one there is none.</summary>
    private PowerUpEffect? Effect => mEffect ??= IBattlefield.Current?.CreateEffect(this);

    /// <summary>In battle time.</summary>
    public float SecondsRemain { get => mSecondsRemain.getValue(); set => mSecondsRemain.setValue(value); }

    /// <summary>Seconds that one use adds.</summary>
    public float duration => GetAttributeValue(IDs.ATT_POWER_UPS_DURATION);
    public float GetDuration() => duration;

    /// <summary>The same power-up, never used.</summary>
    public PowerUpData clone() => new(getId(), baseData);

    public bool IsRunning() => SecondsRemain > 0;
    public float GetAttributeValue(int pId) => mAttributes.Find(attribute => attribute.id == pId)?.value ?? 0;
    public string GetName() => mLocalizedName.Get();
    public string GetDescription() => mLocalizedDesc.Get();
    public int CompareTo(PowerUpData? other) => baseData.CompareTo(other?.baseData);

    public void Unlock(bool pSentEvent)
    {
        if (Unlocked) return;
        mUnlocked.setValue(true);
        onUnlocked.Raise();
        if (pSentEvent) TGame.raiseEvent(new UnlockPowerUpEvent(this));
    }

    public override bool CanBuyOrUse() => Unlocked && base.CanBuyOrUse();

    /// <summary>Artifacts raise the cap of two of them.</summary>
    public override int GetMaxBuyPerSesson()
    {
        var artifact = getId() switch
        {
            IDs.POWER_UPS_SPEED => IDs.ATT_ARTIFACT_POWER_UPS_SPEED_UP_LIMIT,
            IDs.POWER_UPS_GOLD_BAG => IDs.ATT_ARTIFACT_POWER_UPS_GOLDBAG_LIMIT,
            _ => IDs.ATT_NULL,
        };
        var bonus = artifact == IDs.ATT_NULL ? 0 : GameData.getInstance().CurrentGameMode().getArtifactValue(artifact);
        return (int)LogicGeneral.calcBuffValue((float)base.GetMaxBuyPerSesson(), bonus);
    }

    /// <summary>Puts one into the stock for its price. Real money is the store's business.</summary>
    public bool PurchaseNow()
    {
        if (IsMaxBuy() || !IsEnoughGemToPay() || !GameData.getInstance().currencyGroup.Pay(baseData.currencyId, Price)) return false;
        AddToStock(1);
        CountBuySession(1);
        CountBuy(1);
        return true;
    }

    public bool IsEnoughGemToPay() =>
        baseData.currencyId != IDs.CURRENCY_REAL && GameData.getInstance().currencyGroup.CanPay(baseData.currencyId, Price);

    /// <summary>Adds running time. The effect comes with the next frame of the battle.</summary>
    public void AddDuration(int pSeconds) => mSecondsRemain.addValue(pSeconds);

    /// <summary>One use: its time is added to what is left, and the effect begins anew.</summary>
    public override List<RewardInfo> ClamRewards()
    {
        mSecondsRemain.addValue(duration);
        OnStart();
        onUsed.Raise();
        FirebaseManager.LogEvent(AnalyticConstants.Of(AnalyticConstants.USE_POWER_UP, TrackName));
        return [new RewardInfo(IDs.REWARD_TYPE_POWER_UP_DURATION, getId(), (int)duration)];
    }

    /// <summary>One frame of the battle. A time that was left from before brings its effect back first.</summary>
    public void onManagedUpdated(float pSecondsElapsed)
    {
        if (!IsRunning()) return;
        if (!mTimerIsRuning) OnStart();
        mSecondsRemain.addValue(-(Effect?.Pass(pSecondsElapsed) ?? pSecondsElapsed));
        if (IsRunning()) return;
        mSecondsRemain.setValue(0);
        OnStop();
        mTimerIsRuning = false;
        save();
    }

    /// <summary>With its time kept, the effect comes back with the next frame of the mode.</summary>
    public void stopRunning(bool pClearTime)
    {
        if (!IsRunning()) return;
        mTimerIsRuning = false;
        OnStop();
        if (!pClearTime) return;
        mSecondsRemain.setValue(0);
        mSecondsRemain.save();
    }

    public void OnStart()
    {
        mTimerIsRuning = true;
        Effect?.Start();
        TGame.raiseEvent(new ActivePowerUpEvent(this));
    }

    public void OnStop() => Effect?.Stop();

    /// <summary>What the purchase screen shows as its strength.</summary>
    public float GetBuffPower() => Effect?.Power ?? 0;

    /// <summary>How long battle time lasts on the player's clock while these boots hurry it.</summary>
    public float GetSecondsInBoots(float pBattleSeconds) => pBattleSeconds * 100 / GetBuffPower();
}
