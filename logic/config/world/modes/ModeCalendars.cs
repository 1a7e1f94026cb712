/*
 * Keeps the epochs and settings of five game modes, and turns dates into numbers for Conquest and
 * Stronghold. Conquest counts days and weeks from two separate epochs, both turning over at 10:00
 * UTC, and can turn its numbers back into timestamps. Its numbers start at 1, while Stronghold's
 * start at 0 and change at midnight UTC. Survival links boss ids to their pictures, and Rumble and
 * Challenge consist of settings alone. The classes don't call each other or share state.
 */
namespace App;

/// <summary>A new Conquest begins every day, a new cycle of them every week.</summary>
public static class ConfigConquest
{
    public const int NodeCount = 3;
    public const int FloorCountPerNode = 3;
    public const int MaxNumEnemyFamiliesPerNode = 3;
    public static readonly bool DifficultiesEnabled = false;
    public const int ResetHourUtc = 10;
    public static readonly DateTime ConquestEpoch = new(2019, 8, 27, ResetHourUtc, 0, 0, DateTimeKind.Utc);
    public static readonly DateTime ConquestWeeklyEpoch = new(2020, 8, 31, ResetHourUtc, 0, 0, DateTimeKind.Utc);

    /// <summary>
    /// GetDefaultTheme picks by position and length, so adding, removing or moving a theme changes
    /// which Conquest gets which.
    /// </summary>
    static readonly DungeonThemeType[] s_themes =
    [
        DungeonThemeType.Castle, DungeonThemeType.Jungle, DungeonThemeType.VoidCastle,
        DungeonThemeType.Desert, DungeonThemeType.WinterCastle, DungeonThemeType.Forge,
    ];

    /// <summary>
    /// Dates before the epoch are held at 0 days and give Conquest 1, whereas the weekly count
    /// below throws for a date a day or more too early.
    /// </summary>
    public static int CurrentConquestNumber(DateTime now) => Math.Max((now.ToUniversalTime() - ConquestEpoch).Days, 0) + 1;

    public static int CurrentConquestWeeklyNumber(DateTime now)
    {
        var days = (now.ToUniversalTime() - ConquestWeeklyEpoch).Days;
        // Days 0 to 6 are cycle 1, day 7 begins cycle 2.
        return days < 0 ? throw new ArgumentOutOfRangeException(nameof(now), "DateTime must be after ConquestWeeklyEpoch") : days / 7 + 1;
    }

    public static long GetStartTimestamp(int conquestNumber) => TimeUtil.ToEpoch(ConquestEpoch.AddDays(conquestNumber - 1));
    /// <summary>
    /// Equals the start of the next number, so the end is exclusive: Conquest 1 runs from the epoch
    /// to exactly one day after it.
    /// </summary>
    public static long GetEndTimestamp(int conquestNumber) => TimeUtil.ToEpoch(ConquestEpoch.AddDays(conquestNumber));
    /// <summary>
    /// Cycle 1 ends seven days after the weekly epoch, at the moment cycle 2 starts.
    /// </summary>
    public static long GetWeeklyEndTimestamp(int conquestWeeklyNumber) => TimeUtil.ToEpoch(ConquestWeeklyEpoch.AddDays(7 * conquestWeeklyNumber));

    /// <summary>
    /// Takes the hash modulo the six themes to get an index from 0 to 5. The hash is widened to
    /// long before Math.Abs because the absolute value of int.MinValue doesn't fit an int and would
    /// throw.
    /// </summary>
    public static DungeonThemeType GetDefaultTheme(int conquestNumber) =>
        s_themes[(int)(Math.Abs((long)HashUtil.GetHashCode(conquestNumber)) % s_themes.Length)];
}

/// <summary>The guilds' Stronghold, numbered by its days.</summary>
public static class ConfigStronghold
{
    public static readonly bool HideLeaderboards = false;

