/*
 * Turns rewards into what a screen can show: sprites, a title with a description, a pair of power
 * texts, or the tooltip or popup that a click opens. The sprite lookups, the titles and the click
 * handler answer a kind that they do not list with null, empty strings or no reaction. A click
 * enters at DefaultRewardCellClickHandler, which hands chests and pets on to ShowChest and
 * ShowPet. Power texts are worked out in GetPowerTexts, which the shop cards call too, with a cap
 * of their own.
 */
namespace View;

/// <summary>How rewards are called and pictured, and what explains them.</summary>
partial class MenuHelpers
{
    static readonly SpriteAtlasEntry s_mystery = new("Menu", "sprite4_icon_mystery_random");

    /// <summary>
    /// A null blueprint falls to the last arm and gives null, and so does a resource without a
    /// visual config, so callers must be ready to show no icon.
    /// </summary>
    public static SpriteAtlasEntry? GetIconSpriteForRewardBluePrint(RewardBlueprint? blueprint) => blueprint switch
    {
        RewardBlueprintShopResource resource => ConfigUi.GetVisualConfigForShopCardConfigResourceType(resource.ResourceType, out _)?.Icon,
        RewardBlueprintRandomCard => s_mystery,
        RewardBlueprintChest chest => ConfigUi.ChestTypeVisualConfigs[chest.ChestType].Icon,
        _ => null,
    };

    /// <summary>
    /// The category decides how the entry's id is read: as a key into a database, or converted by
    /// one of the GetIdAs methods. A category without an arm here gets no picture, and
    /// GetIconSpriteForRewardEntry inherits that null.
    /// </summary>
    public static SpriteAtlasEntry? GetFloaterSpriteForRewardEntry(RewardEntry entry) => entry.Category switch
    {
        RewardCategory.Item => Sc.ItemDatabase.GetEntry(entry.Id).Sprite,
        RewardCategory.Resource => ConfigUi.GetResourceTypeVisualConfig(entry.GetIdAsResourceType()).Floater,
        RewardCategory.Skill => ConfigSkills.GetDefaultSharedData(entry.GetIdAsSkillType())!.Icon,
        RewardCategory.Talent => ConfigTalents.GetTalentTemplate(entry.GetIdAsTalentType())!.Sprite,
        RewardCategory.ItemCosmetic => Sc.ItemDatabase.GetCosmetic(entry.Id)!.Sprite,
        RewardCategory.Boost => ConfigBoosts.GetTemplate(entry.GetIdAsBoostType()).Sprite,
        RewardCategory.Pet => Sc.CharacterDatabase.GetEntry(entry.Id).Sprite,
        RewardCategory.PetCosmetic => Sc.CharacterDatabase.GetCosmetic(entry.Id)!.Sprite,
        RewardCategory.HeroCosmetic => ConfigHeroCosmetics.GetHeroCosmetic(entry.GetIdAsHeroCosmeticId()).Sprite,
        RewardCategory.TowerAbility => ConfigTowerAbilities.GetTemplate(entry.GetIdAsTowerAbilityType()).Sprite,
        _ => null,
    };

    /// <summary>
    /// Resources are the one category whose icon differs from its floater; the others share a
    /// single picture.
    /// </summary>
    public static SpriteAtlasEntry? GetIconSpriteForRewardEntry(RewardEntry entry) =>
        entry.Category == RewardCategory.Resource ? ConfigUi.GetResourceTypeVisualConfig(entry.GetIdAsResourceType()).Icon : GetFloaterSpriteForRewardEntry(entry);

    /// <summary>
    /// Other blueprints, and null, give two empty strings rather than null, so the parts can be
    /// shown or compared without a null check.
    /// </summary>
    public static (string Title, string Description) GetTitleAndDescriptionForRewardBlueprint(RewardBlueprint? blueprint) =>
        blueprint is RewardBlueprintFixedResource resource ? GetTitleAndDescriptionForResource(resource.ResourceType, resource.Amount) : ("", "");

    public static (string Title, string Description) GetTitleAndDescriptionForResource(ShopCardConfigResourceType type, long amount)
    {
        var number = StringHelpers.ThousandSeparated(amount);
        // Answered before the lookup below, because the two texts count differently: an amount of
        // 5 gives a title with 20 generic shards and a description with 5 of the all-shards
        // resource.
        if (type == ShopCardConfigResourceType.ShardAll)
            return (Counted(StringHelpers.ThousandSeparated(4 * amount), Loca.ResourceTypeShardGenericNamePlural), Counted(number, Loca.ResourceTypeShardAllNamePlural));
        // The lookup also hands out the matching resource type, which the shard test below needs.
        // Without a visual config there is no name, so both texts stay empty.
        if (ConfigUi.GetVisualConfigForShopCardConfigResourceType(type, out var resource) is not { } look) return ("", "");

        // Exactly 1 takes the singular; 0 takes the plural like larger amounts.
        var name = Counted(number, amount == 1 ? look.NameLoca : look.NamePluralLoca);
        // A mystery shard is recognised by its shop type, the four others by the resource type
        // that the lookup found.
        var isShard = type == ShopCardConfigResourceType.MysteryShard
            || resource is ResourceType.ShardFire or ResourceType.ShardFrost or ResourceType.ShardVoid or ResourceType.ShardPhysical;
        // Shards carry the generic name in the title and their own name in the description;
        // everything else says the same in both.
        return isShard ? (Loca.ResourceAmount(number, amount == 1 ? Loca.ResourceTypeShardGenericName : Loca.ResourceTypeShardGenericNamePlural), name) : (name, name);
    }

