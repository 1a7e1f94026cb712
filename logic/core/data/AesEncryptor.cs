using System.Security.Cryptography;
using System.Text;
using Engine;

/// <summary>Keeps saves and credentials from curious eyes. Each installation makes a key of its own, beside its saves.</summary>
public static class AesEncryptor
{
    public const int IvLength = 16;
    const int KeyLength = 16;
    const string FileName = "storage.key";

    static readonly Aes s_aes = Create();

    public static byte[] Encrypt(byte[] buffer) => s_aes.EncryptCbc(buffer, s_aes.IV);
    public static byte[] Decrypt(byte[] buffer) => s_aes.DecryptCbc(buffer, s_aes.IV);
    public static string Encrypt(string unencrypted) => Convert.ToBase64String(Encrypt(Encoding.UTF8.GetBytes(unencrypted)));
    public static string Decrypt(string encrypted) => Encoding.UTF8.GetString(Decrypt(Convert.FromBase64String(encrypted)));

    static Aes Create()
    {
        var secret = Files.Read(FileName);
        if (secret is not { Length: KeyLength + IvLength })
        {
            secret = RandomNumberGenerator.GetBytes(KeyLength + IvLength);
            Files.Write(FileName, secret);
        }
        var aes = Aes.Create();
        aes.Key = secret[..KeyLength];
        aes.IV = secret[KeyLength..];
        return aes;
    }
}
