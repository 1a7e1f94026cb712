/*
 * Turns a number of cards into an amount of one resource, by a rate that Calculation says how to
 * read.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class CardConversion
{
    [Key(0)] public long Amount { get; set; }
    [Key(1)] public ResourceType ResourceType { get; set; }
    [Key(2)] public CalculationMethod Calculation { get; set; }

    /// <summary>
    /// With Amount 50, 3 cards give 150 by ResourcePerCard; with CardPerResource the cards are
    /// divided by Amount and a remainder is rounded up.
    /// </summary>
    public long Convert(long cards) => Calculation == CalculationMethod.ResourcePerCard ? cards * Amount : MathUtil.DivideRoundUp(cards, Amount);

    public enum CalculationMethod { ResourcePerCard = 0, CardPerResource = 1 }
}