    /// <summary>How strong an item from it will be: a word for the card, and a sentence that explains it.</summary>
    public static (string Label, string Tooltip) GetRewardBlueprintPowerTexts(RewardBlueprint blueprint) => GetPowerTexts(blueprint, blueprint.GetItemMaxDropPower(Dc));

    /// <summary>Explains what a cell shows, by the blueprint that it carries.</summary>
    public static void DefaultRewardCellClickHandler(RewardCell cell)
    {
        // A click during a change of screens is dropped, so that nothing opens over a menu that is
        // on its way in or out.
        if (Binder.MenuSystem.InTransition) return;
        // The payload's type picks the tooltip or popup. There is no default arm: a null payload,
        // an unlisted blueprint or a pet cosmetic missing from the database leaves the click
        // without effect.
        switch (cell.Payload)
        {
            case RewardBlueprintShopResource one:
                var resource = ConfigUi.GetVisualConfigForShopCardConfigResourceType(one.ResourceType, out var type)!;
                InfoTooltip.Open(cell.RectTm, resource.NamePluralLoca, resource.GetDescriptionLoca(type, Dc));
                break;
            case RewardBlueprintChest one: ShowChest(one); break;
            case RewardBlueprintFixedBoost one: BoostTooltip.Open(cell.RectTm, one.BoostType); break;
            case RewardBlueprintRandomItem one: InfoTooltip.Open(cell.RectTm, NameOf(one), Loca.ItemMystery); break;
            case RewardBlueprintFixedHeroCosmetic: InfoTooltip.Open(cell.RectTm, Loca.HeroCosmeticFacialHairsTitle, Loca.HeroCosmeticUsageDescription); break;
            case RewardBlueprintFixedItem one:
                ItemPopupContent.Open(new()
                {
                    Mode = ItemPopupContent.Mode.Inspect, ItemId = one.ItemId, OverrideAncient = one.OverrideAncient, ItemInventory = Player.Characters.ActiveCharacter.ItemInventory,
                });
                break;
            case RewardBlueprintFixedItemCosmetic one:
                ItemCosmeticTooltip.Open(cell.RectTm, new() { ItemCosmetic = Sc.ItemDatabase.GetCosmetic(one.ItemCosmeticId)!, ItemInventory = Player.Characters.ActiveCharacter.ItemInventory });
                break;
            case RewardBlueprintFixedPet one: ShowPet(one.PetCharacterId, null); break;
            case RewardBlueprintFixedPetCosmetic one when Sc.CharacterDatabase.GetCosmetic(one.PetCosmeticId) is { } look: ShowPet(look.Character.Id, look.CosmeticNumber); break;
            case RewardBlueprintFixedSkill one: SkillPopupContent.Open(new(one.SkillType, SkillPopupContent.Mode.View)); break;
            case RewardBlueprintFixedTalent one: TalentPopupContent.Open(new(one.TalentType, TalentPopupContent.Mode.View)); break;
        }
    }

    static void ShowChest(RewardBlueprintChest blueprint)
    {
        var (look, chest) = (ConfigUi.ChestTypeVisualConfigs[blueprint.ChestType], Dc.Chests.GetChestConfig(blueprint.ChestType));
        // A card pack, or a chest that guarantees no gain, comes back with an empty label, which
        // is turned into null for the popup below.
        var (label, tooltip) = GetRewardBlueprintPowerTexts(blueprint);
        // One of the two drop tables is left null, depending on IsCardPack: packs use the override
        // table, other chests the rarity disclosure of their blueprint.
        RewardPopupContent.Open(new()
        {
            ChestType = blueprint.ChestType, Title = look.NameLoca, Text = chest.GetDescriptionLoca(blueprint.ChestType) ?? "",
            Floater = look.FloaterOpened, FloaterScale = look.Scale, HideButton = true,
            PowerText = label == "" ? null : label, PowerTooltipText = tooltip,
            LootCarousel = blueprint.GetPotentialItemsDisclosure(Dc, Sc) ?? [],
            OverrideDropRateTable = chest.IsCardPack ? chest.TryGetOverrideDropRateTable(blueprint.ChestType, Dc) : null,
            DropRateLootTable = chest.IsCardPack ? null : blueprint.GetRarityDisclosure(Dc, Sc),
        });
    }

