/*
 * Records rank and highest node of one stronghold, kept by Strongholds.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class StrongholdFinish
{
    [Key(0)] public int Rank { get; set; }
    [Key(1)] public int HighestNode { get; set; }
    [Key(2)] public int StrongholdNumber { get; set; }
}
