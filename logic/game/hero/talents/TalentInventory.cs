using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class TalentInventory
{
    [Key(0)] public List<TalentInstance> Instances { get; set; } = [];
}
