/*
 * Describes the reusable content of a carnival, its tasks and vendor slots, from which
 * CarnivalInstanceTemplate.Generate builds a concrete one together with a schedule. The two
 * factories set only the Id and the tasks, so their carnivals have no vendor slots and no bonuses.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class CarnivalTemplate
{
    public const string DefaultCarnivalTemplateId = "Default";
    public const string QACarnivalTemplateId = "QA";

    [Key(0)] public string Id { get; set; }
    [Key(1)] public List<CarnivalTaskInstance> Tasks { get; set; } = [];
    [Key(2)] public List<CarnivalTemplateVendorSlot> ShopVendorSlotConfigs { get; set; } = [];
    /// <summary>
    /// Generate doesn't read this or the two bonus percentages below; it takes the schedule's
    /// values.
    /// </summary>
    [Key(3)] public ElementType BonusWeaponElementType { get; set; }
    [Key(4)] public int BonusWeaponDamagePercentage { get; set; }
    [Key(5)] public int KeyRegenerationBonusPercentage { get; set; }

    /// <summary>The carnival of those who play without a server.</summary>
    public static CarnivalTemplate CreateDefaultCarnivalTemplate() => new() { Id = DefaultCarnivalTemplateId, Tasks = EventRewards.CarnivalTasks(EventCarnival.Default) };

    /// <summary>Tasks of many kinds, for those who test carnivals.</summary>
    public static CarnivalTemplate CreateQACarnivalTemplate() => new() { Id = QACarnivalTemplateId, Tasks = EventRewards.CarnivalTasks(EventCarnival.QA) };
}
