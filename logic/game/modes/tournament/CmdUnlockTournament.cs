/*
 * Client command for unlocking tournaments; it adds no data to its base class.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(62)]
[MessagePackObject]
public class CmdUnlockTournament : ClientInitiatedPlayerCommand;
