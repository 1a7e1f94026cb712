/*
 * Sorts character ids into lists by family and role, and answers lookups and random draws from
 * them. AddChampion and AddMinion fill the lists, so they must have run before the queries give
 * results. The getters hand out the stored lists themselves, so callers must not change them.
 * Random picks take their chance from the caller's IRandom.
 */
namespace GameLogic;

/// <summary>What dungeons, modes and rewards ask: who lives in a family, and whom chance brings.</summary>
partial class CharacterDatabase
{
    readonly List<string> m_champions = [];
    readonly List<string> m_pets = [];
    readonly List<CharacterCosmetic> m_allCosmetics = [];
    readonly Dictionary<CharacterFamily, List<string>> m_championsByFamily = [];
    readonly Dictionary<CharacterFamily, List<string>> m_uniqueChampions = [];
    readonly Dictionary<CharacterFamily, List<string>> m_nonUniqueChampions = [];
    readonly Dictionary<CharacterFamily, List<string>> m_kings = [];
    readonly Dictionary<CharacterFamily, List<string>> m_elites = [];
    readonly Dictionary<CharacterFamily, List<string>> m_meleeMinions = [];
    readonly Dictionary<CharacterFamily, List<string>> m_rangedMinions = [];

    public HashSet<string> DefaultCharacterCosmetics { get; } = [];

    void AddChampion(CharacterTemplate champion)
    {
        champion.IsKing = s_kings.Contains(champion.Id);
        m_champions.Add(champion.Id);
        AddTo(m_championsByFamily, champion);
        // A champion is in one of these two lists, never both; being a king is independent of
        // that.
        AddTo(ConfigDungeons.NonUniqueChampionSpawns.Contains(champion.Id) ? m_nonUniqueChampions : m_uniqueChampions, champion);
        if (champion.IsKing) AddTo(m_kings, champion);
    }

    void AddMinion(CharacterTemplate minion)
    {
        // Whatever is not Ranged counts as melee. An elite is listed here as well as among the
        // elites.
        AddTo(minion.AttackType == AttackType.Ranged ? m_rangedMinions : m_meleeMinions, minion);
        if (ConfigDungeons.EliteSpawns.Contains(minion.Id)) AddTo(m_elites, minion);
    }

    static void AddTo(Dictionary<CharacterFamily, List<string>> lists, CharacterTemplate character)
    {
        // A family gets its list with its first member, which is why a missing key means that
        // there are none.
        if (!lists.TryGetValue(character.Family, out var list)) lists[character.Family] = list = [];
        list.Add(character.Id);
    }

    /// <summary>The lists of a family are null where it has no such member.</summary>
    public List<string> GetAllChampionCharacters() => m_champions;
    public List<string>? GetAllChampionCharacters(CharacterFamily family) => m_championsByFamily.GetValueOrDefault(family);
    public List<string>? GetUniqueChampionCharacters(CharacterFamily family) => m_uniqueChampions.GetValueOrDefault(family);
    public List<string>? GetNonUniqueChampionCharacters(CharacterFamily family) => m_nonUniqueChampions.GetValueOrDefault(family);
    public List<string>? GetKingCharacters(CharacterFamily family) => m_kings.GetValueOrDefault(family);
    public List<string>? GetEliteCharacters(CharacterFamily family) => m_elites.GetValueOrDefault(family);

    /// <summary>
    /// Appends to outList without clearing it, so results of several families can be gathered in
    /// one list.
    /// </summary>
    public void GetEliteCharacters(CharacterFamily family, List<string> outList, HashSet<string> allowed)
    {
        foreach (var id in GetEliteCharacters(family) ?? [])
            if (IsAllowed(id, allowed)) outList.Add(id);
    }

    /// <summary>
    /// A null or empty set means no restriction, not that nothing is allowed.
    /// </summary>
    static bool IsAllowed(string id, HashSet<string> allowed) => allowed == null || allowed.Count == 0 || allowed.Contains(id);

    public bool IsChampion(string id) => m_champions.Contains(id);
    public bool HasMinionCharactersOfAttackType(CharacterFamily family, AttackType attackType) =>
        (attackType == AttackType.Melee ? m_meleeMinions : m_rangedMinions).ContainsKey(family);

    public List<string> GetPetCharacters() => m_pets;
    public CharacterCosmetic? GetCosmetic(string cosmeticId) => m_allCosmetics.Find(cosmetic => cosmetic.Id == cosmeticId);
    public List<CharacterCosmetic> GetAllPetCosmetics() => m_allCosmetics.FindAll(cosmetic => cosmetic.Character.Type == CharacterType.Pet);
    /// <summary>
    /// Gives null instead of an empty list when no pet cosmetic has this source.
    /// </summary>
    public List<CharacterCosmetic>? GetPetCosmeticsFromSource(string source) =>
        GetAllPetCosmetics().FindAll(cosmetic => cosmetic.Source == source) is { Count: > 0 } cosmetics ? cosmetics : null;

    /// <summary>A minion by the weights of its family, null when none fits.</summary>
    public string? GetRandomMinionCharacterId(CharacterFamily family, IRandom rand, AttackType attackType, bool elite, HashSet<string> allowed)
    {
        var minions = ConfigDungeons.MinionSpawnWeightsByFamily[family];
        // UNSPECIFIED accepts both kinds of attack. Both loops below must use this same test, or
        // the roll would not match the total.
        bool Fits(string id) => (attackType == AttackType.UNSPECIFIED || GetEntry(id).AttackType == attackType)
            && (!elite || ConfigDungeons.EliteSpawns.Contains(id)) && IsAllowed(id, allowed);

        var total = 0;
        foreach (var (id, weight) in minions)
            if (Fits(id)) total += weight;
        // The roll is drawn even when nothing fits and the total is 0.
        var roll = rand.Range(0, total);
        foreach (var (id, weight) in minions)
            if (Fits(id) && weight > 0 && (roll -= weight) < 0) return id;
        return null;
    }

    /// <summary>
    /// Disabled pets are removed before the draw, so they take no share of the chance.
    /// </summary>
    public string GetRandomPetCharacterId(DynamicConfiguration dc, IRandom rand) =>
        LangUtil.TryGetRandomValueFromList(m_pets.FindAll(id => !dc.Pets.IsPetDisabled(id)), rand);
    public string GetRandomPetCharacterId(ElementType element, DynamicConfiguration dc, IRandom rand) =>
        LangUtil.TryGetRandomValueFromList(m_pets.FindAll(id => !dc.Pets.IsPetDisabled(id) && GetEntry(id).Element == element), rand);
}
