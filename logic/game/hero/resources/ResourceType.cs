/*
 * Numbers the currencies and materials and maps them to the names used by shop cards. The numbers
 * carry meaning: some code tests ranges of them, takes the highest, or casts them to another enum,
 * so members cannot be renumbered or reordered freely.
 */
namespace GameLogic;

public enum ResourceType
{
    /// <summary>
    /// Also stands for an empty power stone socket and for a price that costs nothing.
    /// </summary>
    NONE = 0,
    Coin = 1,
    Gem = 2,
    Key = 3,
    Token = 4,
    Xp = 5,
    ShardFrost = 6,
    ShardFire = 7,
    ShardVoid = 8,
    ShardPhysical = 9,
    ShardRandom = 10,
    CompanionToken = 11,
    TournamentChip = 12,
    LegendaryVoucher = 13,
    EpicMark = 14,
    MintLeaf = 15,
    LuckyCharm = 16,
    PowerStone1 = 17,
    PowerStone2 = 18,
    PowerStone3 = 19,
    PowerStone4 = 20,
    PowerStone5 = 21,
    PowerStone6 = 22,
    PowerStone7 = 23,
    CarnivalTicket = 24,
    TowerCore = 25,
    StrongholdVoucher = 26,
    CollectLteItemAPrism = 27,
    CollectLteItemBSun = 28,
    CollectLteItemAPumpkin = 29,
    CollectLteItemBCorn = 30,
    /// <summary>
    /// Outside the run of the other stones, so range checks must name it separately. As the highest
    /// number it also wins when the highest owned stone is sought.
    /// </summary>
    PowerStone8 = 31,
    CollectLteItemASanta = 32,
    CollectLteItemBTree = 33,
    CollectLteItemAFlower = 34,
    CollectLteItemBHorseshoe = 35,
    CollectLteItemAAnniversary = 36,
    CollectLteItemBAnniversary = 37,
    CollectLteItemAJackLantern = 38,
    /// <summary>
    /// The upper end of the range that is cast below; a member with a higher number maps to NONE
    /// until that range is extended.
    /// </summary>
    CollectLteItemBBat = 39,
}

public static class ResourceTypeMethods
{
    /// <summary>The name under which shop cards know a resource. False for what they never offer.</summary>
    public static bool TryGetShopCardConfigResourceType(this ResourceType type, out ShopCardConfigResourceType result)
    {
        // The cast works only while both enums give the same number to each member from 12 to 39,
        // since C# does not check it. Lower numbers are mapped by name, and those not listed, such
        // as Xp and ShardRandom, end as NONE.
        result = type switch
        {
            ResourceType.Coin => ShopCardConfigResourceType.Coin,
            ResourceType.Gem => ShopCardConfigResourceType.Gem,
            ResourceType.Key => ShopCardConfigResourceType.Key,
            ResourceType.Token => ShopCardConfigResourceType.Token,
            ResourceType.ShardFrost => ShopCardConfigResourceType.ShardFrost,
            ResourceType.ShardFire => ShopCardConfigResourceType.ShardFire,
            ResourceType.ShardVoid => ShopCardConfigResourceType.ShardVoid,
            ResourceType.ShardPhysical => ShopCardConfigResourceType.ShardPhysical,
            >= ResourceType.TournamentChip and <= ResourceType.CollectLteItemBBat => (ShopCardConfigResourceType)type,
            _ => ShopCardConfigResourceType.NONE,
        };
        return result != ShopCardConfigResourceType.NONE;
    }
}
