/*
 * Leads one simulated life for a number of days, prints a line for each floor as it is played, and
 * then sums the life up. Tell reads the words, has Lead make the life with its manner and the day
 * from which fights are really fought, and collects the floors that Life.Live hands out one by
 * one. The closing lines come from that list without the floors of events, and from what the
 * player owns once the last day is over, so they have to follow the loop.
 */
namespace Bench;

/// <summary>
/// ./bench career [DAYS] [fights] [plain | sensible | skilful] [life=1] tells a player's life, floor by floor: where he is, how strong, and what he
/// won, and in the end what held him up. With fights he fights them all, or from a day on, and tells to whom he fell: a day takes some seconds.
/// </summary>
static class Career
{
    /// <summary>
    /// So many lost tries at one floor, in a row or not, put it among those given up often.
    /// </summary>
    const int Stubborn = 4;

    /// <summary>What comes before it teaches the game.</summary>
    const string FirstDungeon = "C_D1_A1_N1_";

    static readonly ResourceType[] s_purse = [ResourceType.Coin, ResourceType.Gem, ResourceType.Token, ResourceType.Key, ResourceType.ShardPhysical, ResourceType.ShardFire, ResourceType.ShardFrost, ResourceType.ShardVoid];

    /// <summary>
    /// Tell casts the index of a name in here to Manner, which holds only while the values of
    /// Manner count up from 0 without a gap.
    /// </summary>
    static readonly string[] s_manners = [.. Enum.GetNames<Manner>().Select(static name => name.ToLowerInvariant())];

    public static bool Understands(string word) => word is "fights" or "keep" || word.StartsWith("fights=") || word.StartsWith("life=") || s_manners.Contains(word);

    public static int Tell(int days, string[] words)
    {
        // Without a manner among the words the index is -1, which becomes 0, the first manner.
        // With two of them the one that stands first in s_manners counts, whatever their order in
        // the words.
        var (number, manner) = (CommandLine.NumberOf(words, "life=", otherwise: 1), (Manner)Math.Max(Array.FindIndex(s_manners, words.Contains), 0));
        var (life, floors) = (Lead(number, manner, CommandLine.NumberOf(words, "fights=", otherwise: words.Contains("fights") ? 1 : Life.Never)), new List<Life.Floor>());
        if (words.Contains("keep")) Heroes.Keep(life, number);
        Console.WriteLine($"{"day",3} {"time",5}  {"floor",-16}{"hero",5}{"floor",6}{"deaths",7}  won");
        foreach (var floor in life.Live(days))
        {
            floors.Add(floor);
            Console.WriteLine($"{floor.Day,3} {floor.Time:HH:mm}  {floor.Name + (floor.IsNew || floor.IsEvent ? "" : " *"),-16}{floor.HeroPower,5}{floor.FloorPower,6}{floor.Deaths,7}  {floor.Won}{(floor.Killers == "" ? "" : $"; fell to {floor.Killers}")}");
        }

        var campaign = floors.FindAll(static floor => !floor.IsEvent);
        var walls = campaign.Where(static floor => !floor.IsWon).GroupBy(static floor => floor.Name).Where(static lost => lost.Count() >= Stubborn).OrderByDescending(static lost => lost.Count());
        // DistinctBy keeps the first try at each floor, won or lost, so that later tries do not
        // change the share.
        var firsts = campaign.Where(static floor => floor.IsNew && !floor.Name.StartsWith('T') && !floor.Name.StartsWith(FirstDungeon)).DistinctBy(static floor => floor.Name).ToList();
        Console.WriteLine($"\nAfter {days} days: act {life.Player.CampaignV2.GetHighestCompletedAct(1) + 1}, rank {life.Player.Rank}, power {life.Player.Characters.ActiveCharacter.GetPower(-1)}.");
        Console.WriteLine($"Left in his purse: {Join(s_purse.Select(resource => $"{life.Player.Resources.GetResourceAmount(resource):N0} {resource}"))}.");
        Console.WriteLine($"Given up often: {Join(walls.Select(static lost => $"{lost.Key} {lost.Count()} times, until power {lost.Max(static floor => floor.HeroPower)} of {lost.First().FloorPower}"))}.");
        Console.WriteLine($"Longest time without a new floor: {LongestWait(campaign, 0, Math.Min(days, 30))} days until day 30{(days > 30 ? $", {LongestWait(campaign, 30, days)} after it" : "")}.");
        Console.WriteLine($"New floors won at the first try: {firsts.Count(static floor => floor.Deaths == 0) * 100 / Math.Max(firsts.Count, 1)} % of {firsts.Count}.");
        Game.Stop();
        return 0;
    }

    /// <summary>With a player who steers, where he is one who does.</summary>
    static Life Lead(int number, Manner manner, int fightsFrom)
    {
        var life = new Life(number, manner) { FightsFrom = fightsFrom };
        if (manner == Manner.Skilful)
            life.FightBegan += static transitions =>
            {
                // The usual player is switched off, or two would command the same hero.
                transitions.Object.Get<GameLogic.HeadlessPlayer>()!.Enabled = false;
                transitions.Object.GetOrAdd<SkilfulPlayer>();
            };
        return life;
    }

    static int LongestWait(List<Life.Floor> floors, int from, int until)
    {
        // Both ends of the stretch count as if a floor were won on them. From 0 until 30 with wins
        // on days 1, 4 and 20 the list is 0, 1, 4, 20, 30, the waits are 1, 3, 16 and 10, and the
        // answer is 16. The floors must come in the order of their days.
        var days = floors.Where(floor => floor is { IsNew: true, IsWon: true } && floor.Day > from && floor.Day <= until).Select(static floor => floor.Day).Append(until).Prepend(from).ToList();
        return days.Zip(days.Skip(1), static (one, next) => next - one).Max();
    }

    static string Join(IEnumerable<string> parts) => string.Join(", ", parts.DefaultIfEmpty("none"));
}
