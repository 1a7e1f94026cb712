/*
 * Describes how a Conquest varies from one number to the next and from one difficulty to another.
 * The Conquest number picks a pet offer and a template from lists that repeat endlessly, each
 * shifted by its own offset, while an override for a number takes precedence over the template
 * rotation. Difficulty is a position in its list, and weekly milestones are found by their exact
 * requirement. The methods only read the settings, so they can be called in any order.
 */
using MessagePack;
using static App.ConfigValues;

namespace App;

/// <summary>Modifiers, difficulties, exclusive wares and weekly milestones of the Conquest.</summary>
[MessagePackObject]
public class ConfigConquestDynamic
{
    /// <summary>One for the whole Conquest, if there is any.</summary>
    [Key(0)] public List<DungeonModifierType> GlobalDungeonModifiers { get; set; } = [];

    /// <summary>One for each node but the last; repeated entries are likelier.</summary>
    [Key(1)] public List<DungeonModifierType> NodeDungeonModifiers { get; set; } =
    [
        DungeonModifierType.NONE, DungeonModifierType.NONE, DungeonModifierType.Nightmare,
        DungeonModifierType.Paranormal, DungeonModifierType.Paranormal, DungeonModifierType.Brawl, DungeonModifierType.Brawl,
        DungeonModifierType.Horde, DungeonModifierType.Horde, DungeonModifierType.Horde,
    ];

    [Key(2)] public List<string> ExclusiveWeaponItemCycle { get; set; } = ["Weapon036"];
    [Key(3)] public List<string> ExclusiveNonWeaponItemCycle { get; set; } =
    [
        "Cloak025", "Bracers022", "Armor025", "Legs022", "Bracers026", "Armor024", "Cloak026", "Helmet022", "Legs026",
        "Bracers025", "Cloak022", "Armor023", "Helmet026", "Armor021", "Legs025", "Helmet025", "Legs024",
    ];
    [Key(4)] public List<ItemCollectionType> ExclusiveItemCollections { get; set; } = [ItemCollectionType.Conquest];

    /// <summary>
    /// The order is the schedule, so inserting or removing an entry moves the offers of other
    /// Conquest numbers too.
    /// </summary>
    [Key(5)] public List<string> PetOffers { get; set; } =
        ["Pet004", "Pet008", "Pet003", "Pet001", "Pet007", "Pet009", "Pet005", "Pet002", "Pet010", "Pet006", "Pet011", "Pet012"];
    /// <summary>
    /// Moves the start of the rotation: with 0, Conquest 1 offers Pet004; with 2, it offers Pet003.
    /// </summary>
    [Key(6)] public int PetOfferListStartOffset { get; set; }
    [Key(7)] public int PetOfferPurchaseCountLimit { get; set; } = 5;
    [Key(8)] public int PetOfferCardCount { get; set; } = 25;
    [Key(9)] public KeyValuePair<ResourceType, long> PetOfferPrice { get; set; } = Price(ResourceType.EpicMark, 2000);

    [Key(10)] public int DynamicNodePowerOffset { get; set; } = -10;
    /// <summary>
    /// The position in the list is the difficulty that GetDifficultyConfig looks up, so the entries
    /// must stay in ascending order without gaps.
    /// </summary>
    [Key(11)] public List<ConquestDifficultyConfig> DifficultyConfigs { get; set; } =
    [
        Difficulty(0, powerMax: 485, powerFixed: 0, epicMarkBonusPct: 0),
        Difficulty(1, powerMax: 460, powerFixed: 460, epicMarkBonusPct: 10),
        Difficulty(2, powerMax: 480, powerFixed: 480, epicMarkBonusPct: 50),
        Difficulty(3, powerMax: 495, powerFixed: 495, epicMarkBonusPct: 100),
    ];

    /// <summary>
    /// Keyed by the plain Conquest number; the rotation offset below plays no part here.
    /// </summary>
    [Key(12)] public Dictionary<int, ConquestTemplate> ConquestTemplateOverrides { get; set; } = [];
    [Key(13)] public List<ConquestTemplate> RotatingDefaultConquestTemplates { get; set; } = [new(), new(), new(), new(), new(), new(), new()];
    [Key(14)] public int DefaultConquestTemplateRotationListStartOffset { get; set; }

