using MessagePack;

namespace GameLogic;

[UnionKey(4)]
[MessagePackObject]
public class RewardBlueprintChest : RewardBlueprint
{
    [Key(0)] public ChestType ChestType { get; set; }
}
