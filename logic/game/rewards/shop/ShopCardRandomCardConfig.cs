/*
 * Generates the reward of a shop card by rolling a category and then picking a skill, talent or
 * pet the player can use. GenerateRewardBlueprint passes the cards already on offer to OfferSkill,
 * OfferTalent or OfferPet, which exclude them from the pick, and AmountOf sets the size of the
 * pile. All chance comes from the IRandom passed in, so the order of the rolls affects the result.
 * Null means that nothing fits.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Cards of a skill, a talent or a pet that the player can still use.</summary>
[UnionKey(3)]
[MessagePackObject]
public class ShopCardRandomCardConfig : DynamicShopCardConfig
{
    [Key(2)] public PreferredCardOwnershipType PreferredPlayerOwnership { get; set; }
    [Key(3)] public LootTable<RewardCategory> CardType { get; set; }
    [Key(4)] public int Amount { get; set; }

    public override RewardBlueprint GenerateRewardBlueprint(Player player, DynamicConfiguration dc, StaticConfiguration sc, IRandom rand, List<VendorShopCard> existingCards)
    {
        // Leaves before any roll, so the random source is not advanced for such a player.
        if (player.HasAllCardsMaxedOut(dc)) return null;

        // The list, a card in it or a card's blueprint may be null. OfType in the methods below
        // skips null entries.
        var offered = (existingCards ?? []).Select(card => card?.RewardBlueprint).ToList();
        switch (CardType.Roll(rand).Value)
        {
            case RewardCategory.Skill: return OfferSkill(player, dc, rand, offered);
            case RewardCategory.Talent: return OfferTalent(player, dc, rand, offered);
            case RewardCategory.Pet:
                // A pet that the player lacks is never sold here.
                if (OfferPet(player, dc, rand, offered) is { } pet && player.Pets.IsPetUnlocked(pet.PetCharacterId)) return pet;
                // Reached when no pet was found or the one found is still locked. A roll of 49
                // gives a skill and 50 a talent; the result may still be null.
                return rand.Range(0, 100) < 50 ? OfferSkill(player, dc, rand, offered) : OfferTalent(player, dc, rand, offered);
            case var other: throw new NotImplementedException($"A shop card of {other}");
        }
    }

    /// <summary>
    /// Skills belong to the active character, so the offer depends on who is active now. NONE means
    /// that no skill was left to pick.
    /// </summary>
    RewardBlueprintFixedSkill OfferSkill(Player player, DynamicConfiguration dc, IRandom rand, List<RewardBlueprint> offered)
    {
        var skills = player.Characters.ActiveCharacter.Skills;
        var exclude = offered.OfType<RewardBlueprintFixedSkill>().Select(card => card.SkillType).ToHashSet();
        var type = skills.GetRandomBalancedSkillType(dc, rand, PreferredPlayerOwnership, exclude, null, false);
        return type == SkillType.NONE ? null : new() { SkillType = type, Amount = AmountOf(skills.IsSkillTypeUnlocked(type), dc) };
    }

    /// <summary>
    /// Works like OfferSkill, but excludes only talents already on offer.
    /// </summary>
    RewardBlueprintFixedTalent OfferTalent(Player player, DynamicConfiguration dc, IRandom rand, List<RewardBlueprint> offered)
    {
        var talents = player.Characters.ActiveCharacter.Talents;
        var exclude = offered.OfType<RewardBlueprintFixedTalent>().Select(card => card.TalentType).ToHashSet();
        var type = talents.GetRandomBalancedTalentType(dc, rand, PreferredPlayerOwnership, exclude, null, false);
        return type == TalentType.NONE ? null : new() { TalentType = type, Amount = AmountOf(talents.IsTalentTypeUnlocked(type), dc) };
    }

    /// <summary>
    /// Here an empty id, not NONE, says that nothing was found. It may return a locked pet, which
    /// GenerateRewardBlueprint then turns down.
    /// </summary>
    RewardBlueprintFixedPet OfferPet(Player player, DynamicConfiguration dc, IRandom rand, List<RewardBlueprint> offered)
    {
        var exclude = offered.OfType<RewardBlueprintFixedPet>().Select(card => card.PetCharacterId).ToHashSet();
        var id = player.Pets.GetRandomBalancedPet(dc, rand, PreferredPlayerOwnership, exclude, null, false);
        return string.IsNullOrEmpty(id) ? null : new() { PetCharacterId = id, Amount = AmountOf(player.Pets.IsPetUnlocked(id), dc) };
    }

    /// <summary>
    /// With Amount 20 and an override of 1, a card the player already has comes as 20 and a new one
    /// as 1.
    /// </summary>
    int AmountOf(bool isUnlocked, DynamicConfiguration dc) => isUnlocked ? Amount : dc.Shop.VendorNewCardOverrideAmount;
}

/// <summary>
/// Judges skills and talents by the active character alone, but pets by the player. One card left
/// to unlock or level in any of the three groups makes the answer false.
/// </summary>
public static class CardSupply
{
    /// <summary>No card is of any use to such a player.</summary>
    public static bool HasAllCardsMaxedOut(this Player player, DynamicConfiguration dc)
    {
        var hero = player.Characters.ActiveCharacter;
        return hero.Skills.HasAllSkillsUnlockedAndMaxedOut() && hero.Talents.HasAllTalentsUnlockedAndMaxedOut() && player.Pets.HasAllPetsUnlockedAndMaxedOut(dc);
    }
}
