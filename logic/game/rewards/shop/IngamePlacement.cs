/*
 * Numbers the in-game placements, one of which CmdClaimIngameMultiEntryOffer sends with a claim.
 */
namespace GameLogic;

partial class ShopOffers
{
    public enum IngamePlacement
    {
        None = 0,
        ShopMenuTop1 = 1,
        SPTopUpReward = 2,
        SPDailySpecial = 3,
        SpGemsShop = 4,
    }
}
