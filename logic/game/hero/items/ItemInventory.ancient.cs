namespace GameLogic;

/// <summary>
/// Where ancient perks may not stack, only the strongest of each type counts. The locks are saved, so client and server
/// must come to the same ones.
/// </summary>
partial class ItemInventory
{
    /// <summary>An item that was taken off gets its perks back, and the next strongest of what it had locked counts again.</summary>
    public void CheckUnequippedItemAncientPerks(ItemInstance itemInstance)
    {
        if (itemInstance == null) return;

        var locked = itemInstance.Template.Perks.Instances.Concat(itemInstance.AncientPerks.Instances).Where(perk => perk.IsLocked).ToList();
        foreach (var perk in itemInstance.AncientPerks.Instances) perk.IsLocked = false;
        foreach (var perk in locked)
            if (AncientPerksOf(EquippedItems(), perk.Type).MaxBy(other => other.Modifier) is { } strongest) strongest.IsLocked = false;
    }

    /// <summary>Of equally strong perks the last in the order of the slots counts.</summary>
    public void CheckEquippedAncientPerks()
    {
        foreach (var item in EquippedItems())
        {
            var others = EquippedItems().Where(other => other != item).ToList();
            foreach (var perk in item.AncientPerks.Instances)
            {
                var rivals = AncientPerksOf(others, perk.Type).ToList();
                if (others.Count == 0 || rivals.Exists(rival => rival.Modifier > perk.Modifier)) perk.IsLocked = true;
                else if (rivals.Count > 0)
                {
                    foreach (var rival in rivals) rival.IsLocked = true;
                    perk.IsLocked = false;
                }
            }
        }
    }

    static IEnumerable<PerkInstance> AncientPerksOf(IEnumerable<ItemInstance> items, PerkType type) =>
        items.SelectMany(item => item.AncientPerks.Instances).Where(perk => perk.Type == type);
}
