/*
 * Carries a new difficulty in a client-initiated command, under union key 81.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(81)]
[MessagePackObject]
public class CmdChangeConquestDifficulty : ClientInitiatedPlayerCommand
{
    [Key(6)] public int NewDifficulty { get; set; }
}
