/*
 * Stores what a hero wears as lists of slots that refer to items, skills, talents and pets by uid,
 * type or id, not by object. Item slots are found by their uid, the others by position in their
 * list. A null item uid, a null pet id or a NONE type marks an empty slot; IsEmpty and the
 * HasEqual methods build on that.
 */
using MessagePack;

namespace GameLogic;

/// <summary>
/// What a hero wears, kept under a name. The one in use is a mirror: whatever the hero puts on is written there, too.
/// </summary>
[MessagePackObject]
public class CharacterLoadoutInstance
{
    [Key(0)] public List<ItemLoadoutSlot> ItemSlots { get; set; } = [];
    [Key(1)] public List<SkillLoadoutSlot> SkillSlots { get; set; } = [];
    [Key(2)] public List<TalentLoadoutSlot> TalentSlots { get; set; } = [];
    [Key(3)] public bool Equipped { get; set; }
    [Key(4)] public List<PetLoadoutSlot> PetSlots { get; set; } = [];
    [Key(5)] public string Name { get; set; }

    /// <summary>
    /// A null uid finds nothing, even if some slot has a null uid itself.
    /// </summary>
    public ItemLoadoutSlot? GetItemSlot(int? uid) => uid == null ? null : ItemSlots.Find(slot => slot.ItemSlotUid == uid);
    /// <summary>
    /// The index is a position in the list, not the slot's own PetSlotIdx, and one out of range
    /// throws.
    /// </summary>
    public PetLoadoutSlot GetPetSlot(int petSlotIdx) => PetSlots[petSlotIdx];
    public SkillLoadoutSlot GetSkillSlot(int skillSlotIdx) => SkillSlots[skillSlotIdx];
    public TalentLoadoutSlot GetTalentSlot(int talentSlotIdx) => TalentSlots[talentSlotIdx];

    public bool HasItemInstance(ItemInstance ii) => ItemSlots.Exists(slot => slot.ItemInstanceUid == ii.Uid);
    public int CountMintItems(DynamicConfiguration dc, ItemInventory inventory) => ItemSlots.Count(slot => inventory.GetItemInstance(slot.ItemInstanceUid)?.IsMint(dc) == true);
    /// <summary>
    /// A loadout can have slots and still be empty: what counts is whether they name anything. Name
    /// and Equipped play no part.
    /// </summary>
    public bool IsEmpty() => !ItemSlots.Exists(slot => slot.ItemInstanceUid != null) && !Pets().Any() && !Skills().Any() && !Talents().Any();

    /// <summary>The same ones, in whatever slots.</summary>
    public static bool HasEqualPets(CharacterLoadoutInstance a, CharacterLoadoutInstance b) => AreEqual(a.Pets(), b.Pets());
    public static bool HasEqualSkills(CharacterLoadoutInstance a, CharacterLoadoutInstance b) => AreEqual(a.Skills(), b.Skills());
    public static bool HasEqualTalents(CharacterLoadoutInstance a, CharacterLoadoutInstance b) => AreEqual(a.Talents(), b.Talents());

    IEnumerable<string> Pets() => PetSlots.Select(slot => slot.CharacterId).Where(pet => pet != null);
    IEnumerable<SkillType> Skills() => SkillSlots.Select(slot => slot.SkillType).Where(skill => skill != SkillType.NONE);
    IEnumerable<TalentType> Talents() => TalentSlots.Select(slot => slot.TalentType).Where(talent => talent != TalentType.NONE);

    /// <summary>
    /// Sorting both sides makes the order irrelevant, but duplicates still count: (B, A) equals (A,
    /// B), while (A, A) differs from (A).
    /// </summary>
    static bool AreEqual<T>(IEnumerable<T> a, IEnumerable<T> b) => a.Order().SequenceEqual(b.Order());
}
