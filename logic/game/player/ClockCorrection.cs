using System.Collections;
using System.Reflection;
using MessagePack;

namespace GameLogic;

/// <summary>
/// A clock that was ahead once must not hold up keys, chests and events until the day that it showed. What a save says to
/// have happened later than now, happened now.
/// </summary>
static class ClockCorrection
{
    /// <summary>What is saved of each type. A player has thousands of records, but few types.</summary>
    static readonly Dictionary<Type, PropertyInfo[]> s_members = [];

    public static void Apply(Player player, long now)
    {
        var last = player.CommandExecutionMetadata.LastCommandExecutionTimestamp;
        if (last <= now) return;

        Binder.Log.Warning($"The clock was {last - now} seconds ahead when the game was saved. All that was begun then begins now.");
        Correct(player, now);
        var (day, count) = player.Rewards.BossEncounterNoChestRewardAccumulation;
        player.Rewards.BossEncounterNoChestRewardAccumulation = new(Math.Min(day, now), count);
        player.PlayerChallenge.DateLastCombatDuel = Math.Min(player.PlayerChallenge.DateLastCombatDuel, now);
        player.AdMetadata.PreviousAdPreRewardingTime = player.AdMetadata.PreviousAdPreRewardingTime is { } time ? Math.Min(time, now) : null;
        BringBackToCalendar(player, TimeUtil.FromEpochToUtcDateTime(now));
    }

    /// <summary>What goes by numbers of days and weeks.</summary>
    static void BringBackToCalendar(Player player, DateTime today)
    {
        var conquests = player.Conquests;
        conquests.LatestStartedConquestNumber = Math.Min(conquests.LatestStartedConquestNumber, ConfigConquest.CurrentConquestNumber(today));
        if (conquests.CurrentConquestWeekly is { } week) week.ConquestWeeklyNumber = Math.Min(week.ConquestWeeklyNumber, ConfigConquest.CurrentConquestWeeklyNumber(today));
        if (player.Tournaments.CurrentTournamentInstance?.BucketMetadata is { } tournament
            && ConfigTournament.CurrentTournamentNumber(today) is var number && number < tournament.TournamentNumber)
            tournament.MoveToWeek(number);
    }

    static void Correct(object value, long now)
    {
        if (value is null or string or ValueType) return;
        if (value is IEnumerable many)
        {
            foreach (var one in value is IDictionary map ? map.Values : many) Correct(one, now);
            return;
        }
        var members = FindMembers(value.GetType());
        foreach (var member in members)
        {
            if (IsPast(member.Name)) member.SetValue(value, BringBack(member.GetValue(value), now));
            else Correct(member.GetValue(value), now);
        }
        MoveEvent(value, members, now);
    }

    static PropertyInfo[] FindMembers(Type type)
    {
        if (!s_members.TryGetValue(type, out var members))
            s_members[type] = members = Array.FindAll(type.GetProperties(), member => member.SetMethod != null && member.IsDefined(typeof(KeyAttribute)));
        return members;
    }

    /// <summary>What else is called a timestamp is the end of something.</summary>
    static bool IsPast(string name) => (name.EndsWith("Timestamp") || name.EndsWith("Timestamps")) && !name.StartsWith("End") && !name.Contains("Expiration");

    static object BringBack(object moments, long now)
    {
        if (moments is long moment) return Math.Min(moment, now);
        if (moments is List<long> list) return list.ConvertAll(one => Math.Min(one, now));
        if (moments is IDictionary map)
            foreach (var key in map.Keys.Cast<object>().ToList()) map[key] = BringBack(map[key], now);
        return moments;
    }

    /// <summary>An event lasts as long as it was meant to.</summary>
    static void MoveEvent(object record, PropertyInfo[] members, long now)
    {
        var (start, end) = (Array.Find(members, member => member.Name == "StartTimeEpoch"), Array.Find(members, member => member.Name == "EndTimeEpoch"));
        if (start?.GetValue(record) is not long from || from <= now) return;

        start.SetValue(record, now);
        if (end?.GetValue(record) is long to) end.SetValue(record, to - from + now);
    }
}
