using MessagePack;

namespace GameLogic;

[UnionKey(135)]
[MessagePackObject]
public class CmdRematchRumbleOpponent : ClientInitiatedPlayerCommand;
