/*
 * Finds decoration assets by style and category, where a style is a theme's name or the tournament
 * set. TryLoad must run for a style before random ids are drawn from it. The drawn id is an asset
 * path, which GetPrototypeDeco turns into its template. UnloadAll forgets every style at once.
 */
using Engine;

namespace GameLogic;

static partial class Binder
{
    public static DungeonDecoResources DungeonDecoResources { get; set; }
}

/// <summary>The decorations of the themes that are played, and those of tournaments.</summary>
public sealed class DungeonDecoResources
{
    const string Folder = "Assets/DungeonDecos", Tournament = "Tournament";

    /// <summary>
    /// Style, then category, then asset paths. A style's key being present is what marks it as
    /// loaded.
    /// </summary>
    readonly Dictionary<string, Dictionary<DungeonDecoCategoryType, List<string>>> m_decosPerCategory = [];
    readonly Dictionary<string, Template> m_decoPrototypes = [];

    public bool TournamentDecosLoaded => m_decosPerCategory.ContainsKey(Tournament);
    public bool ThemeDecosLoaded(DungeonThemeType theme) => m_decosPerCategory.ContainsKey(theme.ToString());

    public void TryLoadThemeDecos(DungeonThemeType theme) => TryLoad(theme.ToString());
    public void TryLoadTournamentDecos() => TryLoad(Tournament);

    /// <summary>Null when nobody made one.</summary>
    public string GetRandomThemeDecoId(DungeonThemeType theme, DungeonDecoCategoryType category, IRandom rand) => GetRandomId(theme.ToString(), category, rand);
    public string GetRandomTournamentDecoId(DungeonDecoCategoryType category, IRandom rand) => GetRandomId(Tournament, category, rand);

    public static string GetThemeDecoId(DungeonThemeType theme, DungeonDecoCategoryType category, string name) => $"{Folder}/{theme}/{category}/{name}";
    public static string GetTournamentDecoId(DungeonDecoCategoryType category, string name) => $"{Folder}/{Tournament}/{category}/{name}";

    /// <summary>
    /// Null for an id whose style has not been loaded.
    /// </summary>
    public Template GetPrototypeDeco(string id) => m_decoPrototypes.GetValueOrDefault(id);

    public void UnloadAll()
    {
        // Both are cleared together: a path left among the prototypes would make Add throw when
        // its style is loaded again.
        m_decosPerCategory.Clear();
        m_decoPrototypes.Clear();
    }

    string GetRandomId(string style, DungeonDecoCategoryType category, IRandom rand)
    {
        // An unloaded style throws, while a loaded category without assets gives null and draws
        // nothing from the random source.
        if (!m_decosPerCategory.TryGetValue(style, out var decos)) throw new InvalidOperationException($"The decorations of {style} are not loaded.");
        return decos[category] is { Count: > 0 } ids ? LangUtil.GetRandomValueFromList(ids, rand) : null;
    }

    void TryLoad(string style)
    {
        if (m_decosPerCategory.ContainsKey(style)) return;

        var decos = m_decosPerCategory[style] = [];
        foreach (var category in ConfigDecos.ALL_DUNGEON_DECO_CATEGORY_TYPES)
        {
            // A category gets its list even when its folder yields nothing, so GetRandomId can
            // index it and find it empty.
            var ids = decos[category] = [];
            foreach (var template in Resources.LoadAll<Template>($"{Folder}/{style}/{category}"))
            {
                ids.Add(template.Path);
                m_decoPrototypes.Add(template.Path, template);
            }
        }
    }

    [LogicService(LogicStep.Decorations)] static void Make(Transform parent) => Binder.DungeonDecoResources = new DungeonDecoResources();
}
