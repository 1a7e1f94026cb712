/*
 * Builds fights as lists of steps, whose order is the course of the fight. Two dictionaries map
 * ids to builders, mostly from table rows, and CreateEncounter looks an id up in them. The other
 * Create methods build fights around a boss or wave that the caller supplies, and the methods for
 * steps before and after a wave return composites to be placed in a larger script. Announce, Wave
 * and FightWithFamily hold the parts that several of these share.
 */
using static GameLogic.Encounter;

namespace App;

/// <summary>Ids of the encounters that code asks for by name; all others stand in the tables.</summary>
public static class EncounterId
{
    public const string None = "None";
    public const string SurvivalBossEncounter = "SurvivalBossEncounter";
    public const string TowerSurvivalBossEncounter = "TowerSurvivalBossEncounter";
    public const string BossSurvivalBossEncounter = "BossSurvivalBossEncounter";
    /// <summary>
    /// The one id here whose text differs from the name of its constant; search the data for the
    /// text.
    /// </summary>
    public const string BossSurvivalMinionWaves = "BossSurvival001";
    public const string EC_ElitePackBossFight = "EC_ElitePackBossFight";
    public const string EC_ChampionBossFight = "EC_ChampionBossFight";
    public const string EC_GobboRoyalChampion006 = "EC_GobboRoyalChampion006";
}

/// <summary>
/// The scripts of all fights. An encounter keeps the state of its run, so each call builds a new one.
/// Those of dungeon frames are saved and computed by the server too: their values and order are part of the rules.
/// </summary>
public static class ConfigEncounters
{
    public const int NUM_ENEMY_FAMILIES_PER_ENCOUNTER = 2;
    /// <summary>
    /// Both ends are 3, so a pack has exactly three elites. The rows of BossFights use it too.
    /// </summary>
    public static readonly MinMaxInt ELITE_PACK_SIZE = new(3, 3);

    /// <summary>The hero has arrived when it is closer than this to the centre.</summary>
    public const float ENCOUNTER_TRIGGER_DISTANCE = 7;
    public const float REINFORCEMENT_FORWARD_SPAWNING_BONUS_DISTANCE = 3.5f;

    /// <summary>
    /// Stores each row's Build method and not its result, so the row is read once but every call
    /// gives a fresh encounter. A repeated id throws while the class is being initialised.
    /// </summary>
    public static readonly Dictionary<string, Func<Encounter>> EncounterFactory =
        ContentTable.Load<EncounterRow>("Combat/Encounters").ToDictionary(row => row.Id, row => (Func<Encounter>)row.Build);

    /// <summary>
    /// CreateEncounter asks this one second, so an id that stands in both is built from
    /// EncounterFactory. Two rows with one id throw here.
    /// </summary>
    public static readonly Dictionary<string, Func<Encounter>> BossEncounterFactory =
        new(ContentTable.Load<BossFightRow>("Combat/BossFights").Select(row => KeyValuePair.Create(row.Id, (Func<Encounter>)row.Build)))
        {
            // Set by index, which replaces an existing entry instead of throwing: the fight
            // written in code wins over a row with the same id.
            [EncounterId.EC_GobboRoyalChampion006] = CreatePhasedFight,
        };

    /// <summary>Null for an id that no table holds.</summary>
    public static Encounter CreateEncounter(string id) =>
        EncounterFactory.TryGetValue(id, out var build) || BossEncounterFactory.TryGetValue(id, out build) ? build() : null;

    /// <summary>
    /// Null for an empty id. Apart from its own id and first step it is the same fight as the one
    /// with a champion, since FightWithFamily builds both.
    /// </summary>
    public static Encounter? CreateElitePackBossFightEncounter(string characterId, StaticConfiguration sc) =>
        string.IsNullOrEmpty(characterId) ? null : FightWithFamily(EncounterId.EC_ElitePackBossFight, characterId, sc,
            new SummonWildElitePackStep { CharacterId = characterId, SpawnCountMinMax = ELITE_PACK_SIZE });

    public static Encounter? CreateChampionBossFightEncounter(string characterId, StaticConfiguration sc) =>
        string.IsNullOrEmpty(characterId) ? null : FightWithFamily(EncounterId.EC_ChampionBossFight, characterId, sc,
            new SummonChampionPackStep { CharacterId = characterId });

    /// <summary>The boss stays at full health while its minions come in waves.</summary>
    public static Encounter? CreateBossSurvivalBossFightEncounter(string characterId, SurvivalEncounterConfiguration minionsEncounterConfiguration) =>
        string.IsNullOrEmpty(characterId) ? null : new()
        {
            Id = EncounterId.BossSurvivalBossEncounter,
            Steps =
            [
                new SummonChampionPackStep { CharacterId = characterId },
                new SetChampionHealthCap { CharacterId = characterId, HealthPct = 100 },
                Wave(minionsEncounterConfiguration),
                new WaitAllEnemiesToBeKilledStep { CharacterType = CharacterType.Minion },
                new RefreshHpForHeroesStep { IsSilent = true },
                new WaitSecondsStep { WaitDurationSeconds = minionsEncounterConfiguration.WaitDurationSeconds },
            ],
        };

    /// <summary>
    /// Uses the same Wave as the fight with the boss, so a change there reaches both. The pause is
    /// not part of the wave and goes to AfterBossWave.
    /// </summary>
    public static Encounter CreateBossSurvivalMinionsWavesEncounter(SurvivalEncounterConfiguration minionsEncounterConfiguration) => new()
    {
        Id = EncounterId.BossSurvivalMinionWaves,
        Steps = [Wave(minionsEncounterConfiguration), .. EncounterRow.AfterBossWave(minionsEncounterConfiguration.WaitDurationSeconds)],
    };

