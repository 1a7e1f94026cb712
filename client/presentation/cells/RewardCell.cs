/*
 * Turns whatever can be won into a picture with a backdrop, a text and marks. Blueprints, reward
 * entries and whole rewards are sorted by kind and passed on to the initializer of that kind,
 * which looks up its sprite in the configuration and calls Show. Show clears the cell and then
 * draws it, so marks and greying come after it. The click handler travels along as a parameter and
 * ends up in Clear.
 */
namespace View;

/// <summary>Shows anything that can be won or bought: a chest, an item, a card, some of a resource.</summary>
public sealed class RewardCell : Cell<RewardCell>
{
    /// <summary>
    /// The plain backdrop also steps in for resources that have none of their own.
    /// </summary>
    static readonly SpriteAtlasEntry s_plain = new("Menu", "icon_backdrop"), s_random = new("Menu", "sprite4_icon_mystery_random"), s_rumbleBox = new("Menu", "sprite_rumblebox");

    /// <summary>
    /// Looked up at each use and not kept, so a configuration that is exchanged takes effect with
    /// the next initializer.
    /// </summary>
    static StaticConfiguration Sc => App.Binder.StaticConfig;

    public void InitializeEmpty(Action<RewardCell>? clicked = null) => Show(clicked, null, backdrop: s_plain);

    public void InitializeWithChest(ChestType type, Action<RewardCell>? clicked = null)
    {
        var chest = ConfigUi.ChestTypeVisualConfigs[type];
        // The chest's own scale comes on top of the common 1.25: a chest of 0.8 is drawn at 1.
        Show(clicked, chest.FloaterOpened, scale: 1.25f * chest.Scale);
    }

    /// <summary>Nobody knows what is in it.</summary>
    public void InitializeWithBox(SpriteAtlasEntry box, Action<RewardCell>? clicked = null) => Show(clicked, box, scale: 1.25f);

    public void InitializeWithItem(string itemId, bool hideIdentity = false, long amount = 1, Action<RewardCell>? clicked = null, bool ancient = false)
    {
        // An id that the database does not know gives an empty cell instead of an exception.
        if (Sc.ItemDatabase.FindEntry(itemId) is not { } item)
        {
            InitializeEmpty();
            return;
        }
        // Hiding the identity swaps only the picture for that of the item type; the backdrop still
        // tells the rarity.
        Show(clicked, hideIdentity ? ConfigUi.Items.ItemTypeVisualConfigs[item.Type].Sprite : item.Sprite, Times(amount), BackdropOf(item.Rarity));
        Mark("icon_mini_ancient", ancient);
    }

    /// <summary>
    /// Without a rarity the mystery backdrop is used, so the cell does not promise one.
    /// </summary>
    public void InitializeWithItemType(ItemType type, ItemRarity? rarity, long amount = 1, Action<RewardCell>? clicked = null) =>
        Show(clicked, ConfigUi.Items.ItemTypeVisualConfigs[type].Sprite, Times(amount), rarity is { } known ? BackdropOf(known) : ConfigUi.Items.MysteryItemBackdropSprite);

    public void InitializeWithItemInstance(ItemInstance item, bool hideIdentity = false, Action<RewardCell>? clicked = null)
    {
        // This call clears the cell and sets the click handler. The Draw below then replaces the
        // template's picture and rarity by those of this very instance, and puts its power where
        // the amount would stand.
        InitializeWithItem(item.ItemId, hideIdentity, 1, clicked);
        Draw(hideIdentity ? ConfigUi.Items.ItemTypeVisualConfigs[item.Template.Type].Sprite : item.GetActiveSprite(), $"{item.GetEffectivePower(-1)}", BackdropOf(item.GetRarity()));
        Grey(!item.Identified);
        // ItemCell chooses the marks and sets them through the method passed here, so the rules
        // for them need not be repeated.
        ItemCell.ShowMarks(item, Mark);
    }

    public void InitializeWithItemCosmetic(string cosmeticId, bool dimmed = false, Action<RewardCell>? clicked = null)
    {
        // The id must be known: a null would fail on the next line.
        var cosmetic = Sc.ItemDatabase.GetCosmetic(cosmeticId)!;
        Show(clicked, cosmetic.Sprite, backdrop: BackdropOf(cosmetic.Item.Rarity));
        Grey(dimmed);
        // A default cosmetic bears no mark. This has to come after Show, which clears the cell.
        Mark(ItemCell.CosmeticMark, !cosmetic.IsDefaultCosmetic);
    }

