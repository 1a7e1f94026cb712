namespace Network;

/// <summary>What screens ask of the server, and how it is answered where there is none.</summary>
public static class NetworkUtils
{
    const int OfflineCompanions = 2;

    /// <summary>
    /// Adds those who would join the player at a place. Without a server there are always two, about as strong as he is, and
    /// new ones each time; on his first such way a teacher comes along.
    /// </summary>
    public static void TryLoadPlayerCompanionData(string nodeId, List<PlayerCompanionData> output)
    {
        var (state, sc, dc) = (GameLogic.Binder.GameState.PlayerState, App.Binder.StaticConfig, App.Binder.DynamicConfig);
        if (ServerSelection.OfflineSelected)
        {
            var known = state.ServerControlledState.NodeCompanionData;
            // Those who fight beside him now stay.
            foreach (var other in known.Keys.Where(id => id != state.Player.ActiveDungeonSynced?.Node.NodeId).ToList()) known.Remove(other);
            known[nodeId] = new() { Companions = CreateCompanions(nodeId, state, sc, dc) };
        }
        if (!state.ServerControlledState.NodeCompanionData.TryGetValue(nodeId, out var offer)) return;

        output.AddRange(offer.Companions);
        foreach (var companion in output) companion.Inject(sc, dc);
    }

    /// <summary>Null where there is no server: then everybody is here already.</summary>
    public static Inquiry? AskForCompanions(string nodeId) => ServerSelection.OfflineSelected ? null
        : new(new RefreshPlayerCompanionDataRequest { NodeId = nodeId }, () => GameLogic.Binder.GameState.PlayerState.ServerControlledState.NodeCompanionData.ContainsKey(nodeId));

    /// <summary>He comes like all that a server begins.</summary>
    public static void AskForRumbleOpponent() => Binder.MessageInterface.SendMessage(new RefreshRumbleOpponentRequest());

    /// <summary>Who comes along where nobody chooses: the first who offers himself, at places where one may have company.</summary>
    public static List<Guid> FindCompanion(DungeonNode node)
    {
        var offers = new List<PlayerCompanionData>();
        if (node.IsCompanionNode()) TryLoadPlayerCompanionData(node.NodeId, offers);
        return [.. offers.Take(1).Select(companion => companion.Id)];
    }

    static List<PlayerCompanionData> CreateCompanions(string nodeId, PlayerState state, StaticConfiguration sc, DynamicConfiguration dc)
    {
        var rand = App.Binder.EngineRandom;
        if (nodeId == ConfigTutorials.RiggedCompanionNodeId) return [ConfigTutorials.CreateRiggedTutorialCompanion(state, sc, dc, rand)];

        var power = state.Player.Characters.ActiveCharacter.ItemInventory.GetAverageEquippedItemPower();
        return [.. Passers().DistinctBy(static companion => companion.HeroName).Take(OfflineCompanions)];

        IEnumerable<PlayerCompanionData> Passers()
        {
            while (true) yield return PlayerFactory.CreateDummyPlayer(power, state.Player, sc, dc, rand);
        }
    }
}
