/*
 * Supplies formatters for single values: primitives, text, dates, raw bytes, enumerations,
 * optional values and pairs. Formatter asks Find before it tries its other rules, so an entry in
 * the table wins over them. Types known in advance are table entries made of two lambdas, while
 * enumerations, optionals and pairs are generic classes that Formatter closes for the type at
 * hand. The Put extensions hold the forms that need more than one plain call of the writer, or a
 * conversion first.
 */
using System.Globalization;
using System.Runtime.CompilerServices;
using MessagePack;

namespace App;

/// <summary>Numbers, texts and the like where they stand in a collection; members of records are written without these.</summary>
static class ValueFormatters
{
    delegate void Writing<T>(ref MessagePackWriter to, T value);
    delegate T Reading<T>(ref ByteReader from);

    /// <summary>
    /// Joins two lambdas into a formatter, so that a simple type needs one line in the table and no
    /// class.
    /// </summary>
    sealed class Of<T>(Writing<T> write, Reading<T> read) : Formatter<T>
    {
        public override void Write(ref MessagePackWriter to, T value) => write(ref to, value);
        public override T Read(ref ByteReader from) => read(ref from);
    }

    /// <summary>
    /// Filled once and only read afterwards, so it needs no lock. The match is by exact type.
    /// Decimals are written as invariant text, as the separator would otherwise depend on the
    /// culture of the machine.
    /// </summary>
    static readonly Dictionary<Type, Formatter> s_all = new()
    {
        [typeof(bool)] = new Of<bool>((ref to, value) => to.Write(value), (ref from) => from.Bool()),
        [typeof(byte)] = new Of<byte>((ref to, value) => to.Write(value), (ref from) => from.Byte()),
        [typeof(short)] = new Of<short>((ref to, value) => to.Write(value), (ref from) => from.Short()),
        [typeof(int)] = new Of<int>((ref to, value) => to.Write(value), (ref from) => from.Int()),
        [typeof(long)] = new Of<long>((ref to, value) => to.Write(value), (ref from) => from.Long()),
        [typeof(ulong)] = new Of<ulong>((ref to, value) => to.Write(value), (ref from) => from.ULong()),
        [typeof(float)] = new Of<float>((ref to, value) => to.Write(value), (ref from) => from.Float()),
        [typeof(double)] = new Of<double>((ref to, value) => to.Write(value), (ref from) => from.Double()),
        [typeof(decimal)] = new Of<decimal>((ref to, value) => to.Write(value.ToString(CultureInfo.InvariantCulture)), (ref from) => from.Decimal()),
        [typeof(string)] = new Of<string>((ref to, value) => to.Write(value), (ref from) => from.Text()),
        [typeof(byte[])] = new Of<byte[]>((ref to, value) => to.Write(value), (ref from) => from.Bytes()),
        [typeof(Guid)] = new Of<Guid>((ref to, value) => to.Put(value), (ref from) => from.Guid()),
        [typeof(DateTime)] = new Of<DateTime>((ref to, value) => to.Put(value), (ref from) => from.Date()),
        [typeof(TimeSpan)] = new Of<TimeSpan>((ref to, value) => to.Put(value), (ref from) => from.Span()),
        [typeof(object)] = new Of<object>((ref to, value) => to.Put(value), (ref from) => from.Any()),
        [typeof(RawElement)] = new Of<RawElement>((ref to, value) => to.Put(value), (ref from) => from.Raw()),
    };

    public static Formatter Find(Type type) => s_all.GetValueOrDefault(type);

    public static void Put(ref this MessagePackWriter to, Guid value)
    {
        // The default form of a Guid has 32 hexadecimal digits and 4 hyphens, 36 bytes in UTF-8.
        // The header promises that length before the text is formatted straight into the writer's
        // buffer.
        to.WriteStringHeader(36);
        value.TryFormat(to.GetSpan(36), out _);
        // GetSpan only lends the room; without this step the text would not count as written.
        to.Advance(36);
    }

    /// <summary>
    /// A time of unspecified kind is taken as local, so it is shifted by the machine's offset:
    /// 12:00 at two hours ahead of UTC is written as 10:00.
    /// </summary>
    public static void Put(ref this MessagePackWriter to, DateTime value) => to.Write(value.ToUniversalTime());

    /// <summary>
    /// A tick is 100 nanoseconds, so one second is written as 10000000.
    /// </summary>
    public static void Put(ref this MessagePackWriter to, TimeSpan value) => to.Write(value.Ticks);

    /// <summary>
    /// The bytes are copied without a check, so they must be one whole MessagePack value, or
    /// whatever follows them is misread.
    /// </summary>
    public static void Put(ref this MessagePackWriter to, RawElement value)
    {
        if (value == null) to.WriteNil();
        else to.WriteRaw(value.Bytes);
    }

    /// <summary>
    /// Picks the formatter by the runtime type, but does not write that type down. The three small
    /// number types have no entry in the table and would make Formatter.Of throw, so they are
    /// widened to long first.
    /// </summary>
    public static void Put(ref this MessagePackWriter to, object value)
    {
        if (value == null) to.WriteNil();
        // As such come numbers that were read without a type; no record has them.
        else if (value is sbyte or ushort or uint) to.Write(Convert.ToInt64(value, CultureInfo.InvariantCulture));
        else Formatter.Of(value.GetType()).WriteUntyped(ref to, value);
    }
}

/// <summary>An enumeration travels as its number, whether it has a name for it or not.</summary>
sealed class EnumFormatter<T> : Formatter<T> where T : struct, Enum
{
    /// <summary>
    /// BitCast demands equal sizes, so T must rest on a 32-bit number; an enumeration based on byte
    /// or long throws here.
    /// </summary>
    public override void Write(ref MessagePackWriter to, T value) => to.Write(Unsafe.BitCast<T, int>(value));
    public override T Read(ref ByteReader from) => Unsafe.BitCast<int, T>(from.Int());
}

sealed class OptionalFormatter<T> : Formatter<T?> where T : struct
{
    public override void Write(ref MessagePackWriter to, T? value)
    {
        // A present value has no wrapper: an optional 5 has the same bytes as a plain 5.
        if (value == null) to.WriteNil();
        else Formatter<T>.It.Write(ref to, value.Value);
    }

    public override T? Read(ref ByteReader from) => from.Nil() ? null : Formatter<T>.It.Read(ref from);
}

sealed class PairFormatter<K, V> : Formatter<KeyValuePair<K, V>>
{
    public override void Write(ref MessagePackWriter to, KeyValuePair<K, V> value)
    {
        to.WriteArrayHeader(2);
        Formatter<K>.It.Write(ref to, value.Key);
        Formatter<V>.It.Write(ref to, value.Value);
    }

    public override KeyValuePair<K, V> Read(ref ByteReader from)
    {
        // A pair is a struct and cannot be null, so an absent member becomes a pair of defaults
        // before a header is asked for.
        if (from.IsNothing) return default;
        if (from.ArrayHeader() != 2) throw new MessagePackSerializationException("Invalid KeyValuePair format.");
        // Arguments are evaluated from left to right, so the key is read before the value, as
        // Write put them.
        return new(Formatter<K>.It.Read(ref from), Formatter<V>.It.Read(ref from));
    }
}
