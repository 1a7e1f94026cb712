/*
 * Defines tasks that are measured by the player's carnival record. Two read a single count:
 * finished carnival tasks and visit timestamps. The others share CarnivalResourceTask, which
 * resolves the resource, its name and the sum over shards, and leaves to each subclass only its
 * text and what Count adds up. The hero's cached stats are not used, as the figures come from
 * player.Carnivals.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(1)]
[MessagePackObject]
public class CompleteCarnivalTasksTask() : TaskTemplate(TaskType.CompleteCarnivalTasks, LocaId.TaskCompleteCarnivalTasksDescription)
{
    public override long GetReferenceValue(StaticConfiguration sc, Player player, HeroStats? cachedStats) => player.Carnivals.NumTaskCompletions;
}

[UnionKey(23)]
[MessagePackObject]
public class VisitCarnivalOnDifferentDaysTask() : TaskTemplate(TaskType.VisitCarnivalOnDifferentDays, LocaId.TaskVisitCarnivalOnDifferentDaysDescription)
{
    /// <summary>
    /// No list of visits counts as 0.
    /// </summary>
    public override long GetReferenceValue(StaticConfiguration sc, Player player, HeroStats? cachedStats) => player.Carnivals.VisitTimestamps?.Count ?? 0;
}

/// <summary>Counts what the player gains or spends of a resource while a carnival is open. Mixed shards are shards of any kind.</summary>
public abstract class CarnivalResourceTask(TaskType type) : TaskTemplate(type)
{
    /// <summary>
    /// The kinds that ShardRandom stands for; a shard type not listed here is left out of the mixed
    /// count.
    /// </summary>
    static readonly ResourceType[] s_shards = [ResourceType.ShardPhysical, ResourceType.ShardFire, ResourceType.ShardFrost, ResourceType.ShardVoid];

    [Key(0)] public ResourceType ResourceType { get; set; }

    /// <summary>
    /// Mixed shards have a generic name of their own. A resource without a visual config gives an
    /// empty string, not null.
    /// </summary>
    protected string NameLoca =>
        ResourceType == ResourceType.ShardRandom ? Loca.ResourceTypeShardGenericNamePlural : ConfigUi.RESOURCE_TYPE_VISUAL_CONFIGS.GetValueOrDefault(ResourceType)?.NamePluralLoca ?? "";

    /// <summary>
    /// Gets one concrete resource at a time; ShardRandom is split up before the call.
    /// </summary>
    protected abstract long Count(Carnivals carnivals, ResourceType resource);

    public sealed override string? GetObjectiveType() => ResourceType.ToString();
    /// <summary>
    /// For ShardRandom, 3 fire and 4 frost shards with none of the others give 7. Sealed, so
    /// subclasses change the figure only through Count.
    /// </summary>
    public sealed override long GetReferenceValue(StaticConfiguration sc, Player player, HeroStats? cachedStats) =>
        ResourceType == ResourceType.ShardRandom ? s_shards.Sum(shard => Count(player.Carnivals, shard)) : Count(player.Carnivals, ResourceType);
}

[UnionKey(30)]
[MessagePackObject]
public class GainResourcesInCarnivalTask() : CarnivalResourceTask(TaskType.GainResourcesInCarnival)
{
    public override string GetDescriptionLoca(DynamicConfiguration dc, StaticConfiguration sc, long requirement) =>
        Loca.TaskGainResourcesOfTypeDescription(NameLoca);
    protected override long Count(Carnivals carnivals, ResourceType resource) => carnivals.GetGainedResources(resource);
}

[UnionKey(18)]
[MessagePackObject]
public class SpendResourcesInCarnivalTask() : CarnivalResourceTask(TaskType.SpendResourcesInCarnival)
{
    /// <summary>
    /// Puts the name in lower case, unlike the other two tasks.
    /// </summary>
    public override string GetDescriptionLoca(DynamicConfiguration dc, StaticConfiguration sc, long requirement) =>
        Loca.TaskSpendResourcesDescription(NameLoca.ToLowerLoca());
    protected override long Count(Carnivals carnivals, ResourceType resource) => carnivals.GetSpentResources(resource);
}

[UnionKey(31)]
[MessagePackObject]
public class GainOrSpendResourcesInCarnivalTask() : CarnivalResourceTask(TaskType.GainOrSpendResourcesInCarnival)
{
    public override string GetDescriptionLoca(DynamicConfiguration dc, StaticConfiguration sc, long requirement) =>
        Loca.TaskGainOrSpendResourcesOfTypeDescription(NameLoca);
    /// <summary>
    /// Both directions add up: 30 gained and 20 spent count as 50, not as a balance of 10.
    /// </summary>
    protected override long Count(Carnivals carnivals, ResourceType resource) => carnivals.GetGainedResources(resource) + carnivals.GetSpentResources(resource);
}
