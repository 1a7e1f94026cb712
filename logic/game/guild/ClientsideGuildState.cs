namespace GameLogic;

/// <summary>What the client knows of the player's guild.</summary>
public partial class ClientsideGuildState
{
    public Guild? Guild { get; set; }

    /// <summary>Without a server the player is his own guild.</summary>
    public StrongholdServerState? OfflineCurrentStronghold => Binder.GameState?.Player is { Strongholds.CurrentStronghold: { } stronghold } player
        ? new()
        {
            HighestCompletedNodeNumber = stronghold.GetHighestCompletedNodeNumber(),
            PlayerSpecificTowerUpgrades = { [player.Id] = new() { Level = stronghold.TowerUpgradeCount, AbilityUpgrades = [.. stronghold.ClaimedTowerAbilities] } },
        }
        : null;

    public StrongholdServerState? GetCurrentStronghold() => ServerSelection.OfflineSelected ? OfflineCurrentStronghold : Guild?.CurrentStronghold;
}
