/*
 * Answers whether a pet or cosmetic is available by looking its id up in two dictionaries, which
 * start with entries that are all enabled.
 */
using MessagePack;

namespace App;

/// <summary>Which pets and pet cosmetics are in the game.</summary>
[MessagePackObject]
public class ConfigPetsDynamic
{
    [Key(0)] public Dictionary<string, PetConfig> Pets { get; set; } =
        PetCharacterId.IdToNumberMap.Keys.ToDictionary(id => id, _ => new PetConfig { Enabled = true });

    /// <summary>
    /// Ids are listed by hand, unlike the pets, so a new cosmetic must be added here to be enabled
    /// by default.
    /// </summary>
    [Key(1)] public Dictionary<string, PetCosmeticConfig> PetCosmetics { get; set; } = new[]
    {
        "Pet001_1", "Pet002_1", "Pet005_1", "Pet006_1", "Pet008_1", "Pet009_1", "Pet010_1", "Pet012_1",
        "Pet013_1", "Pet004_1", "Pet003_1", "Pet011_1", "Pet011_2", "Pet007_1", "Pet005_2",
    }.ToDictionary(id => id, _ => new PetCosmeticConfig { Enabled = true, IncludedInRandomPool = true });

    /// <summary>
    /// An unknown id counts as disabled.
    /// </summary>
    public bool IsPetDisabled(string petCharacterId) => !Pets.TryGetValue(petCharacterId, out var pet) || !pet.Enabled;
    /// <summary>
    /// Checks the known ids, not the dictionary's entries.
    /// </summary>
    public bool AllPetsDisabled() => PetCharacterId.IdToNumberMap.Keys.All(IsPetDisabled);
    public bool IsPetCosmeticDisabled(string petCosmeticId) => !PetCosmetics.TryGetValue(petCosmeticId, out var cosmetic) || !cosmetic.Enabled;
    /// <summary>
    /// Does not look at Enabled.
    /// </summary>
    public bool IsPetCosmeticIncludedInRandomPool(string petCosmeticId) =>
        PetCosmetics.TryGetValue(petCosmeticId, out var cosmetic) && cosmetic.IncludedInRandomPool;
}
