/*
 * Holds the game's version as one string constant and derives the other forms from it: a URL
 * prefix, a Version object and a number for each context. Parse turns underscores into dots, and
 * the comparisons reach it through CompareTo. The number also takes in the two counter tables, so
 * a change in them changes the result.
 */
namespace App;

/// <summary>The game's own version in every form that others ask for.</summary>
public static partial class ConfigVersioning
{
    public enum VersionContext
    {
        Server = 0,
        iOS = 1,
        Android = 2,
    }

    public const string CurrentSemanticVersion = "3_3_9";
    public const string VersionedUrlPrefix = "v" + CurrentSemanticVersion + "/";
    public const string LiveStackColor = "blue";
    public const string LteSheetId = "Release";
    public static readonly Version GameVersion = Parse(CurrentSemanticVersion);

    /// <summary>
    /// Filled from the enum, so a new context gets its entry by itself and VersionAsNumber finds
    /// it.
    /// </summary>
    public static readonly Dictionary<VersionContext, int> SubmissionCounters = Enum.GetValues<VersionContext>().ToDictionary(context => context, _ => 0);
    public static readonly Dictionary<VersionContext, int> HotFixDigits = Enum.GetValues<VersionContext>().ToDictionary(context => context, _ => 0);

    /// <summary>Sheets from which the balance of events comes.</summary>
    public static readonly Dictionary<string, string> LteSheetsDictionary = new()
    {
        [LteSheetId] = "tcYCrvqOgouY8Buwmm2RW7IJHYmqRVYrLh_XW5rlimE9",
        ["Development"] = "HIFiyzDY9mCs1YHUvOrfxK6fqf27Kdf5_iX_fKCYh_nk",
    };

    /// <summary>
    /// Each part has its own decimal places: 3.3.9 with both counters at 0 gives 3030900. Minor and
    /// Build must stay below 100 and the counters below 10, or they spill into the part before
    /// them. A version of only two parts has Build -1, which takes 100 away.
    /// </summary>
    public static int VersionAsNumber(VersionContext context, Version version) =>
        version.Major * 1000000 + version.Minor * 10000 + version.Build * 100 + HotFixDigits[context] * 10 + SubmissionCounters[context];

    public static int CurrentVersionAsNumber(VersionContext context) => VersionAsNumber(context, GameVersion);

    /// <summary>
    /// Needs at least two numeric parts: 3_3 passes, while a lone 3 throws.
    /// </summary>
    public static Version Parse(string version) => Version.Parse(version.Replace('_', '.'));

    /// <summary>Whether the comparison gives -1, 0 or 1, as expected. Without a second version the game's own counts.</summary>
    public static bool CompareTo(string semanticVersion, string compareTo, int expected) =>
        Parse(semanticVersion).CompareTo(compareTo == null ? GameVersion : Parse(compareTo)) == expected;

    public static bool IsCurrent(string semanticVersion) => semanticVersion != null && CompareTo(semanticVersion, CurrentSemanticVersion, 0);
    /// <summary>
    /// Null is never earlier. Without a second version, 3_3_8 gives true and 3_3_9 false, since
    /// equal versions compare as 0.
    /// </summary>
    public static bool IsEarlier(string semanticVersion, string? compareTo = null) => semanticVersion != null && CompareTo(semanticVersion, compareTo, -1);
}

/// <summary>Pages that the game opens in a browser.</summary>
public static class ConfigTechShared
{
    public const string PrivacyPolicyUrl = "https://www.torvane.example/gdpr-privacy-policies/";
    public const string DownloadUrl = "https://www.torvane.example/download/";
    public const string CustomerSupportUrl = "https://support.torvane.example/hc/en-us/categories/1-Torvane-2";
    public const string AccountSupportUrl = "https://support.torvane.example/hc/en-us/requests/new";
}
