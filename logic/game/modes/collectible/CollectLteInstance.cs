/*
 * Holds the collecting event that a player is in, as it is saved with the player. It is built from
 * a template at the start and keeps its own values from then on, apart from the settings that
 * UpdateCollectSettings replaces. Times are compared in epoch seconds with a time the caller
 * passes in, and shop offers are addressed by their position in ShopOffers, so that list must keep
 * its order while the event runs.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class CollectLteInstance
{
    /// <summary>
    /// Gives the serializer a way to create the object before it fills in the keyed properties.
    /// </summary>
    public CollectLteInstance() { }

    public CollectLteInstance(CollectLteInstanceTemplate template)
    {
        CollectLteNumber = template.CollectNumber;
        UpdateCollectSettings(template);
        (HomeCardSprite, ShopSprite, InfoSprite, EndSprite) = (template.HomeCardSprite, template.ShopSprite, template.InfoSprite, template.EndSprite);
        (ItemAResourceType, ItemBResourceType) = (template.ItemAResourceType, template.ItemBResourceType);
        (Title, Subtitle) = (template.Title, template.Subtitle);
        (ItemADropRatePct, ItemBDropRatePct) = (template.ItemADropRatePct, template.ItemBDropRatePct);
        (ItemAConvertToGems, ItemBConvertToGems) = (template.ItemAConvertToGems, template.ItemBConvertToGems);
        // The list is taken over by reference, so purchases are counted on the very offer objects
        // the template holds.
        ShopOffers = template.ShopOffers;
    }

    [Key(0)] public long StartTimeEpoch { get; set; }
    [Key(1)] public long EndTimeEpoch { get; set; }
    [Key(2)] public int CollectLteNumber { get; set; }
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
    [Key(15)] public List<CollectLteShopOffer> ShopOffers { get; set; } = [];
    [Key(16)] public int CollectLteVersion { get; set; }

    public void UpdateCollectSettings(CollectLteInstanceTemplate template) =>
        (CollectLteVersion, StartTimeEpoch, EndTimeEpoch) = (template.CollectVersion, template.StartTimeEpoch, template.EndTimeEpoch);

    /// <summary>
    /// Gives -1 for an offer that is not in the list, which GetShopOfferAtIndex turns into null.
    /// Offers are compared by reference, so an equal copy is not found.
    /// </summary>
    public int GetIndexForShopOffer(CollectLteShopOffer offer) => ShopOffers.IndexOf(offer);
    public CollectLteShopOffer? GetShopOfferAtIndex(int idx) => idx >= 0 && idx < ShopOffers.Count ? ShopOffers[idx] : null;

    public string GetTitleLoca() => Title == null ? ConfigLoca.Lookup(ConfigCollectLte.DefaultTitle) : ConfigLoca.Lookup(Title);
    public string GetSubtitleLoca() => Subtitle == null ? ConfigLoca.Lookup(ConfigCollectLte.DefaultSubtitle) : ConfigLoca.Lookup(Subtitle);

    /// <summary>In its last second it has not ended yet.</summary>
    public bool HasEnded(long now) => EndTimeEpoch < now;
    /// <summary>
    /// With an end at 100 this gives 1 at 99 and 0 at 100, although HasEnded turns true only at
    /// 101.
    /// </summary>
    public long GetSecondsRemaining(long now) => Math.Max(EndTimeEpoch - now, 0);
}
