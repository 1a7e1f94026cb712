/*
 * Keeps a list of perks and hands them to StatModifierGroup one by one through MemberCount and
 * Member. Two callbacks of the owner decide by index which perks are switched off. HasPerk,
 * GetFirstSetPerk and TryGetInstance read the list directly and so find switched-off perks, too.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Perks in their order. The owner may switch single ones off: they stay in the list, but count for nothing.</summary>
[MessagePackObject]
public class PerkInventory : StatModifierGroup
{
    public delegate bool PerkLockedCheckCallback(int perkInstanceIdx);

    [Key(0)] public List<PerkInstance> Instances { get; set; } = [];

    /// <summary>
    /// Neither callback is serialized or copied, so the owner must set them again after loading or
    /// copying; until then no perk is off.
    /// </summary>
    [IgnoreMember] public PerkLockedCheckCallback PerkLockedCheck { get; set; }
    [IgnoreMember] public PerkLockedCheckCallback AncientPerkLockedCheck { get; set; }

    public PerkInventory() { }
    /// <summary>
    /// Copies the perks themselves, so that changing one does not touch the prototype.
    /// </summary>
    public PerkInventory(PerkInventory prototype) => Instances = prototype.Instances.ConvertAll(perk => new PerkInstance(perk));

    protected override int MemberCount => Instances.Count;
    /// <summary>
    /// A switched-off perk yields null instead of being left out, which keeps the index the same
    /// for the group, the list and the callbacks.
    /// </summary>
    protected override ICharacterStatModifier Member(int index) => IsPerkLocked(index) || IsAncientPerkDisabled(index) ? null : Instances[index];

    public int CountInstances() => Instances.Count;

    public bool HasPerk(PerkType perkType)
    {
        foreach (var perk in Instances)
            if (perk.Type == perkType) return true;
        return false;
    }

    public PerkType GetFirstSetPerk()
    {
        foreach (var perk in Instances)
            if (perk.GetConfig().IsSetPerk) return perk.Type;
        return PerkType.NONE;
    }

    public bool HasSetPerk() => GetFirstSetPerk() != PerkType.NONE;
    public PerkInstance? TryGetInstance(int idx) => idx >= 0 && idx < Instances.Count ? Instances[idx] : null;
    /// <summary>
    /// Asks the owner alone; the perk's own IsLocked is not read.
    /// </summary>
    public bool IsPerkLocked(int idx) => PerkLockedCheck != null && PerkLockedCheck(idx);
    public bool IsAncientPerkDisabled(int idx) => AncientPerkLockedCheck != null && AncientPerkLockedCheck(idx);
}
