using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class Preferences
{
    [Key(0)] public bool TorvaneModeDisabled { get; set; }
    [Key(1)] public HashSet<ItemRarity> ItemAutoSellEnabled { get; set; } = [];
    [Key(2)] public HashSet<ItemRarity> ItemAutoSellMintEnabled { get; set; } = [];

    /// <summary>Only what drops in dungeons is sold at once; nobody loses what he bought.</summary>
    public bool IsItemAutoSellEnabled(DynamicConfiguration dc, Reward reward, ItemRarity rarity, bool isMint) =>
        dc.KillSwitches.ItemAutoSellEnabled && reward.Source is RewardSourceType.BossEncounter or RewardSourceType.AutoWin
        && (isMint ? ItemAutoSellMintEnabled : ItemAutoSellEnabled).Contains(rarity);
}
