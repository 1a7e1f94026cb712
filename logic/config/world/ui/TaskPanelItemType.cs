/*
 * Tells the kinds of task panel items apart by fixed numbers.
 */
namespace View;

public enum TaskPanelItemType
{
    BossChallengeBounty = 0,
    MysteryBox = 1,
    NewTournament = 2,
    PlayerRankUp = 3,
    StashedRewards = 4,
    PellmarSpecialOffers = 5,
    PellmarStashChests = 6,
}
