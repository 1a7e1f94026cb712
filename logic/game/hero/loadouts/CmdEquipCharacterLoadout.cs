/*
 * Renames a loadout or puts it on. Both commands find their loadout by index through
 * LoadoutCommand, whose Validate refuses an index without one. Equipping first fills gaps in the
 * loadout from what the hero wears, then moves the Equipped flag, and last runs an embedded
 * command for each difference between loadout and hero. Listeners are told after that, with the
 * previous loadout and the new one.
 */
using MessagePack;

namespace GameLogic;

public abstract class LoadoutCommand : ClientInitiatedPlayerCommand
{
    /// <summary>
    /// Serialization keys are shared along the class hierarchy, so a subclass has to go on from 7.
    /// </summary>
    [Key(6)] public int LoadoutInstanceIdx { get; set; }

    /// <summary>
    /// Looked up anew at each access, and null for an index out of range.
    /// </summary>
    protected CharacterLoadoutInstance Loadout => Hero.Loadouts.GetInstance(LoadoutInstanceIdx);

    protected override void Validate()
    {
        if (Loadout == null) Refuse($"No CharacterLoadoutInstance found at idx: {LoadoutInstanceIdx}");
    }
}

[UnionKey(99)]
[MessagePackObject]
public class CmdRenameCharacterLoadout : LoadoutCommand
{
    [Key(7)] public string NewName { get; set; }

    protected override object InternalMutate()
    {
        var (hero, loadout) = (Hero, Loadout);
        loadout.Name = NewName;
        Announce(() => Binder.EventBus.CharacterLoadoutRenamed(hero, loadout));
        return null;
    }
}

/// <summary>Puts on all that a loadout names, by the same commands as the player would. An empty one takes what the hero wears.</summary>
[UnionKey(76)]
[MessagePackObject]
public class CmdEquipCharacterLoadout : LoadoutCommand
{
    protected override object InternalMutate()
    {
        var (hero, loadout) = (Hero, Loadout);
        // Has to be asked before Complete, which fills the slots, so that the loadout would no
        // longer look empty.
        var isNew = loadout.IsEmpty();
        Complete(hero, loadout, isNew);

        // The flag moves before anything is put on. The loadout in use mirrors the hero, so with
        // the old flag still set the embedded commands would write into the previous loadout. If
        // the loadout is already in use, its flag is cleared and set again.
        var previous = hero.Loadouts.GetEquippedInstance();
        if (previous != null) previous.Equipped = false;
        loadout.Equipped = true;

        EquipItems(loadout);
        EquipPets(loadout);
        EquipSkills(hero, loadout);
        EquipTalents(hero, loadout);
        Announce(() => Binder.EventBus.CharacterLoadoutEquipped(hero, previous, loadout, isNew));
        return null;
    }

    /// <summary>A hero never goes without an item or a skill; it may go without a pet or a talent, if the player wants that.</summary>
    void Complete(CharacterInstance hero, CharacterLoadoutInstance loadout, bool isNew)
    {
        // Fills gaps only: a slot that names an item keeps it, even if the hero wears another one
        // there.
        foreach (var slot in hero.ItemInventory.ItemSlots)
            if (loadout.GetItemSlot(slot.Uid) is { ItemInstanceUid: null } empty) empty.ItemInstanceUid = slot.ItemInstance?.Uid;
        foreach (var slot in loadout.SkillSlots)
            if (slot.SkillType == SkillType.NONE) slot.SkillType = hero.Skills.GetEquippedInstance(slot.SkillSlotIdx)?.SkillType ?? SkillType.NONE;
        // In a loadout that was not empty, a missing pet or talent is a choice and must stay
        // missing.
        if (!isNew) return;

        // Needs a pet slot at position 0, or the lookup throws.
        loadout.GetPetSlot(0).CharacterId = Player.Pets.GetEquippedInstance(0)?.CharacterId;
        foreach (var slot in UnlockedTalentSlots(hero, loadout)) slot.TalentType = hero.Talents.GetEquippedInstance(slot.TalentSlotIdx)?.TalentType ?? TalentType.NONE;
    }

    List<TalentLoadoutSlot> UnlockedTalentSlots(CharacterInstance hero, CharacterLoadoutInstance loadout)
    {
        // With two unlocked slots, those with index 0 and 1 pass. What a locked slot names is
        // kept, but neither filled in nor put on.
        var count = hero.Talents.CountUnlockedTalentSlots(Player);
        return loadout.TalentSlots.FindAll(slot => slot.TalentSlotIdx < count);
    }

    void EquipItems(CharacterLoadoutInstance loadout)
    {
        // Items that the inventory does not find, or that are worn already, are passed over. The
        // index is looked up right before its command, since the command before it may have
        // changed which items are not worn.
        foreach (var slot in loadout.ItemSlots)
            if (HeroItems.GetItemInstance(slot.ItemInstanceUid) is { } item && !HeroItems.IsItemEquipped(item))
                ExecuteEmbedded(new CmdEquipItem { ItemInstanceIdx = HeroItems.GetNonEquippedItemInstanceIndex(item) });
    }

    void EquipPets(CharacterLoadoutInstance loadout)
    {
        // Of the pet slots, those with an index above 0 are left alone.
        foreach (var slot in loadout.PetSlots.FindAll(slot => slot.PetSlotIdx <= 0))
        {
            // An empty slot means no pet, so the worn one is named without a target slot.
            // Otherwise a command runs only if the pet is found and not yet in this slot.
            if (slot.CharacterId == null)
            {
                if (Player.Pets.GetEquippedInstance(slot.PetSlotIdx) is { } worn) ExecuteEmbedded(new CmdEquipPet { PetCharacterId = worn.CharacterId });
            }
            else if (Player.Pets.GetFirstInstanceWithId(slot.CharacterId) is { } pet && pet.EquippedSlotIdx != slot.PetSlotIdx)
            {
                ExecuteEmbedded(new CmdEquipPet { PetCharacterId = pet.CharacterId, NewEquippedSlotIdx = slot.PetSlotIdx });
            }
        }
    }

    void EquipSkills(CharacterInstance hero, CharacterLoadoutInstance loadout)
    {
        // What matters is whether the skill is worn, not in which slot; the command carries no
        // slot index.
        foreach (var slot in loadout.SkillSlots)
            if (hero.Skills.GetFirstInstanceOfType(slot.SkillType) is { Equipped: false } skill) ExecuteEmbedded(new CmdEquipSkill { SkillType = skill.SkillType });
    }

    void EquipTalents(CharacterInstance hero, CharacterLoadoutInstance loadout)
    {
        foreach (var slot in UnlockedTalentSlots(hero, loadout))
        {
            // Works as for pets, but a talent equipped by an external source is not moved. A
            // talent worn in slot 0 that the loadout names in slot 1 gets a command with index 1.
            if (slot.TalentType == TalentType.NONE)
            {
                if (hero.Talents.GetEquippedInstance(slot.TalentSlotIdx) is { } worn) ExecuteEmbedded(new CmdEquipTalent { TalentType = worn.TalentType });
            }
            else if (hero.Talents.GetFirstInstanceOfType(slot.TalentType) is { } talent && !talent.IsEquippedByExternalSource() && talent.EquippedSlotIdx != slot.TalentSlotIdx)
            {
                ExecuteEmbedded(new CmdEquipTalent { TalentType = talent.TalentType, NewEquippedSlotIdx = slot.TalentSlotIdx });
            }
        }
    }
}
