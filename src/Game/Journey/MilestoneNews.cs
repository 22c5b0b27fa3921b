/*
 * Turns a reward into a headline and a sentence for the milestone popup, and tells whether it
 * opens something new. Of picks the texts by the reward's type; whatever has no case of its own
 * gets its plain reward text and no sentence.
 */
namespace Varrow.Game;

/// <summary>What a reward opens, in capitals, and a sentence about it. What opens nothing has only its name.</summary>
/// <param name="IsOpening">False where only more comes of what is there already.</param>
public readonly record struct MilestoneNews(string Headline, string About, bool IsOpening = true)
{
    public static MilestoneNews Of(RewardInfo reward)
    {
        var data = GameData.getInstance();
        // A hero who is already unlocked fails the condition and falls to the last case, so he
        // counts as no opening. For a new hero the sentence is left empty while the normal game
        // has a free place.
        return reward.type switch
        {
            IDs.REWARD_TYPE_UNLOCK_FEATURE => new(Find("FEATURE_AVAILABLE_", reward.id), Find("FEATURE_ABOUT_", reward.id)),
            IDs.REWARD_TYPE_UNLOCK_POWERUP => new(Localization.Get(Localization.POWER_UP_AVAILABLE), reward.GetName()),
            IDs.REWARD_TYPE_UNLOCK_BUILDING => new(Name(Localization.NOW_AVAILABLE, Find("BUILDING_NAME_", reward.id)), Find("BUILDING_ABOUT_", reward.id)),
            IDs.REWARD_TYPE_HERO when data.heroesGroup.getHero(reward.id) is { } hero && !hero.isUnlocked() => new(Name(Localization.JOINS_YOU, hero.getName()), data.gamePlayGroup.GameModeManager.NormalGame.hasFreePlace() ? "" : Localization.Get(Localization.ID.HERO_ABOUT)),
            IDs.REWARD_TYPE_LEADER => new(Name(Localization.JOINS_YOU, data.leadersGroup.GetLeader(reward.id)?.getName() ?? ""), Localization.Get(Localization.ID.KING_ABOUT)),
            _ => new(RewardText.Of(reward), "", IsOpening: false),
        };
    }

    /// <summary>
    /// The key is put together from prefix and number: "BUILDING_NAME_" and 3 ask for
    /// BUILDING_NAME_3.
    /// </summary>
    private static string Find(string key, int id) => new LocalizationGetter(key + NumberText.Of(id)).Get();
    private static string Name(int text, string name) => Utils.formatString(Localization.Get(text), name).ToUpperInvariant();
}
