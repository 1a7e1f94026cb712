/*
 * Plans a collecting event before it becomes a template for players. It keeps the same content as
 * CollectLteInstanceTemplate, with a TemplateKey in addition that Generate does not pass on.
 * CreateDefaultCollectLteTemplate fills it from ConfigCollectLte and adds four shop offers;
 * OfflineServer then overwrites the number, the titles, the pictures and the item types.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class ScheduledCollectLteTemplate : ScheduledLteTemplate
{
    [Key(2)] public string TemplateKey { get; set; }
    [Key(3)] public SpriteAtlasEntry HomeCardSprite { get; set; }
    [Key(4)] public SpriteAtlasEntry ShopSprite { get; set; }
    [Key(5)] public SpriteAtlasEntry InfoSprite { get; set; }
    [Key(6)] public ResourceType ItemAResourceType { get; set; }
    [Key(7)] public ResourceType ItemBResourceType { get; set; }
    [Key(8)] public SpriteAtlasEntry EndSprite { get; set; }
    [Key(9)] public LocaField Title { get; set; }
    [Key(10)] public LocaField Subtitle { get; set; }
    [Key(11)] public int ItemADropRatePct { get; set; }
    [Key(12)] public int ItemBDropRatePct { get; set; }
    [Key(13)] public int ItemAConvertToGems { get; set; }
    [Key(14)] public int ItemBConvertToGems { get; set; }
    /// <summary>
    /// Each call of CreateDefaultCollectLteTemplate builds new offers. That matters because the
    /// same list travels on into the player's event, where purchases are counted: with shared
    /// offers, a new event would begin with the old counts.
    /// </summary>
    [Key(15)] public List<CollectLteShopOffer> ShopOffers { get; set; } = [];
    [Key(16)] public int CollectNumber { get; set; }
    [Key(17)] public int CollectVersion { get; set; }

    /// <summary>The event as it is when no server sends another.</summary>
    public static ScheduledCollectLteTemplate CreateDefaultCollectLteTemplate(long startTime, int durationSeconds) => new()
    {
        StartTimeEpoch = startTime,
        DurationSeconds = durationSeconds,
        TemplateKey = "Default",
        CollectNumber = ConfigCollectLte.StartNumber,
        Title = new() { PrimaryLocaKey = ConfigCollectLte.DefaultTitle },
        Subtitle = new() { PrimaryLocaKey = ConfigCollectLte.DefaultSubtitle },
        HomeCardSprite = ConfigCollectLte.DefaultHomeCardSprite,
        ShopSprite = ConfigCollectLte.DefaultShopSprite,
        InfoSprite = ConfigCollectLte.DefaultInfoSprite,
        EndSprite = ConfigCollectLte.DefaultEndSprite,
        ItemAResourceType = ConfigCollectLte.DefaultItemAResourceType,
        ItemBResourceType = ConfigCollectLte.DefaultItemBResourceType,
        ItemADropRatePct = ConfigCollectLte.DefaultItemADropRatePct,
        ItemBDropRatePct = ConfigCollectLte.DefaultItemBDropRatePct,
        ItemAConvertToGems = ConfigCollectLte.DefaultItemAConvertToGems,
        ItemBConvertToGems = ConfigCollectLte.DefaultItemBConvertToGems,
        ShopOffers =
        [
            Offer(10, Give.Chest(ChestType.Grande)), Offer(20, Give.Chest(ChestType.ItemCosmeticCollectLte)),
            Offer(50, Give.Resource(ShopCardConfigResourceType.PowerStone7, 1)), Offer(100, Give.Chest(ChestType.Luxury)),
        ],
    };

    /// <summary>
    /// One number sets both the cost and the limit. A price of 20 means 20 of item A, 200 of item B
    /// and 20 gems for each purchase, and at most 20 purchases. Item A and B have no type here,
    /// because the event decides which resources they are; the third price names its own.
    /// </summary>
    static CollectLteShopOffer Offer(int price, RewardBlueprint reward) => new()
    {
        ItemACostAmount = price,
        ItemBCostAmount = price * 10,
        ItemCCostType = ResourceType.Gem,
        ItemCCostAmount = price,
        StackSize = price,
        RewardBlueprint = reward,
    };
}
