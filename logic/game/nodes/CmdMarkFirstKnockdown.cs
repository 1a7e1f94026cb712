using MessagePack;

namespace GameLogic;

[UnionKey(71)]
[MessagePackObject]
public class CmdMarkFirstKnockdown : ClientInitiatedPlayerCommand;
