/*
 * Loads the looks of chests and resources once into static tables and turns shop card resources
 * into those looks. GetVisualConfigForShopCardConfigResourceType first maps the card's resource to
 * a ResourceType, then takes the row for it from RESOURCE_TYPE_VISUAL_CONFIGS; two shard cards
 * bypass the table and use looks built in code by ShardCard. The rows hold text keys rather than
 * texts, and their Loca properties pass those keys to ConfigLoca at each read.
 */
namespace App;

/// <summary>What chests and resources are called and look like: the rows of content/World/Chests.csv and Resources.csv.</summary>
partial class ConfigUi
{
    public static readonly Dictionary<ChestType, ChestTypeVisualConfig> ChestTypeVisualConfigs = ContentTable.Load<ChestType, ChestTypeVisualConfig>("World/Chests");

    public static readonly Dictionary<ResourceType, ResourceTypeVisualConfig> RESOURCE_TYPE_VISUAL_CONFIGS =
        ContentTable.Load<ResourceType, ResourceTypeVisualConfig>("World/Resources");

    /// <summary>For shop cards that give shards of every kind, or of a kind that they do not tell.</summary>
    public static readonly ResourceTypeVisualConfig ALL_SHARD_VISUAL_CONFIG =
        ShardCard(LocaId.ResourceTypeShardAllName, LocaId.ResourceTypeShardAllNamePlural, "floater_item_shardpouch");
    public static readonly ResourceTypeVisualConfig MYSTERY_SHARD_VISUAL_CONFIG =
        ShardCard(LocaId.ResourceTypeShardMysteryName, LocaId.ResourceTypeShardMysteryNamePlural, "sprite4_icon_mystery_shard");

    /// <summary>
    /// Expects a row for the type: the dictionary indexer throws KeyNotFoundException when there is
    /// none, NONE included unless the table lists it.
    /// </summary>
    public static ResourceTypeVisualConfig GetResourceTypeVisualConfig(ResourceType type) => RESOURCE_TYPE_VISUAL_CONFIGS[type];

    /// <summary>Null for a card resource that has no look.</summary>
    public static ResourceTypeVisualConfig? GetVisualConfigForShopCardConfigResourceType(ShopCardConfigResourceType cardType, out ResourceType type)
    {
        // The named cases need their own arms because they are matched by name, while the range
        // arm casts the number unchanged. That cast holds only as long as both enums give the same
        // numbers from TournamentChip to ItemBBat, so a member added or moved in one must be
        // matched in the other. Whatever fits no arm becomes NONE.
        type = cardType switch
        {
            ShopCardConfigResourceType.Gem => ResourceType.Gem,
            ShopCardConfigResourceType.Coin => ResourceType.Coin,
            ShopCardConfigResourceType.Key => ResourceType.Key,
            ShopCardConfigResourceType.ShardFire => ResourceType.ShardFire,
            ShopCardConfigResourceType.ShardFrost => ResourceType.ShardFrost,
            ShopCardConfigResourceType.ShardPhysical => ResourceType.ShardPhysical,
            ShopCardConfigResourceType.ShardVoid => ResourceType.ShardVoid,
            ShopCardConfigResourceType.Token => ResourceType.Token,
            ShopCardConfigResourceType.MysteryShard or ShopCardConfigResourceType.ShardAll => ResourceType.ShardRandom,

            // From here on both count alike.
            >= ShopCardConfigResourceType.TournamentChip and <= ShopCardConfigResourceType.ItemBBat => (ResourceType)cardType,
            _ => ResourceType.NONE,
        };
        // The card type is tested before the resource type because MysteryShard and ShardAll both
        // became ShardRandom above and could no longer be told apart. A ShardAll card thus returns
        // type ShardRandom with ALL_SHARD_VISUAL_CONFIG. NONE gives null, but any other type
        // without a row throws.
        return cardType switch
        {
            ShopCardConfigResourceType.MysteryShard => MYSTERY_SHARD_VISUAL_CONFIG,
            ShopCardConfigResourceType.ShardAll => ALL_SHARD_VISUAL_CONFIG,
            _ => type == ResourceType.NONE ? null : RESOURCE_TYPE_VISUAL_CONFIGS[type],
        };
    }

