/*
 * Holds one skill's state for MessagePack, which identifies members by key number, so renumbering
 * breaks existing data.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class SkillInstance
{
    [Key(0)] public SkillType SkillType { get; set; }
    [Key(1)] public int Level { get; set; }
    [Key(2)] public bool Inspected { get; set; }
    [Key(3)] public bool Equipped { get; set; }
    [Key(4)] public int Duplicates { get; set; }
}
