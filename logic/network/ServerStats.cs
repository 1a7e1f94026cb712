/*
 * Keeps the server's record of a player: logins, purchases, tracking sets, suspensions and shadow
 * bans. The numbered slots hold the data, and the computed members work their answers out of it
 * anew on each call. Logins, suspensions and shadow bans are judged by the last entry of their
 * list, so new entries must go at the end. The collections start empty but can be set to null,
 * which the readers and adders here guard against.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class ServerStats
{
    [Key(0)] public long CreatedTimestamp { get; set; }
    [Key(1)] public List<long> SessionStartTimestamps { get; set; } = [];
    [Key(2)] public int TotalLoginCount { get; set; }
    [Key(3)] public string Country { get; set; }
    [Key(4)] public int LastAssignedServerInitiatedPlayerCommandIndex { get; set; }
    [Key(5)] public bool BannedFromLeaderboards { get; set; }
    [Key(6)] public List<string> ReceivedDeveloperMessageIds { get; set; } = [];
    [Key(7)] public Dictionary<string, int> IapPurchaseCounts { get; set; } = [];
    [Key(8)] public int KnockdownEventCount { get; set; }
    [Key(9)] public int GemPurchaseEventCount { get; set; }
    /// <summary>
    /// There is room for one number, so a newer one replaces the older; null matches no tournament.
    /// </summary>
    [Key(10)] public int? CachedUnjoinableTournamentNumber { get; set; }
    [Key(11)] public HashSet<string> ABTestTrackingParameters { get; set; } = [];
    [Key(12)] public RawElement CheaterSuspicions { get; set; }
    [Key(13)] public int KnockdownEventCountDuringTorvane { get; set; }
    [Key(14)] public List<SuspensionLogEntry> SuspensionHistory { get; set; } = [];
    [Key(15)] public Dictionary<string, LeaderboardLevel> LeaderboardsPossiblyContainingPlayer { get; set; } = [];
    [Key(16)] public int StrongholdEpicMarkSpend { get; set; }
    /// <summary>
    /// Stays in serialised form, and LastShadowBan decodes it when asked.
    /// </summary>
    [Key(17)] public RawElement ShadowBanLog { get; set; }
    [Key(18)] public int StrongholdTowerCoreSpend { get; set; }
    [Key(19)] public int KnockdownEventCountCurrentSession { get; set; }
    [Key(20)] public HashSet<string> GlobalModifiersTracking { get; set; } = [];
    [Key(21)] public List<string> ReceivedPromoCodesIds { get; set; } = [];

    /// <summary>Known to this program only.</summary>
    [IgnoreMember] public BadlandsScore BadlandsPersonalBestScore { get; set; }
    /// <summary>
    /// Left out of serialisation too, so it does not survive a round trip.
    /// </summary>
    [IgnoreMember] public BadlandsScore BadlandsRegionalLeaderboardWorstScore { get; set; }

    /// <summary>
    /// Takes the last element and not the largest: [100, 250] gives 250. A null or empty list falls
    /// back to the time of creation.
    /// </summary>
    public long LatestLoginTimeStamp => SessionStartTimestamps is [.., var last] ? last : CreatedTimestamp;

    /// <summary>The last word of the moderators counts, whatever it was; 0 when they never said one.</summary>
    public long TimeoutBannedUntil => SuspensionHistory is [.., { } last] ? last.EndTimestamp : 0;
    /// <summary>
    /// The end itself is no longer banned: with an end of 5000, 4999 gives true and 5000 gives
    /// false. Without a suspension the end is 0, so any positive time gives false.
    /// </summary>
    public bool IsCurrentlyBanned(long timeNow) => timeNow < TimeoutBannedUntil;

    /// <summary>Only others notice it. Who has logged in does not know, so on his side nobody ever is.</summary>
    public bool ShadowBanned => LastShadowBan is ApplyShadowBanLogEntry;
    /// <summary>
    /// True only if the newest entry is a resolution that has not expired. A later
    /// ApplyShadowBanLogEntry hides an older resolution, and an empty log gives false.
    /// </summary>
    public bool IsShadowBanResolved(long timeNow, long shadowbanExpiration) => LastShadowBan is ResolveShadowBanLogEntry resolved && !resolved.HasExpired(timeNow, shadowbanExpiration);

    /// <summary>
    /// Decodes the whole list on every read, so a caller that asks repeatedly should keep the
    /// result. A missing log and an empty list both give null, and the type of the entry then
    /// decides what the two members above answer.
    /// </summary>
    ShadowBanLogEntry? LastShadowBan => ShadowBanLog == null ? null : MsgPackUtils.Deserialize<List<ShadowBanLogEntry>>(ShadowBanLog.Bytes)?.LastOrDefault();

    /// <summary>Whose board the player is on; there is one for those from nowhere.</summary>
    public string GetRegionalLeaderboardCountryCode() => CountryCodeUtil.IsCountryCode(Country) ? Country.ToUpperInvariant() : CountryCodeUtil.DefaultCountryCode;

    /// <summary>The server has refused him once.</summary>
    public bool IsTournamentUnjoinable(int tournamentNumber) => CachedUnjoinableTournamentNumber == tournamentNumber;

    /// <summary>The player has bought something for money.</summary>
    public bool IsPayer => IapPurchaseCounts is { Count: > 0 };

    /// <summary>Not every place that keeps the counts takes points in a name.</summary>
    public static string EscapeProductId(string productId) => productId.Replace('.', '_');
    /// <summary>
    /// Counts are stored under the escaped id: a first purchase of "gems.small" sets "gems_small"
    /// to 1, and the next sets it to 2. The raw id is passed on because GetIapPurchaseCount does
    /// its own escaping.
    /// </summary>
    public void AddIapPurchaseCount(string productId) => (IapPurchaseCounts ??= [])[EscapeProductId(productId)] = GetIapPurchaseCount(productId) + 1;
    /// <summary>
    /// Gives 0 both for an unknown product and for a null dictionary.
    /// </summary>
    public int GetIapPurchaseCount(string productId) => IapPurchaseCounts?.GetValueOrDefault(EscapeProductId(productId)) ?? 0;

    /// <summary>
    /// A set, so adding the same parameter again changes nothing.
    /// </summary>
    public void EncounterABTestTrackingParameters(string param) => (ABTestTrackingParameters ??= []).Add(param);
    public void AddGlobalModifierTracking(string param) => (GlobalModifiersTracking ??= []).Add(param);
    /// <summary>
    /// Puts a new set in place rather than emptying the old one, so whoever still holds the old set
    /// keeps its contents.
    /// </summary>
    public void ResetGlobalModifiersTracking() => GlobalModifiersTracking = [];

    /// <summary>
    /// Clears the comments and evidence but leaves the suspension entries and their timestamps, so
    /// IsCurrentlyBanned answers as before. With the shadow ban log gone, ShadowBanned and
    /// IsShadowBanResolved both turn false. It changes the entries in place, so anyone sharing them
    /// sees the change.
    /// </summary>
    public void DropModerationNotes()
    {
        CheaterSuspicions = null;
        ShadowBanLog = null;
        foreach (var entry in SuspensionHistory ?? [])
        {
            // The list may hold null entries, which have nothing to clear.
            if (entry == null) continue;
            entry.Comment = null;
            entry.AttachedSuspicions = null;
        }
    }
}

[MessagePackObject]
public class SuspensionLogEntry
{
    [Key(0)] public LogActionType Action { get; set; }
    [Key(1)] public long StartTimestamp { get; set; }
    /// <summary>
    /// Two values are special: 0 stands for no end and long.MaxValue for a permanent ban. Both work
    /// in the plain comparison of IsCurrentlyBanned without a case of their own.
    /// </summary>
    [Key(2)] public long EndTimestamp { get; set; }
    [Key(3)] public string Comment { get; set; }
    [Key(4)] public BanDuration Duration { get; set; }
    [Key(5)] public BanReason Reason { get; set; }
    [Key(6)] public RawElement AttachedSuspicions { get; set; }

    public string StartDate => BanDurations.DateOf(StartTimestamp);

    /// <summary>Null when it has no end, as a pardon has none.</summary>
    public string? EndDate => EndTimestamp switch { 0 => null, long.MaxValue => "Permanent", _ => BanDurations.DateOf(EndTimestamp) };
}

/// <summary>
/// The ban check does not look at the action, only at the end timestamp, so an entry that lifts a
/// ban must also carry an end that has passed, such as 0.
/// </summary>
public enum LogActionType
{
    Ban = 0,
    UndoBan = 1,
    Clear = 2,
}
