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
    const int KeyLength = 16;

    static readonly string[] s_files = ["storage.key", "storage.key.copy"];
    static Aes s_aes;

    static Aes Cipher => s_aes ??= Open();

    public static byte[] Encrypt(byte[] buffer) => Cipher.EncryptCbc(buffer, Cipher.IV);
    public static byte[] Decrypt(byte[] buffer) => Cipher.DecryptCbc(buffer, Cipher.IV);
    public static string Encrypt(string unencrypted) => Convert.ToBase64String(Encrypt(Encoding.UTF8.GetBytes(unencrypted)));
    public static string Decrypt(string encrypted) => Encoding.UTF8.GetString(Decrypt(Convert.FromBase64String(encrypted)));

    /// <summary>Forgets the key, as at the next start of the game.</summary>
    public static void Reload() => s_aes = null;

    static Aes Open()
    {
        var known = Find();
        if (known == null && Files.NamesIn("").Any(IsSave)) throw new FileNotFoundException($"{s_files[0]} is gone, and no other key opens the saves beside it.", s_files[0]);

        var secret = known ?? RandomNumberGenerator.GetBytes(KeyLength + IvLength);
        foreach (var file in s_files)
        {
            try
            {
                if (Files.Read(file)?.Length != secret.Length) Files.Write(file, secret);
            }
            catch (Exception fault) when (known != null && fault is IOException or UnauthorizedAccessException) { Log.Exception(fault, $"{file} cannot be mended"); }
        }
        var aes = Aes.Create();
        aes.Key = secret[..KeyLength];
        aes.IV = secret[KeyLength..];
        return aes;
    }

    /// <summary>Null when neither file holds a key.</summary>
    static byte[] Find()
    {
        Exception outOfReach = null;
        foreach (var file in s_files)
        {
            try
            {
                if (Files.Read(file) is { Length: KeyLength + IvLength } secret) return secret;
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException) { outOfReach = fault; }
        }
        return outOfReach == null ? null : throw new IOException("The key to the saves cannot be read just now.", outOfReach);
    }

    static bool IsSave(string file) => file.StartsWith("player_") && (file.EndsWith(".json") || file.EndsWith(".previous"));
}
