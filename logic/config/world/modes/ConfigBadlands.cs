namespace App;

/// <summary>The long chain of numbered dungeons: how it opens, and what waits at its far end.</summary>
public static class ConfigBadlands
{
    public const int NodeAutoUnlockInterval = 1;

    /// <summary>A new season starts this far from where the player last came to, at most at the node below.</summary>
    public const int HighestCompletedNodeOffsetToLastFinish = -50;
    public const int HighestStartNode = 280;
    public const int GuaranteedWildEliteSpawnNodeInterval = 3;
    public const int MaxNumEnemyFamiliesPerNode = 3;
    public static readonly bool MapShowsLotOfFlags = true;
    public static readonly bool MapShowsMilestoneRewardsAsNodes = false;
    public static readonly bool NodeAccessRequiresAllMilestoneRewardsClaimedBefore = false;
    public const int StartHourUtc = 12;

    public const int BadlandsLegacyNumber = 1;
    public const int BadlandsPreSeasonNumber = 2;
    public const int BadlandsSeason3Number = 3;
    public const int BadlandsTimedSeasonsNumber = 4;

    /// <summary>Leaderboards show the rewards of their tiers from this season on.</summary>
    public const int LTERewardsStartNumber = 27;
    public static readonly DateTime MonthlyTournamentEpoch = new(2021, 6, 1, StartHourUtc, 0, 0, DateTimeKind.Utc);

    public static readonly LootTable<string> EncounterPool = ConfigValues.Weighted(("Badlands001", 2), ("Badlands002", 1), ("Badlands003", 1));

    /// <summary>From here on nodes carry extra modifiers: so many, in turn, from this pool.</summary>
    public const int UnchartedStartNodeNumber = 115;
    public static readonly List<int> UnchartedBonusDungeonModifierCycle = [1, 1, 2];
    public static readonly LootTable<DungeonModifierType> UnchartedBonusDungeonModifierPool = ConfigValues.Weighted(
        (DungeonModifierType.ChampionArcane, 20),
        (DungeonModifierType.ChampionDurable, 10),
        (DungeonModifierType.ChampionHyperactive, 10),
        (DungeonModifierType.ChampionImpervious, 100),
        (DungeonModifierType.ChampionOverlord, 10),
        (DungeonModifierType.ChampionSpectral, 20),
        (DungeonModifierType.ChampionStormy, 225));

    /// <summary>Seasons of 31 days, counted from 1; 0 before the first.</summary>
    public static int CurrentBadlandsNumber(DateTime now)
    {
        var days = (now.ToUniversalTime() - MonthlyTournamentEpoch).Days;
        return days < 0 ? 0 : days / 31 + 1;
    }

    public static string GetBadlandsTitleLoca(int badlandsSeason) => badlandsSeason switch
    {
        BadlandsLegacyNumber or BadlandsTimedSeasonsNumber => Loca.BadlandsTitle,
        BadlandsPreSeasonNumber => Loca.Badlands2Title,
        _ => Loca.Badlands3Title,
    };
}
