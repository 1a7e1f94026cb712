/*
 * Holds the serialized state of one talent.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class TalentInstance
{
    [Key(0)] public TalentType TalentType { get; set; }
    [Key(1)] public int Level { get; set; }
    [Key(2)] public bool Inspected { get; set; }
    /// <summary>
    /// Starts at -1, so a new talent does not appear to sit in slot 0.
    /// </summary>
    [Key(3)] public int EquippedSlotIdx { get; set; } = -1;
    [Key(4)] public string ExternalEquipSourceId { get; set; }
    [Key(5)] public int Duplicates { get; set; }
}
