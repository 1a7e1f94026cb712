namespace App;

/// <summary>A number with 32 fractional bits: prices come out alike on every machine, the server's included.</summary>
public readonly struct FixedPoint
{
    const int FractionBits = 32;
    const int LogBits = 60;
    const long LogOne = 1L << LogBits;
    const long Ln2 = 799144290325165978;

    readonly long m_raw;

    FixedPoint(long raw) => m_raw = raw;

    public static implicit operator FixedPoint(long value) => new(value << FractionBits);
    public static explicit operator long(FixedPoint value) => value.m_raw >> FractionBits;

    public static FixedPoint operator *(FixedPoint a, FixedPoint b) => new((long)((Int128)a.m_raw * b.m_raw >> FractionBits));
    public static FixedPoint operator /(FixedPoint a, FixedPoint b) => new((long)(((Int128)a.m_raw << FractionBits) / b.m_raw));

    public static FixedPoint Floor(FixedPoint value) => new(value.m_raw >> FractionBits << FractionBits);

    /// <summary>Two to the power of exponent times the logarithm of the base, for a base that is not negative.</summary>
    public static FixedPoint Pow(FixedPoint value, FixedPoint exponent)
    {
        if (exponent.m_raw == 0) return 1;
        if (value.m_raw == 0) return 0;

        return Exp2((Int128)Log2(value.m_raw) * exponent.m_raw >> FractionBits);
    }

    static long Log2(long raw)
    {
        var whole = 63 - (int)long.LeadingZeroCount(raw);
        var rest = whole > LogBits ? raw >> whole - LogBits : raw << LogBits - whole;
        var log = (long)(whole - FractionBits) << LogBits - 6;
        for (var bit = 1L << LogBits - 7; bit > 0; bit >>= 1)
        {
            rest = (long)((Int128)rest * rest >> LogBits);
            if (rest < LogOne << 1) continue;

            rest >>= 1;
            log += bit;
        }
        return log;
    }

    /// <summary>The exponent has six bits less behind the point than the series below.</summary>
    static FixedPoint Exp2(Int128 exponent)
    {
        var whole = (int)(exponent >> LogBits - 6);
        var fraction = (long)(exponent & (1L << LogBits - 6) - 1) << 6;
        var power = (long)((Int128)fraction * Ln2 >> LogBits);
        Int128 term = LogOne, sum = LogOne;
        for (var i = 1; term > 0; i++)
        {
            term = (term * power >> LogBits) / i;
            sum += term;
        }
        var shift = LogBits - FractionBits - whole;
        return new(shift > 0 ? (long)(sum + (Int128.One << shift - 1) >> shift) : (long)(sum << -shift));
    }
}
