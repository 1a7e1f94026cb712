/*
 * Turns the blueprint of a milestone reward into two texts, its name and its kind. GetShownReward
 * picks the blueprint, and DescribeReward tries its cases from top to bottom, with the helpers
 * below for names that depend on amount, rarity or item type. The order carries meaning: null and
 * unknown rewards leave with two empty texts before anything is looked up for them, and narrow
 * cases stand before wide ones, such as a guaranteed mint item before other random items. A known
 * reward that no case names ends as a random one, so a new blueprint type needs its own case to be
 * named.
 */
namespace View;

/// <summary>What a milestone gives, in words.</summary>
partial class MenuHelpers
{
    /// <summary>Of several that the player may choose between, the first stands for all.</summary>
    public static RewardBlueprint? GetShownReward(MilestoneReward milestone) => milestone.RewardBlueprint ?? milestone.RewardChoices?.FirstOrDefault()?.Entries.FirstOrDefault()?.Value;

    /// <summary>The name of a reward, and its kind.</summary>
    public static (string Name, string Kind) DescribeReward(RewardBlueprint? reward) => reward switch
    {
        // A newer server may promise more than this version knows.
        _ when reward?.IsKnown(Sc, Dc) != true => ("", ""),
        RewardBlueprintDynamicSkill one => (NameOf(one.SkillType), Loca.SkillUnlockMilestoneTitle),
        RewardBlueprintFixedSkill one => ($"{NameOf(one.SkillType)} +{one.Amount}", Loca.ShopCardBundle),
        RewardBlueprintDynamicTalent one => (ConfigTalents.GetTalentTemplate(one.TalentType)!.NameLoca, Loca.TalentUnlockMilestoneTitle),
        RewardBlueprintFixedTalent one => ($"{ConfigTalents.GetTalentTemplate(one.TalentType)!.NameLoca} +{one.Amount}", Loca.ShopCardBundle),
        RewardBlueprintFixedResource one => (Loca.ResourceAmount($"{one.Amount}", NameOf(one)), Loca.ResourceBundleMilestoneTitle),
        RewardBlueprintShopResource one => (NameOf(one), Loca.ResourceBundleMilestoneTitle),
        RewardBlueprintFixedItem one => (Sc.ItemDatabase.GetEntry(one.ItemId).NameLoca, Loca.Item),
        RewardBlueprintFixedItemCosmetic one => (Sc.ItemDatabase.GetCosmetic(one.ItemCosmeticId)!.NameLoca, Loca.ItemCosmeticMilestoneTitle),
        RewardBlueprintRandomItem { GuaranteedMint: true } one => (NameOfMint(one), Loca.ItemMystery),
        RewardBlueprintRandomItem { FixedMinRarity: { } rarity, FixedItemType: ItemType.UNSPECIFIED } => (Loca.ItemRandomTitleWithRaritySimple(RarityName(rarity)), Loca.ItemMystery),
        RewardBlueprintRandomItem one => (NameOf(one), Loca.ItemMystery),
        RewardBlueprintRandom { Source: RewardSourceType.RumbleMilestone } => (Loca.RewardCacheRumble, Loca.UiStatusMilestoneReward),
        RewardBlueprintFixedPet one => ($"{Sc.CharacterDatabase.GetEntry(one.PetCharacterId).NameLoca} +{one.Amount}", Loca.ShopCardBundle),
        RewardBlueprintFixedPetCosmetic one => (Sc.CharacterDatabase.GetCosmetic(one.PetCosmeticId)!.NameLoca, Loca.PetCosmeticMilestoneTitle),
        RewardBlueprintRandomTowerAbility => (Loca.StrongholdTowerAbilityUpgradeTitle, Loca.StrongholdTowerUpgradeTitle),
        RewardBlueprintFixedTowerAbility one => (ConfigTowerAbilities.GetTemplate(one.TowerAbilityType).NameLoca, Loca.StrongholdTowerUpgradeTitle),
        RewardBlueprintChest one => (ConfigUi.ChestTypeVisualConfigs[one.ChestType].NameLoca, Dc.Chests.GetChestConfig(one.ChestType).IsCardPack ? Loca.ShopCardBundle : Loca.UiStatusMilestoneReward),
        RewardBlueprintFixedBoost one when ConfigBoosts.GetTemplate(one.BoostType) is var boost => (boost.NameLoca, boost.IsGuildBoost ? Loca.GuildCosmeticTitle : Loca.UiStatusMilestoneReward),
        RewardBlueprintFixedHeroCosmetic one => (ConfigHeroCosmetics.GetHeroCosmetic(one.HeroCosmeticId).NameLoca, Loca.HeroCosmeticFacialHairsTitle),
        RewardBlueprintRandomSkill => (Loca.SpecialPromotionsCellRandomSkill, Loca.ShopCardBundle),
        RewardBlueprintRandomTalent => (Loca.SpecialPromotionsCellRandomTalent, Loca.ShopCardBundle),
        RewardBlueprintRandomPet => (Loca.SpecialPromotionsCellRandomPet, Loca.ShopCardBundle),
        _ => (Loca.UiPromptRandom, Loca.UiStatusMilestoneReward),
    };

    /// <summary>Some names have blanks around them, which would shift them in a list.</summary>
    static string NameOf(SkillType skill) => ConfigSkills.GetDefaultSharedData(skill)!.NameLoca.Trim();

    /// <summary>
    /// Serves the fixed resource too, which derives from this type. DescribeReward tests for the
    /// fixed one first, so that its amount is put in front of the name; a plain shop resource is
    /// shown by its name alone.
    /// </summary>
    static string NameOf(RewardBlueprintShopResource resource)
    {
        var words = ConfigUi.GetVisualConfigForShopCardConfigResourceType(resource.ResourceType, out _);
        // Only a fixed amount of exactly 1 takes the singular. An amount of 5 takes the plural,
        // and so does a shop resource that tells no amount. When there is no visual config, or no
        // text in it, the name is empty and never null.
        return (resource is RewardBlueprintFixedResource { Amount: 1 } ? words?.NameLoca : words?.NamePluralLoca) ?? "";
    }

    /// <summary>
    /// DescribeReward comes here for items that are guaranteed mint. Without a minimum rarity the
    /// general title is used, even if an item type is set. With a rarity but no type, the title
    /// names the rarity. The last case therefore has both, and its type is never UNSPECIFIED when
    /// the visual config is looked up by it.
    /// </summary>
    static string NameOfMint(RewardBlueprintRandomItem item) => item switch
    {
        { FixedMinRarity: not { } } => Loca.ItemRandomTitle,
        { FixedMinRarity: { } rarity, FixedItemType: ItemType.UNSPECIFIED } => Loca.ItemRandomTitleWithRaritySimpleMint(RarityName(rarity)),
        { FixedMinRarity: { } rarity } => Loca.ItemTagMintFull(RarityName(rarity), ConfigUi.Items.ItemTypeVisualConfigs[item.FixedItemType].NameLoca),
    };
}
