/*
 * Keeps a current and a next template for each timed mode, so that a following event can be found
 * without asking the server again. The getters take the time from the caller and share one rule
 * for choosing between the two. LteSystem uses their event numbers when there is a server.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Which events run now and which come next, as the server said at the login.</summary>
[MessagePackObject]
public class LteConfigurationSnapshot
{
    [Key(0)] public long Timestamp { get; set; }
    [Key(1)] public ConquestInstanceTemplateV2? CurrentConquest { get; set; }
    [Key(2)] public ConquestInstanceTemplateV2 NextConquest { get; set; }
    [Key(3)] public StrongholdInstanceTemplateV2? CurrentStronghold { get; set; }
    [Key(4)] public StrongholdInstanceTemplateV2 NextStronghold { get; set; }
    [Key(5)] public RumbleInstanceTemplate? CurrentRumble { get; set; }
    [Key(6)] public RumbleInstanceTemplate NextRumble { get; set; }
    /// <summary>
    /// Keys 7 and 8 are left out, and the later keys must keep their numbers, because MessagePack
    /// places values by key.
    /// </summary>
    [Key(9)] public CarnivalInstanceTemplate? CurrentCarnival { get; set; }
    [Key(10)] public CarnivalInstanceTemplate NextCarnival { get; set; }
    [Key(11)] public CollectLteInstanceTemplate? CurrentCollectLte { get; set; }
    [Key(12)] public CollectLteInstanceTemplate NextCollectLte { get; set; }
    [Key(13)] public SurvivalInstanceTemplate? CurrentSurvival { get; set; }
    [Key(14)] public SurvivalInstanceTemplate NextSurvival { get; set; }
    [Key(15)] public BadlandsInstanceTemplate? CurrentBadlands { get; set; }
    [Key(16)] public BadlandsInstanceTemplate NextBadlands { get; set; }

    public StrongholdInstanceTemplateV2? GetCurrentStrongholdOrNull(long now) => GetCurrentOrNull(CurrentStronghold, NextStronghold, now);
    public RumbleInstanceTemplate? GetCurrentRumbleOrNull(long now) => GetCurrentOrNull(CurrentRumble, NextRumble, now);
    public CarnivalInstanceTemplate? GetCurrentCarnivalOrNull(long now) => GetCurrentOrNull(CurrentCarnival, NextCarnival, now);
    public CollectLteInstanceTemplate? GetCurrentCollectLteOrNull(long now) => GetCurrentOrNull(CurrentCollectLte, NextCollectLte, now);
    public SurvivalInstanceTemplate? GetCurrentSurvivalLteOrNull(long now) => GetCurrentOrNull(CurrentSurvival, NextSurvival, now);
    public BadlandsInstanceTemplate? GetCurrentBadlandsOrNull(long now) => GetCurrentOrNull(CurrentBadlands, NextBadlands, now);

    /// <summary>
    /// Takes the current event while it runs, else the next one if that has begun, else null;
    /// either may be missing. Both bounds are exclusive: with current from 100 to 200 and next from
    /// 200 to 300, time 150 gives current, 200 gives null and 201 gives next.
    /// </summary>
    static T GetCurrentOrNull<T>(T current, T next, long now) where T : LteInstanceTemplate =>
        current?.IsOngoing(now) == true ? current : next?.IsOngoing(now) == true ? next : null;
}
