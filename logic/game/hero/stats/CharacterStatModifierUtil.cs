namespace GameLogic;

/// <summary>The arithmetic of base-stat bonuses, shared by heroes, fighting characters and towers.</summary>
public static class CharacterStatModifierUtil
{
    static readonly List<PerkSource> s_perkSources = new(8);

    /// <summary>Bonuses are percentages of the base, but of the two critical-hit stats whole hundredths.</summary>
    public static double ApplyBaseStatBonuses(BaseStatType prop, double baseAmount, int totalBonusModifier)
    {
        var bonus = totalBonusModifier * 0.01;
        if (baseAmount == 0) return bonus;

        return IsAbsolute(prop) ? baseAmount + bonus : baseAmount + baseAmount * bonus;
    }

    /// <summary>One list serves all callers: it holds until the next call.</summary>
    public static List<PerkSource> GetPerkSources(ICharacterStatModifier source, PerkType perkType)
    {
        s_perkSources.Clear();
        source.GetPerkSources(perkType, s_perkSources);
        return s_perkSources;
    }

    static bool IsAbsolute(BaseStatType prop) => prop is BaseStatType.CriticalHitChancePct or BaseStatType.CriticalHitMultiplier;
}
