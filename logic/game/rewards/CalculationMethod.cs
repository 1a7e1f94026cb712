/*
 * Tells CardConversion which way to read Amount: resources for one card, or cards for one
 * resource.
 */
namespace GameLogic;

partial class CardConversion
{
    public enum CalculationMethod
    {
        ResourcePerCard = 0,
        CardPerResource = 1,
    }
}
