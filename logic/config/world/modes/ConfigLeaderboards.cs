/*
 * Builds the string ids of leaderboards for Badlands, Stronghold, Survival and Rumble, and takes
 * them apart again. The Badlands parsers try the plain legacy name first, through TryLegacy, and
 * then the prefixed form, through TryNumber; TryGuild adds the reading of a Guid. The public id
 * checks, bar the one for tournament buckets, run these parsers and drop the results. Builders and
 * parsers repeat the same prefixes and markers as literals, so change both sides together. The ids
 * passed in must not be null.
 */
namespace App;

/// <summary>Names of the leaderboards, built and read back. The first Badlands used plain names, which still occur.</summary>
public static class ConfigLeaderboards
{
    /// <summary>Steps in which a place is shown as a percentile.</summary>
    public static readonly int[] LeaderboardPercentiles = [90, 80, 70, 60, 50, 45, 40, 35, 30, 25, 20, 15, 10, 5, 4, 3, 2, 1];
    public const int NUMBER_OF_RESULTS = 100;
    public const int STRONGHOLD_GVG_NUMBER_OF_RESULTS = 50;
    public const int STRONGHOLD_GUILD_SCORE_MEMBER_COUNT = 50;
    public const int MINIMUM_NODE_REQUIREMENT = 1;
    public const long LEADERBOARD_CACHE_TIME = 30;
    public const long TOURNAMENT_LEADERBOARD_CACHE_TIME = 30;
    public const string BADLANDS_LEGACY_GLOBAL_LEADERBOARD_ID = "global";
    public const string BADLANDS_LEGACY_GUILDS_LEADERBOARD_ID = "guilds";

    public static string GetBadlandsGlobalLeaderboardId(int badlandsNumber) =>
        IsLegacy(badlandsNumber) ? BADLANDS_LEGACY_GLOBAL_LEADERBOARD_ID : $"BL_{badlandsNumber}_GLOBAL";

    public static string GetBadlandsGuildsLeaderboardId(int badlandsNumber) =>
        IsLegacy(badlandsNumber) ? BADLANDS_LEGACY_GUILDS_LEADERBOARD_ID : $"BL_{badlandsNumber}_GUILDS";

    public static string GetBadlandsGuildLeaderboardId(int badlandsNumber, Guid guildId) =>
        IsLegacy(badlandsNumber) ? guildId.ToString() : $"BL_{badlandsNumber}_GUILD_{guildId}";

    /// <summary>
    /// A code that CountryCodeUtil doesn't recognize is replaced by the default before the id is
    /// built, so such players share the default country's board.
    /// </summary>
    public static string GetBadlandsRegionalLeaderboardId(int badlandsNumber, string countryCode)
    {
        var code = CountryCodeUtil.IsCountryCode(countryCode) ? countryCode : CountryCodeUtil.DefaultCountryCode;
        return IsLegacy(badlandsNumber) ? code : $"BL_{badlandsNumber}_REGIONAL_{code}";
    }

    public static string GetStrongholdGuildLeaderboardId(int strongholdNumber, Guid guildId) => $"SH_{strongholdNumber}_GUILD_{guildId}";
    public static string GetStrongholdGuildsLeaderboardId(int strongholdNumber) => $"SH_{strongholdNumber}_GUILDS";
    public static string GetSurvivalLeaderboardId(int survialNumber) => $"SRV_{survialNumber}";
    public static string GetRumbleLeaderboardId(int rumbleNumber) => $"RMBL_{rumbleNumber}";

    public static bool TryParseGlobalLeaderboardId(string id, out int badlandsNumber) =>
        TryLegacy(id == BADLANDS_LEGACY_GLOBAL_LEADERBOARD_ID, out badlandsNumber) || TryNumber(id, "BL_", "GLOBAL", out badlandsNumber, out _);

    public static bool TryParseGuildsLeaderboardId(string id, out int badlandsNumber) =>
        TryLegacy(id == BADLANDS_LEGACY_GUILDS_LEADERBOARD_ID, out badlandsNumber) || TryNumber(id, "BL_", "GUILDS", out badlandsNumber, out _);

    /// <summary>
    /// A bare Guid is a legacy guild board. If that fails, TryGuild resets guildId and reads the
    /// prefixed form, so a failed parse leaves Guid.Empty.
    /// </summary>
    public static bool TryParseGuildLeaderboardId(string id, out int badlandsNumber, out Guid guildId) =>
        TryLegacy(Guid.TryParse(id, out guildId), out badlandsNumber) || TryGuild(id, "BL_", out badlandsNumber, out guildId);

