/*
 * Moves an item from the inventory into the first slot for its type and updates what depends on
 * it: ancient perks, the equipped loadout and the hero's statistics. Validate makes sure that the
 * index and a fitting slot exist; InternalMutate uses both unchecked.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Puts an item on. What the hero wore in its place goes back to the inventory.</summary>
[UnionKey(13)]
[MessagePackObject]
public class CmdEquipItem : ClientInitiatedPlayerCommand
{
    [Key(6)] public int ItemInstanceIdx { get; set; }

    protected override void Validate()
    {
        // The else below is needed: ii has a value only where this pattern found an item.
        if (HeroItems.GetNonEquippedInstance(ItemInstanceIdx) is not { } ii) Refuse($"No ItemInstance found in inventory at idx: {ItemInstanceIdx}");
        else if (!HeroItems.HasCompatibleSlotForItemType(ii.Template.Type)) Refuse($"No compatible inventory item slot found for item type: {ii.Template.Type}");
    }

    protected override object InternalMutate()
    {
        var hero = Hero;
        var ii = HeroItems.ItemInstances[ItemInstanceIdx];
        var slot = HeroItems.GetFirstSlotForItemType(ii.Template.Type);
        var replaced = slot.ItemInstance;
        // Removed by index before the old item is appended, so the list shifts. With [A, B, C] and
        // X worn, equipping index 1 leaves [A, C, X].
        HeroItems.ItemInstances.RemoveAt(ItemInstanceIdx);
        if (replaced != null) HeroItems.ItemInstances.Add(replaced);
        slot.ItemInstance = ii;

        // Comes after the swap, so that the checks see the hero with the new item on.
        if (!Dc.KillSwitches.AncientStackingEnabled)
        {
            if (replaced != null) HeroItems.CheckUnequippedItemAncientPerks(replaced);
            HeroItems.CheckEquippedAncientPerks();
        }
        // Keeps the equipped loadout in step with what is worn. Nothing happens without such a
        // loadout or a matching slot in it.
        if (hero.Loadouts.GetEquippedInstance()?.GetItemSlot(slot.Uid) is { } loadoutSlot) loadoutSlot.ItemInstanceUid = ii.Uid;

        var isFirst = RememberFirstEquip(hero, ii);
        if (HeroItems.TryGetSingleEquippedRarity(requireMint: true) is { } rarity) hero.HeroStats.FullMintLoadoutEquipped.Add(rarity);
        hero.HeroStats.TryUpdateHighestHeroPower(hero.GetPower(-1));
        Announce(() => Binder.EventBus.ItemEquipped(hero, ii, replaced, isFirst));
        return null;
    }

    /// <summary>The first time, a weapon's own skill is used at once; later the player decides.</summary>
    static bool RememberFirstEquip(CharacterInstance hero, ItemInstance ii)
    {
        // Remembered by ItemId, so a second copy of the same item is not a first time.
        if (hero.HeroStats.EquippedItemIds.Contains(ii.ItemId)) return false;

        if (ii.Template.SkillInstance is { } skill) hero.PreferredItemSkillTypes.Add(skill.SkillType);
        hero.HeroStats.EquippedItemIds.Add(ii.ItemId);
        return true;
    }
}
