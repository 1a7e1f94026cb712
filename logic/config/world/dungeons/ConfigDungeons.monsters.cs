/*
 * Loads the family table once and turns it into lookups for spawning: families by set, set and
 * element by family, and the ids of champions, elites and minions. The lookups are computed from
 * s_families when the class is first used and do not follow later changes to it.
 */
namespace App;

/// <summary>Who lives in a dungeon: the monster families of content/World/Families.csv.</summary>
public static partial class ConfigDungeons
{
    /// <summary>
    /// Must stay the first field here, since the initializers below read it and run in the order of
    /// the text.
    /// </summary>
    static readonly Dictionary<CharacterFamily, FamilyRow> s_families = ContentTable.Load<CharacterFamily, FamilyRow>("World/Families");

    /// <summary>
    /// A set that no family belongs to has no key here.
    /// </summary>
    public static readonly Dictionary<CharacterFamilySet, List<CharacterFamily>> CharacterFamiliesBySet =
        s_families.GroupBy(family => family.Value.Set, family => family.Key).ToDictionary(set => set.Key, set => set.ToList());
    public static readonly Dictionary<CharacterFamily, CharacterFamilySet> CharacterFamilyToSet = s_families.ToDictionary(family => family.Key, family => family.Value.Set);
    public static readonly Dictionary<CharacterFamily, ElementType> CharacterFamilyPrimaryElement =
        s_families.ToDictionary(family => family.Key, family => family.Value.Element);

    /// <summary>Champions that may appear anywhere; the others rule a place of their own.</summary>
    public static readonly HashSet<string> NonUniqueChampionSpawns = [.. s_families.Values.SelectMany(family => family.CommonChampions)];

    /// <summary>Minions that may lead a pack.</summary>
    public static readonly HashSet<string> EliteSpawns = [.. s_families.Values.SelectMany(family => family.Elites)];

    /// <summary>
    /// UNSPECIFIED is put in front with an empty list, so a lookup for it finds no minions instead
    /// of throwing. A row of that name in the table would be a duplicate key and throw.
    /// </summary>
    public static readonly Dictionary<CharacterFamily, List<KeyValuePair<string, int>>> MinionSpawnWeightsByFamily =
        s_families.Select(family => (family.Key, family.Value.Minions.Entries.ConvertAll(minion => KeyValuePair.Create(minion.Value, minion.Weight))))
            .Prepend((CharacterFamily.UNSPECIFIED, [])).ToDictionary();

    /// <summary>
    /// The lists hold monster ids, and Minions adds a weight to each, which becomes the number in
    /// MinionSpawnWeightsByFamily.
    /// </summary>
    class FamilyRow
    {
        public CharacterFamilySet Set { get; set; }
        public ElementType Element { get; set; }
        [MonsterId] public List<string> Elites { get; set; }
        [MonsterId] public List<string> CommonChampions { get; set; }
        [MonsterId] public LootTable<string> Minions { get; set; }
    }
}
