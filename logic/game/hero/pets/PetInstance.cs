using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class PetInstance
{
    [Key(0)] public string CharacterId { get; set; }
    [Key(1)] public int EquippedSlotIdx { get; set; } = -1;
    [Key(2)] public int Level { get; set; }
    [Key(3)] public bool Inspected { get; set; }
    [Key(4)] public int Duplicates { get; set; }
    [Key(5)] public int ActiveCosmeticNumber { get; set; }
}
