/*
 * Picks exclusive perks for reforged items from one weighted table per item type. Both public roll
 * methods go through Roll, which finds the table by the item's type and skips the perk types its
 * filter rejects. They then build a new PerkInstance and draw its value from the same random
 * source, so the type is drawn before the value. Neither reads ExclusivePerkChance: calling them
 * asks for an exclusive perk outright.
 */
using MessagePack;
using static App.ConfigValues;

namespace App;

/// <summary>Perks that only reforging gives, by item type. Server and client repeat the draws, so their order matters.</summary>
[MessagePackObject]
public class ConfigReforgeDynamic
{
    /// <summary>Percent chance that a choice of reforging is an exclusive perk.</summary>
    [Key(0)] public int ExclusivePerkChance { get; set; } = 16;

    /// <summary>
    /// The numbers are relative weights, not shares of a fixed total: they add up to 1300 here,
    /// 1200 for the helmet and 1000 for the legs. Adding an entry therefore lowers the chance of
    /// the others.
    /// </summary>
    [Key(1)] public LootTable<PerkType> ExclusivePerksWeapon { get; set; } = Weighted(
        (PerkType.AttackProcLifesteal, 200), (PerkType.AttackProcTrueStrike, 300), (PerkType.AttackProcSilence, 200),
        (PerkType.AttackProcBleed, 200), (PerkType.WeaponAffinity, 300), (PerkType.DurationBonusStun, 100));

    [Key(2)] public LootTable<PerkType> ExclusivePerksHelmet { get; set; } = Weighted(
        (PerkType.DebuffDurationReduction, 200), (PerkType.SupportCoreBonusAllDamage, 400),
        (PerkType.DamageBonusDebuffPoison, 300), (PerkType.DamageBonusDebuffBurn, 300));

    [Key(3)] public LootTable<PerkType> ExclusivePerksChest { get; set; } = Weighted(
        (PerkType.DebuffDurationReduction, 200), (PerkType.SupportCoreBonusAllDamage, 300),
        (PerkType.DamageBonusDebuffPoison, 300), (PerkType.DamageBonusDebuffBurn, 400));

    [Key(4)] public LootTable<PerkType> ExclusivePerksCloak { get; set; } = Weighted(
        (PerkType.DebuffDurationReduction, 200), (PerkType.SupportCoreBonusAllDamage, 300),
        (PerkType.DamageBonusDebuffPoison, 400), (PerkType.DamageBonusDebuffBurn, 300));

    [Key(5)] public LootTable<PerkType> ExclusivePerksBracers { get; set; } = Weighted(
        (PerkType.DamageBonusPrimarySkillRumble, 400), (PerkType.DamageBonusSecondarySkillRumble, 300),
        (PerkType.DamageBonusUltimateSkillRumble, 200), (PerkType.DurationBonusStun, 100), (PerkType.WeaponAffinity, 200));

    [Key(6)] public LootTable<PerkType> ExclusivePerksLegs { get; set; } = Weighted(
        (PerkType.DamageBonusPrimarySkillRumble, 400), (PerkType.DamageBonusSecondarySkillRumble, 300),
        (PerkType.DamageBonusUltimateSkillRumble, 200), (PerkType.DurationBonusStun, 100));

    /// <summary>
    /// Null means that the item type has no exclusive perks, and callers must allow for it.
    /// </summary>
    public LootTable<PerkType>? GetExclusivePerkLootTable(ItemType itemType) => itemType switch
    {
        ItemType.Weapon => ExclusivePerksWeapon,
        ItemType.Bracers => ExclusivePerksBracers,
        ItemType.Helmet => ExclusivePerksHelmet,
        ItemType.Chest => ExclusivePerksChest,
        ItemType.Legs => ExclusivePerksLegs,
        ItemType.Cloak => ExclusivePerksCloak,
        _ => null,
    };

    public bool ItemTypeSupportsExclusivePerk(ItemType itemType, PerkType perkType) =>
        GetExclusivePerkLootTable(itemType)?.Entries.Exists(entry => entry.Value == perkType) ?? false;

    /// <summary>An exclusive perk for the place of one random perk, unlike all others of the item.</summary>
    public PerkInstance RollNewPerkInstance(DynamicConfiguration dc, ItemInstance ii, int randomPerkIndex, IRandom rand)
    {
        // The index must be within the item's random perks.
        var perks = ii.RandomPerks.Instances;
        var current = perks[randomPerkIndex];
        // The perk being replaced is left out of the comparison, so its own type may be drawn
        // again.
        var type = Roll(ii, rand, entry => !perks.Exists(perk => perk != current && perk.Type == entry.Value));

        // When no type is free or the item type has no table, the current type stays, but the perk
        // is still marked exclusive and gets a new value. Putting it into the item is left to the
        // caller.
        var perk = new PerkInstance { Type = type == PerkType.NONE ? current.Type : type, IsReforgeExclusive = true };
        perk.ResetBaseModifier(ii, dc, rand);
        return perk;
    }

    /// <summary>
    /// An exclusive choice for a perk: the same perk comes back only with a better value.
    /// Null when the given perks leave none of the type's exclusive perks.
    /// </summary>
    public PerkInstance? RollNewPerkInstanceReforge(DynamicConfiguration dc, ItemInstance ii, PerkInstance currentPerk, List<PerkInstance> randomPerks, IRandom rand)
    {
        // Every perk in the given list blocks its type, so the current type can only return if the
        // caller leaves that perk out.
        var type = Roll(ii, rand, entry => !randomPerks.Exists(perk => perk.Type == entry.Value));
        // Returns before any value is drawn.
        if (type == PerkType.NONE) return null;

        var perk = new PerkInstance { Type = type, IsReforgeExclusive = true };
        // The old base modifier is passed along as the value to beat.
        if (type == currentPerk.Type) perk.UpgradeBaseModifier(ii, currentPerk.BaseModifier, dc, rand);
        else perk.ResetBaseModifier(ii, dc, rand);
        return perk;
    }

    /// <summary>
    /// NONE stands for both a missing table and a roll without a result. Without a table nothing is
    /// drawn from the random source.
    /// </summary>
    PerkType Roll(ItemInstance ii, IRandom rand, Predicate<LootTableEntry<PerkType>> isFree) =>
        GetExclusivePerkLootTable(ii.Template.Type)?.Roll(rand, isFree)?.Value ?? PerkType.NONE;
}
