/*
 * Names where a reward came from and derives from that how it is handed over. Extension methods
 * sort the sources: some may exceed the resource cap, and each is consumed either via an
 * announcement or silently. A source that is added to the enum but to none of the lists is held to
 * the cap and consumed silently.
 */
namespace GameLogic;

/// <summary>
/// MessagePack writes enums as numbers by default, so a new source needs an unused number, and
/// existing numbers must stay as they are.
/// </summary>
public enum RewardSourceType
{
    /// <summary>
    /// Also the value of a source that was never set; RewardFactory passes it when its caller names
    /// none.
    /// </summary>
    UNSPECIFIED = 0,
    Afk = 1,
    BossEncounter = 2,
    Companion = 3,
    DungeonCompletion = 4,
    Gameplay = 5,
    RankUp = 6,
    Vendor = 7,
    IapPurchase = 8,
    GoodieChest = 9,
    Cheat = 10,
    Gacha = 11,
    Ad = 12,
    AdminTool = 13,
    Bounty = 14,
    AdDecline = 15,
    BadlandsMilestone = 16,
    Tournament = 17,
    DeveloperMessage = 18,
    TournamentMilestone = 19,
    Achievement = 20,
    GuildChest = 21,
    BossEncounter_Torvane = 22,
    BossEncounter_NoChest = 23,
    BossEncounter_NoChest_Torvane = 24,
    NodeFirstTimeCompletion = 25,
    ConquestMilestone = 26,
    SellItem = 27,
    StrongholdLeaderboard = 28,
    StrongholdTowerUpgradeMilestone = 29,
    RumbleMilestone = 30,
    Rumble = 31,
    OfferPurchase = 32,
    CarnivalTask = 33,
    VendorCarnival = 34,
    VendorConquest = 35,
    CarnivalEndReward = 36,
    LuckyCharmReclaimed = 37,
    ConquestWeeklyMilestone = 38,
    DoubleGoodieBox = 39,
    PromoCode = 40,
    SkipTutorial = 41,
    VendorCollectLte = 42,
    CollectLteEndReward = 43,
    ChallengeCombat = 44,
    BossSurvivalLeaderboard = 45,
    BossSurvivalMilestone = 46,
    BadlandsLeaderboard = 47,
    AutoWin = 48,
    Crafting = 49,
    Unlocking = 50,
}

/// <summary>
/// IsConsumedSilently is the plain negation of IsConsumedViaAnnouncement, so changing that list
/// moves a source between both groups at once.
/// </summary>
public static class RewardSourceTypeUtils
{
    /// <summary>What was paid for or promised is given in full.</summary>
    public static bool CanExceedResourceCap(this RewardSourceType source) => source
        is RewardSourceType.Vendor or RewardSourceType.IapPurchase or RewardSourceType.DeveloperMessage
        or RewardSourceType.OfferPurchase or RewardSourceType.LuckyCharmReclaimed or RewardSourceType.PromoCode;

    /// <summary>What the player is welcomed back with.</summary>
    public static bool IsConsumedViaAnnouncement(this RewardSourceType source) => source is RewardSourceType.Afk or RewardSourceType.Companion;

    /// <summary>Whether it may be given without a ceremony when the player comes back.</summary>
    public static bool IsConsumedSilently(this RewardSourceType source) => !source.IsConsumedViaAnnouncement();
}
