using MessagePack;

namespace Network;

[MessagePackObject]
public class SkillInfo
{
    [Key(0)] public SkillType Type { get; set; }
    [Key(1)] public int Level { get; set; }
}
