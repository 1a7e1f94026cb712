using MessagePack;

namespace GameLogic;

/// <summary>What the player owns of each currency and material.</summary>
[MessagePackObject]
public class ResourceInventory
{
    [Key(0)] public Dictionary<ResourceType, long> ResourceAmounts { get; set; } = [];

    /// <summary>For what grows back: since when the next unit is on its way.</summary>
    [Key(1)] public Dictionary<ResourceType, long> RenewableResourceTimestamps { get; set; } = [];

    /// <summary>Progress towards hidden things, by their number.</summary>
    [Key(2)] public Dictionary<short, long> SecretPoints { get; set; } = [];

    public long GetResourceAmount(ResourceType type) => ResourceAmounts.GetValueOrDefault(type);
    public bool HasEnoughResources(ResourceType type, long amount) => type == ResourceType.NONE || amount == 0 || GetResourceAmount(type) >= amount;
    public bool HasEnoughResources(KeyValuePair<ResourceType, long> cost) => HasEnoughResources(cost.Key, cost.Value);
    public long GetResourceCap(ResourceType type, Player player, DynamicConfiguration dc) => dc.Resources.GetResourceTypeConfig(type).ResourceCap;
    public bool IsResourceAtCap(ResourceType type, Player player, DynamicConfiguration dc) => GetResourceAmount(type) >= GetResourceCap(type, player, dc);

    public long GetSecretPoints(short id) => SecretPoints.GetValueOrDefault(id);
    public void AddSecretPoints(short id, long delta) => SecretPoints[id] = Math.Max(GetSecretPoints(id) + delta, 0);

    /// <summary>Who keeps working on one certain sword finds out what it hides; all other work makes him forget.</summary>
    public void CountTowardsSecret(string itemId, long points) => AddSecretPoints(0, itemId == ItemId.Weapon018 ? points : -50);

    public bool HasPowerStones(DynamicConfiguration dc) => GetHighestPowerStoneOwned(dc) != ResourceType.NONE;
    public ResourceType GetHighestPowerStoneOwned(DynamicConfiguration dc) =>
        dc.Resources.PowerStones.Where(stone => GetResourceAmount(stone) > 0).DefaultIfEmpty(ResourceType.NONE).Max();
}
