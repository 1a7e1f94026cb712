/*
 * Creates the commands that start and close a collecting event without a server. The start takes
 * the default schedule, gives it a number of its own, dresses it for the season and turns it into
 * a template. Drop rates, gem rates and shop offers stay those of the default.
 */
namespace GameLogic;

partial class OfflineServer
{
    /// <summary>Who plays a little each day has enough for the first reward after a week.</summary>
    const int CollectionSeconds = 4 * WeekSeconds;

    /// <summary>What lies in the chests of a season.</summary>
    static readonly (ResourceType Rare, ResourceType Common)[] s_harvests =
    [
        (ResourceType.CollectLteItemAPrism, ResourceType.CollectLteItemBSun), (ResourceType.CollectLteItemAPumpkin, ResourceType.CollectLteItemBCorn),
        (ResourceType.CollectLteItemASanta, ResourceType.CollectLteItemBTree), (ResourceType.CollectLteItemAFlower, ResourceType.CollectLteItemBHorseshoe),
    ];

    public static SiCmdStartCollectLte StartCollectLte(long now)
    {
        var schedule = ScheduledCollectLteTemplate.CreateDefaultCollectLteTemplate(now, CollectionSeconds);
        // Replaces the default's fixed number by a count of days, so that events started on
        // different days differ in number.
        schedule.CollectNumber = DaysSince(ConfigCarnival.CarnivalEpoch, now);
        // The middle of the event decides, two weeks after its start: one that starts on 20
        // November is dressed for 4 December, which is winter.
        DressFor(schedule, SeasonOf(TimeUtil.FromEpochToUtcDateTime(now + CollectionSeconds / 2)));
        return new SiCmdStartCollectLte { CollectLteInstanceTemplate = CollectLteInstanceTemplate.Generate(schedule) };
    }

    public static SiCmdCloseCollectLte CloseCollectLte(Player player) => new();

    /// <summary>Summer is the first, as among the themes.</summary>
    static int SeasonOf(DateTime date) => (date.Month + 6) % 12 / 3;

    /// <summary>
    /// Season runs from 0 to 3, as SeasonOf gives it: June is 12 % 12 / 3 = 0, December 18 % 12 / 3
    /// = 2 and May 11 / 3 = 3. The lists in ConfigCollectLte and s_harvests must share that order,
    /// or titles, pictures and items no longer match.
    /// </summary>
    static void DressFor(ScheduledCollectLteTemplate schedule, int season)
    {
        schedule.Title = new() { PrimaryLocaKey = ConfigCollectLte.Titles[season] };
        schedule.Subtitle = new() { PrimaryLocaKey = ConfigCollectLte.Subtitles[season] };
        (schedule.HomeCardSprite, schedule.ShopSprite) = (ConfigCollectLte.HomeCardSprites[season], ConfigCollectLte.ShopSprites[season]);
        (schedule.InfoSprite, schedule.EndSprite) = (ConfigCollectLte.InfoSprites[season], ConfigCollectLte.EndSprites[season]);
        (schedule.ItemAResourceType, schedule.ItemBResourceType) = s_harvests[season];
    }
}
