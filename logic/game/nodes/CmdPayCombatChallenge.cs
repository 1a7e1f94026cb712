using MessagePack;

namespace GameLogic;

[UnionKey(146)]
[MessagePackObject]
public class CmdPayCombatChallenge : ClientInitiatedPlayerCommand;
