using System.Text;

namespace Varrow.Rules;

/// <summary>Everything that levels up: a saved level, and attributes whose values follow it.</summary>
public partial class UpgradableData : DataGroup
{
    public const int ID_LEVEL = 0;

    protected readonly IntegerData mLevel;

    /// <summary>Filled by the owner from its sheet; not saved.</summary>
    protected List<Attribute>? mAttributes;

    public UpgradableData(int id) : base(id) => mLevel = addData(new IntegerData(ID_LEVEL));

    /// <summary>The first attribute of that id; with the level check, the first that counts at this level.</summary>
    public virtual Attribute? GetAttribute(int pId, bool pCheckLevelCondition)
    {
        if (mAttributes == null) return null;
        foreach (var attribute in mAttributes)
            if (attribute.id == pId && (!pCheckLevelCondition || getLevel() >= attribute.unlock)) return attribute;
        return null;
    }

    /// <summary>At the current level; 0 without such an attribute.</summary>
    public virtual float GetAttributeValue(int pId, bool pCheckLevelCondition) => GetAttribute(pId, pCheckLevelCondition)?.GetValue(getLevel()) ?? 0;
    public virtual List<Attribute> getAttributes() => mAttributes ??= [];

    /// <summary>One line for each bonus at the current level.</summary>
    public virtual string GetBonusDescription(bool pCheckLevelCondition, bool pShowIncrease) => describe(getLevel(), pCheckLevelCondition, pShowIncrease);

    /// <summary>One line for each bonus that counts at a level.</summary>
    public virtual string GetBonusDescription(int pLevel, bool pShowIncrease) => describe(pLevel, true, pShowIncrease);

    public virtual int getLevel() => mLevel.getValue();

    public virtual void setLevel(int pLevel)
    {
        mLevel.setValue(pLevel);
        refreshAttributes();
        save();
    }

    public virtual bool levelUp()
    {
        levelUpTo(getLevel() + 1);
        return true;
    }

    /// <summary>Saves the level alone and refreshes nothing.</summary>
    public virtual void levelUpTo(int pLevel)
    {
        mLevel.setValue(pLevel);
        mLevel.save();
    }

    /// <summary>Recomputes what depends on the level.</summary>
    public virtual void refreshAttributes() { }

    public override void postLoad()
    {
        base.postLoad();
        setLevel(getLevel());
    }

    private string describe(int pLevel, bool pCheckLevelCondition, bool pShowIncrease)
    {
        var text = new StringBuilder();
        foreach (var attribute in getAttributes())
        {
            if (pCheckLevelCondition && pLevel < attribute.unlock) continue;
            text.Append(attribute.GetLocalizedBonusDesc(pLevel, false));
            if (pShowIncrease && attribute.increase != 0) text.Append(attribute.increase > 0 ? "(+" : "(").Append(NumberText.Of(attribute.increase)).Append(')');
            text.Append('\n');
        }
        return text.ToString();
    }
}
