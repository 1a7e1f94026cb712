/*
 * Holds the Badlands seasons, the curve of node powers and the milestone rewards, with defaults
 * that loaded data may replace. Questions about seasons go through GetCurrentScheduledBadlands and
 * questions about milestones through GetMilestoneRewards, so a change of rule belongs in those
 * two.
 */
using MessagePack;

namespace App;

/// <summary>Seasons, node powers and milestones of the Badlands.</summary>
[MessagePackObject]
public class ConfigBadlandsDynamic
{
    [Key(0)] public List<MilestoneReward> MilestoneRewards { get; set; } = EventRewards.Milestones(EventMilestones.Badlands);

    [Key(1)] public StepCurveInt NodePowerCurve { get; set; } = new()
    {
        SlopesList =
        [
            new() { Position = 0, Increment = 120 },
            new() { Position = 1, Increment = 3 },
            new() { Position = 115, Increment = 2 },
            new() { Position = 139, Increment = 1, IncrementModulo = 2 },
            new() { Position = 281, Increment = 1 },
        ],
    };

    /// <summary>
    /// Times are in epoch seconds. Entries must stay in order of EndDate, because the search takes
    /// the first season that has not ended. At 1631010000 season 3 is over, so season 4 is found
    /// although it starts only at 1631023200.
    /// </summary>
    [Key(2)] public List<BadlandsSeason> BadlandsSchedule { get; set; } =
    [
        new() { Number = 3, StartDate = 1546344000, EndDate = 1631005200 },
        new() { Number = 4, StartDate = 1631023200, EndDate = 1633597200 },
        new() { Number = 5, StartDate = 1633615200, EndDate = 1636275600 },
        new() { Number = 6, StartDate = 1636297200, EndDate = 1638871200 },
        new() { Number = 7, StartDate = 1638889200, EndDate = 1641556800 },
        new() { Number = 8, StartDate = 1641567600, EndDate = 1644235200 },
    ];

    [Key(3)] public bool AddBadlandsBoostReward { get; set; }
    [Key(4)] public List<MilestoneReward> ExtraMilestoneRewards { get; set; } = EventRewards.Milestones(EventMilestones.BadlandsChampion);
    [Key(5)] public int BadlandsMaxNodeAutoUnlock { get; set; } = 200;
    [Key(6)] public int NodeCount { get; set; } = 400;

    /// <summary>
    /// Relies on the lookup below never returning null: a fixed season stands in when the schedule
    /// has run out.
    /// </summary>
    public int CurrentBadlandsNumber(DateTime time) => GetCurrentScheduledBadlands(TimeUtil.ToEpoch(time)).Number;

    /// <summary>The pause before a season already belongs to it.</summary>
    public BadlandsSeason GetCurrentScheduledBadlands(long epoch) =>
        BadlandsSchedule.Find(season => season.EndDate > epoch) ?? new() { Number = 7, StartDate = 1638871200, EndDate = 1922832000 };

    public List<MilestoneReward> GetMilestoneRewards()
    {
        // Without the extra rewards callers get the stored list itself, so changing it would
        // change the configuration; otherwise they get a new list.
        if (!AddBadlandsBoostReward) return MilestoneRewards;

        List<MilestoneReward> rewards = [.. MilestoneRewards, .. ExtraMilestoneRewards];
        // Joining the two lists breaks the order by requirement, so it is restored here. The sort
        // is not stable: rewards with equal requirements may come out in either order.
        rewards.Sort(SortRewards);
        return rewards;
    }

    /// <summary>
    /// Null when no reward has exactly this requirement. With the extra rewards on, each call joins
    /// and sorts the lists anew.
    /// </summary>
    public MilestoneReward? GetMilestoneReward(int milestone) => GetMilestoneRewards().Find(reward => reward.Requirement == milestone);
    public bool HasMilestoneReward(int milestone) => GetMilestoneReward(milestone) != null;
    /// <summary>
    /// Never below 1, whatever the curve yields.
    /// </summary>
    public int GetNodePower(int nodeNumber) => Math.Max(1, NodePowerCurve.Sample(nodeNumber));
    public static int SortRewards(MilestoneReward a, MilestoneReward b) => a.Requirement.CompareTo(b.Requirement);
}
