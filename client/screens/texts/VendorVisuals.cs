/*
 * Builds the contents of a shop card from the blueprint of what it sells. GetVendorVisuals picks a
 * builder by the blueprint's type, and each builder fills the fields that apply to its kind. Pets,
 * skills and talents share Card, which adds the player's progress, and cosmetics share Cosmetic.
 * When a whole shop card is given, its own name and description are laid over that result. The
 * records are immutable, so each change makes a copy with "with".
 */
namespace View;

/// <summary>What a card in a shop shows. What does not apply stays empty.</summary>
public sealed record VendorVisuals
{
    /// <summary>
    /// May hold line breaks when it comes from a card's own name; TitleLong has them replaced by
    /// spaces.
    /// </summary>
    public string TitleShort { get; init; } = "";
    public string TitleLong { get; init; } = "";
    public string Description { get; init; } = "";

    /// <summary>A large picture over the card.</summary>
    public SpriteAtlasEntry? Floater { get; init; }
    public SpriteAtlasEntry? Icon { get; init; }
    public SpriteAtlasEntry? IconBg { get; init; }
    /// <summary>
    /// Set for items, chests, pets, skills and talents; resources, cosmetics and tower abilities go
    /// without.
    /// </summary>
    public bool IconShadowEnabled { get; init; }

    /// <summary>What a mystery item can be, with its chances.</summary>
    public LootTable<ItemRarity>? RarityLootTable { get; init; }
    /// <summary>
    /// Set for Goodie chests and for whatever is built by Card.
    /// </summary>
    public bool HideOfferRibbon { get; init; }

    /// <summary>How the player gets on with the cards that he would get; null for what is no card.</summary>
    public float? ProgressBarValue { get; init; }
    /// <summary>
    /// Empty together with a null ProgressBarValue, as for a card that is not yet unlocked.
    /// </summary>
    public string ProgressBarText { get; init; } = "";
    public Tone? ToneWhenFull { get; init; }
    public bool IsNew { get; init; }

    /// <summary>
    /// Either a gain such as "+10" or the cap itself, as GetPowerTexts decides; filled for random
    /// and fixed items.
    /// </summary>
    public string PowerText { get; init; } = "";
    public string PowerToolTipText { get; init; } = "";
    public SkillType SkillType { get; init; }
    public TalentType TalentType { get; init; }
    /// <summary>
    /// Filled for weapons and pets; other items stay at NONE even if their entry has an element.
    /// </summary>
    public ElementType Element { get; init; }
    public string? InspectItemId { get; init; }
    public string? PetId { get; init; }
    public bool ShowCosmeticInfo { get; init; }
}

partial class MenuHelpers
{
    /// <summary>The card's own words come before those of what it sells.</summary>
    public static VendorVisuals GetVendorVisuals(VendorShopCard card)
    {
        var visuals = GetVendorVisuals(card.RewardBlueprint);
        // One name replaces both titles: "Big\nChest" stays on two lines in the short one and
        // becomes "Big Chest" in the long one. The other fields keep what the blueprint gave.
        if (!string.IsNullOrEmpty(card.Name)) visuals = visuals with { TitleShort = ConfigLoca.Lookup(card.Name), TitleLong = ConfigLoca.Lookup(card.Name).Replace('\n', ' ') };
        return string.IsNullOrEmpty(card.Description) ? visuals : visuals with { Description = ConfigLoca.Lookup(card.Description) };
    }

    /// <summary>
    /// Yields a record in every case: null, an unlisted blueprint, or a pet or item cosmetic that
    /// the database does not know gives one with its defaults. The "is var" in the hero cosmetic's
    /// arm matches whatever the lookup returns and merely names it.
    /// </summary>
    public static VendorVisuals GetVendorVisuals(RewardBlueprint? blueprint) => blueprint switch
    {
        RewardBlueprintRandomItem one => RandomItem(one),
        RewardBlueprintFixedItem one => FixedItem(one),
        RewardBlueprintChest one => Chest(one.ChestType),
        RewardBlueprintFixedPet one => Pet(one),
        RewardBlueprintFixedSkill one => Skill(one),
        RewardBlueprintFixedTalent one => Talent(one),
        RewardBlueprintFixedResource one => Resource(one),
        RewardBlueprintFixedHeroCosmetic one when ConfigHeroCosmetics.GetHeroCosmetic(one.HeroCosmeticId) is var look =>
            Cosmetic(look.NameLoca, Loca.HeroCosmeticFacialHairsTitle, look.Sprite, ConfigUi.Items.ItemRarityVisualConfigs[ItemRarity.Epic].BackdropSprite),
        RewardBlueprintFixedPetCosmetic one when Sc.CharacterDatabase.GetCosmetic(one.PetCosmeticId) is { } look => Cosmetic(look.NameLoca, Loca.PetCosmeticMilestoneTitle, look.Sprite, s_plain),
        RewardBlueprintFixedItemCosmetic one when Sc.ItemDatabase.GetCosmetic(one.ItemCosmeticId) is { } look => Cosmetic(look.NameLoca, Loca.ItemCosmeticMilestoneTitle, look.Sprite, s_plain),
        RewardBlueprintFixedTowerAbility one when ConfigTowerAbilities.GetTemplate(one.TowerAbilityType) is { } ability =>
            new() { TitleShort = ability.NameLoca.ToUpperLoca(), Description = ability.DescriptionLoca, Icon = ability.Sprite },
        _ => new(),
    };

