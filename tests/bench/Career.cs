namespace Bench;

/// <summary>
/// ./bench career [DAYS] [fights] tells a plain player's life, floor by floor: where he is, how strong, and what he won, and in
/// the end what held him up. With fights he fights them all and tells to whom he fell, and a day takes some seconds.
/// </summary>
static class Career
{
    const int Stubborn = 4;

    public static int Tell(int days, bool fights)
    {
        var (life, floors) = (new PlainPlayer { Fights = fights }, new List<PlainPlayer.Floor>());
        Console.WriteLine($"{"day",3} {"time",5}  {"floor",-16}{"hero",5}{"floor",6}{"deaths",7}  won");
        foreach (var floor in life.Live(days))
        {
            floors.Add(floor);
            Console.WriteLine($"{floor.Day,3} {floor.Time:HH:mm}  {floor.Name + (floor.IsNew ? "" : " *"),-16}{floor.HeroPower,5}{floor.FloorPower,6}{floor.Deaths,7}  {floor.Won}{(floor.Killers == "" ? "" : $"; fell to {floor.Killers}")}");
        }

        var progress = floors.Where(floor => floor is { IsNew: true, IsWon: true }).Select(floor => (floor.Day, floor.Game)).ToHashSet();
        var games = from day in Enumerable.Range(1, days) from game in Enumerable.Range(1, PlainPlayer.GamesADay) where !progress.Contains((day, game)) select $"{day}/{game}";
        var walls = floors.Where(floor => !floor.IsWon).GroupBy(floor => floor.Name).Where(lost => lost.Count() >= Stubborn).OrderByDescending(lost => lost.Count());
        Console.WriteLine($"\nAfter {days} days: act {life.Player.CampaignV2.GetHighestCompletedAct(1) + 1}, rank {life.Player.Rank}.");
        Console.WriteLine($"Games without a new floor: {Join(games)}.");
        Console.WriteLine($"Given up often: {Join(walls.Select(lost => $"{lost.Key} {lost.Count()} times, until power {lost.Max(floor => floor.HeroPower)} of {lost.First().FloorPower}"))}.");
        Game.Stop();
        return 0;
    }

    static string Join(IEnumerable<string> parts) => string.Join(", ", parts.DefaultIfEmpty("none"));
}
