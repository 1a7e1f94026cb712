namespace GameLogic;

/// <summary>What the client knows of the player's guild.</summary>
public partial class ClientsideGuildState
{
    public Guild? Guild { get; set; }
    public StrongholdServerState? OfflineCurrentStronghold { get; set; }

    public StrongholdServerState? GetCurrentStronghold() => ServerSelection.OfflineSelected ? OfflineCurrentStronghold : Guild?.CurrentStronghold;
}
