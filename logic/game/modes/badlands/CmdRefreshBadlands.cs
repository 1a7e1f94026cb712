using MessagePack;

namespace GameLogic;

[UnionKey(93)]
[MessagePackObject]
public class CmdRefreshBadlands : ClientInitiatedPlayerCommand;
