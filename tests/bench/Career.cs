namespace Bench;

/// <summary>
/// ./bench career [DAYS] [fights] tells a plain player's life, floor by floor: where he is, how strong, and what he won. With
/// fights he fights them all, and a day takes some seconds.
/// </summary>
static class Career
{
    public static int Tell(int days, bool fights)
    {
        var (life, lastNew, idle) = (new PlainPlayer { Fights = fights }, 0, new List<int>());
        Console.WriteLine($"{"day",3} {"time",5}  {"floor",-16}{"hero",5}{"floor",6}{"deaths",7}  won");
        foreach (var floor in life.Live(days))
        {
            for (var day = lastNew + 1; day < floor.Day; day++) idle.Add(day);
            if (floor.IsNew) lastNew = floor.Day;
            else if (lastNew < floor.Day - 1) lastNew = floor.Day - 1;
            Console.WriteLine($"{floor.Day,3} {floor.Time:HH:mm}  {floor.Name + (floor.IsNew ? "" : " *"),-16}{floor.HeroPower,5}{floor.FloorPower,6}{floor.Deaths,7}  {floor.Won}");
        }
        var campaign = life.Player.CampaignV2;
        Console.WriteLine($"\nAfter {days} days: act {campaign.GetHighestCompletedAct(1) + 1}, rank {life.Player.Rank}. Days without a new floor: {(idle.Count == 0 ? "none" : string.Join(", ", idle))}.");
        Game.Stop();
        return 0;
    }
}
