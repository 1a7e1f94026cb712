using MessagePack;

namespace GameLogic;

[UnionKey(111)]
[MessagePackObject]
public class CmdJoinRumble : ClientInitiatedPlayerCommand;
