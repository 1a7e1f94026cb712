/*
 * Brings one hero into line with its template and the current tables. InitializeHero creates
 * missing parts, injects them, and then settles items, skills, talents and boosts before the
 * loadouts. That order matters, because loadouts refer to slots and items by Uid and the one in
 * use is overwritten with what the hero wears at the end. Instances that the template still names
 * keep their progress; the others are removed, and missing ones are added from the prototypes.
 */
namespace GameLogic;

/// <summary>What a hero needs to have.</summary>
partial class CmdInitializePlayer
{
    void InitializeHero(CharacterInstance hero)
    {
        // Older saves may lack these parts; they must exist before Inject and the steps below use
        // them.
        hero.HeroStats ??= new();
        hero.ItemInventory ??= new();
        hero.Skills ??= new();
        hero.Talents ??= new();
        hero.Boosts ??= new();
        hero.CustomizationData ??= new();
        hero.Loadouts ??= new();
        hero.Inject(Sc, Dc);
        InitializeItems(hero);
        InitializeSkills(hero);
        InitializeTalents(hero);
        InitializeBoosts(hero);
        InitializeLoadouts(hero);
    }

    void InitializeItems(CharacterInstance hero)
    {
        var items = hero.ItemInventory;
        // Slots are settled before the items are gathered, so an item from a surplus slot already
        // lies in ItemInstances by then.
        foreach (var type in Enum.GetValues<ItemType>().Where(type => type != ItemType.UNSPECIFIED).Order()) KeepOneSlot(items, type);

        var all = new List<ItemInstance>();
        items.GetAllItemInstances(all);
        // Existing ids are kept, since loadouts point to items and slots by them.
        foreach (var item in all) item.Uid ??= Player.NewUid();
        foreach (var slot in items.ItemSlots) slot.Uid ??= Player.NewUid();
        foreach (var item in all) EnforceItemLegality(item, Player, Dc, m_random);
        foreach (var item in all)
        {
            hero.HeroStats.EncounterItem(item, Dc);
            if (!items.ItemCollections.TryGetValue(item.ItemCollection, out var collection)) items.ItemCollections[item.ItemCollection] = collection = new();
            // Seeds the count from what the hero holds now, but only where none is recorded: two
            // held items without a record give 2, while a recorded 5 stays 5.
            collection.NumItemsCollected.TryAdd(item.ItemId, items.CountItems(item.ItemId));
        }
        foreach (var slot in items.ItemSlots) FillSlot(items, slot);
    }

    /// <summary>
    /// Removes from the end, so the first slot of the type survives. Of three slots the last two
    /// go, and what they held moves to the unequipped items instead of being lost.
    /// </summary>
    static void KeepOneSlot(ItemInventory items, ItemType type)
    {
        while (items.CountItemSlots(type) > 1)
        {
            var surplus = items.ItemSlots.FindLast(slot => slot.CompatibleItemType == type);
            items.ItemSlots.Remove(surplus);
            if (surplus.ItemInstance != null) items.ItemInstances.Add(surplus.ItemInstance);
        }
        if (!items.HasCompatibleSlotForItemType(type)) items.ItemSlots.Add(new() { CompatibleItemType = type });
    }

    /// <summary>A hero wears something everywhere: if need be, what it began with.</summary>
    void FillSlot(ItemInventory items, ItemSlot slot)
    {
        // An empty slot yields null here, not true, and passes on to the search below. A disabled
        // item stays the hero's, only unequipped, and the search will not pick it again because it
        // skips disabled items.
        if (slot.ItemInstance?.IsDisabled(Dc) == true)
        {
            items.ItemInstances.Add(slot.ItemInstance);
            slot.ItemInstance = null;
        }
        if (slot.ItemInstance != null) return;

        var item = items.GetFirstNonEquippedNonDisabledInstanceOfType(slot.CompatibleItemType, Dc);
        if (item != null)
        {
            // An equipped item is held by its slot alone; left in this list, it would exist twice.
            items.ItemInstances.Remove(item);
        }
        else if (PlayerFactory.GetStartItem(slot.CompatibleItemType) is { } first)
        {
            // A new instance with its own Uid, injected here because the hero's Inject has already
            // run. If the type has no start item either, the slot stays empty.
            item = new(first) { Uid = Player.NewUid() };
            item.Inject(Sc, Dc);
        }
        slot.ItemInstance = item;
    }

    void InitializeSkills(CharacterInstance hero)
    {
        hero.Skills.Instances.RemoveAll(skill => !hero.Template.HasSkillPrototype(skill.SkillType));
        foreach (var prototype in hero.Template.SkillPrototypes ?? [])
        {
            if (hero.Skills.HasSkillType(prototype.SkillType)) continue;

            // A prototype of level 0 adds the skill unequipped and not yet inspected; from level 1
            // it starts equipped and inspected. Skills that the hero already has are skipped above
            // and keep their state.
            var isKnown = prototype.Level > 0;
            var skill = new SkillInstance(prototype.SkillType, prototype.Level) { Inspected = isKnown, Equipped = isKnown };
            skill.Inject();
            hero.Skills.Instances.Add(skill);
        }
    }

