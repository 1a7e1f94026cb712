/*
 * Turns blueprints that still depend on chance into fixed ones, so that an offer can be shown
 * before it is taken. PreResolveBlueprints sends each source through a BlueprintResolution, which
 * rolls, compares with what is already offered, and pins down type and amount. Both work on the
 * same list, so each result limits the choices after it, and the order of the sources matters.
 * DeepCopyAndFlatten is separate and merges fixed resources without rolling.
 */
namespace GameLogic;

partial class RewardBlueprint
{
    /// <summary>Decides all that chance would decide later, so that the player chooses among things he knows, each of another kind.</summary>
    /// <param name="resolved">Takes one blueprint for each of the sources. What it holds already counts as offered too.</param>
    public static void PreResolveBlueprints(
        List<RewardBlueprint> sources, List<RewardBlueprint> resolved, bool guaranteedNotNull,
        Player player, DynamicConfiguration dc, StaticConfiguration sc, IRandom rand, bool preventDuplicateItemCosmetics)
    {
        // Gets the list itself, not a copy: every blueprint added below is seen when the next
        // source is resolved.
        var resolution = new BlueprintResolution(resolved, player, dc, sc, rand, preventDuplicateItemCosmetics);
        foreach (var source in sources) resolved.Add(resolution.Resolve(source));
        if (!guaranteedNotNull) return;

        // Goes over the whole list, so nulls that were in it before the call are replaced as well.
        for (var i = 0; i < resolved.Count; i++) resolved[i] ??= new RewardBlueprintFixedResource { ResourceType = ShopCardConfigResourceType.Gem, Amount = 10 };
    }

    /// <summary>Copies in which each resource of a fixed amount stands once, where the last of it stood.</summary>
    public static List<RewardBlueprint> DeepCopyAndFlatten(List<RewardBlueprint> blueprints)
    {
        // Amounts are added up in place below, so without the copy the caller's blueprints would
        // change.
        var copies = MsgPackUtils.DeepCopy(blueprints);
        var sums = new Dictionary<ShopCardConfigResourceType, RewardBlueprintFixedResource>();
        // Runs backwards so that the last of each resource is the one kept, and so that removing
        // an entry does not shift those still to be visited. Gem 5, Coin 1, Gem 7 becomes Coin 1,
        // Gem 12.
        for (var i = copies.Count - 1; i >= 0; i--)
        {
            // TryAdd succeeds for the first of a resource met from the end, which stays in the
            // list. Resources with a random amount are left alone, as their sum is not known yet.
            if (copies[i] is not RewardBlueprintFixedResource { RandomAmount: null } resource || sums.TryAdd(resource.ResourceType, resource)) continue;

            sums[resource.ResourceType].Amount += resource.Amount;
            copies.RemoveAt(i);
        }
        return copies;
    }
}

sealed class BlueprintResolution(List<RewardBlueprint> offered, Player player, DynamicConfiguration dc, StaticConfiguration sc, IRandom rand, bool preventDuplicateItemCosmetics)
{
    /// <summary>
    /// Bounds the search, which could otherwise run forever once all that can be rolled is already
    /// offered.
    /// </summary>
    const int MaxTries = 1001;

    /// <summary>
    /// Only the two kinds that roll a blueprint are rolled again on a match; other sources go
    /// straight to Fix. A rolled blueprint may itself be a random card, so it has to pass through
    /// Fix too, while a rolled tower ability is used as it is.
    /// </summary>
    public RewardBlueprint Resolve(RewardBlueprint source) => source switch
    {
        RewardBlueprintRandom random => Fix(RollNew(() => random.RollBlueprint(player, dc, rand))),
        RewardBlueprintRandomTowerAbility ability => RollNew(() => ability.RollBlueprint(player, dc, rand)),
        _ => Fix(source),
    };

    /// <summary>When everything is there already, something comes twice.</summary>
    RewardBlueprint RollNew(Func<RewardBlueprint> roll)
    {
        RewardBlueprint candidate = null;
        for (var i = 0; i < MaxTries; i++)
        {
            candidate = roll();
            // A null roll is neither owned nor like anything, so it is accepted at once. Each
            // further try draws from rand and so shifts all later rolls.
            if (!IsOwned(candidate) && !offered.Exists(known => AreAlike(candidate, known))) break;
        }
        return candidate;
    }

    /// <summary>
    /// Concerns item cosmetics alone, and asks only the active character's inventory.
    /// </summary>
    bool IsOwned(RewardBlueprint candidate) =>
        preventDuplicateItemCosmetics && candidate is RewardBlueprintFixedItemCosmetic look && player.Characters.ActiveCharacter.ItemInventory.IsCosmeticUnlocked(look.ItemCosmeticId);

