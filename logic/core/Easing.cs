/*
 * Names the easing curves by fixed numbers from 0 to 21. The values are explicit, so a new curve
 * can be added with the next number without shifting the others.
 */
namespace App;

public partial class Easing
{
    public enum Function
    {
        LINEAR = 0,
        SMOOTHSTEP = 1,
        IN_QUAD = 2,
        OUT_QUAD = 3,
        IN_CUBIC = 4,
        OUT_CUBIC = 5,
        IN_QUART = 6,
        OUT_QUART = 7,
        IN_QUINT = 8,
        OUT_QUINT = 9,
        SIN = 10,
        INV_SIN = 11,
        WEIGHTED_AVERAGE = 12,
        OVERSHOOT = 13,
        OUT_BACK = 14,
        OUT_BOUNCE = 15,
        IN_BACK = 16,
        IN_OUT_BACK = 17,
        OUT_ELASTIC = 18,
        IN_EXPO = 19,
        OUT_EXPO = 20,
        IN_OUT_EXPO = 21,
    }
}
