namespace GameLogic;

/// <summary>Finds what can be seen of a player: by what is known of him here, or from the server.</summary>
public static class Profiles
{
    /// <summary>The player himself, whom he has met, and those with whom he is compared where there is no server.</summary>
    public static PlayerInspectData? Find(Guid id)
    {
        var player = Binder.GameState.Player;
        if (id == player.Id) return new(player, Binder.GameState.ClientsideGuildState.DisplayData, App.Binder.DynamicConfig);

        return Network.Binder.ResponseCache.GetInspectData(id)
            ?? new[] { player.Rumbles.CurrentRumble?.CurrentOpponent, player.Rumbles.CurrentRumble?.PreviousOpponent }.FirstOrDefault(rival => rival?.Rival?.Id == id)?.Rival.InspectData
            ?? (ServerSelection.OfflineSelected ? Network.Binder.DummyPlayerDatabase.GetInspectData(id) : null);
    }

    /// <summary>What he wears, where that is known; nobody is asked.</summary>
    public static ItemInventory? FindItems(Guid id) => id == Binder.GameState.Player.Id ? Binder.GameState.Player.Characters.ActiveCharacter.ItemInventory
        : (Network.Binder.ResponseCache.GetInspectData(id)?.ItemInventory ?? Network.Binder.ResponseCache.GetCompanionData(id)?.CharacterInstance.ItemInventory);

    /// <param name="isInvented">The server does not know whom it has made up for a single duel.</param>
    public static bool CanInspect(Guid id, bool isInvented = false) => !ServerSelection.OfflineSelected && !isInvented || Find(id) != null;

    /// <summary>Asks for what he is like today; null for whom only this game knows.</summary>
    public static Inquiry? Ask(Guid id, InspectPlayerRequest.InspectPlayerRequestSource source)
    {
        if (ServerSelection.OfflineSelected || id == Binder.GameState.Player.Id) return null;

        Network.Binder.ResponseCache.ClearInspectData(id);
        return new(new InspectPlayerRequest { InspectedPlayerId = id, InspectSource = source }, () => Network.Binder.ResponseCache.GetInspectData(id) != null);
    }
}