    /// <summary>
    /// For most kinds one of the kind is enough to be alike, whatever its id. Tower abilities and
    /// shop resources are compared by type, so gems beside coins are fine but gems beside gems are
    /// not. Pairs not listed count as different.
    /// </summary>
    static bool AreAlike(RewardBlueprint candidate, RewardBlueprint known) => (candidate, known) switch
    {
        (RewardBlueprintFixedSkill or RewardBlueprintDynamicSkill, RewardBlueprintFixedSkill) => true,
        (RewardBlueprintFixedTalent or RewardBlueprintDynamicTalent, RewardBlueprintFixedTalent) => true,
        (RewardBlueprintFixedPet, RewardBlueprintFixedPet) => true,
        (RewardBlueprintFixedItem, RewardBlueprintFixedItem) => true,
        (RewardBlueprintRandomItem, RewardBlueprintRandomItem or RewardBlueprintFixedItem) => true,
        (RewardBlueprintFixedItemCosmetic, RewardBlueprintFixedItemCosmetic) => true,
        (RewardBlueprintFixedHeroCosmetic, RewardBlueprintFixedHeroCosmetic) => true,
        (RewardBlueprintFixedPetCosmetic, RewardBlueprintFixedPetCosmetic) => true,
        (RewardBlueprintFixedTowerAbility one, RewardBlueprintFixedTowerAbility other) => one.TowerAbilityType == other.TowerAbilityType,
        (RewardBlueprintShopResource one, RewardBlueprintFixedResource other) => one.ResourceType == other.ResourceType,
        _ => false,
    };

    /// <summary>
    /// Choose gives null when no card is left to choose; a skill then becomes a talent, a talent a
    /// skill, and a pet whatever its substitute yields. Blueprints without a case here, null
    /// included, come back unchanged.
    /// </summary>
    RewardBlueprint Fix(RewardBlueprint blueprint) => blueprint switch
    {
        RewardBlueprintRandomSkill skill => Fix(skill, Choose(skill) ?? ChooseInstead<RewardBlueprintRandomTalent>(skill)),
        // The server chooses a talent twice, so the second choice counts here too.
        RewardBlueprintRandomTalent talent => Fix(talent, Choose(talent) != null ? Choose(talent) : ChooseInstead<RewardBlueprintRandomSkill>(talent)),
        RewardBlueprintRandomPet pet => Fix(pet, Choose(pet) ?? pet.RollSubstitute(rand).Instantiate(player, sc, dc, rand)),
        RewardBlueprintDynamicResource resource =>
            new RewardBlueprintFixedResource { ResourceType = resource.ResourceType, Amount = resource.Instantiate(player, sc, dc, rand).Contents[0].Amount },
        _ => blueprint,
    };

    /// <summary>
    /// Hands over the cards already offered, so that the choice can take them into account. Offers
    /// that are not cards give null in EntryOf, and OfType drops these.
    /// </summary>
    Reward Choose(RewardBlueprintRandomCard card) => card.Instantiate(player, dc, rand, [.. offered.Select(EntryOf).OfType<RewardEntry>()]);

    static RewardEntry EntryOf(RewardBlueprint known) => known switch
    {
        RewardBlueprintFixedSkill skill => RewardFactory.CreateSkillRewardEntry(skill.SkillType, skill.Amount),
        RewardBlueprintFixedTalent talent => RewardFactory.CreateTalentRewardEntry(talent.TalentType, talent.Amount),
        RewardBlueprintFixedPet pet => RewardFactory.CreatePetRewardEntry(pet.PetCharacterId, pet.Amount),
        _ => null,
    };

    /// <summary>
    /// Keeps the amount range of the card it replaces, but prefers cards the player should own.
    /// </summary>
    Reward ChooseInstead<T>(RewardBlueprintRandomCard card) where T : RewardBlueprintRandomCard, new() =>
        new T { Amount = card.Amount, PreferredPlayerOwnership = PreferredCardOwnershipType.ShouldOwn }.Instantiate(player, sc, dc, rand);

    /// <summary>
    /// Needs a chosen reward with at least one entry. The chosen entry decides the kind, so a skill
    /// card can end as a fixed talent. The amount is drawn anew from the card's own range, after
    /// the choice, and the amount in the entry is ignored.
    /// </summary>
    RewardBlueprint Fix(RewardBlueprintRandomCard card, Reward chosen)
    {
        var entry = chosen.Contents[0];
        var amount = card.Amount.GetRandom(rand);
        return entry.Category switch
        {
            RewardCategory.Skill => new RewardBlueprintFixedSkill { SkillType = entry.GetIdAsSkillType(), Amount = amount },
            RewardCategory.Talent => new RewardBlueprintFixedTalent { TalentType = entry.GetIdAsTalentType(), Amount = amount },
            _ => new RewardBlueprintFixedPet { PetCharacterId = entry.Id, Amount = amount },
        };
    }
}
