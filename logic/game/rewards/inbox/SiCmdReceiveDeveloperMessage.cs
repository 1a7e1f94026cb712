/*
 * Brings a message from the server, whole in DeveloperMessage, with title, text, picture, rewards,
 * avatar and item also as fields of their own.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(8)]
[MessagePackObject]
public class SiCmdReceiveDeveloperMessage : ServerInitiatedPlayerCommand
{
    [Key(8)] public string LocalizedTitle { get; set; }
    [Key(9)] public string LocalizedText { get; set; }
    [Key(10)] public SpriteAtlasEntry ImageSprite { get; set; }
    [Key(11)] public List<RewardBlueprint> RewardBlueprints { get; set; }
    [Key(12)] public string AvatarId { get; set; }
    [Key(13)] public string ItemId { get; set; }
    [Key(14)] public DeveloperMessage DeveloperMessage { get; set; }
}
