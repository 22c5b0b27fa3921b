/*
 * Names the kinds of goals; Achievement is zero and so the default.
 */
namespace Varrow.Game;

public enum ChallengeType { Achievement = 0, DailyQuest = 1, Milestone = 2 }
