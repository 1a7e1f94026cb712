/*
 * Builds dungeon ids, tells their map by prefix, and turns them back into nodes. TryParse splits
 * off a floor if there is one, then asks the player's node holders which of them owns the
 * remaining id.
 */
namespace App;

/// <summary>
/// Names a dungeon that a player can enter: the id of a node, or of one floor of it ("C_D1_A1_N1_F3"). The first letters tell the map.
/// </summary>
public static class Udi
{
    public static string Create(DungeonNode node) => node?.NodeId;
    /// <summary>
    /// A floor below 1 means the whole node, so the id gets no suffix.
    /// </summary>
    public static string Create(DungeonNode node, int floor) => node == null || floor < 1 ? node?.NodeId : Create(node.NodeId, floor);
    public static string Create(string nodeId, int floor) => $"{nodeId}_F{floor}";

    /// <summary>
    /// Looks only at the letter after the last underscore: "T_1_F2" has a floor, "T_1" and "T_1_"
    /// have none. Whether a number follows is left to TryParse.
    /// </summary>
    public static bool HasFloorComponent(string udi)
    {
        var end = udi.LastIndexOf('_');
        return end >= 0 && end + 1 < udi.Length && udi[end + 1] == 'F';
    }

    /// <summary>
    /// The underscore belongs to the prefix: without it, "Conq_" and "Challenge_" ids would pass as
    /// campaign nodes too.
    /// </summary>
    public static bool IsCampaignNodeUdi(string udi) => Begins(udi, "C_");
    public static bool IsEventNodeUdi(string udi) => Begins(udi, "E_");
    public static bool IsTutorialNodeUdi(string udi) => Begins(udi, "T_");
    public static bool IsBadlandsNodeUdi(string udi) => Begins(udi, "B_");
    public static bool IsTournamentNodeUdi(string udi) => Begins(udi, "Tour_");
    public static bool IsConquestNodeUdi(string udi) => Begins(udi, "Conq_");
    public static bool IsStrongholdNodeId(string udi) => Begins(udi, "Stro_");
    public static bool IsRumbleNodeUdi(string udi) => Begins(udi, "Rumb_");
    public static bool IsChallengeNodeUdi(string udi) => Begins(udi, "Challenge_");
    public static bool IsSurvivorNodeUdi(string udi) => Begins(udi, "Survivor_");

    public static bool TryParse(string udi, Player player, out DungeonNode node) => TryParse(udi, player, out node, out _);

    public static bool TryParse(string udi, Player player, out DungeonNode node, out int floor)
    {
        node = null;
        floor = 1;
        if (string.IsNullOrEmpty(udi)) return false;

        var nodeId = udi;
        if (HasFloorComponent(udi))
        {
            var end = udi.LastIndexOf('_');
            // Skips "_F" and reads the rest, so "C_D1_A1_N1_F3" gives floor 3 and node
            // "C_D1_A1_N1". A suffix that is no number fails the whole id.
            if (!int.TryParse(udi.AsSpan(end + 2), out var number)) return false;

            floor = number;
            nodeId = udi[..end];
        }
        node = player.NodeHolders.Find(holder => holder.Owns(nodeId))?.GetNode(nodeId);
        return node != null;
    }

    /// <summary>0 for what is no act of the campaign.</summary>
    public static int ReturnCampaignAct(string udi)
    {
        // The first part that begins with A decides: "C_D1_A12_N1" gives 12.
        var act = udi.Split('_').FirstOrDefault(part => part.StartsWith('A'));
        return act != null && int.TryParse(act.AsSpan(1), out var number) ? number : 0;
    }

    static bool Begins(string udi, string prefix) => udi != null && udi.StartsWith(prefix, StringComparison.Ordinal);
}
