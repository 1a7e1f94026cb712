namespace View;

/// <summary>Those who would come along to a place, the strongest first.</summary>
static class Companions
{
    public static List<PlayerCompanionData> Offer(DungeonNode node)
    {
        var offered = new List<PlayerCompanionData>();
        Network.NetworkUtils.TryLoadPlayerCompanionData(node.NodeId, offered);
        offered.RemoveAll(companion => companion.CharacterInstance == null);
        offered.Sort((one, other) => PowerOf(other).CompareTo(PowerOf(one)));
        return offered;
    }

    public static int PowerOf(PlayerCompanionData companion) => companion.CharacterInstance.GetPower(-1);
}
