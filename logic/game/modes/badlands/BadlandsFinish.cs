/*
 * Keeps the result of one closed season; ranks of 0 come from closing it without standings.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class BadlandsFinish
{
    [Key(0)] public int BadlandsNumber { get; set; }
    [Key(1)] public int HighestNode { get; set; }
    [Key(2)] public int HighestNodePower { get; set; }
    [Key(3)] public int PlayerRank { get; set; }
    [Key(4)] public int GuildRank { get; set; }
}
