using MessagePack;

namespace GameLogic;

public abstract class GachaConfig : UnionBase
{
    [Key(0)] public string Id { get; set; }
    [Key(1)] public bool IsActive { get; set; }
    [Key(2)] public string Name { get; set; }
    [Key(3)] public string NameSubtitle { get; set; }
    [Key(4)] public string Description { get; set; }
    [Key(5)] public KeyValuePair<ResourceType, long> Cost { get; set; }
    [Key(6)] public SpriteAtlasEntry BackgroundSprite { get; set; }
    [Key(7)] public RewardBlueprint RewardBlueprint { get; set; }
    [Key(8)] public short Placement { get; set; }
    [Key(9)] public long UnlockTimestamp { get; set; }
    [Key(10)] public int SortOrder { get; set; }
    [Key(11)] public long BonusEndTimeEpoch { get; set; }
    [Key(12)] public KeyValuePair<ResourceType, long> FullCost { get; set; }
}
