using MessagePack;

namespace GameLogic;

[UnionKey(69)]
[MessagePackObject]
public class CmdMarkSkillActivation : ClientInitiatedPlayerCommand
{
    [Key(6)] public SkillType SkillType { get; set; }
}
