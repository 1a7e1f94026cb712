using System.Security.Cryptography;
using System.Text;
using Engine;

/// <summary>
/// Keeps saves and credentials from curious eyes. Each installation makes a key of its own, beside its saves, and keeps it
/// twice: without it nothing can be read again. While it is out of reach each use fails as a file does, and the next one looks
/// for it again.
/// </summary>
public static class AesEncryptor
{
    public const int IvLength = 16;
    const int KeyLength = 16, BlockLength = 16;

    static readonly string[] s_files = ["storage.key", "storage.key.copy"];
    static readonly Lock s_lock = new();

    /// <summary>More than one while the files differ, and no save has told yet which is right.</summary>
    static byte[][] s_secrets;

    static byte[][] Secrets
    {
        get
        {
            lock (s_lock) return s_secrets ??= Open();
        }
    }

    public static byte[] Encrypt(byte[] buffer)
    {
        using var cipher = CreateCipher(Secrets[0]);
        return cipher.EncryptCbc(buffer, cipher.IV);
    }

    public static byte[] Decrypt(byte[] buffer)
    {
        using var cipher = CreateCipher(Secrets[0]);
        return cipher.DecryptCbc(buffer, cipher.IV);
    }

    public static string Encrypt(string unencrypted) => Convert.ToBase64String(Encrypt(Encoding.UTF8.GetBytes(unencrypted)));
    public static string Decrypt(string encrypted) => Encoding.UTF8.GetString(Decrypt(Convert.FromBase64String(encrypted)));

    /// <summary>Opens a text of which something may be missing or damaged, and fails when it was written with another key.</summary>
    /// <param name="isIntact">Tells which key is right, when there are two.</param>
    public static byte[] DecryptText(byte[] buffer, Predicate<byte[]> isIntact)
    {
        byte[] legible = null;
        foreach (var secret in Secrets)
        {
            var text = DecryptWhatIsThere(buffer, secret);
            if (isIntact(text))
            {
                Settle(secret);
                return text;
            }
            if (IsLegible(text)) legible ??= text;
        }
        return legible ?? throw new FileNotFoundException($"{s_files[0]} does not open what lies beside it.", s_files[0]);
    }

    /// <summary>Forgets the key, as at the next start of the game.</summary>
    public static void Reload() => s_secrets = null;

    static byte[][] Open()
    {
        var known = Find();
        if (known.Length > 1) return known;
        if (known.Length == 0 && Files.NamesIn("").Any(IsSave)) throw new FileNotFoundException($"{s_files[0]} is gone, and no other key opens the saves beside it.", s_files[0]);

        var secret = known.FirstOrDefault() ?? RandomNumberGenerator.GetBytes(KeyLength + IvLength);
        Store(secret, isNew: known.Length == 0);
        return [secret];
    }

    /// <summary>None when neither file holds a key.</summary>
    static byte[][] Find()
    {
        var found = new List<byte[]>();
        Exception outOfReach = null;
        foreach (var file in s_files)
        {
            try
            {
                if (Files.Read(file) is { Length: KeyLength + IvLength } secret && !found.Exists(secret.SequenceEqual)) found.Add(secret);
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException) { outOfReach = fault; }
        }
        return found.Count > 0 || outOfReach == null ? [.. found] : throw new IOException("The key to the saves cannot be read just now.", outOfReach);
    }

    static void Settle(byte[] secret)
    {
        lock (s_lock)
        {
            if (s_secrets is { Length: 1 }) return;
            s_secrets = [secret];
            Store(secret, isNew: false);
        }
    }

    static void Store(byte[] secret, bool isNew)
    {
        foreach (var file in s_files)
        {
            try
            {
                if (Files.Read(file)?.SequenceEqual(secret) != true) Files.Write(file, secret);
            }
            catch (Exception fault) when (!isNew && fault is IOException or UnauthorizedAccessException) { Log.Exception(fault, $"{file} cannot be mended"); }
        }
    }

    static Aes CreateCipher(byte[] secret)
    {
        var aes = Aes.Create();
        aes.Key = secret[..KeyLength];
        aes.IV = secret[KeyLength..];
        return aes;
    }

    static byte[] DecryptWhatIsThere(byte[] buffer, byte[] secret)
    {
        using var cipher = CreateCipher(secret);
        var text = cipher.DecryptCbc(buffer.AsSpan(0, buffer.Length / BlockLength * BlockLength), cipher.IV, PaddingMode.None);
        var padding = text.LastOrDefault();
        return padding is > 0 and <= BlockLength && text.AsSpan(text.Length - padding).IndexOfAnyExcept(padding) < 0 ? text[..^padding] : text;
    }

    /// <summary>A text has hardly any control characters. Of what a wrong key gives, every eighth byte is one.</summary>
    static bool IsLegible(byte[] text) => text.Count(letter => letter < ' ') <= text.Length / 16;

    static bool IsSave(string file) => file.StartsWith("player_") && (file.EndsWith(".json") || file.EndsWith(".previous"));
}
