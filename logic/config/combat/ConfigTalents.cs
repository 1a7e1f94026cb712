namespace App;

/// <summary>The talents of the hero: the rows of content/Combat/Talents.csv.</summary>
public static class ConfigTalents
{
    public const int MaxLevel = 16;

    /// <summary>The player rank that opens each slot.</summary>
    public static readonly List<int> TalentSlotUnlockRanks = [1, 1, 1, 1];

    public static readonly List<TalentTemplate> TalentTemplates = ContentTable.Load<TalentTemplate>("Combat/Talents");

    public static int GetMaxTalentSlotCount() => TalentSlotUnlockRanks.Count;

    /// <summary>Null for a type without a talent.</summary>
    public static TalentTemplate GetTalentTemplate(TalentType type)
    {
        foreach (var template in TalentTemplates)
            if (template.Type == type) return template;
        return null;
    }
}
