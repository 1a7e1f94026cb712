/*
 * Builds the asset paths of templates and creates scene objects from them. The generic GetPath
 * finds the folder by the name of the enumeration type and appends the member's name; Instantiate
 * passes the result to Resources.
 */
using Engine;

/// <summary>Where the templates of each kind of thing are found.</summary>
public static class AssetUtil
{
    const string Root = "Assets/";

    /// <summary>
    /// The keys must match the enumeration type names exactly: renaming a type or using one not
    /// listed makes GetPath throw.
    /// </summary>
    static readonly Dictionary<string, string> s_folders = new()
    {
        ["AccessoryType"] = "Accessories/",
        ["AudioSourceType"] = "AudioSources/",
        ["CharacterAsset"] = "Characters/",
        ["DungeonBackgroundEffectType"] = "DungeonBackgroundEffects/",
        ["EffectType"] = "ParticleEffects/",
        ["MenuContentType"] = "Menu/",
        ["MenuType"] = "Menu/",
        ["ToyType"] = "Toys/",
    };

    public static string GetAssetPath(string name) => Root + name;
    public static string GetMenuAssetPath(string name) => $"{Root}Menu/{name}";
    public static string GetDungeonAssetPath(string name) => $"{Root}Dungeon/{name}";
    public static string GetDungeonBlockAssetPath(DungeonThemeType theme, string blockName) => $"{Root}DungeonBlocks/{theme}/{blockName}";

    /// <summary>The template of a character, a toy, an effect, a sound, a screen and the like.</summary>
    public static string GetPath<T>(T kind) where T : struct, Enum => Root + s_folders[typeof(T).Name] + kind;
    /// <summary>
    /// Puts the theme between folder and toy, as in Toys/{themeId}/{toy}, whereas the generic
    /// overload gives Toys/{toy}.
    /// </summary>
    public static string GetPath(ToyType toy, string themeId) => $"{Root}Toys/{themeId}/{toy}";

    /// <summary>
    /// For a toy, leaving out the theme selects this overload and so the path without a theme
    /// folder.
    /// </summary>
    public static SceneObject Instantiate<T>(T kind, Transform parent = null) where T : struct, Enum => Resources.Instantiate(GetPath(kind), parent);
    public static SceneObject Instantiate(ToyType toy, string themeId, Transform parent = null) => Resources.Instantiate(GetPath(toy, themeId), parent);
}
