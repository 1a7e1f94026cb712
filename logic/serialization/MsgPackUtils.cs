using System.Buffers;
using System.Security.Cryptography;
using MessagePack;

namespace App;

/// <summary>Values of the game as bytes and back. All that is saved, sent, hashed or copied goes through here.</summary>
public static class MsgPackUtils
{
    internal const string PlaceOfError = "Place";

    internal static readonly MessagePackSerializerOptions UntypedOptions = MessagePackSerializerOptions.Standard
        .WithResolver(MessagePack.Resolvers.PrimitiveObjectResolver.Instance)
        .WithSecurity(MessagePackSecurity.UntrustedData.WithMaximumObjectGraphDepth(100));

    [ThreadStatic] static ArrayBufferWriter<byte> s_buffer;

    delegate TResult Use<TResult>(ReadOnlySpan<byte> bytes);

    public static byte[] Serialize<T>(T value) => Encode(value, bytes => bytes.ToArray());

    /// <summary>For who learns only while the game runs which record it is.</summary>
    public static byte[] Serialize(Type type, object value) => Encode(Formatter.Of(type), value, bytes => bytes.ToArray());

    /// <summary>Fails with one kind of error, whatever is wrong with the bytes. Its message names the record and the key.</summary>
    public static T Deserialize<T>(ReadOnlySpan<byte> bytes) => (T)Deserialize(typeof(T), bytes);

    public static object Deserialize(Type type, ReadOnlySpan<byte> bytes)
    {
        try
        {
            var from = new ByteReader(bytes);
            return Formatter.Of(type).ReadUntyped(ref from);
        }
        catch (Exception error)
        {
            throw new MessagePackSerializationException($"{error.Data[PlaceOfError] ?? type}: {error.Message}", error);
        }
    }

    public static T Deserialize<T>(byte[] bytes, int offset, int count) => Deserialize<T>(bytes.AsSpan(offset, count));

    public static T DeepCopy<T>(T value) => Encode(value, Deserialize<T>);

    public static bool DeepEquals<T>(T a, T b)
    {
        var bytes = Serialize(a);
        return Encode(b, other => other.SequenceEqual(bytes));
    }

    public static string GetBase64HashCodeMD5<T>(T value) => Encode(value, bytes => Convert.ToBase64String(MD5.HashData(bytes)));

    /// <summary>The value as one line of text, for logs that are kept.</summary>
    public static string SerializeToCompressedString<T>(T value) => CompressionUtils.CompressString(Convert.ToBase64String(Serialize(value)));

    public static T DeserializeFromCompressedString<T>(string text) => Deserialize<T>(Convert.FromBase64String(CompressionUtils.DecompressString(text)));

    static TResult Encode<T, TResult>(T value, Use<TResult> use) => Encode(Formatter<T>.It, value, use);

    /// <summary>The bytes stand in a buffer that this thread uses again and again; a second encoding meanwhile gets its own.</summary>
    static TResult Encode<TResult>(Formatter formatter, object value, Use<TResult> use)
    {
        var buffer = s_buffer ?? new(1 << 16);
        s_buffer = null;
        var to = new MessagePackWriter(buffer);
        formatter.WriteUntyped(ref to, value);
        to.Flush();
        var result = use(buffer.WrittenSpan);
        buffer.ResetWrittenCount();
        s_buffer = buffer;
        return result;
    }
}
