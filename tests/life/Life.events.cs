#nullable enable
using App;
using GameLogic;

/// <summary>The timed modes, as he plays them.</summary>
partial class Life
{
    /// <param name="Places">How the names of its places begin.</param>
    /// <param name="Now">The event that goes on.</param>
    /// <param name="Next">Where he would go on in it.</param>
    public sealed record Mode(string Name, string Places, Func<Player, ITimedMode> Of, Func<Player, object?> Now, Func<Player, DungeonNode?>? Next = null);

    /// <summary>Nobody plays longer than that in one event of an evening.</summary>
    const int FloorsOfEvent = 3;

    public static readonly Mode[] Modes =
    [
        new("Tournament", "Tour_N", static player => player.Tournaments, static player => player.Tournaments.CurrentTournamentInstance, static player => player.Tournaments.CurrentTournamentInstance is { } now ? now.GetNode(now.GetHighestAccessibleNode()) : null),
        new("Badlands", "B_N", static player => player.Badlands, static player => player.Badlands.CurrentBadlandsInstance, static player => player.Badlands.CurrentBadlandsInstance is { } now ? now.GetNode(now.GetHighestAccessibleNode()) : null),
        new("Stronghold", "Stro_N", static player => player.Strongholds, static player => player.Strongholds.CurrentStronghold, static player => player.Strongholds.CurrentStronghold is { } now ? Enumerable.Range(1, now.GetHighestAccessibleNode()).Where(number => !now.CompletedNodeNumbers.Contains(number)).Select(now.GetNode).FirstOrDefault() : null),
        new("Rumble", "Rumb_N", static player => player.Rumbles, static player => player.Rumbles.CurrentRumble, static player => player.Rumbles.CurrentRumble is { CurrentOpponent: not null } now ? now.Nodes[0] : null),
        new("Survival", "Survivor_N", static player => player.Survivals, static player => player.Survivals.CurrentSurvival, static player => player.Survivals.CurrentSurvival is { EntriesLeft: > 0 } now ? now.Nodes[0] : null),
        new("Conquest", "Conq_N", static player => player.Conquests, static player => player.Conquests.CurrentConquest, static player => player.Conquests.CurrentConquest?.Nodes.Find(static node => !node.IsCompleted && !node.IsLocked())),
        new("Carnival", "none", static player => player.Carnivals, static player => player.Carnivals.CurrentCarnival),
        new("Collecting", "none", static player => player.CollectLtes, static player => player.CollectLtes.CurrentCollectLte),
    ];

    /// <summary>How many events he plays in an evening.</summary>
    public int EventsADay { get; init; } = 2;

    /// <summary>The day's conquest, and each day another of the rest. Who has lost a fight leaves the event for today.</summary>
    IEnumerable<DungeonNode> ChooseEvents(int day)
    {
        var open = Modes.Where(mode => mode.Of(m_player).Unlocked && mode.Next?.Invoke(m_player) != null).ToList();
        var daily = open.Find(static mode => mode.Name == "Conquest");
        if (daily != null) open.Remove(daily);
        var rest = open.Skip(open.Count == 0 ? 0 : day % open.Count).Concat(open.Take(open.Count == 0 ? 0 : day % open.Count));
        foreach (var mode in rest.Prepend(daily).OfType<Mode>().Take(EventsADay).ToList())
            for (var floor = 0; floor < FloorsOfEvent && mode.Next!(m_player) is { } next && !HasGivenUp(next); floor++) yield return next;
    }

    void ClaimMilestones()
    {
        foreach (var claim in m_player.TimedModes.Where(static mode => mode.Unlocked).SelectMany(static mode => mode.ClaimsLeft).ToList()) Try(claim);
    }
}
