/*
 * Builds the commands that start and close a carnival when no server does. The days since
 * CarnivalEpoch serve as carnival number and as event number, so carnivals started on the same day
 * get the same ones.
 */
namespace GameLogic;

partial class OfflineServer
{
    public static SiCmdStartCarnival StartCarnival(long now)
    {
        var number = DaysSince(ConfigCarnival.CarnivalEpoch, now);
        var schedule = new ScheduledCarnivalTemplate
        {
            StartTimeEpoch = now,
            DurationSeconds = WeekSeconds,
            CarnivalNumber = number,
            HostId = CarnivalHostId.Andre,
            BackgroundSprite = ConfigCarnival.DefaultBackgroundSprite,
            BannerSprite = ConfigCarnival.DefaultBannerSprite,
            Title = new() { PrimaryLocaKey = ConfigCarnival.DefaultTitle },
            IapRewardPassQuorvProductId = "OfflineCarnivalRewardPass",
        };
        // An empty configuration is enough here: the schedule leaves VendorEnabled false, so no
        // slot is looked up.
        return new SiCmdStartCarnival { CarnivalInstanceTemplate = CarnivalInstanceTemplate.Generate(number, CarnivalTemplate.CreateDefaultCarnivalTemplate(), schedule, new()) };
    }

    public static SiCmdCloseCarnival CloseCarnival(Player player) => new();
}
