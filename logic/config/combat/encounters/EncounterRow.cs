using static GameLogic.Encounter;

namespace App;

/// <summary>A fight against waves of monsters: a row of content/Combat/Encounters.csv.</summary>
class EncounterRow
{
    public enum Ending
    {
        /// <summary>The last pack is out; what follows belongs to the mode.</summary>
        Spawned,

        /// <summary>No enemy is left.</summary>
        Cleared,

        /// <summary>The minions around a living boss are dead; the heroes get their breath back.</summary>
        BossWave,
    }

    public string Id { get; init; }
    public Ending Kind { get; init; }
    public MinMaxInt Enemies { get; init; }
    public MinMaxInt FirstPack { get; init; }
    public MinMaxInt LaterPacks { get; init; }

    /// <summary>Groups into which a pack is split, each of one monster family.</summary>
    public int Spawners { get; init; }
    public MinMax Interval { get; init; }

    /// <summary>Later packs appear further along the hero's way.</summary>
    public bool Ahead { get; init; }
    public bool AtHero { get; init; }
    public bool Loot { get; init; } = true;

    public Encounter Build()
    {
        List<EncounterStep> steps = Spawners == 0 ? [] : [Spawning()];
        if (Kind == Ending.Cleared) steps.Add(new WaitAllEnemiesToBeKilledStep());
        if (Kind == Ending.BossWave) steps.AddRange(AfterBossWave(pause: 7));
        return new() { Id = Id, Steps = steps, DisableMinionDrops = !Loot };
    }

    public static IEnumerable<EncounterStep> AfterBossWave(float pause) =>
    [
        new WaitAllEnemiesToBeKilledStep { CharacterType = CharacterType.Minion },
        new MoveEncounterCenterPointToBoss(),
        new RefreshHpForHeroesStep { IsSilent = true },
        new WaitSecondsStep { WaitDurationSeconds = pause },
    ];

    ContinuousMonsterSpawningStep Spawning() => new()
    {
        TotalEnemyCountMinMax = Enemies,
        InitialPackSize = FirstPack,
        ReinforcementPackSize = LaterPacks,
        SpawnerCount = Spawners,
        ReinforcementSpawnIntervalSeconds = Interval,
        UseForwardReinforcementSpawning = Ahead,
        UseHeroAnchoredReinforcementSpawning = AtHero,
    };
}
