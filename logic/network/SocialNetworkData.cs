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
