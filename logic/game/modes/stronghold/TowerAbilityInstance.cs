using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class TowerAbilityInstance
{
    [Key(0)] public TowerAbilityType TowerAbilityType { get; set; }
    [Key(1)] public int Level { get; set; }
}
