/*
 * Loads the tuning of all skills once and answers lookups by skill type. Load fills one
 * ConfigSkills from the content files, finds each skill's record by its name, and then gathers the
 * shared blocks of those records. The static lookups read the finished Instance, so none of them
 * may be called while Load still runs. The second half of SharedData works out damage and upgrade
 * perks from the loaded values.
 */
namespace App;

/// <summary>A skill's record for one kind of caster.</summary>
public interface ISkillConfig
{
    /// <summary>
    /// Load looks this up by name on the record's own class, not through the interface.
    /// </summary>
    ConfigSkills.SharedData SharedData { get; }
}

/// <summary>The player feels it when his hero does this.</summary>
public interface IShakingSkill : ISkillConfig
{
    float CameraShakeIntensity { get; }
    float CameraShakeDecay { get; }
}

partial class ConfigSkills
{
    /// <summary>The order in which the shared blocks have always travelled, by number. Whatever was added since follows by itself.</summary>
    static readonly byte[] s_defaultOrder =
    [
        125, 1, 116, 121, 112, 3, 4, 5, 6, 67, 7, 103, 9, 10, 17, 18, 53, 19, 21, 22, 114, 23, 24, 26, 25, 27, 29, 30, 31, 32, 34, 35, 36, 37, 38, 33,
        39, 40, 8, 117, 42, 43, 44, 45, 46, 47, 48, 49, 51, 52, 129, 55, 54, 2, 56, 57, 58, 59, 60, 61, 62, 63, 115, 106, 64, 65, 66, 120, 119, 68,
        127, 110, 102, 123, 71, 72, 118, 73, 122, 74, 75, 76, 69, 77, 104, 107, 105, 113, 78, 79, 80, 111, 82, 83, 95, 84, 85, 128, 87, 88, 124, 89,
        90, 91, 92, 93, 94, 126, 96, 97, 109, 108, 99, 100, 101, 130, 131, 132, 133, 134, 135,
    ];

    static readonly string[] s_files = ["Primary", "Secondary", "Ultimate", "Movement", "Ranged", "Support", "Melee", "Blasts"];

    /// <summary>Skills whose cooldowns may start together.</summary>
    public static readonly List<SkillGroup> SkillGroups =
    [
        new() { SharedCooldownActivation = true, SkillTypes = [SkillType.Frostfall, SkillType.Tornado] },
    ];

    /// <summary>
    /// A skill may stand in one group at most, as a second entry would be a duplicate key and
    /// throw.
    /// </summary>
    public static Dictionary<SkillType, SkillGroup> SkillGroupBySkillType { get; set; } =
        SkillGroups.SelectMany(group => group.SkillTypes, (group, type) => (type, group)).ToDictionary(pair => pair.type, pair => pair.group);

    /// <summary>
    /// Must stay below s_defaultOrder and s_files: static fields are set in the order of the text,
    /// and Load would find them null.
    /// </summary>
    public static readonly ConfigSkills Instance = Load();

    Dictionary<SkillType, ISkillConfig> m_defaults;

    /// <summary>
    /// Throws for a type without a record, while GetDefaultConfig returns null for it.
    /// </summary>
    public static SharedData GetDefaultSharedData(SkillType type) => type == SkillType.NONE ? null : Instance.DefaultSharedData[type];
    public static ISkillConfig GetDefaultConfig(SkillType type) => Instance.m_defaults.GetValueOrDefault(type);
    public static SkillGroup? GetSkillGroup(SkillType type) => SkillGroupBySkillType.GetValueOrDefault(type);

    /// <summary>A leap that ends in a backflip shows the bombs it throws.</summary>
    public static SpriteAtlasEntry GetSpecializedSkillIcon(SkillType type, PerkInventory perks) =>
        type == SkillType.Leap && perks != null && perks.GetPerkInstanceCount(PerkType.SkillUpgradeLeapBackflip) > 0
            ? Leap.LEAP_BOMBFLIP_SPRITE
            : GetDefaultSharedData(type).Icon;