    void InitializeTalents(CharacterInstance hero)
    {
        hero.Talents.Instances.RemoveAll(talent => !hero.Template.HasTalentPrototype(talent.TalentType));
        foreach (var prototype in hero.Template.TalentPrototypes ?? [])
        {
            if (hero.Talents.HasInstanceOfType(prototype.TalentType)) continue;

            var talent = new TalentInstance(prototype.TalentType, prototype.Level) { Inspected = prototype.Level > 0 };
            talent.Inject(Dc);
            hero.Talents.Instances.Add(talent);
        }

        // Equipped slots must be unique and lie from 0 to slots - 1. With two unlocked slots,
        // talents in 0, 0 and 2 end in 0, -1 and -1: the second finds its slot taken, and the
        // third lies out of range.
        var slots = hero.Talents.CountUnlockedTalentSlots(Player);
        var taken = new HashSet<int>();
        foreach (var talent in hero.Talents.Instances)
        {
            talent.ExternalEquipSourceId = null;
            if (talent.EquippedSlotIdx < 0 || talent.EquippedSlotIdx >= slots || !taken.Add(talent.EquippedSlotIdx)) talent.EquippedSlotIdx = -1;
        }
    }

    void InitializeBoosts(CharacterInstance hero)
    {
        hero.Boosts.Instances.RemoveAll(boost => !hero.Template.HasBoostPrototype(boost.Type));
        foreach (var prototype in hero.Template.BoostPrototypes ?? [])
        {
            if (hero.Boosts.HasInstanceOfType(prototype.Type)) continue;

            // Starts as ended, so that adding the record does not set a boost running.
            var boost = new BoostInstance(prototype.Type) { Ended = true };
            boost.Inject(Dc);
            hero.Boosts.Instances.Add(boost);
        }
    }

    /// <summary>
    /// Leaves exactly MaxNumLoadouts loadouts, of which one is equipped. If several are marked, the
    /// first wins; if none is, perhaps because the marked one was cut, the first loadout is taken.
    /// This needs a maximum of at least 1.
    /// </summary>
    void InitializeLoadouts(CharacterInstance hero)
    {
        var loadouts = hero.Loadouts.Instances;
        if (loadouts.Count > ConfigCharacters.MaxNumLoadouts) loadouts.RemoveRange(ConfigCharacters.MaxNumLoadouts, loadouts.Count - ConfigCharacters.MaxNumLoadouts);
        while (loadouts.Count < ConfigCharacters.MaxNumLoadouts) loadouts.Add(new());
        foreach (var loadout in loadouts) RepairLoadout(hero, loadout);

        var equipped = loadouts.Find(loadout => loadout.Equipped) ?? loadouts[0];
        foreach (var loadout in loadouts) loadout.Equipped = loadout == equipped;
        WriteEquipment(hero, equipped);
    }

    void RepairLoadout(CharacterInstance hero, CharacterLoadoutInstance loadout)
    {
        var items = hero.ItemInventory;
        // A slot can vanish when KeepOneSlot drops a surplus one. WriteEquipment reads each slot
        // without a null check, so stale entries must go before it runs.
        loadout.ItemSlots.RemoveAll(slot => items.GetItemSlot(slot.ItemSlotUid) == null);
        // A missing item gives null and a disabled one true; both differ from false and clear the
        // reference. Only an item that exists and is enabled stays.
        foreach (var slot in loadout.ItemSlots)
            if (items.GetItemInstance(slot.ItemInstanceUid)?.IsDisabled(Dc) != false) slot.ItemInstanceUid = null;
        foreach (var slot in loadout.PetSlots)
            if (Player.Pets.GetFirstInstanceWithId(slot.CharacterId)?.IsDisabled(Dc) != false) slot.CharacterId = null;

        foreach (var slot in items.ItemSlots)
            if (!loadout.ItemSlots.Exists(known => known.ItemSlotUid == slot.Uid)) loadout.ItemSlots.Add(new() { ItemSlotUid = slot.Uid });
        // In the loops below Count is read before the entry is added, so each new entry gets its
        // own position as index: with two present, the next are 2 and 3.
        if (loadout.PetSlots.Count == 0) loadout.PetSlots.Add(new());
        while (loadout.SkillSlots.Count < ConfigSkills.Instance.MaxSkillSlotsCount) loadout.SkillSlots.Add(new() { SkillSlotIdx = loadout.SkillSlots.Count });
        while (loadout.TalentSlots.Count < hero.Talents.CountTalentSlots()) loadout.TalentSlots.Add(new() { TalentSlotIdx = loadout.TalentSlots.Count });
    }

    /// <summary>The loadout in use mirrors what the hero wears.</summary>
    void WriteEquipment(CharacterInstance hero, CharacterLoadoutInstance loadout)
    {
        // Reads from the hero and writes to the loadout, never the other way. Empty places become
        // null or NONE, and a disabled pet counts as none.
        foreach (var slot in loadout.ItemSlots) slot.ItemInstanceUid = hero.ItemInventory.GetItemSlot(slot.ItemSlotUid).ItemInstance?.Uid;
        foreach (var slot in loadout.PetSlots) slot.CharacterId = Player.Pets.GetEquippedInstance(slot.PetSlotIdx) is { } pet && !pet.IsDisabled(Dc) ? pet.CharacterId : null;
        foreach (var slot in loadout.SkillSlots) slot.SkillType = hero.Skills.GetEquippedInstance(slot.SkillSlotIdx)?.SkillType ?? SkillType.NONE;
        foreach (var slot in loadout.TalentSlots) slot.TalentType = hero.Talents.GetEquippedInstance(slot.TalentSlotIdx)?.TalentType ?? TalentType.NONE;
    }
}
