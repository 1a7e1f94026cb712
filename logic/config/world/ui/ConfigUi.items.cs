/*
 * Describes how items look and what they are called, by type, subtype and rarity. Each table maps
 * an enum to a small config object that keeps localisation keys and sprites. Many of the keys and
 * sprite names are put together from the enum's member name or number, so renaming or renumbering
 * a member changes what is looked up. Sprites and colours are built once with the entry, while the
 * Loca properties fetch their text on each read.
 */
using Engine;

namespace App;

partial class ConfigUi
{
    /// <summary>Names, icons and colours of items and their perks.</summary>
    public static class Items
    {
        public static readonly Color PerkColorDefault = Color.Hex("#5C5C5C");
        public static readonly Color PerkColorGreen = Color.Hex("#74C134");
        public static readonly Color PerkColorGold = Color.Hex("#FF7900");
        public static readonly Color PerkColorPurple = Color.Hex("#8926FF");
        public static readonly Color PerkColorGray = Color.Hex("#444444");

        /// <summary>
        /// Must stand above ItemTypeVisualConfigs, which takes it over for UNSPECIFIED while the
        /// fields are being filled.
        /// </summary>
        public static readonly SpriteAtlasEntry MysteryItemSprite = new("Menu", "sprite4_icon_mystery_random");
        public static readonly SpriteAtlasEntry MysteryItemBackdropSprite = new("Menu", "icon_backdrop");
        public static readonly SpriteAtlasEntry UniquePerkSprite = new("Menu", "icon_stat_magic");

        /// <summary>
        /// The second argument names the picture and differs from the type in places: Bracers use
        /// gloves, Legs use boots and Cloak uses back. It therefore can't be derived from the enum.
        /// </summary>
        public static readonly Dictionary<ItemType, ItemTypeVisualConfig> ItemTypeVisualConfigs = new()
        {
            [ItemType.UNSPECIFIED] = new() { Name = LocaId.UiStatusMystery, NamePlural = LocaId.UiStatusMystery, Sprite = MysteryItemSprite },
            [ItemType.Weapon] = Mystery(ItemType.Weapon, "weapon"),
            [ItemType.Bracers] = Mystery(ItemType.Bracers, "gloves"),
            [ItemType.Helmet] = Mystery(ItemType.Helmet, "helmet"),
            [ItemType.Chest] = Mystery(ItemType.Chest, "armor"),
            [ItemType.Legs] = Mystery(ItemType.Legs, "boots"),
            [ItemType.Cloak] = Mystery(ItemType.Cloak, "back"),
        };

        /// <summary>
        /// UNSPECIFIED has an entry, so the lookup succeeds, but its Name is null and readers must
        /// allow for that.
        /// </summary>
        public static readonly Dictionary<ItemSubType, ItemSubTypeVisualConfig> ItemSubTypeVisualConfigs = new()
        {
            [ItemSubType.UNSPECIFIED] = new(null),
            [ItemSubType.RangedStaff] = new(LocaId.ItemSubTypeRangedStaff),
            [ItemSubType.Fists] = new(LocaId.ItemSubTypeFists),
            [ItemSubType.Blunt] = new(LocaId.ItemSubTypeBlunt),
            [ItemSubType.OneHandedSlash] = new(LocaId.ItemSubTypeOneHandedSlash),
            [ItemSubType.TwoHandedSlash] = new(LocaId.ItemSubTypeTwoHandedSlash),
            [ItemSubType.Backpack] = new(LocaId.ItemSubTypeBackpack),
            [ItemSubType.Axes] = new(LocaId.ItemSubTypeAxes),
            [ItemSubType.Discs] = new(LocaId.ItemSubTypeDiscs),
            [ItemSubType.OneHandedStab] = new(LocaId.ItemSubTypeOneHandedStab),
            [ItemSubType.Pistol] = new(LocaId.ItemSubTypePistol),
            [ItemSubType.Cannon] = new(LocaId.ItemSubTypeCannon),
            [ItemSubType.MonkeyStaff] = new(LocaId.ItemSubTypeMonkeyStaff),
        };

