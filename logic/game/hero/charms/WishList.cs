/*
 * Holds the player's wishes and turns them into reward blueprints. The wish list commands ask
 * CanLuckyCharmedItem or IsItemLuckyCharmed before they add or remove, as the methods that change
 * the list do not check for themselves. Wishes are compared by content through IndexOf.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Cards that the player wants most. A long row of chests without luck ends with one of them.</summary>
[MessagePackObject]
public class WishList
{
    [Key(0)] public List<WishItem> luckyCharmedItem { get; set; } = [];

    public void AddLuckyCharmedItem(WishItem item) => luckyCharmedItem.Add(item);
    public bool IsItemLuckyCharmed(WishItem item) => IndexOf(item) >= 0;
    public int CountAncientLuckyCharmedItems() => luckyCharmedItem.Count;
    /// <summary>
    /// Three conditions: not wished for yet, a free place, and a charm to pay with. With a limit of
    /// 3, a third wish is accepted and a fourth refused.
    /// </summary>
    public bool CanLuckyCharmedItem(WishItem item, Player player, DynamicConfiguration dc) =>
        !IsItemLuckyCharmed(item) && luckyCharmedItem.Count < dc.Loot.MaxNumLuckyCharmedItems && player.Resources.HasEnoughResources(ResourceType.LuckyCharm, 1);

    public void RemoveLuckyCharmedItem(WishItem item)
    {
        // A wish that is not in the list is passed over in silence.
        if (IndexOf(item) is >= 0 and var index) luckyCharmedItem.RemoveAt(index);
    }

    /// <summary>Cards of just what was wished for.</summary>
    public RewardBlueprint? GetReward(WishItem item, DynamicConfiguration dc)
    {
        var amount = dc.Loot.PlatinumChestsCardsRewardPity;
        return item.ItemType switch
        {
            WishType.Pet => new RewardBlueprintFixedPet { PetCharacterId = item.Item, Amount = amount },
            WishType.Talent => new RewardBlueprintFixedTalent { TalentType = Parse<TalentType>(item.Item), Amount = amount },
            WishType.Skill => new RewardBlueprintFixedSkill { SkillType = Parse<SkillType>(item.Item), Amount = amount },
            _ => null,
        };
    }

    /// <summary>
    /// Rolls any card of the type instead of a certain one, with a preference for cards that should
    /// be owned. The amount is the same as in GetReward, wrapped as a fixed range.
    /// </summary>
    public RewardBlueprint? GetRandomReward(WishType type, DynamicConfiguration dc)
    {
        var amount = MinMaxInt.Fixed(dc.Loot.PlatinumChestsCardsRewardPity);
        return type switch
        {
            WishType.Pet => new RewardBlueprintRandomPet { Amount = amount, PreferredPlayerOwnership = PreferredCardOwnershipType.ShouldOwn },
            WishType.Talent => new RewardBlueprintRandomTalent { Amount = amount, PreferredPlayerOwnership = PreferredCardOwnershipType.ShouldOwn },
            WishType.Skill => new RewardBlueprintRandomSkill { Amount = amount, PreferredPlayerOwnership = PreferredCardOwnershipType.ShouldOwn },
            _ => null,
        };
    }

    /// <summary>
    /// A name that does not parse gives the enum's zero value and does not throw.
    /// </summary>
    static T Parse<T>(string name) where T : struct, Enum => Enum.TryParse(name, out T value) ? value : default;

    /// <summary>
    /// Compares id and type, not references: a wish that arrives in a command is another object
    /// than the one stored. The same id under another type is a different wish.
    /// </summary>
    int IndexOf(WishItem item) => luckyCharmedItem.FindIndex(wish => wish.Item == item.Item && wish.ItemType == item.ItemType);
}
