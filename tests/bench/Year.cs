namespace Bench;

/// <summary>
/// ./bench year [DAYS] tells a plain player's calendar: which events opened and ended, how far he came in them, and what they
/// paid. He plays the campaign as well, and looks into each open event every day.
/// </summary>
static class Year
{
    const int VisitsADay = 3;

    /// <param name="Now">The event that goes on.</param>
    /// <param name="Next">Where he would go on in it.</param>
    sealed record Mode(string Name, Func<Player, ITimedMode> Of, Func<Player, object?> Now, Func<Player, DungeonNode?>? Next = null);

    static readonly Mode[] s_modes =
    [
        new("Tournament", static player => player.Tournaments, static player => player.Tournaments.CurrentTournamentInstance, static player => player.Tournaments.CurrentTournamentInstance is { } now ? now.GetNode(now.GetHighestAccessibleNode()) : null),
        new("Badlands", static player => player.Badlands, static player => player.Badlands.CurrentBadlandsInstance, static player => player.Badlands.CurrentBadlandsInstance is { } now ? now.GetNode(now.GetHighestAccessibleNode()) : null),
        new("Stronghold", static player => player.Strongholds, static player => player.Strongholds.CurrentStronghold, static player => player.Strongholds.CurrentStronghold is { } now ? Enumerable.Range(1, now.GetHighestAccessibleNode()).Where(number => !now.CompletedNodeNumbers.Contains(number)).Select(now.GetNode).FirstOrDefault() : null),
        new("Rumble", static player => player.Rumbles, static player => player.Rumbles.CurrentRumble, static player => player.Rumbles.CurrentRumble is { CurrentOpponent: not null } now ? now.Nodes[0] : null),
        new("Survival", static player => player.Survivals, static player => player.Survivals.CurrentSurvival, static player => player.Survivals.CurrentSurvival is { EntriesLeft: > 0 } now ? now.Nodes[0] : null),
        new("Conquest", static player => player.Conquests, static player => player.Conquests.CurrentConquest, static player => player.Conquests.CurrentConquest?.Nodes.Find(static node => !node.IsCompleted && !node.IsLocked())),
        new("Carnival", static player => player.Carnivals, static player => player.Carnivals.CurrentCarnival),
        new("Collecting", static player => player.CollectLtes, static player => player.CollectLtes.CurrentCollectLte),
    ];

    public static int Tell(int days)
    {
        var life = new PlainPlayer();
        var (player, day) = (life.Player, 0);
        var (known, places, paid) = (new object?[s_modes.Length], new int[s_modes.Length], new Dictionary<string, int>());
        var seen = new HashSet<Reward>();
        life.Woke += Look;
        foreach (var floor in life.Live(days))
        {
            if (floor.Day == day) continue;
            day = floor.Day;
            foreach (var (i, mode) in s_modes.Index())
                for (var visit = 0; visit < VisitsADay && mode.Of(player).Unlocked && mode.Next?.Invoke(player) is { } place && life.Visit(place); visit++) places[i]++;
        }
        Console.WriteLine($"\nIn {days} days: {string.Join(", ", paid.OrderByDescending(static source => source.Value).Select(static source => $"{source.Key} {source.Value} times"))}.");
        Game.Stop();
        return 0;

        void Look()
        {
            foreach (var (i, mode) in s_modes.Index())
            {
                var now = mode.Now(player);
                if (now == known[i]) continue;
                if (known[i] == null) Write($"{mode.Name} opened");
                else Write($"{mode.Name} ended{(places[i] > 0 ? $" after {places[i]} victories" : "")}{(now != null ? ", and the next one opened" : "")}");
                (known[i], places[i]) = (now, 0);
            }
            foreach (var reward in player.Rewards.UnclaimedRewards.Where(seen.Add))
            {
                paid[$"{reward.Source}"] = paid.GetValueOrDefault($"{reward.Source}") + 1;
                Write($"  {reward.Source} paid {string.Join(", ", reward.Contents.Select(static entry => $"{entry.Amount} {entry.Id}").DefaultIfEmpty("nothing"))}");
            }
        }
    }

    static void Write(string what) => Console.WriteLine($"{TimeUtil.FromEpochToUtcDateTime(App.Binder.Time.ServerSynchronizedTime):dd MMM yyyy HH:mm}  {what}");
}
