using MessagePack;

namespace Network;

[MessagePackObject]
public class ServerInitiatedCommandAddedMessage
{
    [Key(0)] public ServerInitiatedPlayerCommand Command { get; set; }
}

[MessagePackObject]
public class PartialServerControlledStateRefreshedMsg
{
    [Key(0)] public LogSettingOverride LogSettingOverride { get; set; }
    [Key(1)] public int? CachedUnjoinableTournamentNumber { get; set; }
}

[MessagePackObject]
public class RefreshSpecialPromotionsPointsMessage
{
    [Key(0)] public SpecialPromotionsPoints SpecialPromotionsPoints { get; set; }
}

[MessagePackObject]
public class UpdateRealtimeConfigurationMessage
{
    [Key(0)] public RealtimeConfiguration RealtimeConfiguration { get; set; }
    [Key(1)] public byte RealtimeConfigurationId { get; set; }
}

[MessagePackObject]
public class SocialNetworkDataRefreshedMessage
{
    [Key(0)] public long PlayerFacebookId { get; set; }
    [Key(1)] public string PlayerFacebookName { get; set; }
    [Key(2)] public List<PlayerFriendQuickData> FriendQuickDatas { get; set; } = [];
}

[MessagePackObject]
public class SharedOnlineFeaturesDisabledMessage;

[MessagePackObject]
public class DesynchronizedPlayerStateMessage
{
    [Key(0)] public string Error { get; set; }
    [Key(1)] public string PlayerStateString { get; set; }
    [Key(2)] public UserFacingError UserFacingError { get; set; }
}

[MessagePackObject]
public class ServerErrorMessage
{
    [Key(0)] public string ErrorMessage { get; set; }
    [Key(1)] public bool RequiresReboot { get; set; }
    [Key(2)] public bool SharedOnlineFeaturesDisabled { get; set; }
}

[MessagePackObject]
public class UserFacingErrorMessage
{
    [Key(0)] public Guid LinkId { get; set; }
    [Key(1)] public UserFacingError Error { get; set; }
    [Key(2)] public bool SharedOnlineFeaturesDisabled { get; set; }
    [Key(3)] public bool RequiresRestart { get; set; }
}
