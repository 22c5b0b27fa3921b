namespace Varrow.Rules;

/// <summary>
/// A king, the fighter whom the player commands. The level buys damage only; hit points follow the stage that is played.
/// </summary>
public sealed partial class LeaderData : UpgradableData, IHeroData
{
    private readonly LocalizationGetter mName;

    public Action? onSkinChanged;

    public LeaderData(int pId, LeaderDefinition pBaseData) : base(pId)
    {
        baseData = pBaseData;
        mName = new LocalizationGetter("LEADER_NAME_" + NumberText.Of(pId), pBaseData.name);
        foreach (var attribute in pBaseData.Attributes) getAttributes().Add(new Attribute(attribute.id, attribute.value));
        unlockFirst();
    }

    public LeaderDefinition baseData { get; }

    /// <summary>Level of the enemies on the stage that is played.</summary>
    public int Stage { get; private set; }
    public int World { get; private set; }
    public GameData gameData => GameData.getInstance();

    public bool isUnlocked() => getLevel() > 0;

    /// <summary>Stays also when the level is not being saved: a locked king's is never a temporary one.</summary>
    public void unlock()
    {
        if (isUnlocked()) return;
        var saves = mLevel.isInternalSaveEnable();
        mLevel.setInternalSaveEnable(true);
        setLevel(1);
        mLevel.setInternalSaveEnable(saves);
    }

    /// <summary>For the stage that begins. False when nothing changes.</summary>
    public bool setConfig(int pStage, int pWorld)
    {
        if (Stage == pStage && World == pWorld) return false;
        (Stage, World) = (pStage, pWorld);
        return true;
    }

    public override void postLoad()
    {
        base.postLoad();
        unlockFirst();
        CheckSkins();
    }

    public void prestige()
    {
        if (isUnlocked()) setLevel(1);
    }

    /// <summary>Pays nothing.</summary>
    public override void levelUpTo(int pLevel)
    {
        if (getLevel() >= pLevel) return;
        base.levelUpTo(pLevel);
        TGame.raiseEvent(new CharacterLevelUpEvent(this));
    }

    public string getName() => mName.Get();
    public int getRarity() => baseData.rarity;
    public int rank => 0;
    public int skillPoint => 0;
    public bool SpendSkillPoint(int number) => false;
    public HeroType getHeroType() => HeroType.CHAR_KING;
    public BigNumberAlpha? getBounty(WaveData? pWave) => null;
    public BigNumberAlpha? getBountyByLevel(int pLevel, WaveData? pWave) => null;
    public int getBountyCoinQuantity() => 1;
    public int getBigLevel(int pLevel) => LogicGeneral.getBigLevel(pLevel, Constants.HERO_LEVEL_UPGRADE_BREAK);

    /// <summary>Empty in modes without artifacts.</summary>
    public BuffData getArtifactBonus() => gameData.CurrentGameMode().getArtifactManager()?.getKingArtifactBonus() ?? BuffData.ZERO;

    /// <summary>The king's own value and what the pet at its side adds.</summary>
    public override float GetAttributeValue(int pAttribute, bool pCheckLevelCondition)
    {
        var total = base.GetAttributeValue(pAttribute, pCheckLevelCondition);
        if (GetPets() is { } pets)
            foreach (var pet in pets)
                if (pet.equiped) total += pet.GetAttributeValue(pAttribute, pCheckLevelCondition);
        return total;
    }

    public BigNumberAlpha getHP() => getHpByLevel(Stage);

    public BigNumberAlpha getHpByLevel(int pLevel) =>
        LogicGeneral.getValue(this, IDs.ATT_BASE_HP, pLevel, World, 0, 0, 0, Constants.KING_HP_GROWTH, Constants.KING_WORLD_HP_GROWTH);

    public BigNumberAlpha getDamage(bool isMelee) => getDamageByLevel(isMelee, getLevel());

    public BigNumberAlpha getDamageByLevel(bool isMelee, int pLevel) =>
        LogicGeneral.getValue(this, isMelee ? IDs.ATT_KING_ATTACK_DAMAGE : IDs.ATT_BASE_RANGED_ATTACK, pLevel, 1, 0, 0,
            Constants.KING_LEVEL_GROWTH, Constants.KING_UPGRADE_GROWTH, Constants.RANK_GROWTH);

    BigNumberAlpha? IHeroData.getLevelUpCost(int pLevel) => getLevelUpCost(pLevel);

    public BigNumberAlpha getLevelUpCost(int pLevel)
    {
        var cost = LogicGeneral.getValue(this, IDs.ATT_BASE_LEVEL_UP_COST, pLevel, 1, 0, 0, Constants.KING_LEVEL_COST_GROWTH, Constants.KING_UPGRADE_COST_GROWTH, 0);
        return LogicGeneral.calcBuffValue(cost, -getArtifactBonus().getAttribute(IDs.ATT_ARTIFACT_KING_UPGRADE_COST)).Round();
    }

    /// <summary>Null for a king without pets.</summary>
    public List<PetData>? GetPets() => gameData.petsGroup.GetPets(getId());

    /// <summary>One of them waits for the player: to be unlocked, or to be fed.</summary>
    public bool CanImprovePet() => isUnlocked() && gameData.petsGroup.Unlocked && GetPets()?.Exists(pet => pet.CanImprove()) == true;

    public void EquipPet(PetData pPet) => EquipPet(pPet.getId());

    /// <summary>The pet takes the place at the king's side; -1 leaves it empty.</summary>
    public void EquipPet(int pId)
    {
        if (GetPets() is { } pets)
            foreach (var pet in pets) pet.Equip(pet.getId() == pId);
        TGame.raiseEvent(new PetEquipChange(pId, this));
    }

    public PetData? getEquippedPet() => GetPets()?.Find(pet => pet.equiped);

    /// <summary>-1 for none.</summary>
    public int getEquippedPetId() => getEquippedPet()?.getId() ?? IDs.PET_NULL;
    public bool hasEquippedPet() => getEquippedPetId() >= 0;

    public List<SkinData>? GetSkins() => gameData.skinGroup.GetLeaderSkins(getId());

    /// <summary>Unlocks what is free, and sees to it that one skin is worn.</summary>
    public void CheckSkins() => GetSkins().Review(rank);

    /// <summary>Does not ask whether the skin is unlocked.</summary>
    public void EquipSkin(int pSkinId)
    {
        if (GetSkins().Wear(pSkinId)) onSkinChanged.Raise();
    }

    public SkinData? GetEquipedSkin() => GetSkins().Worn();
    public Sprite? GetIcon() => GetIcon(false);

    /// <param name="pOriginal">The first look, whatever is worn.</param>
    public Sprite? GetIcon(bool pOriginal) =>
        (pOriginal ? null : GetEquipedSkin())?.GetIcon() ?? GeneralSetting.instance.GetSkinIcon(SkinData.IconName(SkinType.LeaderSkin, getId()), SkinType.LeaderSkin);

    /// <summary>The first king is the player's from the start.</summary>
    private void unlockFirst()
    {
        if (getId() == IDs.LEADER_KING) unlock();
    }
}
