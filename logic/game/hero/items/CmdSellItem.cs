/*
 * Sells an item that is not equipped and pays its worth in coins, tokens and shards. Validate
 * refuses a bad index, then InternalMutate pays what CreateReward worked out, removes the item and
 * clears the loadout slots that pointed to it. Its power stones are given back or tracked as
 * destroyed, as the configuration says, before the sale is announced.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(3)]
[MessagePackObject]
public class CmdSellItem : ClientInitiatedPlayerCommand
{
    [Key(6)] public int ItemInstanceIdx { get; set; }

    /// <summary>The screen that sells, for whoever shows the sale.</summary>
    [IgnoreMember] public object UiSource { get; init; }

    protected override void Validate()
    {
        if (HeroItems.GetNonEquippedInstance(ItemInstanceIdx) == null) Refuse($"Invalid item instance index: {ItemInstanceIdx}");
    }

    protected override object InternalMutate()
    {
        // Held before RemoveAt, because the later steps still need the item and its index then
        // belongs to the next one.
        var ii = HeroItems.ItemInstances[ItemInstanceIdx];
        var reward = CreateReward(Dc, Sc, ii.ItemId, ii.GetRarity(), ii.Power);
        ConsumeReward(reward);
        HeroItems.ItemInstances.RemoveAt(ItemInstanceIdx);
        // Loadouts refer to items by Uid, so a slot left alone would name an item that is gone.
        foreach (var slot in Hero.Loadouts.Instances.SelectMany(loadout => loadout.ItemSlots))
            if (slot.ItemInstanceUid == ii.Uid) slot.ItemInstanceUid = null;
        if (!Dc.Resources.PowerStonesAreDestroyedWhenSellingItem) GiveStonesBack(ii, reward);
        else
            foreach (var stone in ii.PowerStoneSlots.Where(static stone => stone != ResourceType.NONE)) Track(() => TrackingEvent.CreatePowerStoneDestroyed(stone));

        var player = Player;
        Announce(() => Binder.EventBus.ItemSold(player, ii, reward, UiSource));
        return reward;
    }

    /// <summary>They are listed with the price, which has been paid by now.</summary>
    void GiveStonesBack(ItemInstance ii, Reward reward)
    {
        foreach (var stone in ii.PowerStoneSlots.Where(stone => stone != ResourceType.NONE))
        {
            GainResources(stone, 1);
            reward.Contents.Add(Entry(stone, 1));
        }
    }

    /// <summary>What an item is worth.</summary>
    public static Reward CreateReward(DynamicConfiguration dc, StaticConfiguration sc, string itemId, ItemRarity rarity, int power)
    {
        var config = dc.Items.GetItemRarityConfig(rarity);
        var shard = sc.ItemDatabase.GetItem(itemId).GetCompatibleShardType();
        List<RewardEntry> worth =
        [
            Entry(ResourceType.Coin, dc.Balance.CalculateStandardCoinValue(power, config.SellCoinRewardMultiplier)),
            Entry(ResourceType.Token, config.SellTokenValue),
            Entry(shard, shard == ResourceType.NONE ? 0 : dc.Balance.CalculateStandardShardValue(power, config.SellShardRewardMultiplier)),
        ];
        // Amounts below 1 are left out, which also drops the shard entry when the item has no
        // shard type and its amount is 0.
        return new() { Source = RewardSourceType.SellItem, Contents = worth.FindAll(entry => entry.Amount >= 1) };
    }

    static RewardEntry Entry(ResourceType type, long amount) => new() { Category = RewardCategory.Resource, Id = type.ToString(), Amount = amount };
}
