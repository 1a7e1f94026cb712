/*
 * Configures one vendor slot: TemplateId picks what can be rolled, the rest sets price and stack
 * size.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class CarnivalTemplateVendorSlot
{
    [Key(0)] public string TemplateId { get; set; }
    [Key(1)] public long CostAmount { get; set; }
    [Key(2)] public ResourceType CostType { get; set; }
    [Key(3)] public int StackSize { get; set; }
}
