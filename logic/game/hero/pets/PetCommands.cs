/*
 * Changes the player's pets through commands that work in two steps: Validate refuses bad input,
 * then InternalMutate applies the change and announces or tracks it. Commands about one pet derive
 * from PetCommand, which finds the card by its id. Unlocking a cosmetic does not, since it starts
 * from a cosmetic id and the player may hold no card of that pet. Validate has to come first,
 * because InternalMutate uses Pet without a null check.
 */
using MessagePack;

namespace GameLogic;

public abstract class PetCommand : ClientInitiatedPlayerCommand
{
    [Key(6)] public string PetCharacterId { get; set; }

    /// <summary>
    /// Searched anew at each read, and null when no card has this id.
    /// </summary>
    protected PetInstance Pet => Player.Pets.GetFirstInstanceWithId(PetCharacterId);

    protected override void Validate()
    {
        if (Pet == null) Refuse($"No PetInstance found: {PetCharacterId}");
    }
}

/// <summary>Takes a pet along, or sends it home with -1.</summary>
[UnionKey(78)]
[MessagePackObject]
public class CmdEquipPet : PetCommand
{
    [Key(7)] public int NewEquippedSlotIdx { get; set; } = -1;

    protected override void Validate()
    {
        // Has to come first, because the checks below dereference Pet.
        base.Validate();
        // CountSlots gives 1, so only -1 and 0 pass.
        if (NewEquippedSlotIdx < -1 || NewEquippedSlotIdx >= Player.Pets.CountSlots()) Refuse($"Invalid slot idx: {NewEquippedSlotIdx}");
        if (Pet.IsLocked()) Refuse($"Pet is not unlocked: {PetCharacterId}");
    }

    protected override object InternalMutate()
    {
        var pet = Pet;
        // Kept because the pet's slot is overwritten below, while taking it off must still know
        // which loadout slot to empty.
        var previousSlot = pet.EquippedSlotIdx;
        // Frees the wanted slot so that no two pets share it. For -1 this changes nothing, as it
        // only rewrites -1 on pets without a slot.
        foreach (var other in Player.Pets.Instances)
            if (other.EquippedSlotIdx == NewEquippedSlotIdx) other.EquippedSlotIdx = -1;
        pet.EquippedSlotIdx = NewEquippedSlotIdx;

        // The equipped loadout, if there is one, follows the change: a real slot gets the pet's
        // id, and -1 empties the slot that the pet has left.
        if (Hero.Loadouts.GetEquippedInstance() is { } loadout)
        {
            if (NewEquippedSlotIdx != -1) loadout.GetPetSlot(NewEquippedSlotIdx).CharacterId = PetCharacterId;
            else if (previousSlot != -1) loadout.GetPetSlot(previousSlot).CharacterId = null;
        }

        var known = Hero.HeroStats.EquippedPetIds;
        // Must be worked out before the id is added below. Sending a pet home never counts as
        // first.
        var isFirst = NewEquippedSlotIdx != -1 && !known.Contains(PetCharacterId);
        if (isFirst) known.Add(PetCharacterId);
        Announce(() => Binder.EventBus.PetEquipped(pet, isFirst));
        return null;
    }
}

[UnionKey(79)]
[MessagePackObject]
public class CmdLevelUpPet : PetCommand
{
    /// <summary>
    /// Replaces the base check instead of extending it, so RequireLevelUp receives null when no
    /// card has the id.
    /// </summary>
    protected override void Validate() => RequireLevelUp(Pet, PetCharacterId);

    protected override object InternalMutate()
    {
        var pet = Pet;
        pet.LevelUp(Dc);
        Announce(() => Binder.EventBus.PetLevelUpped(pet));
        return null;
    }
}

[UnionKey(77)]
[MessagePackObject]
public class CmdInspectPet : PetCommand
{
    protected override object InternalMutate()
    {
        var pet = Pet;
        pet.Inspected = true;
        Announce(() => Binder.EventBus.PetInspected(pet));
        return null;
    }
}

[UnionKey(85)]
[MessagePackObject]
public class CmdChangePetCosmetic : PetCommand
{
    [Key(7)] public int CosmeticNumber { get; set; }

    protected override void Validate()
    {
        base.Validate();
        if (!Pet.HasCosmetic(CosmeticNumber)) Refuse($"Pet doesn't have cosmetic: {PetCharacterId} / {CosmeticNumber}");

        // Unlocked looks are stored by id, not by number, so the id is built from pet and number
        // first.
        var id = CharacterCosmetic.CreateCharacterCosmeticId(PetCharacterId, CosmeticNumber);
        if (!Player.Pets.IsCosmeticUnlocked(id)) Refuse($"Pet cosmetic not unlocked: {id}");
    }

    protected override object InternalMutate()
    {
        var pet = Pet;
        pet.ActiveCosmeticNumber = CosmeticNumber;
        Track(() => TrackingEvent.CreateEquipPetCosmetic(pet.Template, CosmeticNumber));
        Announce(() => Binder.EventBus.PetCosmeticChanged(pet));
        return null;
    }
}

[UnionKey(86)]
[MessagePackObject]
public class CmdUnlockPetCosmetic : ClientInitiatedPlayerCommand
{
    [Key(6)] public string CosmeticId { get; set; }
    [Key(7)] public string Source { get; set; }

    protected override void Validate()
    {
        // Default looks count as unlocked, so they are refused here too and stay out of the set
        // below.
        if (Player.Pets.IsCosmeticUnlocked(CosmeticId)) Refuse($"Pet cosmetic already unlocked: {CosmeticId}");
    }

    protected override object InternalMutate()
    {
        Player.Pets.UnlockedNonDefaultCosmetics.Add(CosmeticId);
        // Gives null instead of an event when the database finds no such look. The last argument
        // is false both for a locked pet and for one without a card.
        Track(() => Sc.CharacterDatabase.GetCosmetic(CosmeticId) is { } look ? TrackingEvent.CreateReceivePetCosmetic(Source, look.Character, look.CosmeticNumber, Player.Pets.GetFirstInstanceWithId(look.Character.Id)?.IsUnlocked() == true) : null);
        return null;
    }
}
