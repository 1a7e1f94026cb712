/*
 * Names the occasions on which a player runs short; CmdBuyMissingResources carries one and tracks
 * it by name, so renaming a member changes the tracked text.
 */
namespace GameLogic;

public enum OutOfResourcesContext
{
    NONE = 0,
    BossChallenge = 1,
    CompleteCarnivalTask = 2,
    CraftItem = 3,
    EnterShardPortal = 4,
    EnterCoinPortal = 5,
    EnterSurvival = 6,
    ForgeEmpower = 7,
    ForgeRecharge = 8,
    ForgeRefine = 9,
    ForgeReroll = 10,
    PowerStoneUnsocketing = 11,
    Reforge = 12,
    ShopPurchase = 13,
    UniversalFeaturedLootTagging = 14,
    UnlockChest = 15,
    UpgradePet = 16,
    UpgradeSkill = 17,
    UpgradeTalent = 18,
    UpgradeTower = 19,
    UseLuckyCharm = 20,
}
