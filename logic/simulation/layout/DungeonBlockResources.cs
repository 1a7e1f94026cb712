/*
 * Keeps one inactive prototype of every floor block of the loaded themes, keyed by asset path, so
 * that settings can be read without placing a block. TryLoadTheme has to run before a theme's
 * blocks are looked up or instantiated; DungeonBlock.Load does so itself. UnloadAll drops
 * prototypes, caches and theme list together.
 */
using Engine;

namespace GameLogic;

static partial class Binder
{
    public static DungeonBlockResources DungeonBlockResources { get; set; }
}

/// <summary>The floor blocks of the themes that are played.</summary>
public sealed class DungeonBlockResources
{
    readonly Dictionary<string, DungeonBlock> m_dungeonBlockPrototypes = [];
    /// <summary>
    /// Keyed by the table object itself, not its contents, so a table that is changed after its
    /// first lookup keeps the old answer until UnloadAll.
    /// </summary>
    readonly Dictionary<Dictionary<string, int>, Dictionary<string, int>> m_withoutObstacles = [];
    readonly List<DungeonThemeType> m_loadedThemes = [];
    SceneObject m_shelf;

    public static string FolderOf(DungeonThemeType theme) => $"Assets/DungeonBlocks/{theme}";

    public bool IsThemeLoaded(DungeonThemeType theme) => m_loadedThemes.Contains(theme);

    public void TryLoadTheme(DungeonThemeType theme)
    {
        if (IsThemeLoaded(theme)) return;

        // The parent is inactive, so the prototypes beneath it are not active in the scene.
        if (!m_shelf.Exists()) m_shelf = new SceneObject("DungeonBlocks") { ActiveSelf = false, KeptOnLoad = true };
        foreach (var template in Resources.LoadAll<Template>(FolderOf(theme)))
        {
            var block = template.Instantiate(m_shelf.Transform).Get<DungeonBlock>();
            // Searched once here, so that WithoutObstacles need not walk the children again.
            block.DungeonObstacle = block.Object.GetInChildren<DungeonObstacle>(Search.All);
            m_dungeonBlockPrototypes.Add(template.Path, block);
        }
        m_loadedThemes.Add(theme);
    }

    public DungeonBlock GetDungeonBlockPrototype(string id) =>
        m_dungeonBlockPrototypes.GetValueOrDefault(id) ?? throw new KeyNotFoundException($"There is no floor block \"{id}\".");

    /// <summary>
    /// The lookup throws for an unknown id before anything is made; the new block comes from the
    /// asset, not from the prototype.
    /// </summary>
    public SceneObject InstantiateDungeonBlock(string id, Transform parent) =>
        GetDungeonBlockPrototype(id) is not null ? Resources.Instantiate(id, parent) : null;

    /// <summary>Those of a table's blocks on which nothing stands, with their weights.</summary>
    public Dictionary<string, int> WithoutObstacles(Dictionary<string, int> blocks)
    {
        if (m_withoutObstacles.TryGetValue(blocks, out var known)) return known;
        return m_withoutObstacles[blocks] = blocks.Where(block => GetDungeonBlockPrototype(block.Key).DungeonObstacle == null).ToDictionary();
    }

    public void UnloadAll()
    {
        if (m_shelf.Exists()) m_shelf.Destroy();
        m_shelf = null;
        m_dungeonBlockPrototypes.Clear();
        m_withoutObstacles.Clear();
        m_loadedThemes.Clear();
    }

    [LogicService(LogicStep.Floors, 2)] static void Make(Transform parent) => Binder.DungeonBlockResources = new DungeonBlockResources();
}
