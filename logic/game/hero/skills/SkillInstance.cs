/*
 * Keeps the level, duplicates and flags of one skill and looks up the rest in ConfigSkills by
 * SkillType. Inject stores that configuration in Config, which GetSprite and GetName read without
 * a null check, so it has to run first. GetSlot and the mastery test look the configuration up
 * themselves and work without it.
 */
using MessagePack;

namespace GameLogic;

/// <summary>The hero's card of one skill. While equipped, its upgrade perks count from their levels on.</summary>
[MessagePackObject]
public class SkillInstance : Card, IBuffInfoProvider, INamesContent
{
    public SkillInstance() { }

    public SkillInstance(SkillType skillType, int level = 0)
    {
        SkillType = skillType;
        Level = level;
    }

    public SkillInstance(SkillInstance another) => CopyFrom(another);

    [Key(0)] public SkillType SkillType { get; set; }
    [Key(1)] public override int Level { get; set; }
    [Key(2)] public override bool Inspected { get; set; }
    [Key(3)] public bool Equipped { get; set; }
    [Key(4)] public override int Duplicates { get; set; }

    public ConfigSkills.SharedData Config { get; private set; }

    /// <summary>The dungeon modifier that gave the skill to a monster.</summary>
    public DungeonModifierType Source { get; set; }

    /// <summary>
    /// Copies the five serialized values. Config and Source are left alone, so a newly built copy
    /// needs its own Inject.
    /// </summary>
    public void CopyFrom(SkillInstance another)
    {
        SkillType = another.SkillType;
        Level = another.Level;
        Inspected = another.Inspected;
        Equipped = another.Equipped;
        Duplicates = another.Duplicates;
    }

    public bool IsKnown(StaticConfiguration sc, DynamicConfiguration dc) => ConfigSkills.Instance.DefaultSharedData.ContainsKey(SkillType);
    public void Inject() => Config = ConfigSkills.GetDefaultSharedData(SkillType);

    public override int GetMaxLevel() => ConfigSkills.Instance.MaxLevel;
    protected override int DuplicatesForNextLevel(ConfigBalance balance) => balance.DuplicatesRequiredForSkillLevelUp(Level);
    protected override int DuplicatesForMaxLevel(ConfigBalance balance) => balance.DuplicatesRequiredForSkillMaxLevel(Level);

    public int GetSlot() => ConfigSkills.GetDefaultSharedData(SkillType).Slot;
    public bool IsEquipped() => Equipped;

    public bool IsMasteryUpgradeUnlocked()
    {
        var config = ConfigSkills.GetDefaultSharedData(SkillType);
        // A skill without a mastery upgrade reports false at any level.
        return config.GetMasteryUpgrade() != null && Level >= config.GetMasteryUpgradeLevel();
    }

    public string GetTrackingString() => TrackingString(ConfigSkills.GetDefaultSharedData(SkillType).Name);
    public SpriteAtlasEntry GetSprite() => Config.Icon;
    public string GetName() => Config.NameLoca;

    /// <summary>
    /// Counts unlock levels, not perks, and is 0 for a card that is unequipped, not injected or
    /// without upgrade perks.
    /// </summary>
    protected override int MemberCount => Equipped && Config?.UpgradePerks != null ? ConfigSkills.Instance.UpgradeUnlockLevels.Count : 0;

    /// <summary>The highest upgrade comes first.</summary>
    protected override ICharacterStatModifier Member(int index)
    {
        // Turns the index round: with 3 unlock levels, index 0 asks for upgrade 2 and index 2 for
        // upgrade 0. An upgrade beyond the perk list, or one whose level isn't reached, gives null
        // and adds nothing.
        var upgrade = MemberCount - 1 - index;
        return upgrade < Config.UpgradePerks.Count && Level >= ConfigSkills.Instance.UpgradeUnlockLevels[upgrade] ? Config.UpgradePerks[upgrade] : null;
    }
}
