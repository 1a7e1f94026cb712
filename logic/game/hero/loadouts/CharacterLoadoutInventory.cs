using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class CharacterLoadoutInventory
{
    [Key(0)] public List<CharacterLoadoutInstance> Instances { get; set; } = [];
}
