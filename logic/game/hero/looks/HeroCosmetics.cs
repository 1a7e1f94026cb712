using MessagePack;

namespace GameLogic;

/// <summary>The beards that the player has found, and those that it has looked at.</summary>
[MessagePackObject]
public class HeroCosmetics
{
    [Key(0)] public HashSet<HeroCosmeticId> UnlockedHeroCosmetics { get; set; } = [];
    [Key(1)] public HashSet<HeroCosmeticId> InspectedHeroCosmetics { get; set; } = [];

    public bool IsHeroCosmeticUnlocked(HeroCosmeticId id) => UnlockedHeroCosmetics.Contains(id);
    public bool IsHeroCosmeticInspected(HeroCosmeticId id) => InspectedHeroCosmetics.Contains(id);
    public bool HasUninspectedHeroCosmetics() =>
        ConfigHeroCosmetics.HeroCosmetics.Exists(cosmetic => IsHeroCosmeticUnlocked(cosmetic.Id) && !IsHeroCosmeticInspected(cosmetic.Id));

    public HeroCosmeticId GetRandomHeroCosmetic(DynamicConfiguration dc, IRandom rand) =>
        LangUtil.TryGetRandomValueFromList(ConfigCharacters.ActiveFacialHairs, rand);
    public HeroCosmeticId GetRandomLockedHeroCosmetic(DynamicConfiguration dc, IRandom rand) =>
        LangUtil.TryGetRandomValueFromList(ConfigCharacters.ActiveFacialHairs.FindAll(id => !IsHeroCosmeticUnlocked(id)), rand);

    /// <summary>A new one while there is any, else one that the player has.</summary>
    public HeroCosmeticId GetRandomBalancedHeroCosmetic(DynamicConfiguration dc, IRandom rand) =>
        GetRandomLockedHeroCosmetic(dc, rand) is not HeroCosmeticId.None and var id ? id : GetRandomHeroCosmetic(dc, rand);
}

/// <summary>What a hero can wear besides its items.</summary>
public class HeroCosmetic
{
    public HeroCosmeticId Id { get; init; }
    public string Name { get; init; }
    public KeyValuePair<AccessoryType, string> Accessory { get; init; }
    public SpriteAtlasEntry Sprite { get; init; }

    public string NameLoca => ConfigLoca.Lookup(Name);
}
