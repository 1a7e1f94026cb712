/*
 * Builds the command that starts a day's conquest from the default template and a one-day
 * schedule.
 */
namespace GameLogic;

partial class OfflineServer
{
    public static SiCmdStartConquest StartConquest(long now)
    {
        var date = TimeUtil.FromEpochToUtcDateTime(now);
        // The next reset minus one day is the start, so a late beginner still ends at that reset.
        var schedule = new ScheduledConquestTemplate { StartTimeEpoch = TimeUtil.NextMatchAsEpoch(date, ConfigConquest.ResetHourUtc, 0, 0) - DaySeconds, DurationSeconds = DaySeconds };
        return new SiCmdStartConquest
        {
            ConquestInstanceTemplateV2 = ConquestInstanceTemplateV2.Generate(ConfigConquest.CurrentConquestNumber(date), ConquestTemplate.CreateDefaultConquestTemplate(), schedule, new()),
        };
    }
}
