/*
 * Requests the purchase of a boss survival entry, without further data.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(156)]
[MessagePackObject]
public class CmdPurchaseBossSurvivalEntry : ClientInitiatedPlayerCommand;
