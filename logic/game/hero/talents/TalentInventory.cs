/*
 * Holds the hero's talent cards and joins them into one group of stat modifiers, with each card as
 * a member that decides by its own state whether it adds anything. Slots are not stored here: a
 * slot is filled when some card carries its index, while the number of slots and their unlock
 * ranks come from ConfigTalents. Lookups by type give the first match or null. Inject must run
 * after loading or copying, before anything reads a card's template.
 */
using MessagePack;

namespace GameLogic;

/// <summary>The hero's talent cards, one for each talent.</summary>
[MessagePackObject]
public class TalentInventory : StatModifierGroup
{
    public TalentInventory() { }
    public TalentInventory(TalentInventory another, bool onlyEquipped) => CopyFrom(another, onlyEquipped);

    [Key(0)] public List<TalentInstance> Instances { get; set; } = [];

    /// <summary>
    /// Replaces the list with new cards, so later changes to either inventory do not reach the
    /// other. Lent cards pass the onlyEquipped filter too.
    /// </summary>
    public void CopyFrom(TalentInventory another, bool onlyEquipped) =>
        Instances = [.. another.Instances.Where(card => !onlyEquipped || card.IsEquipped()).Select(card => new TalentInstance(card))];

    public void Inject(DynamicConfiguration dc)
    {
        foreach (var card in Instances) card.Inject(dc);
    }

    protected override int MemberCount => Instances.Count;
    protected override ICharacterStatModifier Member(int index) => Instances[index];

    /// <summary>
    /// Lent cards take up no slot and are counted apart.
    /// </summary>
    public int CountEquippedByNonExternalSource() => Instances.Count(card => card.IsEquippedByNonExternalSource());
    public int CountEquippedByExternalSource() => Instances.Count(card => card.IsEquippedByExternalSource());

    /// <summary>
    /// Sums levels, not cards: equipped cards of levels 3 and 5 give 8.
    /// </summary>
    public int CountEquippedTalentRanks()
    {
        var sum = 0;
        foreach (var card in Instances)
            if (card.IsEquipped()) sum += card.Level;
        return sum;
    }

    public int CountTalentSlots() => ConfigTalents.TalentSlotUnlockRanks.Count;
    /// <summary>
    /// With unlock ranks of 1, 5 and 10, a player of rank 5 has 2 slots.
    /// </summary>
    public int CountUnlockedTalentSlots(Player player) => ConfigTalents.TalentSlotUnlockRanks.Count(rank => player.Rank >= rank);
    /// <summary>
    /// Never below 0, even if more slots are filled than the rank allows.
    /// </summary>
    public int CountFreeTalentSlots(Player player) => Math.Max(CountUnlockedTalentSlots(player) - CountEquippedByNonExternalSource(), 0);
    /// <summary>
    /// Gives -1 for an index outside the table.
    /// </summary>
    public int GetUnlockRank(int talentSlotIdx) => talentSlotIdx >= 0 && talentSlotIdx < CountTalentSlots() ? ConfigTalents.TalentSlotUnlockRanks[talentSlotIdx] : -1;

    /// <summary>
    /// Goes through the whole table, locked slots included, and gives -1 when all are filled.
    /// </summary>
    public int GetFirstFreeTalentSlot()
    {
        for (var slot = 0; slot < CountTalentSlots(); slot++)
            if (GetEquippedInstance(slot) == null) return slot;
        return -1;
    }

    /// <summary>
    /// Ask only for real slots: -1 would find the first card that stands in none.
    /// </summary>
    public TalentInstance? GetEquippedInstance(int slotIdx) => Instances.Find(card => card.EquippedSlotIdx == slotIdx);
    public int CountUnlockedTalents(int minLevel) => Instances.Count(card => card.IsUnlocked() && card.Level >= minLevel);
    /// <summary>
    /// Reads the template, so the cards must be injected.
    /// </summary>
    public int CountUnlockedTalents(TalentCategoryType category) => Instances.Count(card => card.IsUnlocked() && card.Template.Category == category);
    public int CountNotifiers(DynamicConfiguration dc) => Card.CountNotifiers(Instances, dc);
    /// <summary>
    /// Looks only at cards in the list, so an empty list gives true.
    /// </summary>
    public bool HasAllTalentsUnlockedAndMaxedOut() => Instances.TrueForAll(card => card.IsUnlocked() && card.IsAtMaxLevel());

    public TalentInstance? GetFirstInstanceOfType(TalentType talentType) => Instances.Find(card => card.TalentType == talentType);
    public bool HasInstanceOfType(TalentType talentType) => GetFirstInstanceOfType(talentType) != null;
    public bool HasTalentTypeMaxedOut(TalentType talentType) => GetFirstInstanceOfType(talentType)?.IsAtMaxLevel() ?? false;
    /// <summary>
    /// NONE counts as equipped, so asking for no talent is always met. A missing card counts as not
    /// equipped.
    /// </summary>
    public bool IsTalentTypeEquipped(TalentType talentType) => talentType == TalentType.NONE || (GetFirstInstanceOfType(talentType)?.IsEquipped() ?? false);
    public bool IsTalentTypeUnlocked(TalentType talentType) => talentType == TalentType.NONE || (GetFirstInstanceOfType(talentType)?.IsUnlocked() ?? false);

    /// <summary>
    /// The element comes from each card's template, so Inject has to come first.
    /// </summary>
    public TalentType GetRandomBalancedTalentType(
        DynamicConfiguration dc, IRandom rand, PreferredCardOwnershipType ownershipPreference, HashSet<TalentType> excludeTalentTypes,
        ElementType? elementTypePreference, bool preferredElementTypeIsHardRequirement) =>
        new CardChoice<TalentInstance, TalentType>(Instances, card => card.TalentType, card => card.Template.GetElement(), dc, rand)
            .PickBalanced(ownershipPreference, excludeTalentTypes, elementTypePreference, preferredElementTypeIsHardRequirement);
}
