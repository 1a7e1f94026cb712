/*
 * Counts how often a conquest's pet was bought, and builds its reward.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class ConquestPetOfferInstance
{
    [Key(0)] public int ConquestNumber { get; set; }
    [Key(1)] public string PetId { get; set; }
    [Key(2)] public int PurchaseCount { get; set; }

    public RewardBlueprintFixedPet GenerateRewardBlueprint(int amount) => new() { PetCharacterId = PetId, Amount = amount };
    /// <summary>
    /// With a limit of 3 and 1 purchase, 2 remain. Should the configured limit fall below the
    /// count, the result is 0.
    /// </summary>
    public int GetPurchasesRemaining(DynamicConfiguration dc) => Math.Max(dc.Conquest.PetOfferPurchaseCountLimit - PurchaseCount, 0);
}
