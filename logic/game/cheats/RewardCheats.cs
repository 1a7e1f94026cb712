using MessagePack;

namespace GameLogic;

[UnionKey(1)]
[MessagePackObject]
public class CmdCheatGainResources : SyncedCheatCommand
{
    [Key(6)] public ResourceType ResourceType { get; set; }
    [Key(7)] public long Amount { get; set; }
}

[UnionKey(2)]
[MessagePackObject]
public class CmdCheatGainReward : SyncedCheatCommand
{
    [Key(6)] public Reward Reward { get; set; }
}

[UnionKey(21)]
[MessagePackObject]
public class CmdCheatGainChests : SyncedCheatCommand
{
    [Key(6)] public ChestType ChestType { get; set; }
    [Key(7)] public int Amount { get; set; }
}

/// <summary>Gives a product as if it had been bought. So one buys where there is no server.</summary>
[UnionKey(17)]
[MessagePackObject]
public class CmdCheatPurchaseIap : SyncedCheatCommand
{
    [Key(6)] public IapStoreProduct Product { get; set; }

    protected override object InternalMutate()
    {
        switch (Product)
        {
            case IapMultiEntry { RewardBlueprints: { } blueprints }: Grant(blueprints); break;
            case IapGemBundle bundle: Grant([new RewardBlueprintFixedResource { ResourceType = ShopCardConfigResourceType.Gem, Amount = bundle.Amount }]); break;
            case IapCarnivalRewardPass: SiCmdReceiveCarnivalRewardPass.Mutate(Player, null); break;
        }
        return null;
    }

    void Grant(List<RewardBlueprint> blueprints) =>
        SiCmdReceiveIapPurchaseRewards.Mutate(blueprints, Product.QuorvProductId, Player, Dc, Sc, m_cc.RealtimeConfig, m_random, Timestamp);
}

[UnionKey(7)]
[MessagePackObject]
public class CmdCheatRefreshVendor : SyncedCheatCommand;

[UnionKey(20)]
[MessagePackObject]
public class CmdCheatActivateAdPlacement : SyncedCheatCommand
{
    [Key(6)] public AdPlacement Placement { get; set; }
}

[UnionKey(12)]
[MessagePackObject]
public class CmdCheatClaimAdRewards : SyncedCheatCommand
{
    [Key(6)] public AdPlacement Placement { get; set; }
}

[UnionKey(26)]
[MessagePackObject]
public class CmdCheatGenerateDeveloperMessages : SyncedCheatCommand
{
    [Key(6)] public int Amount { get; set; }
}
