/*
 * Holds the saved state of one pet and answers questions about its perks, stats and looks by
 * combining that state with the pet's template. Only the keyed properties are serialized or
 * copied; Template comes from Inject, which must run before anything that reads perks, stats or
 * cosmetics. Gated perks are addressed by their index in the template, and the same index gives
 * the level at which each one opens. The overrides at the end feed the perks that work for the pet
 * itself into the calculations of Card.
 */
using MessagePack;

namespace GameLogic;

/// <summary>The player's card of one pet. Its level opens the pet's perks one by one; some of them help the hero instead.</summary>
[MessagePackObject]
public class PetInstance : Card, INamesContent
{
    public PetInstance() { }
    public PetInstance(PetInstance another) => CopyFrom(another);

    [Key(0)] public string CharacterId { get; set; }

    /// <summary>-1 for none.</summary>
    [Key(1)] public int EquippedSlotIdx { get; set; } = -1;
    [Key(2)] public override int Level { get; set; }
    [Key(3)] public override bool Inspected { get; set; }
    [Key(4)] public override int Duplicates { get; set; }
    [Key(5)] public int ActiveCosmeticNumber { get; set; }

    /// <summary>
    /// Null until Inject has run, also on a fresh copy.
    /// </summary>
    public CharacterTemplate Template { get; private set; }

    /// <summary>
    /// Leaves Template alone, so a new copy needs its own Inject. A new keyed property has to be
    /// added here as well, or copies lose it.
    /// </summary>
    public void CopyFrom(PetInstance another)
    {
        CharacterId = another.CharacterId;
        EquippedSlotIdx = another.EquippedSlotIdx;
        Level = another.Level;
        Inspected = another.Inspected;
        Duplicates = another.Duplicates;
        ActiveCosmeticNumber = another.ActiveCosmeticNumber;
    }

    public bool IsKnown(StaticConfiguration sc, DynamicConfiguration dc) => sc.CharacterDatabase.HasEntry(CharacterId);
    /// <summary>
    /// Depends on CharacterId, so it has to run again if the id changes.
    /// </summary>
    public void Inject(StaticConfiguration sc) => Template = sc.CharacterDatabase.GetEntry(CharacterId);

    public override int GetMaxLevel() => ConfigPets.MaxLevel;
    protected override int DuplicatesForNextLevel(ConfigBalance balance) => balance.DuplicatesRequiredForPetLevelUp(Level);
    protected override int DuplicatesForMaxLevel(ConfigBalance balance) => balance.DuplicatesRequiredForPetMaxLevel(Level);

    public bool IsEquipped() => EquippedSlotIdx >= 0;
    public bool IsDisabled(DynamicConfiguration dc) => dc.Pets.IsPetDisabled(CharacterId);

    /// <summary>
    /// A perk opens on reaching its level: one with unlock level 5 is locked at 4 and open at 5.
    /// </summary>
    public bool IsGatedPerkLocked(int idx) => Level < ConfigPets.GetUnlockLevelForPerk(idx);
    /// <summary>
    /// Whether a perk serves the pet and whether it serves the hero are separate flags, so an open
    /// perk can count for both, for one or for neither.
    /// </summary>
    public bool IsGatedPerkActiveForPet(int idx) => !IsGatedPerkLocked(idx) && !Template.GatedPerksMetadata[idx].IgnorePerkForOwner;
    public bool IsGatedPerkActiveForOwningCharacter(int idx) => !IsGatedPerkLocked(idx) && Template.GatedPerksMetadata[idx].DynamicPerkForOwningCharacter;

    public int CountUnlockedGatedPerks()
    {
        var count = 0;
        for (var i = 0; i < Template.GatedPerks.Instances.Count; i++)
            if (!IsGatedPerkLocked(i)) count++;
        return count;
    }

    /// <summary>
    /// Takes the level as an argument, so it can also answer for levels that the pet has not
    /// reached. It sums all perks open at that level, whether they serve the pet or the hero.
    /// </summary>
    public int GetGatedPerksTotalModifierAtLevel(int level)
    {
        var sum = 0;
        for (var i = 0; i < Template.GatedPerks.Instances.Count; i++)
            if (ConfigPets.GetUnlockLevelForPerk(i) <= level) sum += Template.GatedPerks.Instances[i].Modifier;
        return sum;
    }

    /// <summary>
    /// Appends to the caller's list without clearing it, so perks from several sources can be
    /// gathered in one list.
    /// </summary>
    public void GetDynamicPerksForOwningCharacter(List<PerkInstance> outPerkInstances)
    {
        for (var i = 0; i < Template.GatedPerks.Instances.Count; i++)
            if (IsGatedPerkActiveForOwningCharacter(i)) outPerkInstances.Add(Template.GatedPerks.Instances[i]);
    }

    public int GetBaseDamageBonusModifierPct(DynamicConfiguration dc) => GetBaseDamageBonusModifierPct(dc, Level);
    public int GetBaseDamageBonusModifierPct(DynamicConfiguration dc, int level) => dc.Balance.PetDamageBonusPct(level);
    public double GetBaseStatDouble(BaseStatType stat) => Template.BaseStatsDouble[stat];
    public float GetBaseStatFloat(BaseStatType stat) => Template.BaseStatsFloat[stat];
    public string GetTrackingName() => Template.GetTrackingName();

    public CharacterCosmetic GetActiveCosmetic() => Template.GetCosmetic(ActiveCosmeticNumber);
    public CharacterAsset GetActiveAsset() => GetActiveCosmetic().Asset;
    public SpriteAtlasEntry GetActiveSprite() => GetActiveCosmetic().Sprite;
    public bool HasCosmetic(int number) => Template.HasCosmetic(number);

    /// <summary>
    /// Counts locked perks too, so that an index means the same perk here, in Member and in the
    /// template.
    /// </summary>
    protected override int MemberCount => Template.GatedPerks?.Instances.Count ?? 0;
    /// <summary>
    /// Null marks a perk that is locked or not meant for the pet.
    /// </summary>
    protected override ICharacterStatModifier Member(int index) => IsGatedPerkActiveForPet(index) ? Template.GatedPerks.Instances[index] : null;

    /// <summary>
    /// Adds the charges beyond the first to those from the base class: 3 base charges give 2 extra,
    /// while 1 or 0 give none, as Max stops the result at 0.
    /// </summary>
    public override int GetSkillExtraCharges(SkillType skillType) =>
        Math.Max(ConfigSkills.GetDefaultSharedData(skillType).BaseCharges - 1, 0) + base.GetSkillExtraCharges(skillType);
}
