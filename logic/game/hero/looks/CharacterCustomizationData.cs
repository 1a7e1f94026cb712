using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class CharacterCustomizationData
{
    [Key(0)] public short SkinColorId { get; set; }
    [Key(1)] public short EyeColorId { get; set; }
    [Key(2)] public short HairColorId { get; set; } = 1;
    [Key(3)] public short HairStyleId { get; set; }
    [Key(4)] public bool HelmetHidden { get; set; }
    [Key(5)] public HeroCosmeticId FacialHairId { get; set; }
}
