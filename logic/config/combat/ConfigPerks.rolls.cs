namespace App;

partial class ConfigPerks
{
    /// <summary>A perk that the item may have and does not have yet. Draws twice: its kind, then its strength.</summary>
    public static PerkInstance RollNewRandomPerkInstance(ItemInstance ii, PerkInventory existing, DynamicConfiguration dc, IRandom rand)
    {
        var perk = new PerkInstance(Roll(ii, existing.Instances, rand));
        perk.ResetBaseModifier(ii, dc, rand);
        return perk;
    }

    /// <summary>One of the choices of a reforging. The perk that is there comes again only stronger.</summary>
    public static PerkInstance RollNewRandomPerkInstanceReforge(ItemInstance ii, PerkInstance current, List<PerkInstance> existing, DynamicConfiguration dc, IRandom rand)
    {
        var perk = new PerkInstance(Roll(ii, existing, rand));
        if (perk.Type == current.Type) perk.UpgradeBaseModifier(ii, current.BaseModifier, dc, rand);
        else perk.ResetBaseModifier(ii, dc, rand);
        return perk;
    }

    static PerkType Roll(ItemInstance ii, List<PerkInstance> existing, IRandom rand)
    {
        var table = RANDOM_ITEM_PERK_TYPES[ii.Template.Type];
        return table.Roll(rand, entry => !existing.Exists(perk => perk.Type == entry.Value) && SuitsElement(entry.Value, ii.GetElement())).Value;
    }

    /// <summary>A frost sword deals no fire damage, and no more physical damage.</summary>
    static bool SuitsElement(PerkType type, ElementType element)
    {
        if (element != ElementType.NONE && type is (PerkType.DamageBonusPhysical or PerkType.DamageReductionBonusElementAll)) return false;

        var config = GetPerkConfig(type);
        return Suits(config.ElementDamageBonus) && Suits(config.ElementDamageReductionBonusPct);

        bool Suits(ElementType other) => other == ElementType.NONE || other == element;
    }
}
