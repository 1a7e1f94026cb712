/*
 * Lists the cosmetics once and builds an index by id from that list, which GetHeroCosmetic reads.
 * The list must stay above the index, because static fields are filled in the order of the text.
 */
namespace App;

/// <summary>The beards that a hero can grow.</summary>
public static class ConfigHeroCosmetics
{
    public static readonly List<HeroCosmetic> HeroCosmetics =
    [
        new() { Id = HeroCosmeticId.None, Name = LocaId.UiStatusNone },
        Beard(HeroCosmeticId.FacialHair001, LocaId.HeroCosmeticFacialHair001, AccessoryType.FacialHair_Preacher, "preacher"),
        Beard(HeroCosmeticId.FacialHair002, LocaId.HeroCosmeticFacialHair002, AccessoryType.FacialHair_Chops, "chops"),
        Beard(HeroCosmeticId.FacialHair003, LocaId.HeroCosmeticFacialHair003, AccessoryType.FacialHair_Goatee, "goatee"),
        Beard(HeroCosmeticId.FacialHair004, LocaId.HeroCosmeticFacialHair004, AccessoryType.FacialHair_Handlebar, "handlebar"),
        Beard(HeroCosmeticId.FacialHair005, LocaId.HeroCosmeticFacialHair005, AccessoryType.FacialHair_Pike, "pike"),
        Beard(HeroCosmeticId.FacialHair006, LocaId.HeroCosmeticFacialHair006, AccessoryType.FacialHair_Full, "full"),
        Beard(HeroCosmeticId.FacialHair007, LocaId.HeroCosmeticFacialHair007, AccessoryType.FacialHair_Walrus, "walrus"),
    ];

    /// <summary>
    /// Two cosmetics with one id would throw here and make the whole class unusable.
    /// </summary>
    public static readonly Dictionary<HeroCosmeticId, HeroCosmetic> HeroCosmeticById = HeroCosmetics.ToDictionary(cosmetic => cosmetic.Id);

    /// <summary>
    /// Throws for an id that is not in the list; None has an entry and is found.
    /// </summary>
    public static HeroCosmetic GetHeroCosmetic(HeroCosmeticId id) => HeroCosmeticById[id];

    /// <summary>
    /// Only the end of the sprite's name is passed in: "chops" becomes
    /// sprite_floater_accessory_chops in the Items atlas.
    /// </summary>
    static HeroCosmetic Beard(HeroCosmeticId id, string name, AccessoryType accessory, string sprite) =>
        new() { Id = id, Name = name, Accessory = new(accessory, null), Sprite = new("Items", $"sprite_floater_accessory_{sprite}") };
}
