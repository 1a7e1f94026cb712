/*
 * Supplies the fallback look of a carnival, the choices of pictures and texts, and a template for
 * each host. The choices are read from JSON into s_catalogue when the class is initialized, and
 * the public lists then take theirs from it. Static fields initialize from top to bottom, so
 * s_catalogue has to stay above those lists. Host builds the templates, which callers reach by
 * host id through HasHostTemplate and GetHostTemplate.
 */
namespace App;

/// <summary>The hosts of the carnival, and what it shows when the server sends no picture or title of its own.</summary>
public static class ConfigCarnival
{
    public static readonly DateTime CarnivalEpoch = new(2020, 6, 1, 0, 0, 0, DateTimeKind.Utc);
    public static readonly SpriteAtlasEntry DefaultBackgroundSprite = new("Map", "bg_popup_generic");
    public static readonly SpriteAtlasEntry DefaultBannerSprite = new("Map", "sprite_banner_tournament");
    public static readonly SpriteAtlasEntry DefaultActivitiesBannerSprite = new("Map", "banner_pass_generic");
    public static readonly SpriteAtlasEntry DefaultPass = new("Menu", "pass_purple");
    /// <summary>
    /// Needs an entry in HostTemplates, or looking up the default host would throw.
    /// </summary>
    public const CarnivalHostId DefaultHostId = CarnivalHostId.Zuduzi;
    public const string DefaultTitle = LocaId.CarnivalTitle;
    public const string DefaultTitleInActivities = LocaId.CarnivalTitle;
    /// <summary>
    /// The one default text that is null, so code that shows a subtitle must cope with having none.
    /// </summary>
    public const string DefaultSubtitle = null;
    public const string DefaultCarnivalId = "Carnival001";
    public const string DefaultTheme = "CarnivalGenericGreen";
    public const CarnivalTitlePosition DefaultTitlePosition = CarnivalTitlePosition.Center;

    /// <summary>Everything that carnivals have shown so far, to choose from.</summary>
    static readonly Catalogue s_catalogue = ContentJson.Load<Catalogue>("World/CarnivalCatalogue");
    /// <summary>
    /// This and the five lists below are the catalogue's own list objects, not copies; adding to or
    /// removing from one changes it for all its readers.
    /// </summary>
    public static readonly List<SpriteAtlasEntry> BackgroundSprites = s_catalogue.BackgroundSprites;
    public static readonly List<SpriteAtlasEntry> BannerSprites = s_catalogue.BannerSprites;
    public static readonly List<SpriteAtlasEntry> ActivitiesBannerSprites = s_catalogue.ActivitiesBannerSprites;
    public static readonly List<string> Titles = s_catalogue.Titles;
    public static readonly List<string> TitlesInActivities = s_catalogue.TitlesInActivities;
    public static readonly List<string> Subtitles = s_catalogue.Subtitles;

    /// <summary>
    /// A hero's ordinary and special hosts differ only in their greetings; the character, pictures
    /// and closing texts are the same.
    /// </summary>
    public static readonly Dictionary<CarnivalHostId, CarnivalHostTemplate> HostTemplates = new()
    {
        [CarnivalHostId.Greta] = Host("Hero002", LocaId.CarnivalGreetingsHero002, "snapshot_carnival_greta", "sprite_event_blacksmith"),
        [CarnivalHostId.GretaSpecial] = Host("Hero002", LocaId.CarnivalGreetingsSpecialHero002, "snapshot_carnival_greta", "sprite_event_blacksmith"),
        [CarnivalHostId.Zuduzi] = Host("Hero003", LocaId.CarnivalGreetingsHero003, "snapshot_carnival", "sprite_event_carnival"),
        [CarnivalHostId.ZuduziSpecial] = Host("Hero003", LocaId.CarnivalGreetingsSpecialHero003, "snapshot_carnival", "sprite_event_carnival"),
        [CarnivalHostId.Andre] = Host("Hero004", LocaId.CarnivalGreetingsHero004, "snapshot_carnival_petvendor", "sprite_event_petguy"),
        [CarnivalHostId.AndreSpecial] = Host("Hero004", LocaId.CarnivalGreetingsSpecialHero004, "snapshot_carnival_petvendor", "sprite_event_petguy"),
    };

    /// <summary>
    /// Throws KeyNotFoundException for a host without a template, so ask HasHostTemplate first when
    /// the id may be unknown.
    /// </summary>
    public static CarnivalHostTemplate GetHostTemplate(CarnivalHostId hostId) => HostTemplates[hostId];
    public static bool HasHostTemplate(CarnivalHostId hostId) => HostTemplates.ContainsKey(hostId);

    /// <summary>
    /// The closing text keys are composed from the hero's id: "Hero002" gives
    /// "CarnivalEndedBannerDescriptionDefaultHero002". A new hero therefore needs texts under both
    /// composed names, and searching the code for a full key won't find its use.
    /// </summary>
    static CarnivalHostTemplate Host(string hero, string greetings, string snapshot, string icon) => new()
    {
        CharacterId = hero,
        Name = hero,
        Greetings = greetings,
        EndBannerDescription = $"CarnivalEndedBannerDescriptionDefault{hero}",
        EndBannerDescriptionUnclaimedReward = $"CarnivalEndedBannerDescriptionUnclaimedReward{hero}",
        EndBannerIcon = new("Map", snapshot),
        EventCellIcon = new("Map", icon),
    };

    /// <summary>
    /// Mirrors the JSON content by property name. No property has an initial value here, so a list
    /// missing from the content has no fallback.
    /// </summary>
    class Catalogue
    {
        public List<SpriteAtlasEntry> BackgroundSprites { get; init; }
        public List<SpriteAtlasEntry> BannerSprites { get; init; }
        public List<SpriteAtlasEntry> ActivitiesBannerSprites { get; init; }
        [TextKey] public List<string> Titles { get; init; }
        [TextKey] public List<string> TitlesInActivities { get; init; }
        [TextKey] public List<string> Subtitles { get; init; }
    }

    /// <summary>While this task runs, its monster joins the others now and then.</summary>
    public static class KillCarnivalGreeniesTask
    {
        public const string CharacterId = MonsterCharacterId.GobboRoyal006;
        /// <summary>
        /// In percent: 10 stands for one encounter in ten.
        /// </summary>
        public const int SpawnChancePctPerEncounter = 10;
    }
}
