/*
 * Requests the unlocking of boss survival, without further data.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(149)]
[MessagePackObject]
public class CmdUnlockBossSurvival : ClientInitiatedPlayerCommand;
