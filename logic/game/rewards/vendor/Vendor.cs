using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class Vendor
{
    [Key(0)] public long PreviousRefreshTimestamp { get; set; }
    [Key(1)] public int RunningId { get; set; }
    [Key(2)] public List<VendorShopCard> CurrentShopCards { get; set; } = [];
    [Key(3)] public int GoodieChestsClaimed { get; set; }
    [Key(4)] public int ViewCount { get; set; }
    [Key(5)] public long LastViewTimestamp { get; set; }
}
