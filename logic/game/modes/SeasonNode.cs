namespace GameLogic;

/// <summary>
/// A place of a season. Its looks, its boss and its monsters follow from its number and the season's, so every player
/// meets the same without being told.
/// </summary>
public abstract class SeasonNode : DungeonNode
{
    const int FamilyWeight = 100;
    const int MaxFamilies = 3;

    static readonly DungeonThemeType[] s_themes =
    [
        DungeonThemeType.Castle, DungeonThemeType.Jungle, DungeonThemeType.VoidCastle, DungeonThemeType.Desert, DungeonThemeType.WinterCastle, DungeonThemeType.Forge,
        DungeonThemeType.Shipwreck, DungeonThemeType.OasisRuins, DungeonThemeType.GardenCastle, DungeonThemeType.SnowDen, DungeonThemeType.BambooForest,
    ];

    List<KeyValuePair<CharacterFamily, int>> m_enemyFamilyPool;

    protected CharacterDatabase Characters => StaticConfiguration.CharacterDatabase;
    protected List<CharacterFamily> ThemeFamilies => ConfigCharacters.PossibleEnemyFamiliesByTheme[GetTheme()];

    public override void Inject(StaticConfiguration sc, DynamicConfiguration dc, string version)
    {
        base.Inject(sc, dc, version);
        m_enemyFamilyPool = null;
    }

    public override void GetEnemyFamilyPool(int floor, List<KeyValuePair<CharacterFamily, int>> outList) => outList.AddRange(m_enemyFamilyPool ??= GenerateEnemyFamilyPool());

    /// <summary>Whose families are there for certain.</summary>
    protected abstract IEnumerable<string> GetBossCharacterIds();

    /// <summary>By this the other families are shuffled.</summary>
    protected virtual int FamilySeed => HashUtil.GetHashCode((int)GetTheme(), NodeNumber);

    protected static DungeonThemeType ThemeOf(int season, int page) => s_themes[(int)(Math.Abs((long)HashUtil.GetHashCode(season, page)) % s_themes.Length)];

    protected (string EncounterId, string CharacterId) ChooseChampion(int seed) =>
        Fight(ChooseFrom(Characters.GetNonUniqueChampionCharacters, seed) ?? Characters.GetAllChampionCharacters()[0]);

    protected (string EncounterId, string CharacterId) ChooseElites(int seed) =>
        (EncounterId.EC_ElitePackBossFight, ChooseFrom(Characters.GetEliteCharacters, seed) ?? Characters.GetEliteCharacters(CharacterFamily.Zombie)[0]);

    protected (string EncounterId, string CharacterId) Fight(string champion) =>
        (Characters.GetEntry(champion).BossEncounterId is { Length: > 0 } own ? own : EncounterId.EC_ChampionBossFight, champion);

    /// <summary>Null when no family of the theme has such a member.</summary>
    protected string ChooseFrom(Func<CharacterFamily, List<string>> membersOf, int seed)
    {
        var members = ThemeFamilies.SelectMany(family => membersOf(family) ?? []).ToList();
        LangUtil.Shuffle(members, seed);
        return members.FirstOrDefault();
    }

    /// <summary>As many of the shuffled families as there are of the bosses' are passed over.</summary>
    List<KeyValuePair<CharacterFamily, int>> GenerateEnemyFamilyPool()
    {
        var families = GetBossCharacterIds().Where(Characters.HasEntry).Select(id => Characters.GetEntry(id).Family).ToList();
        var others = ThemeFamilies.FindAll(family => !families.Contains(family));
        LangUtil.Shuffle(others, FamilySeed);
        for (var i = families.Count; i < MaxFamilies && i < others.Count; i++) families.Add(others[i]);
        return families.ConvertAll(family => KeyValuePair.Create(family, FamilyWeight));
    }
}
