/*
 * Supplies the sprites for the task panel, the dungeon maps and the towers. Each of the three
 * nested classes fills its own static fields, so they don't depend on one another's order. Within
 * DungeonNodes order does matter, because the list of translucent icons copies entries from the
 * fields above it. The task panel keeps one content object for each kind of item, with the size
 * and label that set it apart.
 */
using Engine;

namespace App;

partial class ConfigUi
{
    /// <summary>Icons at the side of the screen that lead to a waiting chest, offer or event.</summary>
    public static class TaskPanel
    {
        public static readonly bool DoShowNewestFirst = false;
        /// <summary>
        /// Fewer than the seven kinds configured below, so a panel that keeps to this limit can't
        /// show one of each at the same time.
        /// </summary>
        public const int NumVisibleItemsMax = 4;

        /// <summary>
        /// Without a size an icon is 220 wide and high; the stash is larger at 240 and the two
        /// Pellmar items are smaller at 200. NewTournament alone carries a label.
        /// </summary>
        public static readonly Dictionary<TaskPanelItemType, TaskPanelItemContent> TaskPanelItemConfigs = new()
        {
            [TaskPanelItemType.BossChallengeBounty] = new("Menu", "sprite2_floater_chest_epic_open"),
            [TaskPanelItemType.MysteryBox] = new("Menu", "icon_lootbox_mystery_floater"),
            [TaskPanelItemType.NewTournament] = new("Map", "snapshot_tournament", label: LocaId.UiStatusNew2),
            [TaskPanelItemType.PlayerRankUp] = new("Menu", "sprite6_cardpack_t2"),
            [TaskPanelItemType.StashedRewards] = new("Menu", "sprite2_floater_chest_open", size: 240),
            [TaskPanelItemType.PellmarSpecialOffers] = new("Menu", "floater_pellmar_special_offers", size: 200),
            [TaskPanelItemType.PellmarStashChests] = new("Menu", "floater_pellmar_stash_chests", size: 200),
        };

        public sealed class TaskPanelItemContent(string atlas, string sprite, float size = 220, string? label = null)
        {
            public Vector2 IconOffset => Vector2.Zero;
            /// <summary>
            /// One number fills both components, so icons are square: 220 becomes 220 by 220.
            /// </summary>
            public Vector2 IconSize => new(size);
            public SpriteAtlasEntry IconSprite { get; } = new(atlas, sprite);
            public Color SparklesColor { get; } = Color.Hex("#7FACE0");

            /// <summary>Null for an item without a label.</summary>
            public string LabelText => ConfigLoca.Lookup(label)?.ToUpper();
        }
    }

    /// <summary>Sprites of the cells on the maps.</summary>
    public static class DungeonNodes
    {
        /// <summary>
        /// Backgrounds and selection borders go in pairs, Default with Default and Legacy with
        /// Legacy. A node that changes its background has to change its border as well.
        /// </summary>
        public static readonly SpriteAtlasEntry DefaultNodeBg = new("Map", "sprite4_node_campaign");
        public static readonly SpriteAtlasEntry LegacyNodeBg = new("Map", "sprite4_node_basic");
        public static readonly SpriteAtlasEntry GoldNodeBg = new("Map", "sprite4_node_gold");
        public static readonly SpriteAtlasEntry DefaultSelectedBorder = new("Map", "sprite4_node_campaign_goldborder");
        public static readonly SpriteAtlasEntry LegacySelectedBorder = new("Map", "sprite4_node_selected");
        /// <summary>
        /// This icon, SurvivalNodeIcon and LastNodeIcon are copied into UseTransparencyForIcons and
        /// so must be declared above it. The coin and shard icons are left out of that list and
        /// stay opaque.
        /// </summary>
        public static readonly SpriteAtlasEntry DefaultNodeIcon = new("Menu", "sprite4_modifier_sword");
        public static readonly SpriteAtlasEntry CoinFarmNodeIcon = new("Menu", "sprite4_modifier_coin");
        public static readonly SpriteAtlasEntry FarmNodeIcon = new("Menu", "sprite4_modifier_shard");
        public static readonly SpriteAtlasEntry SurvivalNodeIcon = new("Menu", "sprite4_modifier_survival");
        public static readonly SpriteAtlasEntry LastNodeIcon = new("Menu", "sprite4_modifier_hornyskull");
        public static readonly SpriteAtlasEntry BossNodeBonusBg = new("Map", "sprite_bossfloater_container");
        public static readonly SpriteAtlasEntry FarmNodeBonusBg = new("Map", "sprite_bossfloater_container_blue");
        public static readonly SpriteAtlasEntry StrongholdDefaultNodeBg = new("Map", "map_node_stronghold_fortified");
        public static readonly SpriteAtlasEntry StrongholdDefaultSelectedBorder = new("Map", "map_node_stronghold_fortified_gold");

        /// <summary>A node's number picks its island.</summary>
        public static readonly List<SpriteAtlasEntry> BadlandsNodeIslandIconPool = Islands("small");
        /// <summary>
        /// Holds five sprites, badlands_platform_large_1 to badlands_platform_large_5. Positions
        /// start at 0 and sprite numbers at 1, so index 0 is sprite 1, and a node's number must be
        /// brought into the range 0 to 4 first.
        /// </summary>
        public static readonly List<SpriteAtlasEntry> BadlandsUnchartedNodeIslandIconPool = Islands("large");

        /// <summary>
        /// Only modifiers with an icon of their own are listed, so a reader needs a fallback for
        /// the rest. Each icon added here also becomes translucent, because UseTransparencyForIcons
        /// takes over all the values.
        /// </summary>
        public static readonly Dictionary<DungeonModifierType, SpriteAtlasEntry> NodeIconsByDungeonModifier = new()
        {
            [DungeonModifierType.Brawl] = new("Menu", "sprite4_modifier_brawl"),
            [DungeonModifierType.Companion] = new("Menu", "sprite4_modifier_2swords"),
            [DungeonModifierType.Horde] = new("Menu", "sprite4_modifier_horde"),
            [DungeonModifierType.Nightmare] = new("Menu", "sprite4_modifier_nightmare"),
            [DungeonModifierType.Paranormal] = new("Menu", "sprite4_modifier_paranormal"),
            [DungeonModifierType.VoidVortex] = new("Menu", "sprite4_modifier_void"),
            [DungeonModifierType.FireVortex] = new("Menu", "sprite4_modifier_fire"),
            [DungeonModifierType.FrostVortex] = new("Menu", "sprite4_modifier_frost"),
        };

        /// <summary>These very icons are drawn translucent.</summary>
        public static readonly List<SpriteAtlasEntry> UseTransparencyForIcons = [DefaultNodeIcon, LastNodeIcon, SurvivalNodeIcon, .. NodeIconsByDungeonModifier.Values];

        /// <summary>
        /// The second argument of Range is a count and not an end: five numbers starting from 1. A
        /// sixth island needs a higher count here and a sprite in both sizes.
        /// </summary>
        static List<SpriteAtlasEntry> Islands(string size) => [.. Enumerable.Range(1, 5).Select(number => new SpriteAtlasEntry("Map", $"badlands_platform_{size}_{number}"))];
    }

    public static class Towers
    {
        /// <summary>
        /// The same picture as Items.MysteryItemSprite but an entry of its own, so changing one
        /// leaves the other as it is.
        /// </summary>
        public static readonly SpriteAtlasEntry MysteryTowerAbilitySprite = new("Menu", "sprite4_icon_mystery_random");
    }
}