    public static bool TryParseRegionalLeaderboardId(string id, out int badlandsNumber, out string countryCode)
    {
        // Set first so that a failed parse still hands back the default code.
        countryCode = CountryCodeUtil.DefaultCountryCode;
        if (TryLegacy(CountryCodeUtil.IsCountryCode(id), out badlandsNumber))
        {
            // Legacy ids are the bare country code, and upper case gives callers one spelling
            // whatever the id used.
            countryCode = id.ToUpperInvariant();
            return true;
        }
        // The rest is null when nothing is split off behind the number, which means that the id
        // names no region.
        if (!TryNumber(id, "BL_", "REGIONAL_", out badlandsNumber, out var rest) || rest == null) return false;

        countryCode = rest;
        return true;
    }

    public static bool TryParseStrongholdGuildLeaderboardId(string id, out int strongholdNumber, out Guid guildId) => TryGuild(id, "SH_", out strongholdNumber, out guildId);
    public static bool TryParseStrongholdGuildsLeaderboardId(string id, out int strongholdNumber) => TryNumber(id, "SH_", "GUILDS", out strongholdNumber, out _);
    public static bool TryParseRumbleLeaderboardId(string id, out int rumble) => TryNumber(id, "RMBL_", "", out rumble, out _);
    public static bool TryParseSurvivalLeaderboardId(string id, out int survival) => TryNumber(id, "SRV_", "", out survival, out _);

    /// <summary>
    /// Since legacy names count too, any bare Guid or country code is taken for a Badlands board.
    /// </summary>
    public static bool IsBadlandsLeaderboardId(string id) =>
        TryParseGlobalLeaderboardId(id, out _) || TryParseGuildLeaderboardId(id, out _, out _) || TryParseGuildsLeaderboardId(id, out _) || TryParseRegionalLeaderboardId(id, out _, out _);

    public static bool IsStrongholdLeaderboardId(string id) => TryParseStrongholdGuildLeaderboardId(id, out _, out _) || TryParseStrongholdGuildsLeaderboardId(id, out _);
    public static bool IsRumbleLeaderboardId(string id) => TryParseRumbleLeaderboardId(id, out _);
    public static bool IsSurvivalLeaderboardId(string id) => TryParseSurvivalLeaderboardId(id, out _);
    /// <summary>
    /// Looks at the prefix alone; ConfigTournament.ParseBucketMetadataFromId needs the whole form.
    /// </summary>
    public static bool IsTournamentBucketId(string id) => id.StartsWith("WT_", StringComparison.Ordinal);

    /// <summary>
    /// The comparison takes in 0, the number before the first season, so 0 and 1 share the plain
    /// names. Reading such a name back gives 1.
    /// </summary>
    static bool IsLegacy(int badlandsNumber) => badlandsNumber <= ConfigBadlands.BadlandsLegacyNumber;

    static bool TryLegacy(bool isLegacy, out int badlandsNumber)
    {
        badlandsNumber = isLegacy ? ConfigBadlands.BadlandsLegacyNumber : 0;
        return isLegacy;
    }

    /// <summary>
    /// The underscore in the marker keeps "BL_7_GUILDS" out, as that has no "GUILD_" in it. A
    /// Guid's text contains hyphens but no underscores, so the split in TryNumber leaves it whole.
    /// </summary>
    static bool TryGuild(string id, string prefix, out int number, out Guid guildId)
    {
        guildId = default;
        return TryNumber(id, prefix, "GUILD_", out number, out var rest) && Guid.TryParse(rest, out guildId);
    }

    /// <summary>"BL_7_REGIONAL_FR" is the number 7 and the rest "FR".</summary>
    static bool TryNumber(string id, string prefix, string marker, out int number, out string rest)
    {
        number = 0;
        rest = null;
        if (!id.StartsWith(prefix, StringComparison.Ordinal) || !id.Contains(marker, StringComparison.Ordinal)) return false;

        var text = id.Replace(prefix, "");
        // Removing the marker leaves the number in front: "BL_7_REGIONAL_FR" becomes "7_FR", and
        // "BL_7_GLOBAL" becomes "7_", whose rest is empty rather than null. Rumble and Survival
        // pass an empty marker, for which string.Replace would throw, hence the test.
        var parts = (marker == "" ? text : text.Replace(marker, "")).Split('_');
        if (parts.Length > 1) rest = parts[1];
        return int.TryParse(parts[0], out number);
    }
}
