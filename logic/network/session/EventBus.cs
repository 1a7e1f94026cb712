namespace Network;

/// <summary>What components can hear: Hear(On.PingResponseReceived, OnPong).</summary>
public abstract partial class On : App.On;

static partial class Binder
{
    public static EventBus EventBus { get; set; }
}

/// <summary>What the server said. Handlers are called on the main thread, at once and in the order in which they came.</summary>
public partial class EventBus
{
    public partial void UserFacingErrorMessageReceived(UserFacingErrorMessage message);
    public partial void PingResponseReceived(PingResponse response);

    /// <summary>The connection stands, for the first time or again.</summary>
    public partial void PersistentConnectionOpened();
    public partial void ServerControlledStateRefreshed(ServerControlledState state);
    public partial void SocialNetworkDataRefreshed(SocialNetworkData data);
    public partial void PlayerInspectDataReceived(PlayerInspectData data);
    public partial void SearchGuildResultReceived(SearchGuildsResult result);
    public partial void GetGuildMessagesResponseReceived(GetChatMessagesResponse response);
    public partial void GuildMessageReceived(ChatMessage message);
    public partial void RefreshGuildStrongholdReceived();
    public partial void LeaderboardRefreshed(string leaderboardId);
}
