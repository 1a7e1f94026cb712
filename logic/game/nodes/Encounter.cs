using MessagePack;

namespace GameLogic;

/// <summary>One fight as a script of steps. Its random choices are made before it runs, and stored in the steps.</summary>
[MessagePackObject]
public partial class Encounter
{
    [Key(0)] public string Id { get; set; }
    [Key(1)] public List<Encounter.EncounterStep> Steps { get; set; }
    [Key(2)] public bool DisableMinionDrops { get; set; }

    public EncounterStepEnemyCounts InitializeSynced(ActiveDungeonSynced synced, IRandom rand, DynamicConfiguration dc, StaticConfiguration sc)
    {
        var preparation = new EncounterPreparation(synced, rand, sc, DisableMinionDrops);
        foreach (var step in Steps) step.InitializeSynced(preparation);
        return preparation.Counts;
    }

    public string GetFirstChampionCharacterId() => Steps.OfType<SummonChampionPackStep>().FirstOrDefault()?.CharacterId;
    public string GetFirstWildEliteCharacterId() => Steps.OfType<SummonWildElitePackStep>().FirstOrDefault()?.CharacterId;

    /// <summary>Whose fight it is; null when only minions come.</summary>
    public string GetFirstNonMinionCharacterId() =>
        GetFirstChampionCharacterId() is { Length: > 0 } champion ? champion : GetFirstWildEliteCharacterId() is { Length: > 0 } elite ? elite : null;

    public bool HasWildElites()
    {
        foreach (var step in Steps)
        {
            if (step is SummonWildElitePackStep) return true;
            if (step is ContinuousMonsterSpawningStep spawning) return spawning.WildElitesCount > 0;
        }
        return false;
    }
}
