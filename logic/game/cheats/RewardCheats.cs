/*
 * Changes a player's resources, rewards, vendor and ads directly by cheat commands that run on
 * client and server alike. For each, ValidateBase in SyncedCheatCommand demands that cheats are
 * enabled, or that the command replaces the server while offline play is selected; only
 * CmdCheatPurchaseIap here does the latter. InternalMutate then changes Player, and its result is
 * null except when an ad reward is claimed. The two ad commands belong together: one puts a rolled
 * reward into PreparedAdRewards, the other takes it out.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(1)]
[MessagePackObject]
public class CmdCheatGainResources : SyncedCheatCommand
{
    [Key(6)] public ResourceType ResourceType { get; set; }
    [Key(7)] public long Amount { get; set; }

    /// <summary>Where the gain is seen to come from, and whether the caller shows it. Neither leaves this machine.</summary>
    public Vector3? WorldPos { get; set; }
    public bool Visualized { get; set; }

    protected override object InternalMutate()
    {
        // LoseResources takes the change with its sign, so an Amount of -50 is passed on as -50,
        // not 50. Zero goes that way too.
        if (Amount > 0) GainResources(ResourceType, Amount, RewardSourceType.Cheat, Visualized, WorldPos);
        else LoseResources(ResourceType, Amount, Visualized, WorldPos);
        return null;
    }
}

[UnionKey(2)]
[MessagePackObject]
public class CmdCheatGainReward : SyncedCheatCommand
{
    [Key(6)] public Reward Reward { get; set; }

    protected override object InternalMutate()
    {
        // The reward only joins the unclaimed ones here; nothing is paid out until it is claimed.
        Player.Rewards.UnclaimedRewards.Add(Reward);
        return null;
    }
}

[UnionKey(21)]
[MessagePackObject]
public class CmdCheatGainChests : SyncedCheatCommand
{
    [Key(6)] public ChestType ChestType { get; set; }
    [Key(7)] public int Amount { get; set; }

    protected override object InternalMutate()
    {
        var chest = new RewardBlueprintChest { ChestType = ChestType };
        // Found once before the loop, so all chests of one command are rolled for the same node,
        // even if a reward moves the player on. An Amount of zero or less gives nothing.
        var node = Player.CampaignV2.GetNextRecommendedCampaignNode(Player, out _);
        for (var i = 0; i < Amount; i++)
        {
            var reward = chest.Instantiate(Player, Sc, Dc, m_random, node);
            if (ChestType == ChestType.Silver) reward.Source = RewardSourceType.BossEncounter;
            ConsumeReward(reward);
        }
        return null;
    }
}

/// <summary>Gives a product as if it had been bought. So one buys where there is no server.</summary>
[UnionKey(17)]
[MessagePackObject]
public class CmdCheatPurchaseIap : SyncedCheatCommand
{
    [Key(6)] public IapStoreProduct Product { get; set; }

    protected override bool ReplacesServer => true;

    protected override object InternalMutate()
    {
        switch (Product)
        {
            // The pattern also demands a list that is not null; an entry without one grants
            // nothing.
            case IapMultiEntry { RewardBlueprints: { } blueprints }: Grant(blueprints); break;
            case IapGemBundle bundle: Grant([new RewardBlueprintFixedResource { ResourceType = ShopCardConfigResourceType.Gem, Amount = bundle.Amount }]); break;
            case IapCarnivalRewardPass: SiCmdReceiveCarnivalRewardPass.Mutate(Player, null); break;
        }
        m_cc.HasPaid = true;
        return null;
    }

    void Grant(List<RewardBlueprint> blueprints) =>
        SiCmdReceiveIapPurchaseRewards.Mutate(blueprints, Product.QuorvProductId, Player, Dc, Sc, m_cc.RealtimeConfig, m_random, Timestamp);
}

[UnionKey(7)]
[MessagePackObject]
public class CmdCheatRefreshVendor : SyncedCheatCommand
{
    protected override object InternalMutate()
    {
        Player.Vendor.PreviousRefreshTimestamp = 0;
        return null;
    }
}

[UnionKey(20)]
[MessagePackObject]
public class CmdCheatActivateAdPlacement : SyncedCheatCommand
{
    [Key(6)] public AdPlacement Placement { get; set; }

    protected override void Validate()
    {
        if (!Dc.RewardAds.GetRewardTable(Player).ContainsKey(Placement)) Refuse($"No ad placement reward data configured for placement {Placement}");
    }

    protected override object InternalMutate()
    {
        // Validate has made sure that the table has this placement, so the lookup finds it. A
        // reward prepared earlier for the same placement is overwritten.
        Player.AdMetadata.PreparedAdRewards[Placement] = Dc.RewardAds.GetRewardTable(Player)[Placement].Roll(m_random).Value;
        Announce(() => App.Binder.EventBus.AdPlacementActivated(Placement));
        return null;
    }
}

/// <summary>Gives the reward, or null when none was prepared.</summary>
[UnionKey(12)]
[MessagePackObject]
public class CmdCheatClaimAdRewards : SyncedCheatCommand
{
    [Key(6)] public AdPlacement Placement { get; set; }

    protected override object InternalMutate()
    {
        var ads = Player.AdMetadata;
        // A rigged reward goes first and returns at once, which leaves a prepared one for the same
        // placement untouched.
        if (Placement == AdPlacement.DoubleGoodieBox && ads.RiggedAdRewards.ContainsKey(Placement)) return ClaimAdReward(Placement);
        // Looks up and removes in one step, so a second claim finds nothing and returns null.
        if (!ads.PreparedAdRewards.Remove(Placement, out var blueprint)) return null;

        ads.LastDeclineTimestamp = Timestamp;
        return AddUnclaimedReward(blueprint, RewardSourceType.Ad);
    }
}
