using MessagePack;
using static App.ConfigValues;

namespace App;

/// <summary>Milestones of the Tournament, by completed nodes, and the highest hero power that counts.</summary>
[MessagePackObject]
public class ConfigTournamentDynamic
{
    [Key(0)] public List<MilestoneReward> MilestoneRewards { get; set; } =
    [
        .. Enumerable.Range(1, 25).Select(number => number * 4).Select(node => MilestoneReward.Choice(node, Only(FirstChoice(node)), Only(Roll()))),
    ];

    [Key(1)] public LootTable<RewardBlueprint> MilestoneRewardRandomDropTable { get; set; } = Weighted(
        (Give.Gems(25), 15),
        (Give.Gems(50), 5),
        (Give.SkillCards(10, PreferredCardOwnershipType.ShouldOwn), 10),
        (Give.TalentCards(10, PreferredCardOwnershipType.ShouldOwn), 10),
        (Give.PetCards(10, PreferredCardOwnershipType.MustOwn), 10),
        (Give.Scaled(ShopCardConfigResourceType.Coin, 1000, roundTo: 100), 10),
        (Give.Keys(3), 10),
        (Give.Keys(5), 2),
        (Give.Tokens(10), 10),
        (Give.Tokens(15), 2),
        (Give.Resource(ShopCardConfigResourceType.LuckyCharm, 1), 0));

    [Key(2)] public int PowerCap { get; set; } = 660;

    public MilestoneReward? GetMilestoneReward(int milestone) => MilestoneRewards.Find(reward => reward.Requirement == milestone);
    public bool HasMilestoneReward(int milestone) => GetMilestoneReward(milestone) != null;

    static RewardBlueprint Roll() => Give.Roll(RewardSourceType.TournamentMilestone);

    /// <summary>The first nodes dress the hero; later ones alternate between resources and luck.</summary>
    static RewardBlueprint FirstChoice(int node) => node switch
    {
        4 => MintItem(ItemType.Cloak),
        8 => MintItem(ItemType.Bracers),
        16 => MintItem(ItemType.Helmet),
        20 => MintItem(ItemType.Legs),
        28 => MintItem(ItemType.Weapon),
        32 => MintItem(ItemType.Chest),
        12 or 24 or 40 or 56 or 72 or 88 => Give.Tokens(10),
        48 or 64 or 80 or 96 => Give.Keys(3),
        _ => Roll(),
    };

    static RewardBlueprint MintItem(ItemType type) => new RewardBlueprintRandomItem
    {
        FixedItemType = type,
        FixedMinRarity = ItemRarity.Rare,
        FixedMaxRarity = ItemRarity.Rare,
        GuaranteedMint = true,
    };
}
