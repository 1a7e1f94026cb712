/*
 * Describes a reward recipe to the statistics in two ways. GetTrackingRewardType and
 * TrackingAmount give a short name and amount from the recipe alone, while AppendShopTrackingData
 * fills the payload of a shop event and may also look at the reward that came of it. All three
 * switch on the concrete recipe type, so a new type needs a look at each. Names come from the
 * configuration, so the recipe should be known to this version before it is tracked.
 */
namespace GameLogic;

// What the statistics call a reward. These names are a contract with whoever reads them.
partial class RewardBlueprint
{
    /// <summary>
    /// Throws for a recipe type without an arm, so a new type fails here rather than being reported
    /// under a wrong name. One arm covers fixed and dynamic resources through their shared base.
    /// The item type after "mystery_" keeps its case, while most other enum names are lowered.
    /// Skill, talent and boost names keep their spaces: "Fire Ball" would become "skill_fire ball".
    /// </summary>
    public string GetTrackingRewardType(StaticConfiguration sc) => this switch
    {
        RewardBlueprintFixedItem one => one.ItemId,
        RewardBlueprintRandomItem one => $"mystery_{one.FixedItemType}",
        RewardBlueprintChest one => $"{Lower(one.ChestType)}_chest",
        RewardBlueprintFixedSkill one => $"skill_{English(one.SkillType).ToLowerInvariant()}",
        RewardBlueprintDynamicSkill one => $"skill_{English(one.SkillType).ToLowerInvariant()}",
        RewardBlueprintFixedTalent one => $"talent_{English(one.TalentType).ToLowerInvariant()}",
        RewardBlueprintDynamicTalent one => $"talent_{English(one.TalentType).ToLowerInvariant()}",
        RewardBlueprintFixedPet one => $"pet_{sc.CharacterDatabase.GetEntry(one.PetCharacterId).GetTrackingName()}",
        RewardBlueprintRandomSkill => "random_skill",
        RewardBlueprintRandomTalent => "random_talent",
        RewardBlueprintRandomPet => "random_pet",
        RewardBlueprintShopResource one => Lower(one.ResourceType),
        RewardBlueprintRandomResource => "random_resource",
        RewardBlueprintFixedBoost one => $"boost_{ConfigLoca.LookupDefaultEnglish(ConfigBoosts.GetTemplate(one.BoostType).Name).ToLowerInvariant()}",
        RewardBlueprintFixedItemCosmetic one => one.ItemCosmeticId,
        RewardBlueprintFixedPetCosmetic one => one.PetCosmeticId,
        RewardBlueprintFixedHeroCosmetic one => $"{one.HeroCosmeticId}",
        RewardBlueprintRandomHeroCosmetic => "random_hero_cosmetic",
        RewardBlueprintRandomItemCosmetic => "random_item_cosmetic",
        RewardBlueprintRandomPetCosmetic => "random_pet_cosmetic",
        RewardBlueprintFixedTowerAbility one => $"tower_ability_{Lower(one.TowerAbilityType)}",
        RewardBlueprintRandomTowerAbility one => $"random_tower_ability_{Lower(one.TowerAbilityCategory)}",
        RewardBlueprintRandom => "random",
        _ => throw new NotImplementedException($"The statistics have no name for a {GetType().Name}"),
    };

    /// <summary>
    /// For dynamic cards both possible amounts are given, the locked one first: 10 and 3 become
    /// "10_3". Dynamic resources give their bundle size instead of a number, since the real amount
    /// is known only once the reward is made. Recipes without an amount count as "1".
    /// </summary>
    public string TrackingAmount => this switch
    {
        RewardBlueprintFixedSkill one => $"{one.Amount}",
        RewardBlueprintFixedTalent one => $"{one.Amount}",
        RewardBlueprintFixedPet one => $"{one.Amount}",
        RewardBlueprintDynamicSkill one => $"{one.AmountLocked}_{one.AmountUnlocked}",
        RewardBlueprintDynamicTalent one => $"{one.AmountLocked}_{one.AmountUnlocked}",
        RewardBlueprintRandomCard one => $"{one.Amount}",
        RewardBlueprintFixedResource one => $"{one.Amount}",
        RewardBlueprintDynamicResource one => Lower(one.Size),
        RewardBlueprintRandomResource one => $"{one.Amount}",
        _ => "1",
    };

