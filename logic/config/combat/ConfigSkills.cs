using MessagePack;

namespace App;

/// <summary>
/// The tuning of every skill: what all skills share here, one record for each kind of caster in content/Skills.
/// </summary>
[MessagePackObject(keyAsPropertyName: true)]
public partial class ConfigSkills
{
    const int HighestLevel = 16;

    // These stay as they are here, whatever the server sends.
    public int ManaRegenerationPerSecond { get; } = 80;
    public int ManaCap { get; } = 800;
    public float ManaCostPerSecondMinAsRegenRate { get; } = 1.4f;
    public int FuelRegerationPerSecond { get; } = 6;
    public int FuelCap { get; } = 200;
    public int FocusCap { get; } = 10;
    public float FocusDecayInterval { get; } = 1;
    public float FocusDecayResetInterval { get; } = 5;
    public int SoulsRegenPerSecond { get; } = 10;
    public int SoulsRegerationPerSecond { get; } = 12;
    public int SoulsCap { get; } = 300;
    public int MaxSkillSlotsCount { get; } = 3;
    public int MaxLevel { get; } = HighestLevel;

    /// <summary>Skill level at which the upgrade perk of the same index unlocks.</summary>
    public List<int> UpgradeUnlockLevels { get; } = [StaticConfiguration.SKILL_MASTERY_FEATURE_ENABLED ? HighestLevel : HighestLevel + 1];

    [Key(224)] public Dictionary<SkillType, SharedData> DefaultSharedData { get; set; }
}
