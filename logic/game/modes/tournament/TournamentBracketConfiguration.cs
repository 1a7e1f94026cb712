/*
 * Pairs a bracket's minimum power with the starting power of its nodes.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class TournamentBracketConfiguration
{
    [Key(0)] public short MinPower { get; set; }
    [Key(1)] public short NodeStartingPower { get; set; }
}