    /// <summary>
    /// The backdrop for things shown without a rarity: pets, and the cosmetics of pets and items.
    /// </summary>
    static readonly SpriteAtlasEntry s_plain = new("Menu", "icon_backdrop");

    static VendorVisuals RandomItem(RewardBlueprintRandomItem item)
    {
        // A missing bound opens the range to its end, so an item with neither runs from Common to
        // Legendary.
        var (least, most) = (item.FixedMinRarity ?? ItemRarity.Common, item.FixedMaxRarity ?? ItemRarity.Legendary);
        var type = ConfigUi.Items.ItemTypeVisualConfigs[item.FixedItemType];
        var title = item.GuaranteedMint ? Loca.ItemTagMintFull(RarityName(least), type.NameLoca) : Loca.ItemTitleShort(RarityName(least), type.NameLoca);
        // A low minimum is not worth a promise, so up to Rare only the chance of the best rarity
        // is named. Above Rare the text guarantees the range, or the single rarity where both
        // bounds agree: Common to Legendary speaks of a chance, Legendary to Legendary of a
        // guarantee.
        var chance = least <= ItemRarity.Rare ? Loca.ShopInfoRarityChance(Bright(most))
            : least != most ? Loca.ShopInfoRarityGuarantee2(Bright(least), Bright(most))
            : Loca.ShopInfoRarityGuarantee(Bright(least));
        // The cap is the configured maximum, not the blueprint's own, which
        // GetRewardBlueprintPowerTexts would use.
        var (label, tooltip) = GetPowerTexts(item, Dc.Items.MaximumDropPower);
        // The chances come from the general drop table, cut down to the range with both ends
        // included. FindAll builds a new list, so the configured table keeps all its entries.
        return new()
        {
            TitleShort = title, TitleLong = title, Description = $"{Loca.ShopItemMysteryDescription} {chance}",
            Icon = type.Sprite, IconBg = ConfigUi.Items.ItemRarityVisualConfigs[least].BackdropSprite, IconShadowEnabled = true,
            RarityLootTable = new() { Entries = Dc.Loot.MetagameItemDropRarityLootTable.Entries.FindAll(entry => entry.Value >= least && entry.Value <= most) },
            PowerText = label, PowerToolTipText = tooltip,
        };
    }

    static VendorVisuals FixedItem(RewardBlueprintFixedItem one)
    {
        var item = Sc.ItemDatabase.GetEntry(one.ItemId);
        var (label, tooltip) = GetPowerTexts(one, Dc.Items.MaximumDropPower);
        // InspectItemId is set here and by no other builder, since only a fixed item is known
        // before it is bought.
        return new()
        {
            TitleShort = item.NameLoca, TitleLong = item.NameLoca, Description = Loca.ItemTitleShort(Bright(item.Rarity), ConfigUi.Items.ItemTypeVisualConfigs[item.Type].NameLoca),
            Icon = item.Sprite, IconBg = ConfigUi.Items.ItemRarityVisualConfigs[item.Rarity].BackdropSprite, IconShadowEnabled = true,
            Element = item.Type == ItemType.Weapon ? item.Element : ElementType.NONE, PowerText = label, PowerToolTipText = tooltip, InspectItemId = item.Id,
        };
    }

    static VendorVisuals Chest(ChestType type)
    {
        var chest = ConfigUi.ChestTypeVisualConfigs[type];
        // A Goodie chest has a description of its own; for the others the name serves again. The
        // power texts stay empty here; ShowChest fetches them for its popup.
        return new()
        {
            TitleShort = chest.NameLoca, TitleLong = chest.NameLoca, Description = type == ChestType.Goodie ? Loca.ChestGoodieDescription : chest.NameLoca,
            Icon = chest.FloaterOpened, Floater = chest.FloaterOpened, IconBg = new("Menu", "icon_backdrop_rare"), IconShadowEnabled = true, HideOfferRibbon = type == ChestType.Goodie,
        };
    }

