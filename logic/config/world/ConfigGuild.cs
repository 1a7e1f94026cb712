/*
 * Collects the fixed limits of guilds and answers who may do what in them. Permissions compare
 * roles only, so callers must look up the roles of both members first. The emblem borders below
 * get a rank apart from their ids.
 */
namespace App;

/// <summary>What a guild's members may do, and the ranges of its search and settings.</summary>
public static class ConfigGuild
{
    public const int MaxMembersInGuild = 50;
    public const int NumberOfRecommendedGuilds = 10;
    public const int ScorePerPlayerMultiplier = 1;
    public const int ScoreMultiplierTournamentChestLevel = 3;
    public const int ScoreBonusAnyoneCanJoin = 5;
    /// <summary>
    /// 604,800, the seconds of a week.
    /// </summary>
    public const long ScorePlayerLastOnlineMaxTime = 7 * 24 * 60 * 60;
    public static readonly MinMaxInt SearchGuildChestLevelRange = new(0, 10);
    public static readonly MinMaxInt SettingsRequiredPowerRange = new(5, 460);
    public const int SettingsRequiredPowerStepSize = 10;

    /// <summary>Requests that are not for everyone.</summary>
    public static readonly Dictionary<Type, GuildRole> MinimumRolePerRequestType = new()
    {
        [typeof(ChangePlayerRoleRequest)] = GuildRole.Leader,
        [typeof(EditGuildPropertiesRequest)] = GuildRole.Leader,
        [typeof(ResolveJoinRequest)] = GuildRole.Officer,
    };

    /// <summary>
    /// A request type without an entry is open to every member, so a restricted one must be added
    /// to the dictionary.
    /// </summary>
    public static GuildRole MinimumRoleForRequestType(Type request) => MinimumRolePerRequestType.GetValueOrDefault(request, GuildRole.Member);

    /// <summary>
    /// An officer can remove plain members only, neither officers nor leaders.
    /// </summary>
    public static bool CanKickMember(GuildRole kicker, GuildRole kickee) =>
        kicker == GuildRole.Leader || kicker == GuildRole.Officer && kickee == GuildRole.Member;

    /// <summary>
    /// Member is the lowest role to demote from, as Leader is the highest to promote from.
    /// </summary>
    public static bool CanDemoteMember(GuildRole demoter, GuildRole demotee) => demoter == GuildRole.Leader && demotee != GuildRole.Member;
    public static bool CanPromoteMember(GuildRole promoter, GuildRole promotee) => promoter == GuildRole.Leader && promotee != GuildRole.Leader;
}

/// <summary>The borders of a guild's emblem.</summary>
public static class GuildEmblemBorderId
{
    public const short Plain = 0;
    public const short Gold = 1;
    public const short Silver = 2;
    public const short Bronze = 3;

    /// <summary>
    /// Ranks run against the ids: Gold has id 1 but rank 3. Plain has no entry.
    /// </summary>
    public static readonly Dictionary<short, int> BorderRankById = new() { [Bronze] = 1, [Silver] = 2, [Gold] = 3 };

    /// <summary>
    /// Null, Plain and unknown ids all rank 0, below Bronze.
    /// </summary>
    public static int GetRank(short? id) => id == null ? 0 : BorderRankById.GetValueOrDefault(id.Value);
}
