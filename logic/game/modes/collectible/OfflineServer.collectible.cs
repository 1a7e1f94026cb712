namespace GameLogic;

partial class OfflineServer
{
    /// <summary>Who plays a little each day has enough for the first reward after a week.</summary>
    const int CollectionSeconds = 4 * WeekSeconds;

    public static SiCmdStartCollectLte StartCollectLte(long now)
    {
        var schedule = ScheduledCollectLteTemplate.CreateDefaultCollectLteTemplate(now, CollectionSeconds);
        schedule.CollectNumber = DaysSince(ConfigCarnival.CarnivalEpoch, now);
        return new SiCmdStartCollectLte { CollectLteInstanceTemplate = CollectLteInstanceTemplate.Generate(schedule) };
    }

    public static SiCmdCloseCollectLte CloseCollectLte(Player player) => new();
}