    /// <summary>Adds what the player has got for his money.</summary>
    /// <param name="reward">What came of the recipe. What chance has chosen is told only when there is something.</param>
    public void AppendShopTrackingData(TrackingEvent evt, Reward? reward, StaticConfiguration sc)
    {
        // Only the first entry is looked at. That is enough for a dynamic ShardAll, whose entries
        // are all made from the same amount.
        var first = reward?.Contents.FirstOrDefault();
        // The order of the cases carries meaning. Those above the null check describe the recipe
        // itself and work without a reward; those below it read first. There is no default, so a
        // type not listed adds nothing and does not throw.
        switch (this)
        {
            case RewardBlueprintFixedItem one: Add("fixed_item", ("item_id", one.ItemId), ("power_upgrade", one.BasePowerUpgrade?.ToString())); break;
            case RewardBlueprintRandomItem one:
                Add("random_item", ("fixed_item_type", Lower(one.FixedItemType)), ("power_upgrade", one.BasePowerUpgrade?.ToString()), ("min_rarity", one.FixedMinRarity is { } least ? Lower(least) : null));
                break;
            case RewardBlueprintChest one: Add("chest", ("chest_type", Lower(one.ChestType)), ("amount", "1")); break;
            case RewardBlueprintFixedSkill one: AddCard("skill", English(one.SkillType), TrackingAmount); break;
            case RewardBlueprintFixedTalent one: AddCard("talent", English(one.TalentType), TrackingAmount); break;
            case RewardBlueprintFixedPet one: AddCard("pet", sc.CharacterDatabase.GetEntry(one.PetCharacterId).GetTrackingName(), TrackingAmount); break;
            case RewardBlueprintFixedResource one: Add("resource", ("resource", Lower(one.ResourceType)), ("amount", TrackingAmount)); break;
            case RewardBlueprintFixedBoost one: Add("boost", ("boost_id", $"{one.BoostType}")); break;
            case RewardBlueprintFixedItemCosmetic one: Add("item_cosmetic", ("cosmetic_id", one.ItemCosmeticId)); break;
            case RewardBlueprintFixedPetCosmetic one: Add("pet_cosmetic", ("cosmetic_id", one.PetCosmeticId)); break;
            case RewardBlueprintFixedHeroCosmetic one: Add("hero_cosmetic", ("cosmetic_id", one.HeroCosmeticId)); break;
            case RewardBlueprintFixedTowerAbility one: Add("tower_ability", ("tower_ability_type", $"{one.TowerAbilityType}")); break;
            case RewardBlueprintRandomTowerAbility one: Add("random_tower_ability", ("tower_ability_category", $"{one.TowerAbilityCategory}")); break;
            case RewardBlueprintRandom: Add("random_blueprint"); break;
            // Catches the remaining types when there is no reward or it is empty, and leaves the
            // event untouched, without even a "shopentry". A case that reads first has to stand
            // below this line, or it would fail on null.
            case var _ when first == null: break;
            // Here the amount really given is reported, such as "10", and not the pair that
            // TrackingAmount would show.
            case RewardBlueprintDynamicSkill one: AddCard("skill", English(one.SkillType), $"{first.Amount}"); break;
            case RewardBlueprintDynamicTalent one: AddCard("talent", English(one.TalentType), $"{first.Amount}"); break;
            case RewardBlueprintRandomSkill: AddCard("skill", English(first.GetIdAsSkillType()), TrackingAmount); break;
            case RewardBlueprintRandomTalent: AddCard("talent", English(first.GetIdAsTalentType()), TrackingAmount); break;
            case RewardBlueprintRandomPet: AddCard("pet", sc.CharacterDatabase.GetEntry(first.Id).GetTrackingName(), TrackingAmount); break;
            // The resource is the one the recipe names, so RandomShard is reported as such and not
            // as the shard that came of it. The amount is taken from the reward.
            case RewardBlueprintDynamicResource one: Add("resource", ("resource", Lower(one.ResourceType)), ("amount", $"{first.Amount}")); break;
            // The recipe names no single resource, so both resource and amount come from the
            // reward.
            case RewardBlueprintRandomResource: Add("resource", ("resource", Lower(first.GetIdAsResourceType())), ("amount", $"{first.Amount}")); break;
            case RewardBlueprintRandomHeroCosmetic: Add("hero_cosmetic", ("cosmetic_id", first.Id)); break;
            case RewardBlueprintRandomItemCosmetic: Add("item_cosmetic", ("cosmetic_id", first.Id)); break;
            case RewardBlueprintRandomPetCosmetic: Add("pet_cosmetic", ("cosmetic_id", first.Id)); break;
        }

        // Spaces are taken out of the card's name, so "Fire Ball" is sent as "FireBall". This
        // differs from GetTrackingRewardType, which keeps them, so the two spellings do not match
        // as they are.
        void AddCard(string kind, string name, string amount) => Add(kind, ("card", name.Replace(" ", "")), ("amount", amount));

        void Add(string kind, params ReadOnlySpan<(string Key, object? Value)> values)
        {
            // Setting by key replaces what an earlier call left under the same name, so an event
            // can describe only one shop entry.
            evt.Payload["shopentry"] = kind;
            // A null value is still written under its key: an item without a power upgrade sends
            // "power_upgrade" as null instead of leaving it out.
            foreach (var (key, value) in values) evt.Payload[key] = value;
        }
    }

    static string Lower<T>(T value) where T : struct, Enum => TrackingEvent.Lower(value);
    static string English(SkillType skill) => ConfigLoca.LookupDefaultEnglish(ConfigSkills.GetDefaultSharedData(skill).Name);
    /// <summary>
    /// Needs a talent that exists: GetTalentTemplate gives null for an unknown one, and reading
    /// Name would then throw. IsKnown of the talent recipes makes the same lookup.
    /// </summary>
    static string English(TalentType talent) => ConfigLoca.LookupDefaultEnglish(ConfigTalents.GetTalentTemplate(talent).Name);
}
