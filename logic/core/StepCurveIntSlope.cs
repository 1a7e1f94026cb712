/*
 * One slope of a StepCurveInt: Increment 2 with IncrementModulo 3 from Position 0 adds 4 by x = 4.
 */
using MessagePack;

namespace App;

[MessagePackObject]
public class StepCurveIntSlope
{
    [Key(0)] public int Increment { get; set; }
    [Key(1)] public int IncrementModulo { get; set; }
    [Key(2)] public int Position { get; set; }
}
