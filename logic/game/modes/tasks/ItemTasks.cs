/*
 * Defines tasks about finding items and changing them at the forge. Finding tasks derive from
 * CollectingTask, which hands the active character's inventory to Count; the subclasses differ in
 * the filter they apply. Forge tasks derive from DeedTask and read one counter each from
 * HeroStats, but for ModifyItemsTask, which adds several. So one refinement, for instance, moves
 * both RefineItemsTask and ModifyItemsTask.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Counts what the hero has ever found.</summary>
public abstract class CollectingTask(TaskType type, string textKey = "") : TaskTemplate(type, textKey)
{
    /// <summary>
    /// Gets the static configuration too, though only the rarity task makes use of it.
    /// </summary>
    protected abstract long Count(ItemInventory items, StaticConfiguration sc);

    /// <summary>
    /// Reads the inventory of whichever character is active, so the figure can change with the
    /// hero. The cached stats are ignored. Sealed, so subclasses have their say only in Count.
    /// </summary>
    public sealed override long GetReferenceValue(StaticConfiguration sc, Player player, HeroStats? cachedStats) =>
        Count(player.Characters.ActiveCharacter.ItemInventory, sc);
}

[UnionKey(6)]
[MessagePackObject]
public class GainItemsTask() : CollectingTask(TaskType.GainItems, LocaId.TaskGainItemsDescription)
{
    /// <summary>
    /// Applies no filter, unlike the tasks below.
    /// </summary>
    protected override long Count(ItemInventory items, StaticConfiguration sc) => items.CountCollectedItems();
}

[UnionKey(7)]
[MessagePackObject]
public class GainItemsOfCollectionTask() : CollectingTask(TaskType.GainItemsOfCollection)
{
    [Key(0)] public ItemCollectionType ItemCollectionType { get; set; }

    /// <summary>
    /// The name comes from the dynamic configuration; a collection it does not know passes a null
    /// name to the text.
    /// </summary>
    public override string GetDescriptionLoca(DynamicConfiguration dc, StaticConfiguration sc, long requirement) =>
        Loca.TaskGainItemsOfCollectionDescription(dc.Items.ItemCollectionConfigs.GetValueOrDefault(ItemCollectionType)?.NameLoca);
    public override string? GetObjectiveType() => ItemCollectionType.ToString();
    /// <summary>
    /// The type of the argument picks the overload: a collection here, an id or a rarity in the
    /// tasks below.
    /// </summary>
    protected override long Count(ItemInventory items, StaticConfiguration sc) => items.CountCollectedItems(ItemCollectionType);
}

[UnionKey(8)]
[MessagePackObject]
public class GainItemsOfIdTask() : CollectingTask(TaskType.GainItemsOfId)
{
    [Key(0)] [WearableId] public string ItemId { get; set; }

    /// <summary>
    /// The name comes from the static item database, and an id not found there passes a null name.
    /// </summary>
    public override string GetDescriptionLoca(DynamicConfiguration dc, StaticConfiguration sc, long requirement) =>
        Loca.TaskGainItemsOfIdDescription(sc.ItemDatabase.FindEntry(ItemId)?.NameLoca);
    /// <summary>
    /// The id itself, where the sibling tasks give the name of an enum value.
    /// </summary>
    public override string? GetObjectiveType() => ItemId;
    protected override long Count(ItemInventory items, StaticConfiguration sc) => items.CountCollectedItems(ItemId);
}

[UnionKey(9)]
[MessagePackObject]
public class GainItemsOfRarityTask() : CollectingTask(TaskType.GainItemsOfRarity)
{
    [Key(0)] public ItemRarity ItemRarity { get; set; }

    /// <summary>
    /// The key is the prefix ItemRarity followed by the enum value's name, so renaming a value also
    /// changes the key that is looked up.
    /// </summary>
    public override string GetDescriptionLoca(DynamicConfiguration dc, StaticConfiguration sc, long requirement) =>
        Loca.TaskGainItemsOfRarityDescription(ConfigLoca.LookupIfKnown($"ItemRarity{ItemRarity}"));
    public override string? GetObjectiveType() => ItemRarity.ToString();
    /// <summary>
    /// An item's rarity is not taken from the id alone, so the configuration goes along with the
    /// request.
    /// </summary>
    protected override long Count(ItemInventory items, StaticConfiguration sc) => items.CountCollectedItems(ItemRarity, sc);
}

[UnionKey(5)]
[MessagePackObject]
public class EmpowerItemsTask() : DeedTask(TaskType.EmpowerItems, LocaId.TaskEmpowerItemsDescription)
{
    protected override long Count(HeroStats deeds) => deeds.ItemEmpowerCount;
}

[UnionKey(14)]
[MessagePackObject]
public class RechargeItemsTask() : DeedTask(TaskType.RechargeItems, LocaId.TaskRechargeItemsDescription)
{
    /// <summary>
    /// The one forge counter in these tasks that ModifyItemsTask does not add in.
    /// </summary>
    protected override long Count(HeroStats deeds) => deeds.ItemRechargeCount;
}

[UnionKey(15)]
[MessagePackObject]
public class RefineItemsTask() : DeedTask(TaskType.RefineItems, LocaId.TaskRefineItemsDescription)
{
    protected override long Count(HeroStats deeds) => deeds.ItemRefineCount;
}

[UnionKey(16)]
[MessagePackObject]
public class ReforgeItemsTask() : DeedTask(TaskType.ReforgeItems, LocaId.TaskReforgeItemsDescription)
{
    protected override long Count(HeroStats deeds) => deeds.ItemReforgeCount;
}

[UnionKey(17)]
[MessagePackObject]
public class RerollItemsTask() : DeedTask(TaskType.RerollItems, LocaId.TaskRerollItemsDescription)
{
    protected override long Count(HeroStats deeds) => deeds.ItemRerollCount;
}

[UnionKey(19)]
[MessagePackObject]
public class SocketPowerStonesToItemsTask() : DeedTask(TaskType.SocketPowerStonesToItems, LocaId.TaskSocketPowerStonesToItemsDescription)
{
    /// <summary>
    /// Counts the act of socketing; taking the stone out again raises another counter and does not
    /// lower this one here.
    /// </summary>
    protected override long Count(HeroStats deeds) => deeds.ItemSocketPowerStoneCount;
}

[UnionKey(20)]
[MessagePackObject]
public class UnsocketPowerStonesFromItemsTask() : DeedTask(TaskType.UnsocketPowerStonesFromItems, LocaId.TaskUnsocketPowerStonesFromItemsDescription)
{
    /// <summary>
    /// Also feeds ModifyItemsTask, next to the socketing count.
    /// </summary>
    protected override long Count(HeroStats deeds) => deeds.ItemUnsocketPowerStoneCount;
}

/// <summary>Every change at the forge but a recharge.</summary>
[UnionKey(12)]
[MessagePackObject]
public class ModifyItemsTask() : DeedTask(TaskType.ModifyItems, LocaId.TaskModifyItemsDescription)
{
    public override string? GetObjectiveType() => "ModifyItems";
    /// <summary>
    /// With 2 empowers, 1 socketing, 1 unsocketing, 3 refinements, no reroll and 1 reforge this
    /// gives 8. Putting a stone in and taking it out counts as two changes. A new kind of forge
    /// change must be added here to count.
    /// </summary>
    protected override long Count(HeroStats deeds) =>
        deeds.ItemEmpowerCount + deeds.ItemSocketPowerStoneCount + deeds.ItemUnsocketPowerStoneCount + deeds.ItemRefineCount + deeds.ItemRerollCount + deeds.ItemReforgeCount;
}
