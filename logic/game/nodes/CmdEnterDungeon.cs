using MessagePack;

namespace GameLogic;

[UnionKey(7)]
[MessagePackObject]
public class CmdEnterDungeon : ClientInitiatedPlayerCommand
{
    [Key(6)] public string Udi { get; set; }
    [Key(7)] public List<Guid> CompanionPlayerIds { get; set; }
}
