using MessagePack;

namespace GameLogic;

[UnionKey(144)]
[MessagePackObject]
public class CmdGenerateChallengeNode : ClientInitiatedPlayerCommand;
