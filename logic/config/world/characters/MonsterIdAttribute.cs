namespace App;

/// <summary>A member that names a monster.</summary>
public sealed class MonsterIdAttribute : ContentCheckAttribute
{
    protected override string Kind => "monster";
    protected override bool IsKnown(string name) => Monsters.Numbers.ContainsKey(name);
}

/// <summary>The monsters that still stand in content/Database. An id stays in its list when its monster is gone, for old saves.</summary>
public static class Monsters
{
    static readonly string[] s_elements = ["Fire", "Frost", "Void"];
    static readonly HashSet<string> s_rows = [.. IdsIn("Characters-Minions"), .. IdsIn("Characters-Champions")];

    public static readonly Dictionary<string, short> Numbers = MonsterCharacterId.IdToNumberMap.Where(monster => Stands(monster.Key)).ToDictionary();

    static IEnumerable<string> IdsIn(string name)
    {
        var table = ContentTable.Load("Database/" + name);
        return table.Rows.Select(row => row.Text(table.Columns.First()));
    }

    static bool Stands(string id) => s_rows.Contains(id) || Array.Exists(s_elements, element => IsKin(id[..^3], id[^3..], element));

    /// <summary>Kin of another element is made from the row of the plain monster, or of the fiery one.</summary>
    static bool IsKin(string kind, string number, string element) =>
        kind.EndsWith(element) && kind[..^element.Length] is var family && (s_rows.Contains(family + number) || s_rows.Contains(family + "Fire" + number));
}
