using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class BountyTemplate
{
    [Key(0)] public short Id { get; set; }
    [Key(1)] public SpriteAtlasEntry Icon { get; set; }
    [Key(2)] public BountyType Type { get; set; }
    [Key(3)] public BountyCategory Category { get; set; }
    [Key(4)] public string Name { get; set; }
    [Key(5)] public string Description { get; set; }
    [Key(6)] public long Requirement { get; set; }
    [Key(7)] public RewardBlueprint RewardBlueprint { get; set; }
    [Key(8)] public bool IsActive { get; set; }
}
