using MessagePack;

namespace App;

/// <summary>The campaign map of today, "v2": the server may replace it as a whole.</summary>
[MessagePackObject]
public partial class ConfigCampaignV2 : CampaignMap
{
    const int ActCount = 48;

    public ConfigCampaignV2()
    {
        foreach (var (act, nodes) in CampaignRows.Build("v2", difficulty: 1))
        {
            m_acts[act.ActId.Number - 1] = act;
            m_nodes[act.ActId.Number - 1] = nodes;
        }
    }

    /// <summary>How strongly a node's own element draws the monster families of that element.</summary>
    [Key(0)] public int EnemyFamilyPrimaryElementWeight { get; set; } = 10;

    /// <summary>The same for the elements of the nodes before and after it.</summary>
    [Key(1)] public int EnemyFamilySecondaryElementWeight { get; set; } = 2;

    [Key(2)] public int EnemyFamilySetsMaxPerNode { get; set; } = 3;

    /// <summary>Power that every main node but the last stays below the act's highest.</summary>
    [Key(3)] public int PowerBoostForLastPrimaryNode { get; set; } = 2;

    /// <summary>Power added for each step away from the main path.</summary>
    [Key(4)] public int PowerStepBranchNodeDefault { get; set; } = 2;
    [Key(5)] public int PowerStepBranchNodeFarm { get; set; } = -1;

    public void GenerateHelpers() => GenerateHelpers([.. m_acts], [.. m_nodes]);
}
