/*
 * Keeps a whole rumble log as a compressed string, with opponent name, power and fame change
 * beside it, readable without unpacking.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class CompressedRumbleLog
{
    [Key(0)] public string OpponentName { get; set; }
    [Key(1)] public int OpponentPower { get; set; }
    [Key(2)] public int FameChange { get; set; }
    [Key(3)] public string CompressedString { get; set; }

    /// <summary>
    /// The log must have its OpponentData and PlayerData set.
    /// </summary>
    public static CompressedRumbleLog Create(RumbleLog log) => new()
    {
        OpponentName = log.OpponentData.PlayerData.HeroName,
        OpponentPower = log.OpponentData.Power,
        FameChange = log.FameChange,
        CompressedString = MsgPackUtils.SerializeToCompressedString(log),
    };
}
