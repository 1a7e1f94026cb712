/*
 * Holds the hero's skill cards in one list and answers questions about them by walking it. As a
 * StatModifierGroup it passes its cards on as members, and each card in turn passes on its
 * unlocked perks. Queries that touch an element, the charge gauge or the vanguard flag read the
 * Config of a card, so Inject has to run after loading or copying.
 */
using MessagePack;

namespace GameLogic;

/// <summary>The hero's skill cards, one for each skill. Each slot holds at most one equipped card.</summary>
[MessagePackObject]
public class SkillInventory : StatModifierGroup
{
    public SkillInventory() { }
    public SkillInventory(SkillInventory another, bool onlyEquipped) => CopyFrom(another, onlyEquipped);

    [Key(0)] public List<SkillInstance> Instances { get; set; } = [];

    /// <summary>
    /// Replaces the list with new cards, so later changes to a copied card don't reach the source.
    /// The copies have no Config until Inject is called.
    /// </summary>
    public void CopyFrom(SkillInventory another, bool onlyEquipped) =>
        Instances = [.. another.Instances.Where(card => !onlyEquipped || card.Equipped).Select(card => new SkillInstance(card))];

    public void Inject()
    {
        foreach (var card in Instances) card.Inject();
    }

    protected override int MemberCount => Instances.Count;
    /// <summary>
    /// Unequipped cards are members too, but they report no members of their own.
    /// </summary>
    protected override ICharacterStatModifier Member(int index) => Instances[index];

    public int CountNotifiers(DynamicConfiguration dc) => Card.CountNotifiers(Instances, dc);
    public int CountUnlockedSkills(int minLevel) => Instances.Count(card => card.IsUnlocked() && card.Level >= minLevel);
    public int CountUnlockedSkills(ElementType elementType) => Instances.Count(card => card.IsUnlocked() && card.Config.Element == elementType);
    /// <summary>
    /// True for an empty list as well. It looks at the cards in the list, not at the skills that
    /// the configuration knows.
    /// </summary>
    public bool HasAllSkillsUnlockedAndMaxedOut() => Instances.TrueForAll(card => card.IsUnlocked() && card.IsAtMaxLevel());

    public int CountEquippedOfElement(ElementType element)
    {
        var count = 0;
        foreach (var card in Instances)
            if (card.Equipped && card.Config.Element == element) count++;
        return count;
    }

    public int CountEquippedSkillRanks()
    {
        var sum = 0;
        foreach (var card in Instances)
            if (card.Equipped) sum += card.Level;
        return sum;
    }

    /// <summary>
    /// Appends to outList without clearing it, so the caller decides whether results pile up.
    /// </summary>
    public void GetAllInstances(int slot, ElementType elementType, List<SkillInstance> outList)
    {
        foreach (var card in Instances)
            if (card.Config.Element == elementType && card.GetSlot() == slot) outList.Add(card);
    }

    /// <summary>
    /// Gives null for NONE without a search, and also when the hero has no card of the type. The
    /// queries by skill type below build on it and turn that null into false.
    /// </summary>
    public SkillInstance? GetFirstInstanceOfType(SkillType skillType)
    {
        if (skillType == SkillType.NONE) return null;

        foreach (var card in Instances)
            if (card.SkillType == skillType) return card;
        return null;
    }

    /// <summary>
    /// Returns the first match in list order, which is unambiguous as long as a slot has one
    /// equipped card.
    /// </summary>
    public SkillInstance? GetEquippedInstance(int slot)
    {
        foreach (var card in Instances)
            if (card.Equipped && card.GetSlot() == slot) return card;
        return null;
    }

    public SkillType GetFirstEquippedSkillUsingChargeGauge()
    {
        foreach (var card in Instances)
            if (card.Equipped && card.Config.UsesChargeGauge) return card.SkillType;
        return SkillType.NONE;
    }

    /// <summary>
    /// Looks at all cards in list order, whether they are equipped or not.
    /// </summary>
    public SkillInstance? GetFirstVanguardableSkillInstance()
    {
        foreach (var card in Instances)
            if (card != null && card.Config.IsVanguardable) return card;
        return null;
    }

    /// <summary>
    /// Unlike GetEquippedInstance, this finds every match, which lets CmdEquipSkill clear the whole
    /// slot. The result is a new list.
    /// </summary>
    public List<SkillInstance> GetEquippedInstances(int slot) => Instances.FindAll(card => card.Equipped && card.GetSlot() == slot);
    public bool IsSlotOccupied(int slot) => GetEquippedInstance(slot) != null;
    public int GetIndexForInstance(SkillInstance card) => Instances.IndexOf(card);
    /// <summary>
    /// An index out of range gives null instead of an exception, and so does the -1 that
    /// GetIndexForInstance returns for an unknown card.
    /// </summary>
    public SkillInstance? GetInstance(int idx) => idx >= 0 && idx < Instances.Count ? Instances[idx] : null;

    public bool HasSkillType(SkillType skillType) => GetFirstInstanceOfType(skillType) != null;
    public bool HasSkillTypeMaxedOut(SkillType skillType) => GetFirstInstanceOfType(skillType)?.IsAtMaxLevel() ?? false;
    public bool IsSkillTypeEquipped(SkillType skillType) => GetFirstInstanceOfType(skillType)?.Equipped ?? false;
    /// <summary>
    /// NONE counts as unlocked, since an empty choice needs no card.
    /// </summary>
    public bool IsSkillTypeUnlocked(SkillType skillType) => skillType == SkillType.NONE || (GetFirstInstanceOfType(skillType)?.IsUnlocked() ?? false);

    /// <summary>The element of all equipped skills, if it is one and the same.</summary>
    public ElementType? TryGetSingleEquippedElement()
    {
        ElementType? element = null;
        for (var slot = 0; slot < ConfigSkills.Instance.MaxSkillSlotsCount; slot++)
        {
            // Empty slots are skipped and don't spoil a match.
            if (GetEquippedInstance(slot) is not { } card) continue;

            // The first card found sets the element and each later one has to agree. Fire, empty,
            // Fire gives Fire; Fire, Frost gives null. With nothing equipped the result is null
            // too.
            element ??= card.Config.Element;
            if (card.Config.Element != element) return null;
        }
        return element;
    }

    public SkillType GetRandomBalancedSkillType(
        DynamicConfiguration dc, IRandom rand, PreferredCardOwnershipType ownershipPreference, HashSet<SkillType> excludeSkillTypes,
        ElementType? elementTypePreference, bool preferredElementTypeIsHardRequirement) =>
        new CardChoice<SkillInstance, SkillType>(Instances, card => card.SkillType, card => card.Config.Element, dc, rand)
            .PickBalanced(ownershipPreference, excludeSkillTypes, elementTypePreference, preferredElementTypeIsHardRequirement);
}
