namespace View;

/// <summary>Those who would come along to a place, the strongest first.</summary>
static class Companions
{
    public static List<PlayerCompanionData> Offer(DungeonNode node)
    {
        var offered = new List<PlayerCompanionData>();
        Network.NetworkUtils.TryLoadPlayerCompanionData(node.NodeId, offered);
        offered.Sort(PlayerCompanionData.ComparePower);
        return offered;
    }
}
