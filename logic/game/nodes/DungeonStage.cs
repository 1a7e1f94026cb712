namespace GameLogic;

/// <summary>Where a floor is fought: its scene, the layout of its spawn points if that is fixed, and whether its islands are generated.</summary>
public readonly record struct DungeonStage(string Scene, string SpawnPoints, bool IsGenerated)
{
    public static readonly DungeonStage Generated = new("Randomized", null, true);
}
