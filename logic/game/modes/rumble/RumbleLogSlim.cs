/*
 * One line of the rumble log, with a few fields copied from the opponent instead of his whole
 * data.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class RumbleLogSlim
{
    [Key(0)] public Guid OpponentId { get; set; }
    [Key(1)] public bool IsDummy { get; set; }
    [Key(2)] public string OpponentHeroName { get; set; }
    [Key(3)] public string OpponentGuildName { get; set; }
    [Key(4)] public GuildEmblemId OpponentGuildEmblemId { get; set; }
    [Key(5)] public bool WasWin { get; set; }
    /// <summary>
    /// What was really booked, after the milestone floor.
    /// </summary>
    [Key(6)] public int FameChange { get; set; }
}
