/*
 * Serialises a Facebook id, a name and a friend list that starts empty.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class SocialNetworkDataRefreshedMessage
{
    [Key(0)] public long PlayerFacebookId { get; set; }
    [Key(1)] public string PlayerFacebookName { get; set; }
    [Key(2)] public List<PlayerFriendQuickData> FriendQuickDatas { get; set; } = [];
}