        /// <summary>
        /// The three colours are text, bright banner and dark banner, in this order. From Rare
        /// upwards both banner colours are the same. Legendary and Mythic also share the text
        /// colour #FFC312, so only their banners and sprites tell them apart.
        /// </summary>
        public static readonly Dictionary<ItemRarity, ItemRarityVisualConfig> ItemRarityVisualConfigs = new()
        {
            [ItemRarity.Common] = new(ItemRarity.Common, "icon_backdrop", "#A1ABF6", "#D6E4FA", "#AEBCBB"),
            [ItemRarity.Rare] = new(ItemRarity.Rare, "icon_backdrop_rare", "#00A6FF", "#358AFC", "#358AFC"),
            [ItemRarity.Epic] = new(ItemRarity.Epic, "icon_backdrop_epic", "#CE6DFF", "#BD35FC", "#BD35FC"),
            [ItemRarity.Legendary] = new(ItemRarity.Legendary, "icon_backdrop_legendary", "#FFC312", "#FFA800", "#FFA800"),
            [ItemRarity.Mythic] = new(ItemRarity.Mythic, "icon_backdrop_mythic", "#FFC312", "#FF4200", "#FF4200"),
        };

        /// <summary>
        /// For Weapon this makes the keys ItemTypeWeapon and ItemTypeWeaponPlural and the sprite
        /// sprite4_icon_mystery_weapon. A new type needs both texts and the picture.
        /// </summary>
        static ItemTypeVisualConfig Mystery(ItemType type, string icon) =>
            new() { Name = $"ItemType{type}", NamePlural = $"ItemType{type}Plural", Sprite = new("Menu", $"sprite4_icon_mystery_{icon}") };

        public sealed class ItemTypeVisualConfig
        {
            public string Name { get; init; }
            public string NamePlural { get; init; }
            public SpriteAtlasEntry Sprite { get; init; }
            public string NameLoca => ConfigLoca.Lookup(Name);
            public string NamePluralLoca => ConfigLoca.Lookup(NamePlural);
        }

        public sealed class ItemSubTypeVisualConfig(string name)
        {
            public string Name => name;
            public string NameLoca => ConfigLoca.Lookup(name);
        }

        /// <summary>
        /// The rarity itself supplies the name and two of the sprites; only the backdrop and the
        /// colours are passed in.
        /// </summary>
        public sealed class ItemRarityVisualConfig(ItemRarity rarity, string backdrop, string text, string bright, string dark)
        {
            public string Name { get; } = $"ItemRarity{rarity}";
            public SpriteAtlasEntry BackdropSprite { get; } = new("Menu", backdrop);
            /// <summary>
            /// Uses the number of the enum member, so a rarity with the value 2 gets
            /// sprite_node_banner_t2. Renumbering the enum would exchange the banners.
            /// </summary>
            public SpriteAtlasEntry BannerSprite { get; } = new("Menu", $"sprite_node_banner_t{(int)rarity}");
            /// <summary>
            /// Uses the member name in lower case, as in sprite6_ribbon_epic. The invariant form
            /// keeps the result the same whatever language the device is set to.
            /// </summary>
            public SpriteAtlasEntry RibbonSprite { get; } = new("Menu", $"sprite6_ribbon_{rarity.ToString().ToLowerInvariant()}");
            public ColorInt TextColor { get; } = new(text);
            public ColorInt BannerColorBright { get; } = new(bright);
            public ColorInt BannerColorDark { get; } = new(dark);

            public string NameLoca => ConfigLoca.Lookup(Name);
            /// <summary>
            /// Wraps the text in the rarity's own colour and is put together anew on each read, so
            /// keep the result when it is needed often.
            /// </summary>
            public string NameLocaColored => StringHelpers.ColoredText(NameLoca, TextColor);
        }
    }
}