    /// <summary>By the number of different nodes completed in the week.</summary>
    [Key(15)] public List<MilestoneReward> WeeklyMilestoneRewards { get; set; } = EventRewards.Milestones(EventMilestones.Conquest);

    /// <summary>Power of each node above the hero's.</summary>
    [Key(16)] public Dictionary<int, int> NodePowerOffsetByNodeNumber { get; set; } = new() { [1] = 0, [2] = 1, [3] = 2 };

    /// <summary>
    /// The remainder is taken twice so that numbers below 1 also land inside the list. With twelve
    /// pets and no offset, 1 and 13 both give the first pet, and 0 gives the last. An empty or null
    /// list gives null.
    /// </summary>
    public string GetDefaultPetOffer(int conquestNumber) => InRotation(PetOffers, conquestNumber + PetOfferListStartOffset);

    /// <summary>
    /// Out-of-range difficulties use the nearest end: with four entries, 7 becomes 3 and -1 becomes
    /// 0. The list must not be empty, because the upper bound would then be -1 and Clamp would
    /// throw.
    /// </summary>
    public ConquestDifficultyConfig GetDifficultyConfig(int difficulty) =>
        DifficultyConfigs[Math.Clamp(difficulty, 0, DifficultyConfigs.Count - 1)];

    public ConquestTemplate GetRotatingDefaultConquestTemplate(int conquestNumber) =>
        InRotation(RotatingDefaultConquestTemplates, conquestNumber + DefaultConquestTemplateRotationListStartOffset);

    /// <summary>
    /// The result is null if there is no override and the rotation list is empty.
    /// </summary>
    public ConquestTemplate GetConquestTemplate(int conquestNumber) =>
        ConquestTemplateOverrides.TryGetValue(conquestNumber, out var template) ? template : GetRotatingDefaultConquestTemplate(conquestNumber);

    /// <summary>
    /// Only an exact requirement matches; a count between two milestones gives null here and -1
    /// from the index lookup.
    /// </summary>
    public MilestoneReward? GetWeeklyMilestoneReward(int milestone) => WeeklyMilestoneRewards.Find(reward => reward.Requirement == milestone);
    public int GetWeeklyMilestoneIndex(int milestone) => WeeklyMilestoneRewards.FindIndex(reward => reward.Requirement == milestone);

    /// <summary>Numbers count from 1.</summary>
    static T InRotation<T>(List<T> list, int number) where T : class =>
        list is { Count: > 0 } ? list[((number - 1) % list.Count + list.Count) % list.Count] : null;

    /// <summary>
    /// The number only selects the icon and keeps global modifiers away from difficulty 0. It
    /// doesn't place the entry in the list, so it has to agree with the entry's position.
    /// </summary>
    static ConquestDifficultyConfig Difficulty(int number, int powerMax, int powerFixed, int epicMarkBonusPct) => new()
    {
        NodePowerMax = powerMax,
        NodePowerFixed = powerFixed,
        EpicMarkBonusPct = epicMarkBonusPct,
        Icon = MenuSprite($"sprite_icon_daily_t{number}"),
        GlobalDungeonModifiersCanAppear = number > 0,
    };

    [MessagePackObject]
    public class ConquestDifficultyConfig
    {
        [Key(0)] public int NodePowerMax { get; set; }

        /// <summary>Above 0, the power of every node at this difficulty.</summary>
        [Key(1)] public int NodePowerFixed { get; set; }
        [Key(2)] public int EpicMarkBonusPct { get; set; }
        [Key(3)] public SpriteAtlasEntry Icon { get; set; }
        [Key(4)] public bool GlobalDungeonModifiersCanAppear { get; set; }

        /// <summary>
        /// Difficulty 0 has a fixed power of 0 and is therefore the one default difficulty that
        /// isn't fixed.
        /// </summary>
        public bool IsFixed() => NodePowerFixed > 0;
    }
}
