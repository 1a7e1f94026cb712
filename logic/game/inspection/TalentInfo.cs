using MessagePack;

namespace Network;

[MessagePackObject]
public class TalentInfo
{
    [Key(0)] public TalentType Type { get; set; }
    [Key(1)] public int Level { get; set; }
}