    public void InitializeWithHeroCosmetic(HeroCosmeticId id, Action<RewardCell>? clicked = null)
    {
        // Hero cosmetics share the epic backdrop; no rarity is looked up for them.
        Show(clicked, ConfigHeroCosmetics.GetHeroCosmetic(id).Sprite, backdrop: BackdropOf(ItemRarity.Epic));
        Mark(ItemCell.CosmeticMark);
    }

    /// <summary>No more of it fits.</summary>
    public void ShowFull(bool isFull)
    {
        // Wraps the text that is already there, so it must follow an initializer and be called
        // once for each: "+50" becomes the word for the maximum with "+50" below it, and a second
        // call would wrap that again. False changes nothing and does not take back an earlier
        // true.
        if (isFull) Text.Value = $"<color=#FFB454>{Loca.UiStatusMax}\n{Text.Value}</color>";
    }

    public void InitializeWithResource(ResourceType type, long amount = 0, Action<RewardCell>? clicked = null)
    {
        var resource = ConfigUi.GetResourceTypeVisualConfig(type);
        // An amount of 0 means that none is to be told. Item-like resources have their own way of
        // writing, the others get a sign, such as "+50".
        Show(clicked, resource.Icon, amount == 0 ? "" : resource.HasItemesqueNature ? ResourceBlock.Write(amount) : Signed(amount), resource.Backdrop ?? s_plain, resource.IconScale);
    }

    public void InitializeWithResource(ShopCardConfigResourceType type, long amount = 0, Action<RewardCell>? clicked = null)
    {
        // Shop cards have resource types of their own. Where one matches an ordinary resource, the
        // other overload draws it; where it has only a picture, it is drawn from that; with
        // neither, the cell stays as it was.
        var resource = ConfigUi.GetVisualConfigForShopCardConfigResourceType(type, out var known);
        if (known != ResourceType.NONE) InitializeWithResource(known, amount, clicked);
        else if (resource != null) Show(clicked, resource.Icon, amount == 0 ? "" : Signed(amount), resource.Backdrop ?? s_plain, resource.IconScale);
    }

    public void InitializeWithPet(string characterId, long amount = 0, Action<RewardCell>? clicked = null) =>
        Show(clicked, Sc.CharacterDatabase.GetEntry(characterId).Sprite, amount == 0 ? "" : Signed(amount), s_plain);

    /// <summary>
    /// Shows the cosmetic that the pet has on now, not the picture of its kind.
    /// </summary>
    public void InitializeWithPetInstance(PetInstance pet, Action<RewardCell>? clicked = null) => ShowPetCosmetic(pet.Template.GetCosmetic(pet.ActiveCosmeticNumber), false, clicked);

    public void InitializeWithPetCosmetic(string cosmeticId, bool dimmed = false, Action<RewardCell>? clicked = null) =>
        ShowPetCosmetic(Sc.CharacterDatabase.GetCosmetic(cosmeticId)!, dimmed, clicked);

    /// <summary>
    /// An amount of 1 is written as "+1" here, while items leave a single one unsaid.
    /// </summary>
    public void InitializeWithSkill(SkillType type, long amount = 1, Action<RewardCell>? clicked = null) =>
        Show(clicked, ConfigSkills.GetDefaultSharedData(type)!.Icon, Signed(amount), scale: 1.2f);

    public void InitializeWithTalent(TalentType type, long amount = 1, Action<RewardCell>? clicked = null) =>
        Show(clicked, ConfigTalents.GetTalentTemplate(type)!.Sprite, Signed(amount), scale: 1.2f);

    /// <summary>
    /// The tier is used as an index, so it must lie within the tiers of the template.
    /// </summary>
    public void InitializeWithTitle(TitleInfo title, Action<RewardCell>? clicked = null) => Show(clicked, ConfigTitles.GetTemplate(title).Tiers[title.Tier].Icon, scale: 1.25f);
    public void InitializeWithBoost(BoostType type, Action<RewardCell>? clicked = null) => Show(clicked, ConfigBoosts.GetTemplate(type).Sprite, backdrop: s_plain);
    public void InitializeWithRandom(long amount, Action<RewardCell>? clicked = null) => Show(clicked, s_random, Signed(amount), scale: 1.2f);

