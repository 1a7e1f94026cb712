/*
 * Holds one ranked line with a score of the mode's own type, and turns it into the common line for
 * screens. Show copies the shared fields first, then the score adds its own part through IScore.
 */
using MessagePack;

namespace Network;

/// <summary>A line of a board as the server sends it.</summary>
[MessagePackObject]
public class LeaderboardEntry<S> : IComparable<LeaderboardEntry<S>>
{
    [Key(0)] public Guid PlayerId { get; set; }
    [Key(1)] public string PlayerName { get; set; }
    [Key(2)] public S Score { get; set; }
    [Key(3)] public Guid GuildId { get; set; }
    [Key(4)] public string GuildName { get; set; }
    [Key(5)] public GuildEmblemId GuildEmblemId { get; set; }
    [Key(6)] public long Timestamp { get; set; }
    [Key(7)] public TitleInfo? EquippedTitle { get; set; }
    [Key(8)] public long ChampionCrownExpiresAt { get; set; }
    [Key(9)] public long RumbleCrownExpiresAt { get; set; }
    [Key(10)] public bool ShadowBanned { get; set; }
    [Key(11)] public int HeroPower { get; set; }
    [Key(12)] public long BadlandsCrownExpiresAt { get; set; }
    [Key(13)] public int DungeonTime { get; set; }

    /// <summary>
    /// Compares by score alone, so equal scores tie whatever their timestamps; S needs an order of
    /// its own, or the default comparer throws.
    /// </summary>
    public int CompareTo(LeaderboardEntry<S> other) => Comparer<S>.Default.Compare(Score, other.Score);

    /// <summary>
    /// S has no constraint, so a score type without IScore fails only here, at run time.
    /// ShadowBanned and DungeonTime are not passed on.
    /// </summary>
    public LeaderboardEntry Show() => ((IScore)Score).ShowIn(new()
    {
        PlayerId = PlayerId, PlayerName = PlayerName, GuildId = GuildId, GuildName = GuildName, GuildEmblemId = GuildEmblemId, EquippedTitle = EquippedTitle, Power = HeroPower, Timestamp = Timestamp,
        ChampionCrownExpiresAt = ChampionCrownExpiresAt, RumbleCrownExpiresAt = RumbleCrownExpiresAt, BadlandsCrownExpiresAt = BadlandsCrownExpiresAt,
    });
}