    /// <summary>
    /// The flag skips only the announcement in the first encounter; the pauses of 1 and 0.5 seconds
    /// around it remain.
    /// </summary>
    public static CompositeStep SurvivalDefaultPreSteps() => new() { Steps = Announce(LocaId.AnnouncementSurvivalWaveNumber, skipFirst: true) };

    /// <summary>
    /// Announces in the first encounter as well, and summons the boss last, once the text and the
    /// pause after it are over.
    /// </summary>
    public static CompositeStep SurvivalBossPreSteps(string characterId) => new()
    {
        Steps = [.. Announce(LocaId.AnnouncementSurvivalWaveBoss, skipFirst: false), new SummonChampionOrElitePackStep { CharacterId = characterId }],
    };

    public static CompositeStep BossSurvivalBossPreSteps() => new() { Steps = [new WaitSecondsStep { WaitDurationSeconds = 2 }] };

    /// <summary>
    /// This wait names no CharacterType, unlike those that run while a boss must stay alive. The
    /// heroes are healed after it.
    /// </summary>
    public static CompositeStep SurvivalDefaultPostSteps() => new()
    {
        Steps = [new WaitAllEnemiesToBeKilledStep(), new RefreshHpForHeroesStep { IsSilent = true }],
    };

    /// <summary>
    /// Makes new steps on each call, so no two scripts share them. As the announcement is waited
    /// for, the last half second begins after it ends.
    /// </summary>
    static List<EncounterStep> Announce(string text, bool skipFirst) =>
    [
        new WaitSecondsStep { WaitDurationSeconds = 1 },
        new AnnouncementStep { Text1 = LocaId.AnnouncementSurvivalWaveTitle, Text2 = text, WaitForCompletion = true, SkipDuringFirstEncounter = skipFirst },
        new WaitSecondsStep { WaitDurationSeconds = 0.5f },
    ];

    /// <summary>
    /// Leaves out WaitDurationSeconds, which the callers use in a later step. Spawning near the
    /// hero is always on here and cannot be set by the configuration.
    /// </summary>
    static ContinuousMonsterSpawningStep Wave(SurvivalEncounterConfiguration wave) => new()
    {
        TotalEnemyCountMinMax = wave.TotalEnemyCountMinMax,
        InitialPackSize = wave.InitialPackSize,
        ReinforcementPackSize = wave.ReinforcementPackSize,
        SpawnerCount = wave.SpawnerCount,
        ReinforcementSpawnIntervalSeconds = wave.ReinforcementSpawnIntervalSeconds,
        UseHeroAnchoredReinforcementSpawning = true,
    };

    /// <summary>
    /// The boss must come first, because the centre moves to it. The loop must directly follow the
    /// minions' step, which it repeats: three of the boss's family, at intervals of 3 seconds while
    /// the boss lives. The last step then clears away those that are left.
    /// </summary>
    static Encounter FightWithFamily(string id, string characterId, StaticConfiguration sc, EncounterStep boss) => new()
    {
        Id = id,
        DisableMinionDrops = true,
        Steps =
        [
            boss,
            new WaitSecondsStep { WaitDurationSeconds = 1 },
            new MoveEncounterCenterPointToBoss(),
            new SummonMinionPackStep { SubPacks = [new() { CharacterFamily = sc.CharacterDatabase.GetEntry(characterId).Family, SpawnCountMinMax = new(3, 3) }] },
            new LoopPreviousStepWhileEliteCharacterAlive { CharacterId = characterId, LoopIntervalSeconds = 3 },
            new KillAllMonstersStep(),
        ],
    };

    /// <summary>The king cannot fall below the next quarter of its health until the elites it calls are dead.</summary>
    static Encounter CreatePhasedFight()
    {
        const string king = MonsterCharacterId.GobboRoyalChampion006;

        // The cap comes first, so that heavy damage cannot skip a phase. Phase(75) then waits
        // until the king is down to 75 percent or 5 seconds have passed, so the elites may come
        // while it still has 90. The last wait names a CharacterType because the king is still
        // alive and cannot die under the cap. The cap stays until a later step sets another.
        static IEnumerable<EncounterStep> Phase(int healthPct, string elites) =>
        [
            new SetChampionHealthCap { CharacterId = king, HealthPct = healthPct },
            new WaitSecondsOrChampionHealthStep { CharacterId = king, WaitDurationSeconds = 5, WaitHealthPct = healthPct },
            new MoveEncounterCenterPointToBoss(),
            new SummonWildElitePackStep { CharacterId = elites, SpawnCountMinMax = new(2, 2) },
            new SummonWildElitePackStep { CharacterId = MonsterCharacterId.GobboRoyal005, SpawnCountMinMax = new(1, 1) },
            new WaitAllEnemiesToBeKilledStep { CharacterType = CharacterType.Minion },
        ];

        // The caps must go down from phase to phase. The final cap of 0 lets the king die; without
        // it the king would stay at 25 percent and the last wait would never end.
        return new()
        {
            Id = EncounterId.EC_GobboRoyalChampion006,
            Steps =
            [
                new SummonChampionPackStep { CharacterId = king },
                .. Phase(75, MonsterCharacterId.GobboFire004),
                .. Phase(50, MonsterCharacterId.GobboFrost004),
                .. Phase(25, MonsterCharacterId.GobboVoid004),
                new SetChampionHealthCap { CharacterId = king, HealthPct = 0 },
                new WaitAllEnemiesToBeKilledStep(),
            ],
        };
    }
}