    /// <summary>
    /// The popup needs a pet instance from the player's own inventory, so a pet that he does not
    /// have opens nothing. The look is the cosmetic number to preview, or null for the pet as it
    /// is.
    /// </summary>
    static void ShowPet(string id, int? look)
    {
        if (Player.Pets.GetFirstInstanceWithId(id) is { } pet)
            PetPopupContent.Open(new()
            {
                Mode = PetPopupContent.Mode.View, PetInstance = pet, PetInventory = Player.Pets, CosmeticNumberPreview = look,
            });
    }

    /// <summary>
    /// Compares the power that the player can expect with the cap, most, and then words the result
    /// either as a gain or as the cap itself. Two empty strings mean that there is nothing to say
    /// about power.
    /// </summary>
    internal static (string Label, string Tooltip) GetPowerTexts(RewardBlueprint blueprint, int most)
    {
        // A cap below 1 counts as no cap given, and the configured maximum takes its place.
        if (most < 1) most = Dc.Items.MaximumDropPower;
        var gain = blueprint.GetItemPowerGuarantee(Dc);
        if (gain < 1 || blueprint is RewardBlueprintChest chest && Dc.Chests.GetChestConfig(chest.ChestType).IsCardPack) return ("", "");

        // The power before the gain. For items it is the fixed power less the gain; for a chest it
        // is the lowest, over the hero item types, of the highest power met so far. Any other
        // blueprint starts at the cap, so it cannot rise.
        var (known, type) = blueprint switch
        {
            RewardBlueprintFixedItem item => (item.GetFixedPower(Player, Sc, Dc) - gain, Sc.ItemDatabase.GetEntry(item.ItemId).Type),
            RewardBlueprintRandomItem item => (item.GetFixedPower(item.FixedItemType, Player, Dc) - gain, item.FixedItemType),
            RewardBlueprintChest => (Dc.Items.HeroItemTypes.Min(type => Player.GetHeroStats().GetHighestEncounteredItemPower(type, rarityNormalized: false, Dc)), ItemType.UNSPECIFIED),
            _ => (most, ItemType.UNSPECIFIED),
        };
        var name = type == ItemType.UNSPECIFIED ? "" : ConfigUi.Items.ItemTypeVisualConfigs[type].NameLoca;
        // True while the gain still ends below the cap. With a gain of 10 and a cap of 100, a
        // known power of 75 rises, since 75 < 90, and the label is "+10"; at 90 it no longer does,
        // and the label is "100".
        var rises = known < most - gain;
        // Chests are matched first, so their empty name does not lead them to the texts for an
        // item of unknown type.
        var tooltip = (blueprint, name) switch
        {
            (RewardBlueprintChest, _) => rises ? Loca.ShopChestPowerTooltip(gain) : Loca.ShopChestPowerTooltip2(most),
            (_, "") => rises ? Loca.ShopItemMysteryPowerTooltip3(gain) : Loca.ShopItemMysteryPowerTooltip4(most),
            _ => rises ? Loca.ShopItemMysteryPowerTooltip1(gain, name.ToLowerLoca()) : Loca.ShopItemMysteryPowerTooltip2(name, most),
        };
        return (rises ? $"+{gain}" : $"{most}", tooltip);
    }

    /// <summary>
    /// The arms go from least to most known: no minimum rarity, a rarity without a type, then both.
    /// The second must stay above the third, which would otherwise look up a name for UNSPECIFIED.
    /// </summary>
    static string NameOf(RewardBlueprintRandomItem item) => item switch
    {
        { FixedMinRarity: not { } } => Loca.ItemRandomTitle,
        { FixedMinRarity: { } rarity, FixedItemType: ItemType.UNSPECIFIED } => Loca.ItemTitleShort2(RarityName(rarity)),
        { FixedMinRarity: { } rarity } => Loca.ItemTitleShort(RarityName(rarity), ConfigUi.Items.ItemTypeVisualConfigs[item.FixedItemType].NameLoca),
    };

    /// <summary>Where the name comes first, it keeps its capital.</summary>
    static string Counted(string amount, string name) => LangUtil.FirstLetterToUpper(Loca.ResourceAmount(amount, name.ToLowerLoca()));

    /// <summary>
    /// The plain name, for titles; Bright gives the coloured one for descriptions.
    /// </summary>
    static string RarityName(ItemRarity rarity) => ConfigUi.Items.ItemRarityVisualConfigs[rarity].NameLoca;
    static StaticConfiguration Sc => App.Binder.StaticConfig;
}
