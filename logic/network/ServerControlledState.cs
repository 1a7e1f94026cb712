/*
 * Gathers the server's data about one player in a single object serialised by position. Slots 0 to
 * 24 run without gaps, and changing a number would make existing data land in the wrong member.
 * The smaller classes below hold the sections for Badlands, stronghold, survival and tournament.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class ServerControlledState
{
    [Key(0)] public bool GrainInitialized { get; set; }
    [Key(1)] public ServerInitiatedCommandStore ServerInitiatedCommandStore { get; set; } = new();
    /// <summary>
    /// Unlike the sections with an initialiser, this is null on a fresh object until it is assigned
    /// or deserialised.
    /// </summary>
    [Key(2)] public ServerStats ServerStats { get; set; }
    [Key(3)] public LogSettingOverride LogSettingOverride { get; set; }
    [Key(4)] public string SessionId { get; set; }
    [Key(5)] public string Password { get; set; }
    [Key(6)] public int HashSeed { get; set; }
    /// <summary>
    /// PlayerFriendQuickData reads GuildId from here, and the Facebook name from SocialNetworkData,
    /// without a null check, so neither section may be null by then.
    /// </summary>
    [Key(7)] public GuildData GuildData { get; set; } = new();
    [Key(8)] public SocialNetworkData SocialNetworkData { get; set; } = new();
    /// <summary>
    /// The key is a node id. GetPlayerCompanionData finds the node first and then scans its
    /// Companions for the player, so an unknown node and an unknown player both give null.
    /// </summary>
    [Key(9)] public Dictionary<string, NodeCompanionData> NodeCompanionData { get; set; } = [];
    [Key(10)] public DynamicConfigurationMetaData DynamicConfigurationMetaData { get; set; } = new();
    [Key(11)] public PushNotificationMetadata PushNotificationMetadata { get; set; } = new();
    [Key(12)] public string ClientVersion { get; set; }
    /// <summary>
    /// The pair is a struct wrapped in a nullable, so test for null before reading its Value.
    /// </summary>
    [Key(13)] public KeyValuePair<Guid, string>? RestoreAccountCredentials { get; set; }
    [Key(14)] public long SessionCounter { get; set; }
    [Key(15)] public RemovedProgressBackup RemovedProgressBackup { get; set; }
    [Key(16)] public RumbleOpponentData RumbleData { get; set; }
    [Key(17)] public int LastKnownRumbleLowestFame { get; set; }
    [Key(18)] public BadlandsServerData Badlands { get; set; } = new();
    [Key(19)] public RealtimeConfigurationMetaData RealtimeConfigurationMetaData { get; set; } = new();
    [Key(20)] public SpecialPromotionsPoints SpecialPromotionsPoints { get; set; } = new();
    [Key(21)] public List<string> ClientBuildsIdentifiers { get; set; } = [];
    [Key(22)] public TournamentServerData Tournament { get; set; } = new();
    [Key(23)] public StrongholdServerData Stronghold { get; set; } = new();
    [Key(24)] public SurvivalServerData Survival { get; set; } = new();

    /// <summary>Null for who is no companion there.</summary>
    public PlayerCompanionData? GetPlayerCompanionData(Guid playerId, string nodeId) =>
        NodeCompanionData.GetValueOrDefault(nodeId)?.Companions.Find(companion => companion.Id == playerId);
}

[MessagePackObject]
public class BadlandsServerData
{
    [Key(0)] public PlayerInspectData InspectDataAtHighestCompletedNode { get; set; }
    [Key(1)] public int BadlandsNumber { get; set; }
    [Key(2)] public int PlayerPower { get; set; }
}

[MessagePackObject]
public class StrongholdServerData
{
    [Key(0)] public PlayerInspectData InspectDataAtHighestCompletedNode { get; set; }
    [Key(1)] public int StrongholdNumber { get; set; }
    [Key(2)] public int PlayerPower { get; set; }
}

/// <summary>
/// Slots 0 to 2 follow the same layout as the Badlands and stronghold sections; the scores and
/// finishes come after them. The finish list starts empty rather than null.
/// </summary>
[MessagePackObject]
public class SurvivalServerData
{
    [Key(0)] public PlayerInspectData InspectDataAtHighestCompletedNode { get; set; }
    [Key(1)] public int SurvivalNumber { get; set; }
    [Key(2)] public int PlayerPower { get; set; }
    [Key(3)] public BossSurvivalScore BestScore { get; set; }
    [Key(4)] public BossSurvivalScore TotalScore { get; set; }
    [Key(5)] public List<SurvivalFinish> SurvivalFinishData { get; set; } = [];
}

/// <summary>
/// Slot 2 is the id string here and PlayerPower moves to slot 3, so this layout can't be swapped
/// with the other three.
/// </summary>
[MessagePackObject]
public class TournamentServerData
{
    [Key(0)] public PlayerInspectData InspectDataAtHighestCompletedNode { get; set; }
    [Key(1)] public int TournamentNumber { get; set; }
    [Key(2)] public string TournamentId { get; set; }
    [Key(3)] public int PlayerPower { get; set; }
}
