/*
 * Pairs an amount with the calculation that applies to it, inside ConfigResources.
 */
using MessagePack;

namespace App;

partial class ConfigResources
{
    [MessagePackObject]
    public class MissingResourceConversion
    {
        [Key(0)] public long Amount { get; set; }
        [Key(1)] public MissingResourceCalculation Calculation { get; set; }
    }
}
