/*
 * Walks once through a span of MessagePack bytes and hands out typed values. An operation takes
 * the code byte with Code, decides by it which form follows, and fetches the rest with Take, which
 * checks the bounds; a code that does not fit goes to Refuse and throws. The position lives in the
 * struct, so a reader has to be passed by reference, or the copy moves on and the caller's stays
 * behind. Nothing is a special reader whose one byte is never consumed and for which Refuse
 * answers zero instead of throwing, so the same reading code yields default values.
 */
using System.Buffers.Binary;
using System.Buffers.Text;
using System.Globalization;
using System.Text;
using MessagePack;

namespace App;

/// <summary>Reads MessagePack out of bytes that may come from anywhere: each operation takes only the forms of its own type.</summary>
public ref struct ByteReader
{
    /// <summary>Deeper than any real record, far from the end of a worker's stack.</summary>
    const int DepthLimit = 150;

    /// <summary>The one code that MessagePack never uses.</summary>
    const byte NothingCode = 0xc1;

    /// <summary>
    /// One byte is enough for endless questions, because Code does not step over it. It keeps Peek
    /// from finding the end of the bytes.
    /// </summary>
    static readonly byte[] s_nothing = [NothingCode];
    /// <summary>
    /// Is in UTC, and so are the dates counted from it.
    /// </summary>
    static readonly DateTime s_epoch = DateTime.UnixEpoch;

    /// <summary>
    /// A view of the caller's bytes, not a copy. What Utf8 returns points into it and lives no
    /// longer than it does.
    /// </summary>
    readonly ReadOnlySpan<byte> m_bytes;
    /// <summary>
    /// Tells the reader Nothing from real bytes that happen to hold the unused code: only with this
    /// flag does Refuse answer zero.
    /// </summary>
    readonly bool m_isNothing;
    /// <summary>
    /// Index of the next unread byte. It never passes the end, which the bounds check in Take
    /// relies on.
    /// </summary>
    int m_at;
    int m_depth;

    public ByteReader(ReadOnlySpan<byte> bytes) => m_bytes = bytes;

    ByteReader(bool isNothing) : this(s_nothing) => m_isNothing = isNothing;

    /// <summary>Answers every question with the zero of its type: what a record reads for members that the bytes lack.</summary>
    public static ByteReader Nothing => new(isNothing: true);

    public readonly bool IsNothing => m_isNothing;
    public readonly int Position => m_at;

    public void Enter()
    {
        // Counts first and compares then, so level 150 still passes and level 151 throws.
        if (++m_depth > DepthLimit) throw new MessagePackSerializationException($"Records are nested more than {DepthLimit} deep.");
    }

    /// <summary>
    /// Must be called once for each Enter on the same reader, or records that merely follow one
    /// another add up to the limit.
    /// </summary>
    public void Leave() => m_depth--;

    /// <summary>Steps over a nil, and says whether there was one.</summary>
    public bool Nil()
    {
        if (m_isNothing) return true;
        // Only looks, so a byte that is not nil stays in place for the read that follows.
        if (Peek() != MessagePackCode.Nil) return false;
        m_at++;
        return true;
    }

    public bool Bool()
    {
        var code = Code();
        // The answer is true for True and false for False. Any other code reaches Refuse, which
        // throws, or gives 0 and so false for Nothing.
        return code == MessagePackCode.True || code != MessagePackCode.False && Refuse(code) != 0;
    }

    public byte Byte()
    {
        var code = Code();
        // Codes up to 0x7f are the number itself, with no bytes after them.
        if (code <= MessagePackCode.MaxFixInt) return code;
        return code == MessagePackCode.UInt8 ? Take(1)[0] : (byte)Refuse(code);
    }

    public short Short()
    {
        var code = Code();
        // Small numbers sit in the code, and the cast gives the negative ones their sign: 0xff is
        // -1. A UInt16 form is taken, but a value such as 40000 does not fit and throws an
        // overflow instead of wrapping round.
        return IsFixInt(code) ? (sbyte)code : code switch
        {
            MessagePackCode.UInt8 or MessagePackCode.Int8 or MessagePackCode.UInt16 or MessagePackCode.Int16 => checked((short)Integer(code)),
            _ => (short)Refuse(code),
        };
    }

    public int Int()
    {
        var code = Code();
        if (IsFixInt(code)) return (sbyte)code;
        // The 64-bit forms are refused by their code, even when the number would fit. A UInt32
        // above int.MaxValue is taken by its code but throws in the checked cast.
        return code is MessagePackCode.UInt64 or MessagePackCode.Int64 ? (int)Refuse(code) : checked((int)Integer(code));
    }

    public long Long()
    {
        var code = Code();
        return IsFixInt(code) ? (sbyte)code : Integer(code);
    }

    public ulong ULong()
    {
        var code = Code();
        if (code <= MessagePackCode.MaxFixInt) return code;
        // Signed forms are refused. Integer reads eight bytes as a signed number, and the cast
        // back restores it: eight bytes of 0xff are -1 there and 18446744073709551615 here.
        return code is >= MessagePackCode.UInt8 and <= MessagePackCode.UInt64 ? (ulong)Integer(code) : (ulong)Refuse(code);
    }

    public float Float()
    {
        var code = Code();
        // Whole numbers are taken too, through Number. A Float64 is refused, because narrowing it
        // could lose digits; Double takes both widths.
        return code == MessagePackCode.Float32 ? BinaryPrimitives.ReadSingleBigEndian(Take(4)) : (float)Number(code);
    }

    public double Double()
    {
        var code = Code();
        return code switch
        {
            MessagePackCode.Float64 => BinaryPrimitives.ReadDoubleBigEndian(Take(8)),
            MessagePackCode.Float32 => BinaryPrimitives.ReadSingleBigEndian(Take(4)),
            _ => Number(code),
        };
    }

    /// <summary>
    /// Decimals travel as text. Nothing is answered first, since its empty text would make Parse
    /// throw. The invariant culture keeps the point a point on any machine.
    /// </summary>
    public decimal Decimal() => m_isNothing ? 0 : decimal.Parse(Utf8(), CultureInfo.InvariantCulture);

    public string Text() => Nil() ? null : Encoding.UTF8.GetString(Utf8());

    /// <summary>The bytes of a text, in place.</summary>
    public ReadOnlySpan<byte> Utf8()
    {
        var code = Code();
        // The length is worked out before Take runs, so Size has already moved past the length
        // bytes. A short text has its length in the low five bits: 0xa5 announces 5 bytes. For
        // Nothing the length is 0 and the text empty.
        return Take(code switch
        {
            >= MessagePackCode.MinFixStr and <= MessagePackCode.MaxFixStr => code & 0x1f,
            MessagePackCode.Str8 => Size(1),
            MessagePackCode.Str16 => Size(2),
            MessagePackCode.Str32 => Size(4),
            _ => (int)Refuse(code),
        });
    }

    public byte[] Bytes()
    {
        if (Nil()) return null;
        var code = Code();
        // The array is a copy, so unlike the result of Utf8 it may outlive the bytes.
        return Take(code switch
        {
            MessagePackCode.Bin8 => Size(1),
            MessagePackCode.Bin16 => Size(2),
            MessagePackCode.Bin32 => Size(4),
            _ => (int)Refuse(code),
        }).ToArray();
    }

    public Guid Guid()
    {
        if (m_isNothing) return default;
        var text = Utf8();
        // A text of 32 bytes is the form without dashes, and any other length is tried with them.
        // The parser may stop early, so the number of bytes read must equal the whole length, or
        // trailing bytes would slip through.
        var format = text.Length == 32 ? 'N' : 'D';
        if (Utf8Parser.TryParse(text, out Guid id, out var read, format) && read == text.Length) return id;
        throw new MessagePackSerializationException("Invalid Guid Pattern.");
    }

    public DateTime Date()
    {
        if (m_isNothing) return default;
        var code = Code();
        // The size comes before the type byte and has to be read first. The forms of fixed size
        // carry it in the code.
        var size = code switch
        {
            MessagePackCode.FixExt4 => 4,
            MessagePackCode.FixExt8 => 8,
            MessagePackCode.Ext8 => Size(1),
            _ => (int)Refuse(code),
        };
        var type = (sbyte)Take(1)[0];
        // Any other extension type, or a size that no timestamp has, is refused before the body is
        // read.
        if (type != ReservedMessagePackExtensionTypeCode.DateTime || size is not (4 or 8 or 12)) throw new MessagePackSerializationException($"typeCode is invalid. typeCode:{type}");
        if (size == 4) return s_epoch.AddSeconds(BinaryPrimitives.ReadUInt32BigEndian(Take(4)));
        // The twelve bytes hold the nanoseconds first and the signed seconds after. Arguments are
        // evaluated from left to right, so changing their order would mix up the two.
        if (size == 12) return Moment(BinaryPrimitives.ReadUInt32BigEndian(Take(4)), BinaryPrimitives.ReadInt64BigEndian(Take(8)));

        var both = BinaryPrimitives.ReadUInt64BigEndian(Take(8));
        // The upper 30 bits are nanoseconds, the lower 34 bits seconds.
        return Moment((uint)(both >> 34), (long)(both & 0x3_ffff_ffff));
    }

    /// <summary>
    /// The number is in ticks of 100 nanoseconds, as the constructor of TimeSpan takes them.
    /// </summary>
    public TimeSpan Span() => new(Long());

    /// <summary>A value of no declared type: a number, a text, a list or a map, as its bytes say.</summary>
    public object Any()
    {
        if (Nil()) return null;
        // Cuts out exactly one value and copies it, because the library's reader works on memory
        // and not on a span. This reader has then already moved past the value.
        var reader = new MessagePackReader(Whole().ToArray());
        return MessagePack.Formatters.PrimitiveObjectFormatter.Instance.Deserialize(ref reader, MsgPackUtils.UntypedOptions);
    }

    /// <summary>
    /// Keeps the value undecoded, in a copy of its own that does not depend on the span.
    /// </summary>
    public RawElement Raw() => Nil() ? null : new(Whole().ToArray());

    public int ArrayHeader()
    {
        var code = Code();
        // Only the header is consumed, and the caller has to read or skip just so many values. The
        // code 0x93 announces 3. Nothing gives 0, so loops over it do not run.
        return Count(code switch
        {
            >= MessagePackCode.MinFixArray and <= MessagePackCode.MaxFixArray => code & 0xf,
            MessagePackCode.Array16 => Size(2),
            MessagePackCode.Array32 => Size(4),
            _ => (int)Refuse(code),
        });
    }

    public int MapHeader()
    {
        var code = Code();
        // Counts pairs, so twice as many values follow.
        return Count(code switch
        {
            >= MessagePackCode.MinFixMap and <= MessagePackCode.MaxFixMap => code & 0xf,
            MessagePackCode.Map16 => Size(2),
            MessagePackCode.Map32 => Size(4),
            _ => (int)Refuse(code),
        });
    }

    /// <summary>Steps over one value with all that is nested in it.</summary>
    public void Skip()
    {
        if (m_isNothing) return;
        // Counts the values still to be passed instead of calling itself, so deep nesting costs no
        // stack. An array of two numbers takes the count from 1 to 3, then 2, 1 and 0. The count
        // is a long because nested headers add up.
        for (long left = 1; left > 0; left--) left += SkipOne();
    }

    /// <summary>Steps over one value but not over what is nested in it, and says how many values that is.</summary>
    long SkipOne()
    {
        var code = Code();
        switch (MessagePackCode.ToMessagePackType(code))
        {
            case MessagePackType.Integer:
                // Called only to move past the bytes; the number itself is dropped.
                if (!IsFixInt(code)) Integer(code);
                return 0;
            case MessagePackType.Float:
                Take(code == MessagePackCode.Float32 ? 4 : 8);
                return 0;
            case MessagePackType.Nil or MessagePackType.Boolean:
                return 0;
            case MessagePackType.Array:
                // Steps back onto the code, so that ArrayHeader reads it again with its own check
                // of the count. Maps and texts do the same.
                m_at--;
                return ArrayHeader();
            case MessagePackType.Map:
                m_at--;
                return MapHeader() * 2L;
            case MessagePackType.String:
                m_at--;
                Utf8();
                return 0;
            case MessagePackType.Binary:
                // The subtraction binds tighter than the shift, so Bin8, Bin16 and Bin32 give
                // lengths of 1, 2 and 4 bytes.
                Take(Size(1 << code - MessagePackCode.Bin8));
                return 0;
            case MessagePackType.Extension:
                // The fixed forms have bodies of 1, 2, 4, 8 or 16 bytes by their order. The others
                // announce the size in 1, 2 or 4 bytes. The type byte is not part of the size and
                // is passed on its own.
                var size = code >= MessagePackCode.FixExt1 ? 1 << code - MessagePackCode.FixExt1 : Size(1 << code - MessagePackCode.Ext8);
                Take(1);
                Take(size);
                return 0;
            default:
                return Refuse(code);
        }
    }

    ReadOnlySpan<byte> Whole()
    {
        var start = m_at;
        Skip();
        return m_bytes[start..m_at];
    }

    /// <summary>
    /// A tick is 100 nanoseconds, so 1550 of them become 15 ticks and the rest is dropped.
    /// </summary>
    static DateTime Moment(uint nanoseconds, long seconds) => s_epoch.AddSeconds(seconds).AddTicks(nanoseconds / 100);

    static bool IsFixInt(byte code) => code is <= MessagePackCode.MaxFixInt or >= MessagePackCode.MinNegativeFixInt;

    readonly byte Peek() => m_at < m_bytes.Length ? m_bytes[m_at] : throw new EndOfStreamException("The bytes end inside a value.");

    byte Code()
    {
        var code = Peek();
        // Staying in place is what lets Nothing be asked again and again. In real bytes the code
        // is refused by whoever asked for it.
        if (code != NothingCode) m_at++;
        return code;
    }

    ReadOnlySpan<byte> Take(int count)
    {
        // Compared as unsigned numbers, so a negative count turns into a huge one and fails the
        // same test.
        if ((uint)count > (uint)(m_bytes.Length - m_at)) throw new EndOfStreamException("The bytes end inside a value.");
        var taken = m_bytes.Slice(m_at, count);
        m_at += count;
        return taken;
    }

    /// <summary>
    /// An unsigned 64-bit number is cast back before it becomes a double, or values above
    /// long.MaxValue would come out negative.
    /// </summary>
    double Number(byte code) => IsFixInt(code) ? (sbyte)code : code == MessagePackCode.UInt64 ? (ulong)Integer(code) : Integer(code);

    /// <summary>
    /// Expects the code to be consumed already and reads the big-endian bytes after it. Both 64-bit
    /// forms are read as signed; a caller that wants the unsigned value casts the result.
    /// </summary>
    long Integer(byte code) => code switch
    {
        MessagePackCode.UInt8 => Take(1)[0],
        MessagePackCode.UInt16 => BinaryPrimitives.ReadUInt16BigEndian(Take(2)),
        MessagePackCode.UInt32 => BinaryPrimitives.ReadUInt32BigEndian(Take(4)),
        MessagePackCode.UInt64 or MessagePackCode.Int64 => BinaryPrimitives.ReadInt64BigEndian(Take(8)),
        MessagePackCode.Int8 => (sbyte)Take(1)[0],
        MessagePackCode.Int16 => BinaryPrimitives.ReadInt16BigEndian(Take(2)),
        MessagePackCode.Int32 => BinaryPrimitives.ReadInt32BigEndian(Take(4)),
        _ => Refuse(code),
    };

    /// <summary>
    /// A four-byte length above int.MaxValue is held at that limit instead of turning negative in
    /// the cast. 3000000000 becomes 2147483647, which Take or Count then measures against the bytes
    /// that are left.
    /// </summary>
    int Size(int width) => width switch
    {
        1 => Take(1)[0],
        2 => BinaryPrimitives.ReadUInt16BigEndian(Take(2)),
        _ => (int)Math.Min(BinaryPrimitives.ReadUInt32BigEndian(Take(4)), int.MaxValue),
    };

    /// <summary>No value is shorter than a byte, so a count beyond the bytes that are left is a lie, and nothing is set aside for it.</summary>
    readonly int Count(int count) => count <= m_bytes.Length - m_at ? count : throw new EndOfStreamException($"{count} values are announced, more than the bytes can hold.");

    /// <summary>Fails for a code that the type does not take. Of nothing, the answer is zero.</summary>
    readonly long Refuse(byte code) =>
        m_isNothing ? 0 : throw new MessagePackSerializationException($"code is invalid. code:{code} format:{MessagePackCode.ToFormatName(code)}");
}