    /// <summary>A new Stronghold starts this far from the player's earlier finish, at most at the node below.</summary>
    public const int HighestCompletedNodeOffsetToLastFinish = -20;
    public const int MaxNumEnemyFamiliesPerNode = 3;
    public const int ThemeRotationNodeInterval = 4;
    public const int HighestStartNode = 350;
    public const int BestFinishTimeRange = 52;
    public const int MaxPreloadNextStrongholdSeconds = 1800;
    public const int MinPreloadStrongholdSeconds = 3600;
    public static readonly DateTime StrongholdEpoch = new(2020, 2, 18, 0, 0, 0, DateTimeKind.Utc);
    public static readonly DateTime StrongholdVersion2Epoch = new(2020, 7, 10, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>
    /// Only whole days count, so the number is 0 throughout the epoch's first day and 1 from the
    /// following midnight UTC.
    /// </summary>
    public static int GetStrongholdNumber(DateTime dateTime) => Math.Abs((dateTime.ToUniversalTime() - StrongholdEpoch).Days);
    /// <summary>
    /// The second epoch lies 143 days after the first, so numbers up to 142 are version 1 and 143
    /// onwards version 2. Moving either epoch moves that border.
    /// </summary>
    public static int GetStrongholdVersionNumber(int strongholdNumber) => strongholdNumber < GetStrongholdNumber(StrongholdVersion2Epoch) ? 1 : 2;
    /// <summary>
    /// Integer division drops the remainder: levels 0 to 9 give 0, level 25 gives 2.
    /// </summary>
    public static int GetEstimatedHeroPowerDelta(int towerLevel) => towerLevel / 10;
}

/// <summary>A boss and the waves that follow it.</summary>
public static class ConfigSurvival
{
    public const int MapNodeCount = 1;
    public const string DefaultBossId = MonsterCharacterId.SurvivalBossChampion001;
    public static readonly DateTime SurvivalEpoch = new(2023, 4, 1, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>
    /// The keys also fill BossList, so a boss added here joins that list as well. This field must
    /// stay above BossList, whose initializer reads it.
    /// </summary>
    public static readonly Dictionary<string, SpriteAtlasEntry> BossImages = new()
    {
        [MonsterCharacterId.SurvivalBossChampion001] = new("Map", "sprite_bossfloater_jinxsson"),
        [MonsterCharacterId.SurvivalBossChampion002] = new("Map", "sprite_bossfloater_wrapsson"),
        [MonsterCharacterId.SurvivalBossChampion003] = new("Map", "sprite_bossfloater_jawsson"),
        [MonsterCharacterId.SurvivalBossChampion004] = new("Map", "sprite_bossfloater_spiderrider"),
        [MonsterCharacterId.SurvivalBossChampion005] = new("Map", "sprite_bossfloater_scarecrow"),
    };

    /// <summary>They take turns.</summary>
    public static readonly List<string> BossList = [.. BossImages.Keys];

    /// <summary>
    /// Throws KeyNotFoundException for an id that isn't a key of BossImages; IsBossSurvival tells
    /// beforehand, as its list holds the same keys.
    /// </summary>
    public static SpriteAtlasEntry GetBossSpriteId(string bossId) => BossImages[bossId];
    public static bool IsBossSurvival(string id) => BossList.Contains(id);
}

/// <summary>Heroes against heroes.</summary>
public static class ConfigRumble
{
    public const int MapNodeCount = 1;
    public const int MinimumOpponentsBeforeSameCanBeSeen = 5;
    public static readonly int[] MatchMakingExpandStepsFame = [2, 4, 8, 16, 32, 64, 128, 256, 512, 1024, 2048, 99999];
    public static readonly int[] MatchMakingExpandStepsPower = [0, 10, 20, 30];
    public const int FameLeewayToCheckLeaderboardAtEnd = 100;
    public const int RumbleLeaderboardBufferMultiplier = 3;
    public static readonly DateTime RumbleEpoch = new(2020, 3, 5, 0, 0, 0, DateTimeKind.Utc);
}

/// <summary>Duels with friends.</summary>
public static class ConfigChallenge
{
    public const int FreeMatches = 2;
    public const int TotalMatches = 50;
}
