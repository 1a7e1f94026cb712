/*
 * Carries no fields of its own, so nothing names a target rank.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(9)]
[MessagePackObject]
public class CmdRankUpPlayer : ClientInitiatedPlayerCommand;
