/*
 * Holds the default pictures, texts, drop rates and gem values of a collecting event, and lists
 * what can be chosen instead. Each list is made by Each, which walks s_themes and hands over the
 * theme with its number, counted from 1. A theme's position is thus its event number, so append
 * new ones at the end: inserting one would renumber all that follow.
 */
namespace App;

/// <summary>A collecting event as it is when the server sends none of its own.</summary>
public static class ConfigCollectLte
{
    public const int StartNumber = 1;
    public static readonly SpriteAtlasEntry DefaultHomeCardSprite = new("EventsCards", "sprite_event_collectlte2");
    public static readonly SpriteAtlasEntry DefaultShopSprite = new("Map", "banner_pass_generic");
    public static readonly SpriteAtlasEntry DefaultInfoSprite = new("Map", "bg_popup_generic");
    public static readonly SpriteAtlasEntry DefaultEndSprite = new("EventsSnapshots", "snapshot_collectlte2");
    public const ResourceType DefaultItemAResourceType = ResourceType.CollectLteItemAPumpkin;
    public const ResourceType DefaultItemBResourceType = ResourceType.CollectLteItemBCorn;
    public const string DefaultTitle = LocaId.CollectLte2Title;
    public const string DefaultSubtitle = LocaId.CollectLte2Subtitle;
    public const int DefaultItemADropRatePct = 33;
    public const int DefaultItemBDropRatePct = 90;

    /// <summary>Gems for each that is left at the end.</summary>
    public const int DefaultItemAConvertToGems = 10;
    /// <summary>
    /// Item B drops at 90 percent against 33 for item A and converts at a tenth of its worth: 20 of
    /// B bring 20 gems, as 2 of A do.
    /// </summary>
    public const int DefaultItemBConvertToGems = 1;

    /// <summary>What each of the six events so far has shown, the first one first.</summary>
    static readonly string[] s_themes = ["Summer", "Autumn", "Winter", "Spring", "Anniversary", "Halloween"];
    public static readonly List<SpriteAtlasEntry> HomeCardSprites = Each((_, number) => new SpriteAtlasEntry("EventsCards", $"sprite_event_collectlte{number}"));
    /// <summary>
    /// For "Autumn", second in s_themes, this gives atlas "CollectLteAutumn" and sprite
    /// "banner_collectlte2".
    /// </summary>
    public static readonly List<SpriteAtlasEntry> ShopSprites = Each((theme, number) => new SpriteAtlasEntry($"CollectLte{theme}", $"banner_collectlte{number}"));
    public static readonly List<SpriteAtlasEntry> InfoSprites = Each((theme, number) => new SpriteAtlasEntry($"CollectLte{theme}", $"info_collectlte{number}"));
    public static readonly List<SpriteAtlasEntry> EndSprites = Each((_, number) => new SpriteAtlasEntry("EventsSnapshots", $"snapshot_collectlte{number}"));
    public static readonly List<string> Titles = Each((_, number) => $"CollectLte{number}Title");
    public static readonly List<string> Subtitles = Each((_, number) => $"CollectLte{number}Subtitle");

    /// <summary>
    /// Reads s_themes while the static fields are still being initialized, so that array must stay
    /// above the lists that call this.
    /// </summary>
    static List<T> Each<T>(Func<string, int, T> make) => [.. s_themes.Select((theme, index) => make(theme, index + 1))];
}
