namespace GameLogic;

/// <summary>Something that changes a character for a while, for good or ill. Whoever grants it fills it in and hands it to the buff system.</summary>
public sealed class Buff
{
    /// <summary>Buffs of one id stack, and are looked up and summed together.</summary>
    public string Id { get; set; }
    public string Name { get; set; }
    public BuffSource Source { get; set; }
    public Character SourceCharacter { get; set; }
    public PerkType FromPerk { get; set; }
    public SkillType FromSkill { get; set; }

    // What it does.
    public BaseStatType BaseStat1 { get; set; }
    public BaseStatType BaseStat2 { get; set; }

    /// <summary>Percent.</summary>
    public int Modifier { get; set; }
    public CharacterConditionType AfflictsCondition { get; set; }
    public int AllSkillsCooldownBonus { get; set; }
    public double DamagePerSecond { get; set; }
    public ElementType Element { get; set; }
    public double HealingPerSecond { get; set; }
    public bool Invulnerability { get; set; }

    /// <summary>Its damage and healing show no numbers.</summary>
    public bool IsSilent { get; set; }

    // How long it lasts.
    public ManualTimer TickTimer { get; set; }

    /// <summary>The largest number is for ever.</summary>
    public float DurationSeconds { get; set; }
    public float TimeRemaining { get; set; }

    /// <summary>Who carries it.</summary>
    public Character Character { get; set; }
    public bool Ended { get; set; }

    /// <summary>0 is no limit.</summary>
    public int StackSizeLimitFromId { get; set; }

    /// <summary>Kills that its carrier made while it lasted.</summary>
    public int KillCounter { get; set; }

    // How the player sees it.
    public bool IsHidden { get; set; }
    public int HudMinimumDuplicatesForVisibility { get; set; }
    public bool HudDontShowDuration { get; set; }
    public bool HudDontShowMultiplier { get; set; }
    public bool HudShowValue { get; set; }

    public bool IsPermanent => DurationSeconds >= float.MaxValue;
    public float SecondsRemaining => Math.Clamp(TimeRemaining, 0, float.MaxValue);

    /// <summary>From 0 at its start to 1 at its end.</summary>
    public float NormalizedProgress => 1 - Math.Clamp(SecondsRemaining / DurationSeconds, 0, 1);

    public bool IsDebuff => AfflictsCondition is not (CharacterConditionType.NONE or CharacterConditionType.Staggered or CharacterConditionType.Trapped
        or CharacterConditionType.Taunted or CharacterConditionType.Invulnerable);
    public bool IsBeneficial =>
        Modifier > 0 || HealingPerSecond > 0 || AllSkillsCooldownBonus < 0 || FromPerk is PerkType.ShatterSurge or PerkType.WeaponThornsStaff;
}

partial class Character
{
    /// <summary>Another buff of the same condition, from the same character.</summary>
    public bool CheckBuffWithTypeAndSource(Buff buff)
    {
        foreach (var other in Buffs)
            if (other != buff && !other.Ended && other.AfflictsCondition == buff.AfflictsCondition && other.SourceCharacter == buff.SourceCharacter) return true;
        return false;
    }

    public int CountBuffsWithId(string id)
    {
        if (string.IsNullOrEmpty(id)) return 0;

        var count = 0;
        foreach (var buff in Buffs)
            if (!buff.Ended && buff.Id == id) count++;
        return count;
    }

    public int CountBuffsFromPerk(PerkType perk)
    {
        if (perk == PerkType.NONE) return 0;

        var count = 0;
        foreach (var buff in Buffs)
            if (!buff.Ended && buff.FromPerk == perk) count++;
        return count;
    }
}
