using MessagePack;

namespace GameLogic;

[UnionKey(112)]
[MessagePackObject]
public class CmdForfeitDungeon : ClientInitiatedPlayerCommand;
