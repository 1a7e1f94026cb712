using MessagePack;

namespace Network;

[MessagePackObject]
public class SkillSelectionInfo
{
    [Key(0)] public SkillInfo Slot1 { get; set; }
    [Key(1)] public SkillInfo Slot2 { get; set; }
    [Key(2)] public SkillInfo Slot3 { get; set; }
}
