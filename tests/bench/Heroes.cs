using Binder = GameLogic.Binder;

namespace Bench;

/// <summary>
/// The heroes of lives that were really lived, as they stood in the middle of each place of the campaign. "./bench career 90 fights plain keep" tells such a
/// life and writes its heroes into tests/bench/heroes, and "./bench fights" sends them.
/// </summary>
static class Heroes
{
    const string Folder = "tests/bench/heroes";

    /// <param name="Floor">The power that the place asks for.</param>
    sealed record Kept(int Floor, string Hero);

    static readonly Dictionary<Manner, List<Kept>> s_kept = [];

    /// <summary>From now on all that this life leads to the next place on the way are written down.</summary>
    public static void Keep(Life life, int number)
    {
        Directory.CreateDirectory(Folder);
        var file = $"{Folder}/{life.Manner.ToString().ToLowerInvariant()}-{number}.txt";
        File.WriteAllText(file, "");
        var seen = new HashSet<string>();
        life.Arrived += (node, floor) =>
        {
            if (floor != (node.GetFloorCount() + 1) / 2 || node is not CampaignDungeonNode { Template.IsPrimaryNode: true } || !seen.Add(node.NodeId)) return;

            var hero = new PlayerCompanionData(Binder.GameState.PlayerState, default, null!, App.Binder.DynamicConfig) { InspectData = null! };
            hero.Pets = new() { Instances = [.. hero.Pets.Instances.Where(static pet => pet.IsEquipped())] };
            File.AppendAllText(file, $"{node.GetPower(life.Player)} {MsgPackUtils.SerializeToCompressedString(hero)}\n");
        };
    }

    /// <summary>Whom players of this manner have where so much power is asked for. Number after number, it is somebody else.</summary>
    public static PlayerCompanionData Find(Manner manner, int power, uint number)
    {
        if (!s_kept.TryGetValue(manner, out var kept))
        {
            kept = s_kept[manner] = [.. typeof(Heroes).Assembly.GetManifestResourceNames().Where(name => name.StartsWith(manner.ToString(), StringComparison.OrdinalIgnoreCase))
                .Order(StringComparer.Ordinal).SelectMany(ReadLines).Select(static line => line.Split(' ')).Select(static parts => new Kept(int.Parse(parts[0]), parts[1]))];
        }
        var nearest = kept.Min(hero => Math.Abs(hero.Floor - power));
        var fitting = kept.FindAll(hero => Math.Abs(hero.Floor - power) <= nearest + 1);
        var (floor, text) = fitting[(int)(number % fitting.Count)];
        var chosen = MsgPackUtils.DeserializeFromCompressedString<PlayerCompanionData>(text);
        chosen.Inject(App.Binder.StaticConfig, App.Binder.DynamicConfig);
        // Nobody may have come that far yet.
        foreach (var slot in chosen.CharacterInstance.ItemInventory.ItemSlots) slot.ItemInstance?.Power += power - floor;
        return chosen;
    }

    static IEnumerable<string> ReadLines(string resource)
    {
        using var reader = new StreamReader(typeof(Heroes).Assembly.GetManifestResourceStream(resource)!);
        while (reader.ReadLine() is { } line) yield return line;
    }
}
