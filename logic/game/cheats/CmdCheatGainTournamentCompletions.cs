/*
 * Declares the command with union key 18, which carries a rank and an amount.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(18)]
[MessagePackObject]
public class CmdCheatGainTournamentCompletions : SyncedCheatCommand
{
    [Key(6)] public int Rank { get; set; }
    [Key(7)] public int Amount { get; set; }
}
