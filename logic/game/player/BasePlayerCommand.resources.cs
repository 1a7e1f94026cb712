namespace GameLogic;

partial class EventBus
{
    /// <summary>The net change, negative for a loss; whose it was, and where in the world it came from, if anywhere.</summary>
    public partial void ResourcesGained(Player player, ResourceType type, long amount, bool manualVisualization, Character killed, Vector3? worldPt);
}

/// <summary>What commands share: gaining, paying, and the usual reasons to refuse.</summary>
partial class BasePlayerCommand
{
    protected long GainResources(ResourceType resourceType, long amount, RewardSourceType source = RewardSourceType.UNSPECIFIED, bool manualVisualization = false, Vector3? worldPt = null,
        Character killed = null) => AlterResources(resourceType, amount, manualVisualization, worldPt, source, killed);

    /// <param name="amount">Negative: minus the cost.</param>
    protected long LoseResources(ResourceType resourceType, long amount, bool manualVisualization = false, Vector3? worldPt = null)
    {
        if (amount > 0) Refuse($"LoseResources takes minus the cost: {amount} {resourceType} would be a gift");

        var net = AlterResources(resourceType, amount, manualVisualization, worldPt);
        if (ShouldRefreshRealtimeConfigAfterLosingResources(resourceType)) m_cc.TriggerRealtimeConfigurationRefresh = true;

        var promotions = m_cc.PlayerState.ServerControlledState?.SpecialPromotionsPoints;
        if (promotions != null && resourceType == ResourceType.Gem) promotions.GemsPoints -= amount;
        if (promotions != null && resourceType == ResourceType.Token) promotions.TokenPoints -= amount;
        return net;
    }

    /// <summary>Changes what the player owns, within what he may own, and gives the change that came of it.</summary>
    protected long AlterResources(
        ResourceType resourceType, long amount, bool manualVisualization = false, Vector3? worldPt = null, RewardSourceType source = RewardSourceType.UNSPECIFIED, Character killed = null)
    {
        if (amount == 0) return 0;

        var amounts = Player.Resources.ResourceAmounts;
        var owned = amounts.GetValueOrDefault(resourceType);
        var net = amount;
        if (amount < 0) net = Math.Max(amount, -owned);
        else if (!source.CanExceedResourceCap()) net = (long)Int128.Min(amount, Int128.Max((Int128)Player.Resources.GetResourceCap(resourceType, Player, Dc) - owned, 0));
        // What the player owes shrinks with each gain; nobody comes to owe by paying.
        amounts[resourceType] = net > long.MaxValue - Math.Max(owned, 0) ? long.MaxValue : amount > 0 ? owned + net : Math.Max(owned + net, 0);

        if (Dc.Resources.GetResourceTypeConfig(resourceType).IsPowerStone) Player.GetHeroStats().EncounteredPowerStones.Add(resourceType);
        if (Player.Carnivals?.CurrentCarnival != null)
        {
            if (amount < 0) Player.Carnivals.UpdateResourcesSpend(resourceType, -amount);
            else Player.Carnivals.UpdateResourcesGain(resourceType, amount);
        }

        if (net < 0) m_cc.HasPaid = true;
        else if (m_cc.KeepsTrackingEvents && TrackingEvent.KeyOf(resourceType) is { } key) FindGains(source).AddOrMergeKey(key, net);
        if (resourceType == ResourceType.MintLeaf && amounts[resourceType] == 0) PlayerPreferences.SetBool(PlayerPreferencesBoolKey.MintLeafNotifierSuppressed, false);

        var player = Player;
        Announce(() => Binder.EventBus.ResourcesGained(player, resourceType, net, manualVisualization, killed, worldPt));
        return net;
    }

    /// <summary>All that a command gives from one source is one event.</summary>
    TrackingEvent FindGains(RewardSourceType source)
    {
        var (events, name) = (m_cc.TrackingEvents, TrackingEvent.Lower(source));
        var gains = events.Find(known => known.EventName == "currency_earned" && name.Equals(known.Payload["source"]));
        if (gains == null) events.Add(gains = TrackingEvent.CreateCurrencyEarnedEvent(name));
        return gains;
    }

    /// <summary>Whether the player can no longer pay what he would pay next: time for an offer.</summary>
    protected bool ShouldRefreshRealtimeConfigAfterLosingResources(ResourceType resourceType)
    {
        var owned = Player.Resources.GetResourceAmount(resourceType);
        var items = Player.Characters.ActiveCharacter.ItemInventory;
        return resourceType switch
        {
            ResourceType.Coin => owned < items.GetHighestUpgradeCoinCost(Player, Dc, ItemType.UNSPECIFIED),
            ResourceType.ShardFire or ResourceType.ShardFrost or ResourceType.ShardVoid or ResourceType.ShardPhysical =>
                owned < items.GetHighestUpgradeShardCost(Player, Dc, resourceType),
            _ => Dc.Tech.RealtimeConfigurationRefreshResourceThresholds.TryGetValue(resourceType, out var threshold) && owned < threshold,
        };
    }

    /// <summary>Keys grow back from the moment on which there is room for one more.</summary>
    /// <param name="amount">Positive: the cost itself.</param>
    protected void SpendKeys(long amount)
    {
        if (amount < 0) Refuse($"SpendKeys takes the cost itself: {amount} keys would be a gift");
        if (amount == 0) return;

        var cap = Dc.Resources.GetResourceTypeConfig(ResourceType.Key).RegenerationCap;
        if (Player.Resources.GetResourceAmount(ResourceType.Key) >= cap) Player.Resources.RenewableResourceTimestamps[ResourceType.Key] = Timestamp;
        AlterResources(ResourceType.Key, -amount);
    }

    protected void ValidatePlayerHasEnoughResources(KeyValuePair<ResourceType, long> cost) => ValidatePlayerHasEnoughResources(cost.Key, cost.Value);

    protected void ValidatePlayerHasEnoughResources(ResourceType resourceType, long amount)
    {
        var owned = Player.Resources.GetResourceAmount(resourceType);
        if (amount > 0 && owned < amount) Refuse($"Player does not have enough of {resourceType}. Expected: {amount} Has: {owned}");
    }

    protected void ValidatePlayerIsInGuild()
    {
        if ((m_cc.PlayerState.ServerControlledState?.GuildData?.GuildId ?? default) == default) Refuse("Player is not in a guild");
    }

    /// <summary>Some commands end on the server.</summary>
    protected void ValidateConnection()
    {
        if (Dc.KillSwitches.NetworkCheckGeneral && !ServerSelection.IsReachable) Refuse("No internet connection found!");
    }
}
