/*
 * Carries what a Badlands season needs to be opened or updated: event number, time window, season
 * and version. Generate copies these from a schedule entry, except the event number, which the
 * caller supplies.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(7)]
[MessagePackObject]
public class BadlandsInstanceTemplate : LteInstanceTemplate
{
    [Key(3)] public int BadlandsSeason { get; set; }
    [Key(4)] public int BadlandsVersion { get; set; }

    public static BadlandsInstanceTemplate Generate(int eventNumber, ScheduledBadlandsTemplate schedule) => new()
    {
        EventNumber = eventNumber,
        StartTimeEpoch = schedule.StartTimeEpoch,
        EndTimeEpoch = schedule.EndTimeEpoch,
        BadlandsSeason = schedule.BadlandsSeason,
        BadlandsVersion = schedule.BadlandsVersion,
    };
}
