using MessagePack;

namespace GameLogic;

/// <summary>The shop's table of cards, laid out anew a few times a day.</summary>
[MessagePackObject]
public class Vendor
{
    /// <summary>After this lesson the player knows the shop.</summary>
    public const string UnlockTutorial = "T120A";

    [Key(0)] public long PreviousRefreshTimestamp { get; set; }

    /// <summary>Of the cards that lie there now. Whoever buys names it, so that no card is bought that has just changed.</summary>
    [Key(1)] public int RunningId { get; set; }

    /// <summary>In the order of their slots; null where a card was taken away.</summary>
    [Key(2)] public List<VendorShopCard> CurrentShopCards { get; set; } = [];
    [Key(3)] public int GoodieChestsClaimed { get; set; }
    [Key(4)] public int ViewCount { get; set; }
    [Key(5)] public long LastViewTimestamp { get; set; }

    public VendorShopCard? TryGetVendorCard(int refreshId, int slotIndex) =>
        refreshId == RunningId ? CurrentShopCards.Find(card => card?.CardSlot == slotIndex) : null;

    public long SecondsUntilRefresh(long timeNow, DynamicConfiguration dc) => Math.Max(PreviousRefreshTimestamp + dc.Shop.VendorRefreshInterval - timeNow, 0);
    public bool CanRefresh(long timeNow, DynamicConfiguration dc) => SecondsUntilRefresh(timeNow, dc) == 0;
    public bool IsCardFullyPurchased(int idx) => CurrentShopCards.ElementAtOrDefault(idx) is { } card && card.IsFullyPurchased();

    /// <summary>Whether a free chest waits for a player who knows the shop.</summary>
    public bool ShouldNotifyGoodieChest(Player player) =>
        player.Tutorials.CompletedTutorials.Contains(UnlockTutorial) && CurrentShopCards is [{ ShopPaymentMethod: ShopPaymentType.Free } card, ..] && !card.IsFullyPurchased();
}
