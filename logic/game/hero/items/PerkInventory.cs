using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class PerkInventory
{
    [Key(0)] public List<PerkInstance> Instances { get; set; } = [];
}
