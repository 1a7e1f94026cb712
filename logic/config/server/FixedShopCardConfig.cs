/*
 * Describes a shop card with a cost and a reward, and tells whether this build can handle both.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class FixedShopCardConfig : INamesContent
{
    [Key(0)] public string Name { get; set; }
    [Key(1)] public KeyValuePair<ResourceType, long> Cost { get; set; }
    [Key(2)] public SpriteAtlasEntry Sprite { get; set; }
    [Key(3)] public RewardBlueprint RewardBlueprint { get; set; }

    public string NameLoca => ConfigLoca.Lookup(Name);

    /// <summary>
    /// A missing RewardBlueprint counts as unknown, since null == true is false.
    /// </summary>
    public bool IsKnown(StaticConfiguration sc, DynamicConfiguration dc) => Enum.IsDefined(Cost.Key) && RewardBlueprint?.IsKnown(sc, dc) == true;
}
