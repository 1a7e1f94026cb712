using System.Buffers.Binary;
using System.IO.Compression;
using System.IO.Hashing;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;

namespace App;

/// <summary>Hashes that the server computes alike.</summary>
public static class HashUtil
{
    static readonly XXHash s_xxHash = new(128);

    public static int GetHashCode(int a) => (int)s_xxHash.GetHash([a]);
    public static int GetHashCode(int a, int b) => (int)s_xxHash.GetHash([a, b]);
    public static int GetHashCode(int a, int b, int c) => (int)s_xxHash.GetHash([a, b, c]);
    public static int GetHashCode(int a, int b, int c, int d) => (int)s_xxHash.GetHash([a, b, c, d]);
    public static int GetHashCode(Guid guid) => GetHashCode(guid.ToString());

    /// <summary>The same on every machine, unlike the text's own hash.</summary>
    public static int GetHashCode(string str)
    {
        if (string.IsNullOrEmpty(str)) return 0;

        var end = str.IndexOf('\0');
        if (end < 0) end = str.Length;
        int even = 5381, odd = 5381;
        for (var i = 0; i < end; i++)
        {
            if (i % 2 == 0) even = even * 33 ^ str[i];
            else odd = odd * 33 ^ str[i];
        }
        return even + odd * 1566083941;
    }

    public static string GetBase64HashCodeMD5(byte[] bytes) => Convert.ToBase64String(MD5.HashData(bytes));
}

/// <summary>The 32-bit xxHash with a seed of its own. Whole numbers are hashed as their four bytes, lowest first.</summary>
public sealed class XXHash(int seed)
{
    public uint GetHash(byte[] buf) => XxHash32.HashToUInt32(buf, seed);
    public uint GetHash(uint[] buf) => XxHash32.HashToUInt32(MemoryMarshal.AsBytes(buf.AsSpan()), seed);
    public uint GetHash(List<int> buf, int len) => GetHash(CollectionsMarshal.AsSpan(buf)[..len]);
    public uint GetHash(int buf) => GetHash([buf]);
    public uint GetHash(ReadOnlySpan<int> buf) => XxHash32.HashToUInt32(MemoryMarshal.AsBytes(buf), seed);
}

/// <summary>A text as Base64 of its length and its compressed bytes.</summary>
public static class CompressionUtils
{
    /// <summary>Far more than a whole player: a few bytes could ask for gigabytes.</summary>
    const int MostBytes = 1 << 26;

    public static string CompressString(string text)
    {
        var bytes = Encoding.UTF8.GetBytes(text);
        using var packed = new MemoryStream();
        Span<byte> length = stackalloc byte[4];
        BinaryPrimitives.WriteInt32LittleEndian(length, bytes.Length);
        packed.Write(length);
        using (var zip = new GZipStream(packed, CompressionLevel.Optimal, leaveOpen: true)) zip.Write(bytes);
        return Convert.ToBase64String(packed.GetBuffer(), 0, (int)packed.Length);
    }

    public static string DecompressString(string compressedText)
    {
        var packed = Convert.FromBase64String(compressedText);
        var length = BinaryPrimitives.ReadInt32LittleEndian(packed);
        if (length is < 0 or > MostBytes) throw new InvalidDataException($"No text has {length} bytes.");

        using var zip = new GZipStream(new MemoryStream(packed, 4, packed.Length - 4), CompressionMode.Decompress);
        var bytes = new byte[length];
        var read = zip.ReadAtLeast(bytes, length, throwOnEndOfStream: false);
        return read == length ? Encoding.UTF8.GetString(bytes) : throw new InvalidDataException($"The text has {read} bytes, not {length}.");
    }
}

/// <summary>Whole numbers as the socket sends them: highest byte first.</summary>
public static class IntByteUtil
{
    public static void IntToByteArray(int source, byte[] buffer, int offset) => BinaryPrimitives.WriteInt32BigEndian(buffer.AsSpan(offset), source);
    public static int ByteArrayToInt(byte[] buffer, int startIndex) => BinaryPrimitives.ReadInt32BigEndian(buffer.AsSpan(startIndex));
}
