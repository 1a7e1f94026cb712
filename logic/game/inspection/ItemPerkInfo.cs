/*
 * Sums up one random perk of an item and writes its English description when built from a
 * PerkInstance.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class ItemPerkInfo
{
    public ItemPerkInfo() { }

    public ItemPerkInfo(PerkInstance perk)
    {
        (Type, Value) = (perk.Type, perk.Modifier);
        // These two are counted in hundredths.
        var percent = Type is PerkType.ResourceBonusCoins or PerkType.ResourceBonusShards ? Value / 100 : Value;
        // Whole division drops the rest: 250 hundredths read as +2%.
        Name = ConfigLoca.LookupDefaultEnglish(perk.GetConfig().Description)?.Replace("$ModifierPct$", $"+{percent}%");
    }

    [Key(0)] public PerkType Type { get; set; }
    [Key(1)] public int Value { get; set; }

    /// <summary>Does not travel.</summary>
    public string? Name { get; }
}
