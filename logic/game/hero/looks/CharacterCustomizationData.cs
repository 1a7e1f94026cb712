/*
 * Holds the hero's looks as ids and a flag. Copying and comparing both go through the private
 * tuple Look, so a new field must join it, or it is neither copied nor compared.
 */
using MessagePack;

namespace GameLogic;

/// <summary>The face that the player gives to the hero.</summary>
[MessagePackObject]
public class CharacterCustomizationData
{
    public CharacterCustomizationData() { }
    public CharacterCustomizationData(CharacterCustomizationData another) => CopyFrom(another);

    [Key(0)] public short SkinColorId { get; set; }
    [Key(1)] public short EyeColorId { get; set; }
    [Key(2)] public short HairColorId { get; set; } = 1;
    [Key(3)] public short HairStyleId { get; set; }
    [Key(4)] public bool HelmetHidden { get; set; }
    [Key(5)] public HeroCosmeticId FacialHairId { get; set; }

    /// <summary>
    /// The order on the left must be that of Look: four of the values are shorts, and swapping two
    /// of them would still compile.
    /// </summary>
    public void CopyFrom(CharacterCustomizationData another) =>
        (SkinColorId, EyeColorId, HairColorId, HairStyleId, HelmetHidden, FacialHairId) = another.Look;

    public bool EqualsVisually(CharacterCustomizationData another) => Look == another.Look;

    (short, short, short, short, bool, HeroCosmeticId) Look => (SkinColorId, EyeColorId, HairColorId, HairStyleId, HelmetHidden, FacialHairId);
}
