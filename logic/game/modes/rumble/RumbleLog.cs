/*
 * Keeps one match with the full data of both sides and the fame change.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class RumbleLog
{
    [Key(0)] public RumbleOpponentData PlayerData { get; set; }
    [Key(1)] public RumbleOpponentData OpponentData { get; set; }
    [Key(2)] public int FameChange { get; set; }
}
