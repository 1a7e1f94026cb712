using MessagePack;

namespace GameLogic;

[UnionKey(42)]
[MessagePackObject]
public class CmdPurchaseRevive : ClientInitiatedPlayerCommand;
