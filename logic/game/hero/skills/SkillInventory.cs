using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class SkillInventory
{
    [Key(0)] public List<SkillInstance> Instances { get; set; } = [];
}
