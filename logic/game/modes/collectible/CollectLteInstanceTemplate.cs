/*
 * Describes a collecting event in the form in which start and update commands carry it. Generate
 * makes it from a schedule, and CollectLteInstance then copies it into the player's event. A
 * property that is added for the event therefore has to be passed on in both places, or it is lost
 * on the way.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(5)]
[MessagePackObject]
public class CollectLteInstanceTemplate : LteInstanceTemplate
{
    /// <summary>
    /// Keys 3 to 15 stand for the same properties as in CollectLteInstance, but key 16 is the
    /// number here and the version there, so the serialized forms cannot be exchanged.
    /// </summary>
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
    /// Generate passes the schedule's list on without copying it, and the instance does the same,
    /// so one list can serve all three objects.
    /// </summary>
    [Key(15)] public List<CollectLteShopOffer> ShopOffers { get; set; } = [];
    [Key(16)] public int CollectNumber { get; set; }
    [Key(17)] public int CollectVersion { get; set; }

    /// <summary>The number stands in both places: availability is asked by one, the player's event takes the other.</summary>
    public static CollectLteInstanceTemplate Generate(ScheduledCollectLteTemplate schedule) => new()
    {
        EventNumber = schedule.CollectNumber,
        CollectNumber = schedule.CollectNumber,
        StartTimeEpoch = schedule.StartTimeEpoch,
        EndTimeEpoch = schedule.EndTimeEpoch,
        HomeCardSprite = schedule.HomeCardSprite,
        ShopSprite = schedule.ShopSprite,
        InfoSprite = schedule.InfoSprite,
        ItemAResourceType = schedule.ItemAResourceType,
        ItemBResourceType = schedule.ItemBResourceType,
        EndSprite = schedule.EndSprite,
        Title = schedule.Title,
        Subtitle = schedule.Subtitle,
        ItemADropRatePct = schedule.ItemADropRatePct,
        ItemBDropRatePct = schedule.ItemBDropRatePct,
        ItemAConvertToGems = schedule.ItemAConvertToGems,
        ItemBConvertToGems = schedule.ItemBConvertToGems,
        ShopOffers = schedule.ShopOffers,
        CollectVersion = schedule.CollectVersion,
    };
}
