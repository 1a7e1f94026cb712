using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class TowerAbilityInventory
{
    [Key(0)] public List<TowerAbilityInstance> Instances { get; set; } = [];
}
