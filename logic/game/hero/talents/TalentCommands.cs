/*
 * Changes one talent card of the hero: its slot or lender, its level, or its inspected mark.
 * Validate checks the command against the hero's TalentInventory, and InternalMutate then finds
 * the card by type and uses it without a null check, so it relies on that check having passed. The
 * equipped loadout is kept in step with the slots.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Puts a talent into a slot, takes it off with -1, or notes what else lends it to the hero.</summary>
[UnionKey(23)]
[MessagePackObject]
public class CmdEquipTalent : ClientInitiatedPlayerCommand
{
    [Key(6)] public TalentType TalentType { get; set; }
    [Key(7)] public int NewEquippedSlotIdx { get; set; } = -1;
    [Key(8)] public string NewExternalEquipSourceId { get; set; }

    protected override void Validate()
    {
        if (!Hero.Talents.HasInstanceOfType(TalentType)) Refuse($"No TalentInstance found: {TalentType}");
        if (NewEquippedSlotIdx < -1 || NewEquippedSlotIdx >= Hero.Talents.CountTalentSlots()) Refuse($"Invalid slot idx: {NewEquippedSlotIdx}");
        // Compares an index with a count, so slots must open from the front. With 2 unlocked, 0
        // and 1 pass and 2 is refused; -1 passes.
        if (NewEquippedSlotIdx >= Hero.Talents.CountUnlockedTalentSlots(Player)) Refuse($"Talent slot not unlocked: {NewEquippedSlotIdx}");
    }

    protected override object InternalMutate()
    {
        var talent = Hero.Talents.GetFirstInstanceOfType(TalentType);
        // Must be read before the loop, which may clear this very card, and before the slot is
        // overwritten.
        var previousSlot = talent.EquippedSlotIdx;
        // A slot holds one card, so whatever stands there goes to -1 first. For -1 itself this
        // changes nothing.
        foreach (var other in Hero.Talents.Instances)
            if (other.EquippedSlotIdx == NewEquippedSlotIdx) other.EquippedSlotIdx = -1;

        var isLent = !string.IsNullOrEmpty(NewExternalEquipSourceId);
        // A lender wins over a slot: with a source id the card gets slot -1. Without one, any
        // earlier lender is forgotten.
        talent.EquippedSlotIdx = isLent ? -1 : NewEquippedSlotIdx;
        talent.ExternalEquipSourceId = isLent ? NewExternalEquipSourceId : null;

        if (Hero.Loadouts.GetEquippedInstance() is { } loadout)
        {
            // Taking a card out of slot 2 sets slot 2 of the loadout to NONE. A card that had no
            // slot leaves nothing to clear.
            if (NewEquippedSlotIdx != -1) loadout.GetTalentSlot(NewEquippedSlotIdx).TalentType = TalentType;
            else if (previousSlot != -1) loadout.GetTalentSlot(previousSlot).TalentType = TalentType.NONE;
        }
        Announce(() => Binder.EventBus.TalentEquipped(talent));
        return null;
    }
}

[UnionKey(10)]
[MessagePackObject]
public class CmdLevelUpTalent : ClientInitiatedPlayerCommand
{
    [Key(6)] public TalentType TalentType { get; set; }

    /// <summary>
    /// The lookup gives null for a card the hero lacks, so RequireLevelUp is handed the type as
    /// well.
    /// </summary>
    protected override void Validate() => RequireLevelUp(Hero.Talents.GetFirstInstanceOfType(TalentType), TalentType);

    protected override object InternalMutate()
    {
        var talent = Hero.Talents.GetFirstInstanceOfType(TalentType);
        talent.LevelUp(Dc);
        Announce(() => Binder.EventBus.TalentLevelUpped(talent));
        return null;
    }
}

[UnionKey(26)]
[MessagePackObject]
public class CmdInspectTalent : ClientInitiatedPlayerCommand
{
    [Key(6)] public TalentType TalentType { get; set; }

    protected override void Validate()
    {
        if (!Hero.Talents.HasInstanceOfType(TalentType)) Refuse($"No TalentInstance found: {TalentType}");
    }

    protected override object InternalMutate()
    {
        var talent = Hero.Talents.GetFirstInstanceOfType(TalentType);
        talent.Inspected = true;
        Announce(() => Binder.EventBus.TalentInspected(talent));
        return null;
    }
}
