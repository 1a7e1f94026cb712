using System.Text;
using Engine;
using Newtonsoft.Json.Linq;

namespace GameLogic;

/// <summary>
/// Keeps the last known player on this device. The save before the last one is kept too, and one that cannot be read is
/// put aside under another name: whatever happens to a file, no progress is thrown away.
/// </summary>
public static class PlayerLoader
{
    const string Unreadable = ".unreadable-";

    static string s_notice;

    static string FileOf(int slot) => ConfigApp.LocalPlayerProfileFile(slot);
    static string PreviousOf(int slot) => FileOf(slot) + ".previous";

    /// <summary>What the player should be told about his save, once: an older one is in use, or none could be read.</summary>
    public static string TakeNotice()
    {
        var notice = s_notice;
        s_notice = null;
        return notice;
    }

    public static PlayerState LoadExisting(int slot)
    {
        if (TryLoad(FileOf(slot)) is { } last) return last;

        var previous = TryLoad(PreviousOf(slot));
        if (previous != null) s_notice = Loca.SaveRestoredFromCopy;
        return previous;
    }

    public static PlayerState LoadExistingOrCreateNew(int slot) => LoadExisting(slot) ?? CreateNew();

    public static PlayerState CreateNew()
    {
        var player = PlayerFactory.CreateNew(App.Binder.StaticConfig, DynamicConfiguration.CreateDefault(), App.Binder.RealtimeConfig, App.Binder.Time.ServerSynchronizedTime);
        player.Id = Guid.NewGuid();
        return new(player, null);
    }

    /// <summary>Finds the account even in a save that no longer reads as a player, and in one that was put aside for that.</summary>
    public static bool LoadUsernameAndPassword(out Guid playerId, out string password, int slot)
    {
        var putAside = Files.NamesIn("").Where(name => name.StartsWith(FileOf(slot) + Unreadable)).OrderDescending();
        foreach (var file in putAside.Prepend(PreviousOf(slot)).Prepend(FileOf(slot)))
            if (TryReadAccount(file, out playerId, out password)) return true;

        (playerId, password) = (default, "");
        return false;
    }

    static bool TryReadAccount(string file, out Guid playerId, out string password)
    {
        (playerId, password) = (default, "");
        try
        {
            if (ReadText(file) is not { Length: > 0 } text) return false;

            var state = JObject.Parse(text);
            password = state.SelectToken("ServerControlledState.Password")?.ToString();
            return Guid.TryParse(state.SelectToken("Player.Id")?.ToString(), out playerId) && playerId != default && !string.IsNullOrEmpty(password);
        }
        catch (Newtonsoft.Json.JsonException)
        {
            return false;
        }
    }

    public static void SerializePlayerToPersistentStorage(PlayerState state, int slot)
    {
        try
        {
            var bytes = Encoding.UTF8.GetBytes(JsonUtils.Serialize(state));
            if (ConfigApp.PersistentStorageEncryptionEnabled) bytes = AesEncryptor.Encrypt(bytes);
            if (Files.Exists(FileOf(slot))) Files.Rename(FileOf(slot), PreviousOf(slot), overwrite: true);
            // The save before this one has long reached the disk, so the player need not wait until this one has.
            Files.Write(FileOf(slot), bytes, flush: false);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Exception(fault, "Failed to save player into persistent storage.");
        }
    }

    static PlayerState TryLoad(string file)
    {
        if (!Files.Exists(file)) return null;

        try
        {
            var state = JsonUtils.Deserialize<PlayerState>(ReadText(file) ?? "");
            if (state?.Player != null) return state;
        }
        catch (Exception fault)
        {
            Binder.Log.Warning($"Error in player data loading:\n\nexception={fault}");
        }
        Files.Rename(file, $"{file}{Unreadable}{DateTime.UtcNow:yyyyMMdd-HHmmss}");
        s_notice = Loca.SaveUnreadable;
        return null;
    }

    static string ReadText(string file)
    {
        var bytes = Files.Read(file);
        if (bytes == null) return null;

        try
        {
            return Encoding.UTF8.GetString(ConfigApp.PersistentStorageEncryptionEnabled ? AesEncryptor.Decrypt(bytes) : bytes);
        }
        catch (System.Security.Cryptography.CryptographicException)
        {
            return null;
        }
    }
}
