namespace App;

/// <summary>The titles of players: the rows of content/World/Titles.csv, one for each tier.</summary>
public static class ConfigTitles
{
    public static readonly Dictionary<short, TitleTemplate> TitleTemplates = ContentTable.Load("World/Titles").Rows
        .GroupBy(row => row.Enum<TitleId>("Title"), row => row.To<TitleTemplate.Tier>())
        .ToDictionary(title => (short)title.Key, title => new TitleTemplate { Tiers = [.. title], IsLegacy = title.Key is TitleId.Conqueror or TitleId.ConquerorBadlands3 });

    /// <summary>The order in which titles are shown.</summary>
    public static readonly List<short> ActiveTitles = new[]
    {
        TitleId.Voidmancer, TitleId.Frostblade, TitleId.Firestarter, TitleId.Undefeated, TitleId.Conqueror, TitleId.ConquerorBadlands3,
        TitleId.BadlandsChampion, TitleId.Connoisseur, TitleId.Hero, TitleId.Veteran, TitleId.TorvaneVuvuzi,
    }.Select(id => (short)id).ToList();

    /// <summary>Null for an id that no title has.</summary>
    public static TitleTemplate? GetTemplate(short id) => TitleTemplates.GetValueOrDefault(id);

    /// <summary>Null for who bears none, and for one that only a newer game knows.</summary>
    public static TitleTemplate.Tier? FindTier(TitleInfo? title) => title is { } worn ? GetTemplate(worn.TitleId)?.Tiers.ElementAtOrDefault(worn.Tier) : null;

    /// <summary>The same for whoever draws it: none as long as titles are switched off.</summary>
    public static TitleTemplate.Tier? FindShownTier(TitleInfo? title) => Binder.DynamicConfig.KillSwitches.TitlesDisabled ? null : FindTier(title);

    public static TitleTemplate GetTemplate(TitleInfo titleInfo) => TitleTemplates[titleInfo.TitleId];
}

/// <summary>The numbers under which titles are saved.</summary>
public enum TitleId : short
{
    Voidmancer = 0,
    Frostblade = 1,
    Firestarter = 2,
    Undefeated = 3,
    Conqueror = 4,
    Connoisseur = 5,
    Hero = 6,
    Veteran = 7,
    ConquerorBadlands3 = 8,
    BadlandsChampion = 9,
    TorvaneVuvuzi = 10,
}
