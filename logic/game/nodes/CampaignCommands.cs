/*
 * Commands that create campaigns, open acts and nodes, and reset them. Validate refuses bad input,
 * and InternalMutate then changes the player; commands that take a Udi parse it again there,
 * because nothing is kept from the check. When a campaign is built, acts are added first, Inject
 * then gives the nodes their templates, and only after that is the first node opened. Both
 * builders share CampaignActInstance.Create, with "v1" or "v2" naming the map.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Makes the player's campaign, and gives it the acts and nodes that the map has gained since.</summary>
[UnionKey(131)]
[MessagePackObject]
public class CmdUpdateCampaignV2 : ClientInitiatedPlayerCommand
{
    protected override object InternalMutate()
    {
        var campaign = Player.CampaignV2 ??= new();
        var map = m_cc.DynamicConfig.ConfigCampaignV2;
        // Has to be read before acts are added, for afterwards the first node exists and a new
        // campaign looks like an old one. A player who already had that node does not get it
        // opened again.
        var isBeginning = campaign.GetNode(Campaign.FirstNode) == null;
        // Acts that the player already has gain their missing nodes here; the loop below creates
        // only acts that are wholly absent, at difficulty 1.
        foreach (var act in campaign.Acts) act.AddNewNodes(map, Sc, Dc, "v2");
        for (var number = 1; number <= map.HighestActNumber; number++)
            if (campaign.GetActInstance(new(number, 1)) == null) campaign.Acts.Add(CampaignActInstance.Create(map, new(number, 1), Sc, Dc, "v2"));
        // FollowTemplate reads node.Template, which Inject sets, so this comes before the last
        // loop.
        campaign.Inject(Sc, Dc, "v2");
        if (isBeginning) campaign.OpenFirstNode();
        foreach (var node in campaign.Acts.SelectMany(act => act.Nodes)) FollowTemplate(node);
        return null;
    }

    static void FollowTemplate(CampaignDungeonNode node)
    {
        // Only primary nodes take over the template's modifiers again; branch nodes keep what they
        // have. The list is a copy, so a change to the node does not reach the shared template,
        // and a null list becomes an empty one.
        if (node.Template.IsPrimaryNode) node.DungeonModifiers = [.. node.Template.DungeonModifiers ?? []];

        var pays = node.Template.NodeType.GetResourceTypeForNodeType();
        // New parameters drop what was collected so far, so they are made only when there are none
        // or when the node now pays another resource.
        if (node.Template.NodeType.IsFarm && node.FarmDungeonParameters?.ResourceType != pays) node.FarmDungeonParameters = new() { ResourceType = pays };
    }
}

[UnionKey(34)]
[MessagePackObject]
public class CmdUnlockCampaignAct : ClientInitiatedPlayerCommand
{
    [Key(6)] public CampaignActId ActId { get; set; }

    protected override void Validate()
    {
        var map = m_cc.DynamicConfig.ConfigCampaignV2;
        if (ActId.Number > map.HighestActNumber) Refuse($"Highest Act number exceeded: {ActId.Number}");
        if (ActId.Difficulty > map.HighestActDifficulty) Refuse($"Highest Act difficulty exceeded: {ActId.Difficulty}");

        var act = Player.CampaignV2.GetActInstance(ActId);
        // The lookup covers pairs within both limits that the player lacks. The next line reads
        // act.Unlocked, so Refuse must not return here.
        if (act == null) Refuse($"No CampaignActInstance found: {ActId.Number}:{ActId.Difficulty}");
        if (act.Unlocked) Refuse($"CampaignActInstance already unlocked: {ActId.Number}:{ActId.Difficulty}");
    }

    protected override object InternalMutate()
    {
        Mutate(Player.CampaignV2.GetActInstance(ActId));
        m_cc.TriggerRealtimeConfigurationRefresh = true;
        return null;
    }

    /// <summary>
    /// Opens the act together with its starting node. It takes only the act and checks nothing, so
    /// Validate's rules hold only for calls through the command.
    /// </summary>
    public static void Mutate(CampaignActInstance act)
    {
        act.Unlocked = true;
        act.GetStartingNode().Locked = false;
    }
}

[UnionKey(24)]
[MessagePackObject]
public class CmdUnlockNode : ClientInitiatedPlayerCommand
{
    [Key(6)] public string Udi { get; set; }

    protected override void Validate()
    {
        if (!App.Udi.TryParse(Udi, Player, out _)) Refuse($"No node found: {Udi}");
    }

    protected override object InternalMutate()
    {
        App.Udi.TryParse(Udi, Player, out var node);
        node.Locked = false;
        m_cc.TriggerRealtimeConfigurationRefresh = true;
        return null;
    }
}

/// <summary>Lets the player do a node again.</summary>
[UnionKey(47)]
[MessagePackObject]
public class CmdResetNode : ClientInitiatedPlayerCommand
{
    [Key(6)] public string Udi { get; set; }

    protected override void Validate()
    {
        if (!App.Udi.TryParse(Udi, Player, out var node, out var floor)) Refuse($"No node found: {Udi}");
        // Floors count from 1, while FloorInstances counts from 0: floor 2 is entry 1.
        if (floor < 1 || floor > node.GetFloorCount()) Refuse($"Invalid floor: {floor} / {Udi}");
    }

    protected override object InternalMutate()
    {
        App.Udi.TryParse(Udi, Player, out var node, out var floor);
        // A Udi that names a floor resets that floor alone; one without a floor resets the whole
        // node.
        var floors = App.Udi.HasFloorComponent(Udi) ? [node.FloorInstances[floor - 1]] : node.FloorInstances;
        foreach (var one in floors) (one.Completed, one.BossChallenged, one.NumWildBossesChallenged) = (false, false, 0);
        return null;
    }
}

/// <summary>Makes the campaign on the old map, which some players still have.</summary>
[UnionKey(6)]
[MessagePackObject]
public class CmdCreateCampaign : ClientInitiatedPlayerCommand
{
    protected override object InternalMutate()
    {
        var map = ConfigCampaign.Map;
        // Starts from an empty campaign each time, whereas CmdUpdateCampaignV2 adds to the one
        // that is there.
        var campaign = Player.Campaign = new();
        for (var number = 1; number <= map.HighestActNumber; number++)
            for (var difficulty = 1; difficulty <= map.HighestActDifficulty; difficulty++)
                campaign.Acts.Add(CampaignActInstance.Create(map, new(number, difficulty), Sc, Dc, "v1"));
        campaign.Inject(Sc, Dc, "v1");
        campaign.OpenFirstNode();
        return null;
    }
}

/// <summary>The end of a difficulty was celebrated.</summary>
[UnionKey(72)]
[MessagePackObject]
public class CmdMarkCampaignDifficultyCompletionAsAnnounced : ClientInitiatedPlayerCommand
{
    [Key(6)] public int Difficulty { get; set; }

    protected override void Validate()
    {
        if (Difficulty > ConfigCampaign.Map.HighestActDifficulty) Refuse($"Highest campaign difficulty number exceeded: {Difficulty}");
    }

    protected override object InternalMutate()
    {
        Player.CampaignV2.DifficultyCompletionAnnounced.Add(Difficulty);
        return null;
    }
}