    /// <summary>
    /// Uses one name for the long and short forms and one sprite of the Menu atlas for icon and
    /// floater. Source, FancyFloater and Backdrop stay null, so readers of these two looks must
    /// allow for that.
    /// </summary>
    static ResourceTypeVisualConfig ShardCard(string name, string plural, string sprite) => new()
    {
        Name = name,
        NameShort = name,
        NamePlural = plural,
        NamePluralShort = plural,
        Description = "<insert description here>",
        Icon = new("Menu", sprite),
        Floater = new("Menu", sprite),
        Color = ColorInt.white,
    };

    /// <summary>
    /// One row of the chest table. Scale stays 1 unless a value is set, which leaves a size
    /// multiplied by it unchanged.
    /// </summary>
    public sealed class ChestTypeVisualConfig
    {
        [TextKey] public string Name { get; init; }
        [TextKey] public string NameSimple { get; init; }
        public SpriteAtlasEntry Icon { get; init; }
        public SpriteAtlasEntry FloaterClosed { get; init; }
        public SpriteAtlasEntry FloaterOpened { get; init; }
        public float Scale { get; init; } = 1;

        public string NameLoca => ConfigLoca.Lookup(Name);
    }

    /// <summary>
    /// One row of the resource table, also built in code for the shard cards. GetDescriptionLoca
    /// reads the configuration for power stones only; a PowerBoost of 5 is put in as "+5" for
    /// $Number$.
    /// </summary>
    public sealed class ResourceTypeVisualConfig
    {
        [TextKey] public string Name { get; init; }
        [TextKey] public string NameShort { get; init; }
        [TextKey] public string NamePlural { get; init; }
        [TextKey] public string NamePluralShort { get; init; }
        [TextKey] public string Description { get; init; }

        /// <summary>Text that tells where it comes from.</summary>
        [TextKey] public string Source { get; init; }
        public SpriteAtlasEntry Icon { get; init; }
        public float IconScale { get; init; } = 1;

        /// <summary>The small one beside an amount.</summary>
        public SpriteAtlasEntry Floater { get; init; }
        public SpriteAtlasEntry FancyFloater { get; init; }
        public float FancyFloaterScale { get; init; } = 1;
        public SpriteAtlasEntry Backdrop { get; init; }
        public ColorInt Color { get; init; }

        /// <summary>Its amount is shown without a sign, as an item's.</summary>
        public bool HasItemesqueNature { get; init; }

        public string NameLoca => ConfigLoca.Lookup(Name);
        public string NameShortLoca => ConfigLoca.Lookup(NameShort);
        public string NamePluralLoca => ConfigLoca.Lookup(NamePlural);
        public string NamePluralShortLoca => ConfigLoca.Lookup(NamePluralShort);
        /// <summary>
        /// Wraps the looked-up plural in a color tag with two hex digits per channel: a color of
        /// 255, 128, 0, 255 gives &lt;color=#FF8000FF&gt;.
        /// </summary>
        public string NamePluralLocaColored => StringHelpers.ColoredText(NamePluralLoca, Color);
        public string SourceLoca => ConfigLoca.Lookup(Source);

        /// <summary>A power stone tells how much power it gives.</summary>
        public string GetDescriptionLoca(ResourceType type, DynamicConfiguration configuration) =>
            type is >= ResourceType.PowerStone1 and <= ResourceType.PowerStone7 or ResourceType.PowerStone8
                ? ConfigLoca.Lookup(Description, new("$Number$", $"+{configuration.Resources.GetResourceTypeConfig(type).PowerBoost}"))
                : ConfigLoca.Lookup(Description);
    }
}