    static VendorVisuals Pet(RewardBlueprintFixedPet one)
    {
        var pet = Sc.CharacterDatabase.GetEntry(one.PetCharacterId);
        // Null when the player has no such pet, which Card takes as new.
        var own = Player.Pets.Instances.Find(own => own.CharacterId == one.PetCharacterId);
        // Card sets the floater to the icon; a pet clears it again and takes the plain backdrop
        // instead.
        return Card(own, one.Amount, pet.NameLoca, Loca.ShopPetBundleName, Loca.ShopPetBundleDescription, Loca.ShopPetBundleUnlockDescription, pet.Sprite) with
        {
            IconBg = s_plain, Floater = null, Element = pet.Element, PetId = pet.Id,
        };
    }

    static VendorVisuals Skill(RewardBlueprintFixedSkill one)
    {
        var skill = ConfigSkills.GetDefaultSharedData(one.SkillType)!;
        // Progress is that of the active character, so the same offer can look different after a
        // change of hero.
        var own = Player.Characters.ActiveCharacter.Skills.Instances.Find(own => own.SkillType == one.SkillType);
        return Card(own, one.Amount, NameOf(one.SkillType), Loca.ShopSkillBundleName, Loca.ShopSkillBundleDescription, Loca.ShopSkillBundleUnlockDescription, skill.Icon) with { SkillType = one.SkillType };
    }

    static VendorVisuals Talent(RewardBlueprintFixedTalent one)
    {
        var talent = ConfigTalents.GetTalentTemplate(one.TalentType)!;
        var own = Player.Characters.ActiveCharacter.Talents.GetFirstInstanceOfType(one.TalentType);
        return Card(own, one.Amount, talent.NameLoca, Loca.ShopTalentBundleName, Loca.ShopTalentBundleDescription, Loca.ShopTalentBundleUnlockDescription, talent.Sprite) with { TalentType = one.TalentType };
    }

    /// <summary>One card opens it; more are counted towards its next level.</summary>
    static VendorVisuals Card(Card? own, int amount, string name, Func<string, string> bundle, Func<string, string> cards, Func<string, string> unlock, SpriteAtlasEntry icon)
    {
        // True both for a card that the player lacks and for one that he has but not unlocked.
        // Where it is false, own cannot be null, and the "own!" below rely on that.
        var isNew = own?.IsUnlocked() != true;
        // The amount chooses the words, and ownership the progress. One card shows the plain name
        // and the unlock text; 5 show the name with "+5", the bundle title and a description that
        // begins with "+5". At the highest level the bar says so instead of counting.
        return new()
        {
            TitleShort = amount == 1 ? name : $"{name} +{amount}", TitleLong = amount == 1 ? name : bundle(name), Description = amount == 1 ? unlock(name) : $"+{amount} {cards(name)}",
            Icon = icon, Floater = icon, IconShadowEnabled = true, HideOfferRibbon = true, IsNew = isNew,
            ProgressBarValue = isNew ? null : own!.GetProgressToNextLevel(Dc),
            ToneWhenFull = isNew ? null : CardCell.ToneWhenFull(own!),
            ProgressBarText = isNew ? "" : own!.IsAtMaxLevel() ? Loca.UiStatusMax.ToUpperLoca() : own.GetProgressText(Dc),
        };
    }

    static VendorVisuals Resource(RewardBlueprintFixedResource one)
    {
        var (title, description) = GetTitleAndDescriptionForResource(one.ResourceType, one.Amount);
        var look = ConfigUi.GetVisualConfigForShopCardConfigResourceType(one.ResourceType, out _);
        // The long title names the resource without its amount. A type without a visual config
        // gives an empty name there, and no icon.
        return new() { TitleShort = title, TitleLong = Loca.ShopGenericResourceBundleName(look?.NameLoca ?? ""), Description = description, Icon = look?.Icon };
    }

    /// <summary>
    /// Both titles are the same name in capitals, and the description says what kind of cosmetic it
    /// is.
    /// </summary>
    static VendorVisuals Cosmetic(string name, string kind, SpriteAtlasEntry icon, SpriteAtlasEntry backdrop) =>
        new() { TitleShort = name.ToUpperLoca(), TitleLong = name.ToUpperLoca(), Description = kind, Icon = icon, IconBg = backdrop, ShowCosmeticInfo = true };

    static string Bright(ItemRarity rarity) => ConfigUi.Items.ItemRarityVisualConfigs[rarity].NameLocaColored;
}
