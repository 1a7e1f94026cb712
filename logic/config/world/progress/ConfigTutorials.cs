/*
 * Fixes the ids by which tutorials are known, along with the numbers and rewards that shape the
 * first dungeon. The ids stand in themed lists, which AllTutorials joins into one. Context
 * tutorials have no list written by hand: the keys of ContextTutorialTriggerLimits serve as the
 * list, as the limits and as the test in IsContextTutorial. Static fields are filled from top to
 * bottom, so a list that is built from others has to stand below them.
 */
namespace App;

/// <summary>The steps in which the game explains itself, and the gentle dungeon in which it begins.</summary>
public static class ConfigTutorials
{
    public const int DungeonPointRequirementFirstFloor = 48;
    public const int DungeonPointRequirementOtherFloors = 75;
    public const int TutorialTimeSlowdownFrameCount = 12;
    public const Easing.Function CutsceneBorderEasingOpen = Easing.Function.SMOOTHSTEP;
    public const Easing.Function CutsceneBorderEasingClose = Easing.Function.SMOOTHSTEP;
    public const float CutsceneBorderOpenDuration = 0.4f;
    public const float CutsceneBorderCloseDuration = 0.4f;

    /// <summary>Monsters of the first dungeon are weaker; elites count as bosses.</summary>
    public const double MinionHpMultiplier = 0.4;
    /// <summary>
    /// Below 1 weakens: a minion hit of 100 becomes 25 here, while a boss keeps 60 of 100.
    /// </summary>
    public const double MinionDamageMultiplier = 0.25;
    public const double BossHpMultiplier = 0.5;
    public const double BossDamageMultiplier = 0.6;

    /// <summary>Without a server a companion of our own waits here.</summary>
    public const string RiggedCompanionNodeId = "C_D1_A1_N3";

    /// <summary>
    /// A new entry also enters ContextTutorials and AllTutorials, since both are built from these
    /// keys.
    /// </summary>
    public static readonly Dictionary<string, int> ContextTutorialTriggerLimits = new()
    {
        ["CT001"] = 1,
        ["CT002"] = 3,
        ["CT003A"] = 1,
        ["CT003B"] = 1,
        ["CT003C"] = 1,
        ["CT003D"] = 1,
        ["CT004A"] = 2,
        ["CT004B"] = 2,
        ["CT004C"] = 2,
        ["CT004D"] = 2,
    };

    public const string RiggedGoodieChesFirstItemId = ItemId.Weapon009;
    public const string RiggedGoodieChestDoubledItemId = ItemId.Weapon039;

    /// <summary>
    /// Built from the constant above, so the chest follows when that id changes: one fixed item and
    /// 10 gems.
    /// </summary>
    public static readonly List<RewardBlueprint> RiggedFirstGoodieChestRewards =
    [
        new RewardBlueprintFixedItem { ItemId = RiggedGoodieChesFirstItemId },
        new RewardBlueprintFixedResource { ResourceType = ShopCardConfigResourceType.Gem, Amount = 10 },
    ];

    /// <summary>
    /// Order matters: TutorialsUntilPossibleSkip takes the first eight, T000A to T002F. An id
    /// inserted among them pushes T002F out of that list.
    /// </summary>
    public static readonly List<string> CoreGameplayTutorials =
        ["T000A", "T001A", "T002A", "T002B", "T002C", "T002D", "T002E", "T002F", "T003A", "T003B", "T004A", "T004B", "T005A"];
    public static readonly List<string> ItemTutorials = ["T020A", "T020B", "T020C", "T021A", "T021B"];
    public static readonly List<string> SkillTutorials = ["T040A", "T040B", "T040C", "T041A", "T041B"];

    /// <summary>Who has completed it knows the way from the hero to the map.</summary>
    public const string WayToMap = "T061B";
    /// <summary>
    /// The last id is also the value of WayToMap, so both must change together.
    /// </summary>
    public static readonly List<string> MapTutorials = ["T060A", "T060B", "T060C", "T060D", "T060E", "T061A", "T061B"];
    public static readonly List<string> TalentTutorials = ["T100A", "T100B", "T100C"];
    public static readonly List<string> PetTutorials = ["T140A", "T140B", "T140C"];
    public static readonly List<string> ShopTutorials = ["T120A", "T120B", "T120C"];

    /// <summary>Shown whenever they fit, not one after another.</summary>
    public static readonly List<string> ContextTutorials = [.. ContextTutorialTriggerLimits.Keys];

    /// <summary>
    /// Moved above one of its sources, this would spread a list that is still null and fail while
    /// the class loads.
    /// </summary>
    public static readonly List<string> AllTutorials =
    [
        .. CoreGameplayTutorials, .. ItemTutorials, .. SkillTutorials, .. MapTutorials,
        .. TalentTutorials, .. PetTutorials, .. ShopTutorials, .. ContextTutorials,
    ];

    /// <summary>After these the rest may be skipped.</summary>
    public static readonly List<string> TutorialsUntilPossibleSkip = CoreGameplayTutorials[..8];

    public static PlayerCompanionData CreateRiggedTutorialCompanion(PlayerState state, StaticConfiguration sc, DynamicConfiguration dc, IRandom rand) =>
        PlayerFactory.CreateTutorialCompanion(state, sc, dc, rand);

    /// <summary>
    /// The null test comes first because ContainsKey throws on a null key; a null id is simply no
    /// context tutorial.
    /// </summary>
    public static bool IsContextTutorial(string tutorialId) => tutorialId != null && ContextTutorialTriggerLimits.ContainsKey(tutorialId);
}