    public void InitializeWithTowerAbility(TowerAbilityType type, Action<RewardCell>? clicked = null)
    {
        // UNSPECIFIED stands for an ability that is not settled yet, so it gets the mystery
        // picture.
        if (type == TowerAbilityType.UNSPECIFIED) Show(clicked, ConfigUi.Towers.MysteryTowerAbilitySprite, backdrop: BackdropOf(ItemRarity.Legendary));
        else Show(clicked, ConfigTowerAbilities.GetTemplate(type).Sprite, scale: 1.2f);
    }

    public void InitializeWithRewardBlueprint(RewardBlueprint? blueprint, Action<RewardCell>? clicked = null)
    {
        // Clearing comes first, so that a blueprint that is null or unknown leaves a blank cell
        // without a click handler, not the reward shown before.
        Clear(null);
        // A newer server may promise what this version does not know.
        if (blueprint?.IsKnown(Sc, App.Binder.DynamicConfig) != true) return;

        switch (blueprint)
        {
            case RewardBlueprintChest one: InitializeWithChest(one.ChestType, clicked); break;
            case RewardBlueprintFixedResource one: InitializeWithResource(one.ResourceType, one.Amount, clicked); break;
            // A dynamic blueprint is shown without an amount: the 0 keeps the text empty.
            case RewardBlueprintDynamicResource one: InitializeWithResource(one.ResourceType, 0, clicked); break;
            case RewardBlueprintDynamicSkill one: InitializeWithSkill(one.SkillType, 1, clicked); break;
            case RewardBlueprintDynamicTalent one: InitializeWithTalent(one.TalentType, 1, clicked); break;
            case RewardBlueprintFixedSkill one: InitializeWithSkill(one.SkillType, one.Amount, clicked); break;
            case RewardBlueprintFixedTalent one: InitializeWithTalent(one.TalentType, one.Amount, clicked); break;
            case RewardBlueprintFixedPet one: InitializeWithPet(one.PetCharacterId, one.Amount, clicked); break;
            case RewardBlueprintFixedBoost one: InitializeWithBoost(one.BoostType, clicked); break;
            case RewardBlueprintFixedItem one: InitializeWithItem(one.ItemId, false, 1, clicked, one.OverrideAncient); break;
            case RewardBlueprintFixedItemCosmetic one: InitializeWithItemCosmetic(one.ItemCosmeticId, false, clicked); break;
            case RewardBlueprintFixedPetCosmetic one: InitializeWithPetCosmetic(one.PetCosmeticId, false, clicked); break;
            case RewardBlueprintFixedHeroCosmetic one: InitializeWithHeroCosmetic(one.HeroCosmeticId, clicked); break;
            case RewardBlueprintFixedTowerAbility one: InitializeWithTowerAbility(one.TowerAbilityType, clicked); break;
            case RewardBlueprintRandomTowerAbility: InitializeWithTowerAbility(TowerAbilityType.UNSPECIFIED, clicked); break;
            // Must stand before the general RewardBlueprintRandom case, which would match this one
            // as well.
            case RewardBlueprintRandom { Source: RewardSourceType.RumbleMilestone }: InitializeWithBox(s_rumbleBox, clicked); break;
            // No type and no rarity give the mystery look; the mark then tells that it is a
            // cosmetic. It has to follow the initializer, which clears the cell.
            case RewardBlueprintRandomHeroCosmetic or RewardBlueprintRandomItemCosmetic or RewardBlueprintRandomPetCosmetic:
                InitializeWithItemType(ItemType.UNSPECIFIED, null, 1, clicked);
                Mark(ItemCell.CosmeticMark);
                break;
            case RewardBlueprintRandomResource: InitializeWithBox(s_random, clicked); break;
            case RewardBlueprintRandom: InitializeWithItemType(ItemType.UNSPECIFIED, null, 1, clicked); break;
            // Writes the lower end of the range: from 3 to 5 cards are shown as "+3".
            case RewardBlueprintRandomCard one: InitializeWithRandom(one.Amount.Min, clicked); break;
            case RewardBlueprintRandomItem one:
                // The rarity is the least that can come out, and it picks the backdrop; with null
                // the mystery backdrop is shown.
                InitializeWithItemType(one.FixedItemType, one.FixedMinRarity, 1, clicked);
                Mark(ItemCell.MintMark, one.GuaranteedMint);
                break;
        }
    }

