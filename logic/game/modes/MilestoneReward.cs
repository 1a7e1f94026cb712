/*
 * Describes one step of a mode's reward track as serialisable data, with factory methods for the
 * usual kinds of reward. A milestone made through Of has a fixed blueprint and no choices; one
 * made through Choice has tables and no blueprint. The claim commands pay the former directly and
 * roll the tables of the latter.
 */
using MessagePack;

namespace GameLogic;

/// <summary>What a mode gives when the player's progress reaches the requirement, which is also the milestone's identity.</summary>
[MessagePackObject]
public class MilestoneReward
{
    /// <summary>
    /// Claims are remembered by this number alone, so two milestones of one mode must not share it:
    /// claiming one would mark the other as claimed too.
    /// </summary>
    [Key(0)] public int Requirement { get; set; }
    /// <summary>
    /// Null on a milestone made by Choice.
    /// </summary>
    [Key(1)] public RewardBlueprint RewardBlueprint { get; set; }

    /// <summary>Tables from which the player's choices are drawn.</summary>
    [Key(2)] public List<LootTable<RewardBlueprint>> RewardChoices { get; set; }

    /// <summary>
    /// Both amounts are set alike, so the reward is the same size whether the skill is locked or
    /// unlocked.
    /// </summary>
    public static MilestoneReward Skill(int requirement, SkillType type, long amount) =>
        Of(requirement, new RewardBlueprintDynamicSkill { SkillType = type, AmountLocked = amount, AmountUnlocked = amount });

    public static MilestoneReward Talent(int requirement, TalentType type, long amount) =>
        Of(requirement, new RewardBlueprintDynamicTalent { TalentType = type, AmountLocked = amount, AmountUnlocked = amount });

    public static MilestoneReward Pet(int requirement, string characterId, int amount) =>
        Of(requirement, new RewardBlueprintFixedPet { PetCharacterId = characterId, Amount = amount });

    public static MilestoneReward ItemCosmetic(int requirement, string id) => Of(requirement, new RewardBlueprintFixedItemCosmetic { ItemCosmeticId = id });

    /// <summary>
    /// The lowest and highest rarity are the same, which leaves only the item to chance, not its
    /// rarity.
    /// </summary>
    public static MilestoneReward RandomItem(int requirement, ItemRarity rarity) =>
        Of(requirement, new RewardBlueprintRandomItem { FixedMinRarity = rarity, FixedMaxRarity = rarity });

    public static MilestoneReward Resource(int requirement, ShopCardConfigResourceType type, long amount) =>
        Of(requirement, new RewardBlueprintFixedResource { ResourceType = type, Amount = amount });

    public static MilestoneReward Chest(int requirement, ChestType type) => Of(requirement, new RewardBlueprintChest { ChestType = type });
    public static MilestoneReward PetCosmetic(int requirement, string id) => Of(requirement, new RewardBlueprintFixedPetCosmetic { PetCosmeticId = id });

    /// <summary>
    /// RewardChoices stays null here; the roll in ChooseMilestoneCommand reads that as an empty
    /// list.
    /// </summary>
    internal static MilestoneReward Of(int requirement, RewardBlueprint reward) => new() { Requirement = requirement, RewardBlueprint = reward };

    /// <summary>The player chooses between a roll of each table.</summary>
    internal static MilestoneReward Choice(int requirement, params LootTable<RewardBlueprint>[] choices) =>
        new() { Requirement = requirement, RewardChoices = [.. choices] };
}
