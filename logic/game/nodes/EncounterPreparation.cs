/*
 * Turns configured ranges and enemy families into concrete counts and character ids for the steps
 * of an encounter. Encounter.InitializeSynced creates one preparation, passes it to the steps in
 * their order, and returns Counts as the total. The steps share one random source, so an added,
 * removed or moved draw changes the results that follow it.
 */
namespace GameLogic;

/// <summary>
/// What the steps of an encounter need for their random choices. The server repeats every draw, so their order is part of
/// the rules.
/// </summary>
public sealed class EncounterPreparation(ActiveDungeonSynced run, IRandom rand, StaticConfiguration sc, bool minionDropsDisabled)
{
    const string FallbackMinion = MonsterCharacterId.GobboFire001;

    readonly bool m_isHorde = run.HasDungeonModifierEnabled(DungeonModifierType.Horde);

    public ActiveDungeonSynced Run => run;
    public IRandom Rand => rand;
    public CharacterDatabase Characters => sc.CharacterDatabase;
    public EncounterStepEnemyCounts Counts { get; } = new();

    public int DrawMinionCount(MinMaxInt range)
    {
        // Multiplies before the whole-number division: a draw of 3 at 150 percent gives 450 / 100
        // = 4. A result of 0 is raised to 1.
        var count = Math.Max(range.GetRandom(rand) * run.GetMinionCountMultiplierPct() / 100, 1);
        return m_isHorde ? count * ConfigDungeonModifiers.Horde.MinionCountMultiplierPercentage / 100 : count;
    }

    public int DrawEliteCount(MinMaxInt range) => ScaleElites(range.GetRandom(rand));
    /// <summary>
    /// Draws nothing, so a count that is already fixed can be scaled without shifting later draws.
    /// </summary>
    public int ScaleElites(int count) => m_isHorde ? Math.Max(count * ConfigDungeonModifiers.Horde.EliteCountMultiplierPercentage / 100, 1) : count;

    public string DrawMinion(CharacterFamily family, bool elite)
    {
        // Returns before the random source is used, so a family without spawn weights costs no
        // draw.
        if (!ConfigDungeons.MinionSpawnWeightsByFamily.ContainsKey(family)) return FallbackMinion;

        var id = Characters.GetRandomMinionCharacterId(family, rand, run.Node.Kind.MinionAttack, elite, run.Node.GetEnemySetOverride(run.Floor));
        return string.IsNullOrEmpty(id) ? FallbackMinion : id;
    }

    /// <summary>Minions that drop nothing are not counted.</summary>
    public void CountMinions(string characterId, int count)
    {
        // The switch concerns minions alone; wild elites and champions are counted regardless.
        if (!minionDropsDisabled) EncounterStepEnemyCounts.Add(Counts.MinionCountsPerId, characterId, count);
    }
}

/// <summary>How many enemies of each kind an encounter brings.</summary>
public sealed class EncounterStepEnemyCounts
{
    public Dictionary<string, int> MinionCountsPerId { get; } = [];
    public Dictionary<string, int> WildElitesCountPerId { get; } = [];
    public Dictionary<string, int> ChampionsCountPerId { get; } = [];

    public void AddWildElites(string characterId, int count) => Add(WildElitesCountPerId, characterId, count);
    public void AddChampions(string characterId, int count) => Add(ChampionsCountPerId, characterId, count);

    internal static void Add(Dictionary<string, int> counts, string characterId, int count) => counts[characterId] = counts.GetValueOrDefault(characterId) + count;
}
