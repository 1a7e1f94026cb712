using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class TowerInstance
{
    [Key(0)] public string TowerId { get; set; }
    [Key(1)] public int Level { get; set; }
    [Key(2)] public TowerAbilityInventory Abilities { get; set; }
}
