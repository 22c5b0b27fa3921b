/*
 * Loads the kings from their sheet on construction and passes unlocking, prestige and level-ups on
 * to them. Each king is held twice as the same object, in mLeaderGroup for lookup by id and in
 * mLeaders for the order of the sheet.
 */
namespace Varrow.Rules;

/// <summary>All kings.</summary>
public sealed class LeaderGroup : DataGroup
{
    public const string FILE_PATH = "Data/Kings";

    private readonly DataGroup mLeaderGroup;
    private readonly List<LeaderData> mLeaders = [];

    public LeaderGroup(int pId) : base(pId)
    {
        mLeaderGroup = addData(new DataGroup(0));
        ParserUtils.parser<LeaderDefinition>(FILE_PATH, king => mLeaders.Add(mLeaderGroup.addData(new LeaderData(king.id, king))));
    }

    /// <summary>The live list, in the order of the sheet.</summary>
    public List<LeaderData> GetLeaders() => mLeaders;
    public List<LeaderData> GetUnlockedLeaders() => mLeaders.FindAll(king => king.isUnlocked());
    public LeaderData? GetLeader(int pId) => mLeaderGroup.getDataById<LeaderData>(pId);
    public void UnlockLeader(int pLeaderId) => GetLeader(pLeaderId)?.unlock();

    public LeaderGroup prestige()
    {
        foreach (var king in mLeaders) king.prestige();
        return this;
    }

    public LeaderGroup levelUpAllUnlockHeroToLevel(int pLevel)
    {
        // The check is needed: a king counts as unlocked from level 1, so levelling a locked one
        // would unlock it.
        foreach (var king in mLeaders)
            if (king.isUnlocked()) king.levelUpTo(pLevel);
        return this;
    }
}
