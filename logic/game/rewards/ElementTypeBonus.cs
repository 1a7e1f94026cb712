/*
 * Pairs an element type, held as a plain number, with a percentage.
 */
using MessagePack;

namespace App;

[MessagePackObject]
public class ElementTypeBonus
{
    [Key(0)] public int Type { get; set; }
    [Key(1)] public int Percent { get; set; }
}