    /// <summary>
    /// To be called after an initializer, since those clear the cell.
    /// </summary>
    public void ShowMint(bool isMint) => Mark(ItemCell.MintMark, isMint);

    /// <summary>What can be won there; a click explains it.</summary>
    public void InitializeWithPrize(RewardBlueprint prize)
    {
        InitializeWithRewardBlueprint(prize, MenuHelpers.DefaultRewardCellClickHandler);
        // The shared handler receives only the cell, so the prize is kept on it.
        Payload = prize;
    }

    public void InitializeWithRewardEntry(RewardEntry entry, bool hideIdentity = false, Action<RewardCell>? clicked = null)
    {
        // The category decides how the id is read: items, pets and their cosmetics use it as text,
        // the others convert it to their own type. Amounts are passed on only for items,
        // resources, skills, talents and pets. A category without a case leaves the cell
        // unchanged.
        switch (entry.Category)
        {
            case RewardCategory.Item: InitializeWithItem(entry.Id, hideIdentity, entry.Amount, clicked); break;
            case RewardCategory.Resource: InitializeWithResource(entry.GetIdAsResourceType(), entry.Amount, clicked); break;
            case RewardCategory.Skill: InitializeWithSkill(entry.GetIdAsSkillType(), entry.Amount, clicked); break;
            case RewardCategory.Talent: InitializeWithTalent(entry.GetIdAsTalentType(), entry.Amount, clicked); break;
            case RewardCategory.ItemCosmetic: InitializeWithItemCosmetic(entry.Id, false, clicked); break;
            case RewardCategory.Boost: InitializeWithBoost(entry.GetIdAsBoostType(), clicked); break;
            case RewardCategory.Pet: InitializeWithPet(entry.Id, entry.Amount, clicked); break;
            case RewardCategory.PetCosmetic: InitializeWithPetCosmetic(entry.Id, false, clicked); break;
            case RewardCategory.HeroCosmetic: InitializeWithHeroCosmetic(entry.GetIdAsHeroCosmeticId(), clicked); break;
            case RewardCategory.TowerAbility: InitializeWithTowerAbility(entry.GetIdAsTowerAbilityType(), clicked); break;
        }
    }

    /// <summary>A closed chest says nothing about what is in it.</summary>
    public void InitializeWithReward(Reward reward, bool hideIdentity = false, Action<RewardCell>? clicked = null)
    {
        // The chest is tested first, so that what is inside is not given away. Otherwise the first
        // entry stands for the whole reward, and an empty one is passed over, because it has no
        // first entry to read.
        if (reward.IsWrappedInsideChest) InitializeWithChest(reward.Chest);
        else if (!reward.IsEmpty) InitializeWithRewardEntry(reward.Contents[0], hideIdentity, clicked);
    }

    /// <summary>
    /// Shared by owned pets and bare cosmetics, so both get the same backdrop and mark.
    /// </summary>
    void ShowPetCosmetic(CharacterCosmetic cosmetic, bool dimmed, Action<RewardCell>? clicked)
    {
        Show(clicked, cosmetic.Sprite, backdrop: s_plain);
        Grey(dimmed);
        Mark(ItemCell.CosmeticMark, !cosmetic.IsDefaultCosmetic);
    }

    /// <summary>
    /// The common way to a fresh cell. What is left out falls back to no text, no backdrop and a
    /// scale of 1.
    /// </summary>
    void Show(Action<RewardCell>? clicked, SpriteAtlasEntry? icon, string text = "", SpriteAtlasEntry? backdrop = null, float scale = 1)
    {
        Clear(clicked);
        Draw(icon, text, backdrop, scale);
    }

    static SpriteAtlasEntry BackdropOf(ItemRarity rarity) => ConfigUi.Items.ItemRarityVisualConfigs[rarity].BackdropSprite;
    /// <summary>
    /// One or less is left unsaid: 1 gives an empty text, 2 gives "×2". Big numbers are shortened.
    /// </summary>
    static string Times(long amount) => amount < 2 ? "" : $"×{StringHelpers.MinimizeBigValue(amount)}";
    /// <summary>
    /// With two sections in the format, zero takes the first: 5 gives "+5", -5 gives "-5" and 0
    /// gives "+0". That is why callers with an optional amount test for 0 themselves.
    /// </summary>
    static string Signed(long amount) => amount.ToString("+0;-0");
}

public static partial class Ui
{
    public static RewardCell Reward(float size = 200) => RewardCell.Make(size);
}
