using MessagePack;

namespace GameLogic;

/// <summary>A node of the campaign map. What it is stands in its template.</summary>
[UnionKey(0)]
[MessagePackObject]
public partial class CampaignDungeonNode : DungeonNode
{
    List<KeyValuePair<CharacterFamily, int>> m_enemyFamilyPool;
    List<(string, string)> m_bossEncounters;

    public CampaignNodeTemplate Template { get; private set; }

    /// <summary>Both are worked out when somebody asks: a player carries hundreds of nodes and visits one.</summary>
    public List<KeyValuePair<CharacterFamily, int>> EnemyFamilyPool => m_enemyFamilyPool ??= Template.GenerateEnemyFamilyPool(DynamicConfiguration);
    public List<(string EncounterId, string CharacterId)> BossEncounters => m_bossEncounters ??= Template.GenerateBossEncounters(StaticConfiguration);

    public override void Inject(StaticConfiguration sc, DynamicConfiguration dc, string version)
    {
        base.Inject(sc, dc, version);
        Template = Campaign.MapOf(version, dc).GetNodeTemplate(NodeId) ?? CampaignNodeTemplate.Lost(NodeId);
        (m_enemyFamilyPool, m_bossEncounters, m_monsterStrength) = (null, null, null);
    }

    /// <summary>The node has just earned its stars, and the map has not shown it yet.</summary>
    public bool PendingStarGainCeremony { get; set; }

    public override DungeonNodeType GetNodeType() => Template.NodeType;
    public override DungeonThemeType GetTheme() => Template.Theme;
    public override string GetName() => Template.GetNameLoca();
    public override int GetPower(Player player) => Template.GetPower(DynamicConfiguration);
    public override int GetMinionCountMultiplierPct() => Template.Act.MinionCountMultiplierPct;
    public override int GetItemMaxDropPower(Player player) => Template.Act.ItemDropPowerMax;
    public override int GetBossDamageMultiplerPct() => Template.OverrideBossDamagePct;
    public override int GetBossHealthMultiplierPct() => Template.OverrideBossHealthPct;
    public override (string EncounterId, string CharacterId)? GetBossEncounter(int floor) => BossEncounters[floor - 1];
    public override void GetEnemyFamilyPool(int floor, List<KeyValuePair<CharacterFamily, int>> outList) => outList.AddRange(EnemyFamilyPool);
    public override HashSet<string> GetEnemySetOverride(int floor) => Template.OverrideEnemySet;
    public override bool ProtectsFromOneShots => true;
    public override bool CanBeWonUnfought => GetNodeType() == DungeonNodeType.Default;
    public override bool AdvisesNewcomers => true;
    public override DungeonMoodType GetMood(int floor) => Template.OverrideMood ?? GetMoodOfTheme(Template.NodeNumberWithinAct);
    public override bool IsAnyFeaturedItemExclusive() => Template.IsAnyFeaturedItemExclusive(DynamicConfiguration);
    public override bool IsLastNode() => Template.NextPrimaryNode == null;

    /// <summary>Layouts take turns, beginning with another one in each act.</summary>
    public override DungeonLayoutType GetDungeonLayout()
    {
        if (Kind.Layout is { } layout) return layout;

        var turn = IsPrimaryNode() ? Template.PrimaryNodeIndexWithinAct : Template.NodeNumberWithinAct;
        return ((turn + Template.Act.ActId.Number - 1) % 3) switch { 0 => DungeonLayoutType.Islands, 1 => DungeonLayoutType.Corridors, _ => DungeonLayoutType.SquareHalls };
    }

    /// <summary>Whether a run goes on by itself: only where the player has won before, and only while he has keys.</summary>
    public override bool UsesTorvaneMode(Player player, DynamicConfiguration dc, bool bypassKeyLimit) =>
        !dc.KillSwitches.TorvaneModeDisabled && !player.Preferences.TorvaneModeDisabled && GetNodeType() == DungeonNodeType.Default
        && IsCompleted && player.IsTorvaneModeUnlocked(dc)
        && (bypassKeyLimit || !dc.Loot.TorvaneModeLimitedVersionEnabled || player.Resources.GetResourceAmount(ResourceType.Key) > 0);

    public override bool IsBossEncounterAutoStartEnabled(ActiveDungeonSynced synced) => synced.TorvaneModeActive;
    public bool IsPrimaryNode() => Template.IsPrimaryNode;
    public int GetAvailableStarCount() => Template.GetAvailableStarCount();

    /// <summary>Whether the way to it is free, though nobody has opened it yet.</summary>
    public bool IsUnlockable(Player player) => Locked && !Template.IsLost && Template.ParentNodes.TrueForAll(parent => player.CampaignV2.HasCompletedNode(parent.NodeId));

    /// <summary>A new node, closed and unseen, as its template wants it.</summary>
    public static CampaignDungeonNode Create(CampaignNodeTemplate template, StaticConfiguration sc, DynamicConfiguration dc, string version)
    {
        var node = new CampaignDungeonNode { NodeId = template.NodeId, Locked = true, Closed = true, DungeonModifiers = [.. template.DungeonModifiers ?? []] };
        node.Inject(sc, dc, version);
        var floors = template.NodeType == DungeonNodeType.Survival || template.NodeType.IsFarm ? 1 : template.NumFloors;
        for (var i = 0; i < floors; i++) node.FloorInstances.Add(new());
        node.DungeonNodeSharedPostInitialize();
        return node;
    }
}
