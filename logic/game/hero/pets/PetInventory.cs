using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class PetInventory
{
    [Key(0)] public List<PetInstance> Instances { get; set; } = [];
    [Key(1)] public HashSet<string> UnlockedNonDefaultCosmetics { get; set; } = [];
}
