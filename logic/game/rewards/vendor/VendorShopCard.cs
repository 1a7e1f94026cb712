/*
 * Holds one card on offer and works out how many stacks are left and what the next one costs.
 * GetCurrentCost takes a base amount from GetAmount and raises it by the number of stacks bought.
 * That number is changed by the purchase command, so the price must be read before the purchase is
 * counted.
 */
using MessagePack;

namespace GameLogic;

public enum PriceIncreaseFunction { None = 0, Linear = 1, Exponential = 2 }

/// <summary>A card on a vendor's table. Most hold several stacks, bought one by one.</summary>
[MessagePackObject]
public class VendorShopCard
{
    const int CoinPriceGranularity = 100;

    [Key(0)] public int VendorRefreshId { get; set; }
    [Key(1)] public int CardSlot { get; set; }
    [Key(2)] public ShopEntry ShopEntry { get; set; }
    [Key(3)] public KeyValuePair<ResourceType, long> BaseCost { get; set; }

    /// <summary>Below 1 there is no end of stacks.</summary>
    [Key(4)] public int MaxStackSize { get; set; }
    [Key(5)] public int CurrentStackSize { get; set; }

    /// <summary>How the next stack is paid.</summary>
    [Key(6)] public ShopPaymentType ShopPaymentMethod { get; set; }
    [Key(7)] public PriceIncreaseFunction PriceIncreaseFunction { get; set; }
    [Key(8)] public RewardBlueprint RewardBlueprint { get; set; }
    [Key(9)] public bool SwitchItemTypeOnPurchase { get; set; }
    [Key(10)] public int NumStacksPurchased { get; set; }
    [Key(11)] public string Name { get; set; }
    [Key(12)] public string Description { get; set; }
    [Key(13)] public WeekDay? WeeklyResetDay { get; set; }
    [Key(14)] public string CreationHash { get; set; }

    public bool HasInfiniteStackSize() => MaxStackSize < 1;
    /// <summary>
    /// An endless card reports 1 and is therefore never fully purchased. With 3 stacks and 1
    /// bought, 2 are left; the result does not fall below 0.
    /// </summary>
    public int GetCurrentStackSize() => HasInfiniteStackSize() ? 1 : Math.Max(MaxStackSize - NumStacksPurchased, 0);
    public bool IsFullyPurchased() => GetCurrentStackSize() == 0;

    /// <summary>The price of the next stack.</summary>
    public KeyValuePair<ResourceType, long> GetCurrentCost(VendorLocation location, Player player, DynamicConfiguration dc)
    {
        var amount = GetAmount(location, player, dc);
        // For an amount of 50 and 2 stacks bought, None gives 50, Linear 150 and Exponential 200.
        // The checked block also covers the cast to int, so the exponential price throws from 31
        // stacks on instead of wrapping round.
        return new(BaseCost.Key, PriceIncreaseFunction switch
        {
            PriceIncreaseFunction.None => amount,
            PriceIncreaseFunction.Linear => amount * (NumStacksPurchased + 1),
            PriceIncreaseFunction.Exponential => checked(amount * (int)Math.Pow(2, NumStacksPurchased)),
            _ => throw new NotImplementedException($"VendorShopCard.GetCurrentCost for {PriceIncreaseFunction}"),
        });
    }

    long GetAmount(VendorLocation location, Player player, DynamicConfiguration dc)
    {
        // Random items sold for coins ignore the value of BaseCost: their price follows the power
        // the item would have for this player, at any location.
        if (RewardBlueprint is RewardBlueprintRandomItem item && BaseCost.Key == ResourceType.Coin)
        {
            var cost = dc.Balance.CalculateStandardCoinCost(item.GetFixedPower(item.FixedItemType, player, dc), dc.Shop.VendorCoinMysteryItemCostMultiplier);
            return MathUtil.RoundToGranularity(cost, CoinPriceGranularity, roundUpIfBelowGranularity: true);
        }
        // The override replaces only the amount. The resource stays that of BaseCost, and the
        // increase per stack still applies.
        return location == VendorLocation.Shop && IsNewCard(player.Characters.ActiveCharacter, player.Pets) ? dc.Shop.VendorNewCardOverrideCost : BaseCost.Value;
    }

    /// <summary>
    /// Skills and talents are looked up on the active hero alone, so a change of hero can change
    /// the price. Pets are looked up in the whole inventory.
    /// </summary>
    bool IsNewCard(CharacterInstance hero, PetInventory pets) => RewardBlueprint switch
    {
        RewardBlueprintFixedSkill skill => !hero.Skills.IsSkillTypeUnlocked(skill.SkillType),
        RewardBlueprintFixedTalent talent => !hero.Talents.IsTalentTypeUnlocked(talent.TalentType),
        RewardBlueprintFixedPet pet => !pets.IsPetUnlocked(pet.PetCharacterId),
        _ => false,
    };
}
