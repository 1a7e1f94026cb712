/*
 * Holds what a guild can set about itself: joining, emblem, motto and required power.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class GuildSettings
{
    [Key(0)] public JoiningMode JoiningMode { get; set; }
    [Key(1)] public GuildEmblemId EmblemId { get; set; }
    [Key(2)] public string Motto { get; set; }
    /// <summary>
    /// Starts at -1, not at 0.
    /// </summary>
    [Key(3)] public long BorderExpirationTimestamp { get; set; } = -1;
    [Key(4)] public int RequiredPower { get; set; }
}
