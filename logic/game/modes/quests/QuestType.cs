/*
 * Tells kinds of quest apart, with 0 for unspecified.
 */
namespace GameLogic;

public enum QuestType
{
    UNSPECIFIED = 0,
    CompleteCampaignNode = 1,
}
