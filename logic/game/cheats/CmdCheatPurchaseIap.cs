/*
 * Picks the goods by the type of the product and books them through the mutations for received
 * purchases. A null product, another type, or a multi entry without blueprints gives nothing.
 */
using MessagePack;

namespace GameLogic;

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
            // The bundle's amount is wrapped in a single blueprint, so that gems take the same way
            // through Grant as other goods.
            case IapGemBundle bundle: Grant([new RewardBlueprintFixedResource { ResourceType = ShopCardConfigResourceType.Gem, Amount = bundle.Amount }]); break;
            case IapCarnivalRewardPass: SiCmdReceiveCarnivalRewardPass.Mutate(Player, null); break;
        }
        return null;
    }

    void Grant(List<RewardBlueprint> blueprints) =>
        SiCmdReceiveIapPurchaseRewards.Mutate(blueprints, Product.QuorvProductId, Player, Dc, Sc, m_cc.RealtimeConfig, m_random, Timestamp);
}
