using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class PitySystem
{
    [Key(0)] public int OpenedChestsGrande { get; set; }
    [Key(1)] public int OpenedChestsLuxury { get; set; }
    [Key(2)] public int OpenedChestsFireItems { get; set; }
    [Key(3)] public int OpenedChestsFrostItems { get; set; }
    [Key(4)] public int OpenedChestsVoidItems { get; set; }
    [Key(5)] public int OpenedChestsPhysicalItems { get; set; }
    [Key(6)] public int OpenedPlatinumChest { get; set; }
}
