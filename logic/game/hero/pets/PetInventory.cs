/*
 * Keeps the player's pet cards and unlocked looks, looks pets up by id or slot, and picks random
 * pets and cosmetics for callers. Inject has to run after loading or copying: it stores the
 * character database that the cosmetic checks need and passes the configuration on to each card.
 * Searches go through the list in order and return the first match, or null. Random picks leave
 * out disabled pets before anything else is weighed.
 */
using MessagePack;

namespace GameLogic;

/// <summary>The player's pets, one card for each, and the looks found for them. One pet goes along.</summary>
[MessagePackObject]
public class PetInventory
{
    public PetInventory() { }
    public PetInventory(PetInventory another, bool onlyEquipped) => CopyFrom(another, onlyEquipped);

    [Key(0)] public List<PetInstance> Instances { get; set; } = [];
    [Key(1)] public HashSet<string> UnlockedNonDefaultCosmetics { get; set; } = [];

    public CharacterDatabase CharacterDatabase { get; private set; }

    /// <summary>
    /// Makes new cards, so changes to the copy's pets do not reach the source. The copies have no
    /// template until Inject runs.
    /// </summary>
    public void CopyFrom(PetInventory another, bool onlyEquipped)
    {
        // Equipped means slot 0 here, the only index that CountSlots allows.
        Instances = [.. another.Instances.Where(pet => !onlyEquipped || pet.EquippedSlotIdx == 0).Select(pet => new PetInstance(pet))];
        // A copy of the equipped pet alone leaves the set of looks as it was, which is empty in a
        // new inventory.
        if (!onlyEquipped) UnlockedNonDefaultCosmetics = [.. another.UnlockedNonDefaultCosmetics];
    }

    public void Inject(StaticConfiguration sc)
    {
        CharacterDatabase = sc.CharacterDatabase;
        foreach (var pet in Instances) pet.Inject(sc);
    }

    /// <summary>
    /// The upper bound for slot indexes when CmdEquipPet is validated.
    /// </summary>
    public int CountSlots() => 1;

    /// <summary>
    /// Asking for -1 returns the first pet that is not equipped, not null.
    /// </summary>
    public PetInstance? GetEquippedInstance(int slotIdx)
    {
        foreach (var pet in Instances)
            if (pet.EquippedSlotIdx == slotIdx) return pet;
        return null;
    }

    public int CountNotifiers(DynamicConfiguration dc) => Card.CountNotifiers(Instances, dc);
    public int CountUnlockedPets(int minLevel) => Instances.Count(pet => pet.IsUnlocked() && pet.Level >= minLevel);
    public PetInstance? GetFirstInstanceWithId(string petCharacterId) => Instances.Find(pet => pet.CharacterId == petCharacterId);
    public bool HasInstanceWithId(string petCharacterId) => GetFirstInstanceWithId(petCharacterId) != null;
    /// <summary>
    /// A pet without a card counts as not maxed out.
    /// </summary>
    public bool HasPetMaxedOut(string petId) => GetFirstInstanceWithId(petId)?.IsAtMaxLevel() ?? false;
    /// <summary>
    /// No id at all counts as unlocked, so a choice of no pet passes this check; an id without a
    /// card does not.
    /// </summary>
    public bool IsPetUnlocked(string petId) => string.IsNullOrEmpty(petId) || (GetFirstInstanceWithId(petId)?.IsUnlocked() ?? false);
    public bool IsPetEquipped(string petId) => string.IsNullOrEmpty(petId) || (GetFirstInstanceWithId(petId)?.IsEquipped() ?? false);
    /// <summary>
    /// Disabled pets cannot spoil the result, and an empty list gives true.
    /// </summary>
    public bool HasAllPetsUnlockedAndMaxedOut(DynamicConfiguration dc) =>
        Instances.TrueForAll(pet => pet.IsDisabled(dc) || pet.IsUnlocked() && pet.IsAtMaxLevel());

    public string GetRandomBalancedPet(
        DynamicConfiguration dc, IRandom rand, PreferredCardOwnershipType ownershipPreference, HashSet<string> excludePets,
        ElementType? elementTypePreference, bool preferredElementTypeIsHardRequirement) =>
        new CardChoice<PetInstance, string>(Instances.Where(pet => !pet.IsDisabled(dc)), pet => pet.CharacterId, pet => pet.Template.Element, dc, rand)
            .PickBalanced(ownershipPreference, excludePets, elementTypePreference, preferredElementTypeIsHardRequirement);

    /// <summary>
    /// Needs Inject to have run, since default looks are known only to the database and are not
    /// stored in the set.
    /// </summary>
    public bool IsCosmeticUnlocked(string id) => CharacterDatabase.DefaultCharacterCosmetics.Contains(id) || UnlockedNonDefaultCosmetics.Contains(id);
    public string GetRandomPetCosmetic(DynamicConfiguration dc, IRandom rand) => PickCosmetic(dc, rand, _ => true);
    public string GetRandomLockedPetCosmetic(DynamicConfiguration dc, IRandom rand) => PickCosmetic(dc, rand, cosmetic => !IsCosmeticUnlocked(cosmetic.Id));

    /// <summary>A new look while there is any, else one that the player has.</summary>
    public string GetRandomBalancedPetCosmetic(DynamicConfiguration dc, IRandom rand) => GetRandomLockedPetCosmetic(dc, rand) ?? GetRandomPetCosmetic(dc, rand);

    /// <summary>
    /// Returns the id of a random look that passes all filters, or null when nothing is picked;
    /// GetRandomBalancedPetCosmetic relies on that null to fall back to looks already owned.
    /// </summary>
    string PickCosmetic(DynamicConfiguration dc, IRandom rand, Func<CharacterCosmetic, bool> isWanted)
    {
        // Default looks are left out, so even the pick without a further condition cannot return
        // one.
        var candidates = Instances.Where(pet => !pet.IsDisabled(dc)).SelectMany(pet => pet.Template.AllCosmetics)
            .Where(look => !look.IsDefaultCosmetic && !look.IsDisabled(dc) && look.IsIncludedInRandomPool(dc) && isWanted(look)).ToList();
        return LangUtil.TryGetRandomValueFromList(candidates, rand)?.Id;
    }
}
