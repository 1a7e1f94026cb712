/*
 * Names the kinds of bans and shadow bans, and computes when a ban ends and how long the next one
 * lasts. GetAutomaticBanDuration picks a length from the previous one, and GetBanEndTimestamp
 * turns a length into a timestamp. Log entries of shadow bans share a start time in their base
 * class, and UnionKey tells the two kinds apart.
 */
using MessagePack;

namespace App;

public enum BanReason
{
    Other = 0,
    AbusiveLanguage = 1,
    Cheating = 2,
    UnsupportedRegion = 3,
}

public enum BanDuration
{
    None = 0,
    OneDay = 1,
    TwoDays = 2,
    OneWeek = 3,
    OneMonth = 4,
    Permanent = 5,
}

/// <summary>How long a ban lasts, and how long the next one.</summary>
public static class BanDurations
{
    /// <summary>
    /// In seconds, so the timestamps here must be in seconds too.
    /// </summary>
    const long Day = 86400;

    /// <summary>
    /// None has no end and throws, as an undefined value does. A month is 30 days: from 1000 it
    /// ends at 2593000.
    /// </summary>
    public static long GetBanEndTimestamp(BanDuration duration, long timeNow) => duration switch
    {
        BanDuration.OneDay => timeNow + Day,
        BanDuration.TwoDays => timeNow + 2 * Day,
        BanDuration.OneWeek => timeNow + 7 * Day,
        BanDuration.OneMonth => timeNow + 30 * Day,
        BanDuration.Permanent => long.MaxValue,
        _ => throw new ArgumentException($"Cannot find ban duration for: {duration}"),
    };

    /// <summary>
    /// Climbs one step at a time and stays at Permanent. OneDay leads to TwoDays just as None does,
    /// so no automatic ban lasts only a day.
    /// </summary>
    public static BanDuration GetAutomaticBanDuration(BanDuration previous) => previous switch
    {
        BanDuration.None or BanDuration.OneDay => BanDuration.TwoDays,
        BanDuration.TwoDays => BanDuration.OneWeek,
        BanDuration.OneWeek => BanDuration.OneMonth,
        BanDuration.OneMonth or BanDuration.Permanent => BanDuration.Permanent,
        _ => throw new ArgumentException($"Cannot find automatic ban duration when previous is {previous}"),
    };

    internal static string DateOf(long timestamp) => $"{TimeUtil.FromEpochToUtcDateTime(timestamp):f}";
}

/// <summary>Others no longer meet who has it, and he does not notice.</summary>
public enum ShadowBanReason
{
    /// <summary>
    /// Numbering starts at 1, so the default value 0 names no reason.
    /// </summary>
    PowerDelta = 1,
    RumblePowerDelta = 2,
    RumbleWinRate = 3,
    TournamentPowerDelta = 4,
    Manual = 5,
}

public enum ShadowBanResolution
{
    Clear = 0,
    Acknowledge = 1,
    HardBan = 2,
}

/// <summary>
/// Key 0 is taken here, so derived entries number their own members from 1.
/// </summary>
public abstract class ShadowBanLogEntry : UnionBase
{
    [Key(0)] public long StartTimestamp { get; set; }

    public string StartDate => BanDurations.DateOf(StartTimestamp);
}

[UnionKey(0)]
[MessagePackObject]
public class ApplyShadowBanLogEntry : ShadowBanLogEntry
{
    [Key(1)] public ShadowBanReason BanReason { get; set; }
}

[UnionKey(1)]
[MessagePackObject]
public class ResolveShadowBanLogEntry : ShadowBanLogEntry
{
    [Key(1)] public ShadowBanResolution Resolution { get; set; }

    /// <summary>
    /// The comparison is strict: started at 100 with an expiration of 50, it has not expired at 150
    /// but has at 151.
    /// </summary>
    public bool HasExpired(long timeNow, long expiration) => StartTimestamp + expiration < timeNow;
}
