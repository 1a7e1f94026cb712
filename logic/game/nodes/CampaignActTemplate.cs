/*
 * Holds the settings that the nodes of one act have in common, such as the power range, the enemy
 * families and the limit for item drops. Names are looked up from a key, and the description from
 * the act's number.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class CampaignActTemplate
{
    [Key(1)] public CampaignActId ActId { get; set; }
    [Key(2)] public string Name { get; set; }
    [Key(3)] public SpriteAtlasEntry Icon { get; set; }
    [Key(4)] public SpriteAtlasEntry Snapshot { get; set; }
    [Key(5)] public int MinionCountMultiplierPct { get; set; } = 100;
    [Key(6)] public LootTable<ResourceType> ShardTypeLootTable { get; set; }
    [Key(7)] public List<CharacterFamilySet> EnemyFamilySets { get; set; }
    [Key(8)] public List<string> Nodes { get; set; }
    [Key(9)] public string Version { get; set; } = "v1";
    [Key(10)] public MinMaxInt PowerRange { get; set; }
    [Key(11)] public int BossItemRewardCount { get; set; }
    [Key(12)] public int ItemDropPowerMax { get; set; }

    public string NameLoca => ConfigLoca.Lookup(Name);
    public string GetDescription() => Loca.CampaignDifficulty1ActTitle(ActId.Number);
    /// <summary>
    /// The act's own Version picks the map, so it has to name the one that holds this ActId.
    /// </summary>
    public int CountPrimaryNodes(DynamicConfiguration dc) => Campaign.MapOf(Version, dc).PrimaryNodesByActId[ActId].Count;
}