    static ConfigSkills Load()
    {
        var skills = new ConfigSkills();
        foreach (var file in s_files) ContentJson.Open($"Skills/{file}").Fill(skills);

        // A skill numbered above GatheringFall joins by itself. Listing it in s_defaultOrder as
        // well would make a duplicate key and stop the loading.
        var added = Enum.GetValues<SkillType>().Where(skill => skill > SkillType.GatheringFall);
        skills.m_defaults = s_defaultOrder.Select(number => (SkillType)number).Concat(added).ToDictionary(type => type, skills.Default);
        // Read as the files are: to call the getters of 120 classes once would compile them all.
        skills.DefaultSharedData = skills.m_defaults.ToDictionary(
            pair => pair.Key, pair => (SharedData)ContentMember.Find(pair.Value.GetType(), nameof(ISkillConfig.SharedData)).Get(pair.Value));
        return skills;
    }

    /// <summary>
    /// Works on this object because Instance is still null while Load runs. The type Leap, for
    /// example, leads to the member LeapDefault.
    /// </summary>
    ISkillConfig Default(SkillType type)
    {
        // The first two members do not follow the pattern of their enum names. A rename of them
        // breaks the build, whereas the other names are checked only when Load runs.
        var name = type switch
        {
            SkillType.FireballWhirl => nameof(FileballWhirlDefault),
            SkillType.RoyalGreenieVuvuziCharge => nameof(GreenieVuvuziChargeDefault),
            _ => $"{type}Default",
        };
        return ContentMember.Find(typeof(ConfigSkills), name)?.Get(this) as ISkillConfig
            ?? throw new InvalidDataException($"The skill {type} has no {name}: it wants a field of ConfigSkills beside its class, and its values in content/Skills");
    }

    public class SkillGroup
    {
        /// <summary>Starting the cooldown of one member starts it for all, each with its own length.</summary>
        public bool SharedCooldownActivation { get; init; }
        public List<SkillType> SkillTypes { get; init; }
    }

    partial class SharedData
    {
        public string NameLoca => ConfigLoca.Lookup(Name);
        public string DescriptionLoca => ConfigLoca.Lookup(Description);
        public bool IsVanguardable => VanguardProcChance0100 > 0;

        /// <summary>
        /// No skill counts as level 0 and gives the plain DamageMultiplier.
        /// </summary>
        public double GetDamageMultiplier(SkillInstance skill) => GetDamageMultiplier(skill?.Level ?? 0);

        /// <summary>From level 10 on each level counts twice.</summary>
        public double GetDamageMultiplier(int level)
        {
            // Without this, level 0 would fall one bonus below the base, as level - 1 is -1.
            if (level == 0) return DamageMultiplier;

            var multiplier = DamageMultiplier + DamageMultiplierBonusPerLevelUp * (level - 1);
            // With a base of 1 and a bonus of 0.1, level 9 gives 1.8, level 10 gives 1.9 + 0.1 =
            // 2.0 and level 16 gives 2.5 + 0.7 = 3.2.
            return level >= 10 ? multiplier + DamageMultiplierBonusPerLevelUp * (level - 9) : multiplier;
        }

        public PerkInstance? GetMasteryUpgrade() => UpgradePerks?.LastOrDefault();
        /// <summary>
        /// With mastery switched off this is 17, one above the highest level, so no level up to 16
        /// unlocks the perk.
        /// </summary>
        public int GetMasteryUpgradeLevel() => Instance.UpgradeUnlockLevels[^1];

        public PerkInstance? GetUpgradePerkUnlockedAtLevel(int level)
        {
            // IndexOf gives -1 for a level that unlocks nothing. The check below also covers a
            // skill with fewer perks than there are unlock levels.
            var index = Instance.UpgradeUnlockLevels.IndexOf(level);
            return UpgradePerks != null && index >= 0 && index < UpgradePerks.Count ? UpgradePerks[index] : null;
        }

        public bool HasUpgradePerkUnlockAtLevel(int level) => GetUpgradePerkUnlockedAtLevel(level) != null;
    }
}
