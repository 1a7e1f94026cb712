/*
 * Stores and loads bytes, texts, JSON records and textures through Files, with optional encryption
 * by AesEncryptor. Saving brings each kind down to bytes: a record becomes JSON, JSON becomes
 * UTF-8, and the byte overload encrypts and writes; loading takes these steps backwards. Succeeds
 * turns failures of files and encryption into the return value. Loading decrypts only if the
 * caller says so, so that flag has to match the choice made when saving.
 */
using System.Security.Cryptography;
using System.Text;
using Engine;

namespace App;

/// <summary>
/// The player's files for whoever can do without them: what can't be written gives false, what can't be read gives null, and
/// the log says why.
/// </summary>
public static class IOUtil
{
    /// <summary>
    /// With overwrite off, an existing file gives false without a log entry. Encryption runs inside
    /// the guarded action, so its failure also ends as false, before anything is written.
    /// </summary>
    public static bool SaveToPersistentStorage(byte[] bytes, string filename, bool encrypt = false, bool overwrite = true) =>
        (overwrite || !FileExistsInPersistentStorage(filename)) && Succeeds(filename, () => Files.Write(filename, encrypt ? AesEncryptor.Encrypt(bytes) : bytes));
    public static bool SaveToPersistentStorage(string text, string filename, bool encrypt = false, bool overwrite = true) =>
        SaveToPersistentStorage(Encoding.UTF8.GetBytes(text), filename, encrypt, overwrite);

    public static byte[]? LoadBytesFromPersistentStorage(string filename, bool encrypted = false)
    {
        byte[] bytes = null;
        var isRead = Succeeds(filename, () =>
        {
            bytes = Files.Read(filename);
            if (encrypted && bytes != null) bytes = AesEncryptor.Decrypt(bytes);
        });
        // If decryption throws, bytes already holds the encrypted content, so the flag decides and
        // not the variable.
        return isRead ? bytes : null;
    }

    public static string? LoadStringFromPersistentStorage(string filename, bool encrypted = false) =>
        LoadBytesFromPersistentStorage(filename, encrypted) is { } bytes ? Encoding.UTF8.GetString(bytes) : null;

    /// <summary>Only where files are not encrypted: what is added could not be read with the rest.</summary>
    public static bool AppendTextToPersistentStorage(string text, string filename)
    {
        if (!ConfigApp.PersistentStorageEncryptionEnabled) return Succeeds(filename, () => Files.Append(filename, Encoding.UTF8.GetBytes(text)));

        Binder.Log.Error("Encryption not implemented for this function.");
        return false;
    }

    public static bool FileExistsInPersistentStorage(string filename) => Files.Exists(filename);
    public static bool DeleteFileFromPersistentStorage(string filename) => Succeeds(filename, () => Files.Delete(filename));
    public static bool RenameFileInPersistentStorage(string filename, string newFilename) => Succeeds(filename, () => Files.Rename(filename, newFilename));

    public static string[]? GetFilesInDirectoryFromPersistentStorage(string folder)
    {
        string[] names = null;
        return Succeeds(folder, () => names = Files.NamesIn(folder)) ? names : null;
    }

    /// <summary>
    /// Serializing happens before the guarded write, so an exception from the JSON library reaches
    /// the caller.
    /// </summary>
    public static bool SerializeJsonObjectToPersistentStorage<T>(T record, string filename)
    {
        var isSaved = SaveToPersistentStorage(JsonUtils.Serialize(record), filename, ConfigApp.PersistentStorageEncryptionEnabled);
        if (!isSaved) Binder.Log.Error($"Cannot serialize data object '{filename}' into persistent storage.");
        return isSaved;
    }

    /// <summary>
    /// A file that can't be read gives default, which is null for classes but zero for numbers.
    /// </summary>
    public static T? DeserializeJsonObjectFromPersistentStorage<T>(string filename, bool encrypted) =>
        LoadStringFromPersistentStorage(filename, encrypted) is { } json ? JsonUtils.Deserialize<T>(json) : default;

    /// <summary>A picture as the graphics device takes it, and its size in a file beside it.</summary>
    public static bool SaveRawTextureToPersistentStorage(Texture texture, string filename, bool overwrite = true) =>
        SerializeJsonObjectToPersistentStorage(new RawTextureMetaData { Width = texture.Width, Height = texture.Height }, MetaOf(filename))
        && SaveToPersistentStorage(texture.Read(), filename, ConfigApp.PersistentStorageEncryptionEnabled, overwrite);

    public static Texture? LoadRawTextureFromPersistentStorage(string filename, bool encrypted)
    {
        var size = DeserializeJsonObjectFromPersistentStorage<RawTextureMetaData>(MetaOf(filename), encrypted);
        var pixels = LoadBytesFromPersistentStorage(filename, encrypted);
        // Four bytes per pixel: a 2 by 3 picture needs exactly 24. A missing size, missing pixels
        // or any other length gives null.
        return size != null && pixels?.Length == size.Width * size.Height * 4 ? new(size.Width, size.Height, pixels) : null;
    }

    static string MetaOf(string filename) => $"{filename}.meta";

    /// <summary>
    /// Runs the work and catches just these three kinds of exception; others pass through to the
    /// caller.
    /// </summary>
    static bool Succeeds(string name, Action work)
    {
        try
        {
            work();
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or CryptographicException)
        {
            Log.Exception(fault, $"{name} stays as it is");
            return false;
        }
    }

    /// <summary>
    /// The property names are the keys in the size file. After a renaming, sizes already stored
    /// would read as 0 by 0 and their pixels would be refused.
    /// </summary>
    sealed class RawTextureMetaData
    {
        public int Width { get; set; }
        public int Height { get; set; }
    }
}
