namespace Bench;

/// <summary>
/// ./bench year [DAYS] tells a plain player's calendar: which events opened and ended, how far he came in them, and what they
/// paid. He plays the campaign as well, and looks into each open event every day.
/// </summary>
static class Year
{
    public static int Tell(int days)
    {
        var life = new Life { EventsADay = Life.Modes.Length };
        var player = life.Player;
        var (known, places, paid) = (new object?[Life.Modes.Length], new int[Life.Modes.Length], new Dictionary<string, int>());
        var seen = new HashSet<Reward>();
        life.Woke += Look;
        foreach (var floor in life.Live(days))
            if (floor is { IsEvent: true, IsWon: true }) places[Array.FindIndex(Life.Modes, mode => floor.Name.StartsWith(mode.Places))]++;
        Console.WriteLine($"\nIn {days} days: {string.Join(", ", paid.OrderByDescending(static source => source.Value).Select(static source => $"{source.Key} {source.Value} times"))}.");
        Game.Stop();
        return 0;

        void Look()
        {
            foreach (var (i, mode) in Life.Modes.Index())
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
