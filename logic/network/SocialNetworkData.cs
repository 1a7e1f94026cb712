/*
 * Holds a player's social network identity and a list of friends in brief.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class SocialNetworkData
{
    [Key(0)] public string GameCenterName { get; set; }
    [Key(1)] public long FacebookId { get; set; }
    [Key(2)] public string FacebookUserName { get; set; }
    [Key(3)] public List<PlayerFriendQuickData> FacebookFriends { get; set; } = [];
}

[MessagePackObject]
public class PlayerFriendQuickData
{
    /// <summary>
    /// Declaring the other constructor removes the implicit one, so this keeps plain creation
    /// possible, with the setters filling the rest.
    /// </summary>
    public PlayerFriendQuickData() { }

    /// <summary>
    /// Takes a snapshot: later changes to the state do not reach it.
    /// </summary>
    public PlayerFriendQuickData(PlayerState state) =>
        (Id, DisplayName, GuildId, FacebookUserName) = (state.Player.Id, state.Player.Name, state.ServerControlledState.GuildData.GuildId, state.ServerControlledState.SocialNetworkData.FacebookUserName);

    [Key(0)] public Guid Id { get; set; }
    [Key(1)] public string DisplayName { get; set; }
    [Key(2)] public Guid GuildId { get; set; }
    [Key(3)] public string FacebookUserName { get; set; }
}
