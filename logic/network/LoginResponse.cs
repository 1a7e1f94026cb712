/*
 * Carries the server's answer to a login: the status, session token, player and guild data,
 * configurations and ban details. Once it is read, AfterReading drops the moderation notes from
 * both player states.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class LoginResponse : IAfterReading
{
    [Key(0)] public LoginStatus Status { get; set; }
    [Key(1)] public string SessionToken { get; set; }
    [Key(2)] public Guild GuildData { get; set; }
    [Key(3)] public PlayerState PlayerState { get; set; }
    [Key(4)] public PlayerState ConflictingPlayerData { get; set; }
    [Key(5)] public long ServerTimeMs { get; set; }
    [Key(6)] public DynamicConfiguration DynamicConfiguration { get; set; }
    [Key(7)] public GlobalDynamicConfiguration GlobalDynamicConfiguration { get; set; }
    [Key(8)] public bool CriticalFeaturesDisabled { get; set; }
    [Key(9)] public long BanTimeRemaining { get; set; }
    /// <summary>
    /// Nullable, because zero already means Other and could not also stand for no reason.
    /// </summary>
    [Key(10)] public BanReason? BanReason { get; set; }
    [Key(11)] public LteConfigurationSnapshot LteConfigurationSnapshot { get; set; }
    [Key(12)] public RealtimeConfiguration RealtimeConfiguration { get; set; }

    /// <summary>What moderators noted about a player is none of the client's business.</summary>
    void IAfterReading.AfterReading()
    {
        // A null anywhere in the chain ends it quietly, so an answer without player state passes.
        PlayerState?.ServerControlledState?.ServerStats?.DropModerationNotes();
        // This state has stats of its own and needs the same step.
        ConflictingPlayerData?.ServerControlledState?.ServerStats?.DropModerationNotes();
    }
}
