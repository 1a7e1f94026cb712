using System.Security.Cryptography;
using System.Text;
using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace GameLogic;

/// <summary>Why a save gives no player, the mildest first. Only damage is the file's own fault.</summary>
public enum SaveFault { None, Damage, Misfit, OutOfReach, NoKey }

/// <summary>A player as a file: JSON, which is encrypted unless the configuration says otherwise.</summary>
static class SaveFile
{
    /// <summary>Neither a player nor a fault where there is no file.</summary>
    public static (PlayerState State, SaveFault Fault) Read(string file)
    {
        string text;
        try
        {
            if (Files.Read(file) is not { } bytes) return default;
            text = Decode(bytes);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Exception(fault, $"{file} cannot be read just now. It stays as it is");
            return (null, fault is FileNotFoundException ? SaveFault.NoKey : SaveFault.OutOfReach);
        }
        catch (CryptographicException) { return (null, SaveFault.Damage); }

        try
        {
            var isKnown = true;
            var settings = JsonUtils.CreateDefaultSettings(settings => settings.Error = (_, args) => isKnown &= !PassOverUnknown(args.ErrorContext));
            if (JsonUtils.Deserialize<PlayerState>(text, settings) is not { Player: { } player } state) return (null, SaveFault.Damage);

            if (!isKnown) KeepAsItIs(file);
            Game.RememberTime(player.CommandExecutionMetadata.LastCommandExecutionTimestamp);
            ClockCorrection.Apply(player, Game.DeviceTime.ToUnixTimeSeconds() + (ConfigApp.CheatsEnabled ? player.CheatLocalTimeOffset : 0));
            return (state, SaveFault.None);
        }
        catch (Exception fault)
        {
            Binder.Log.Warning($"Error in player data loading:\n\nexception={fault}");
            return (null, TryParse(text) == null ? SaveFault.Damage : SaveFault.Misfit);
        }
    }

    public static void Write(string file, PlayerState state, string previous) => Files.Write(file, Encode(state), previous);

    /// <summary>The next save is written without what this version does not know, so this one is kept beside it: once for each version.</summary>
    public static void KeepAsItIs(string file)
    {
        var copy = $"{file}.before-{ConfigVersioning.CurrentSemanticVersion}";
        try
        {
            if (!Files.Exists(copy) && Files.Read(file) is { } save) Files.Write(copy, save);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException) { Log.Exception(fault, $"{file} cannot be kept as it is"); }
    }

    public static byte[] Encode(PlayerState state)
    {
        var bytes = Encoding.UTF8.GetBytes(JsonUtils.Serialize(state));
        return ConfigApp.PersistentStorageEncryptionEnabled ? AesEncryptor.Encrypt(bytes) : bytes;
    }

    public static bool TryReadAccount(string file, out Guid playerId, out string password)
    {
        (playerId, password) = (default, "");
        try
        {
            if (Files.Read(file) is not { } bytes || TryParse(Decode(bytes)) is not { } state) return false;

            password = state.SelectToken("ServerControlledState.Password")?.ToString();
            return Guid.TryParse(state.SelectToken("Player.Id")?.ToString(), out playerId) && playerId != default && !string.IsNullOrEmpty(password);
        }
        catch (Exception fault) when (fault is CryptographicException or IOException or UnauthorizedAccessException) { return false; }
    }

    static string Decode(byte[] bytes) => Encoding.UTF8.GetString(ConfigApp.PersistentStorageEncryptionEnabled ? AesEncryptor.Decrypt(bytes) : bytes);

    static JObject TryParse(string text)
    {
        try { return JsonUtils.Deserialize<JObject>(text); }
        catch (JsonException) { return null; }
    }

    /// <summary>A later version has kinds of things that this one has never heard of.</summary>
    static bool PassOverUnknown(Newtonsoft.Json.Serialization.ErrorContext context)
    {
        if (context.Error is not UnknownMemberException && !IsUnknownKey(context.OriginalObject?.GetType(), context.Member as string)) return false;

        Binder.Log.Warning($"{context.Path} in the save is unknown to this version, and passed over.");
        return context.Handled = true;
    }

    static bool IsUnknownKey(Type map, string name) =>
        name != null && map is { IsGenericType: true } && map.GetGenericTypeDefinition() == typeof(Dictionary<,>)
        && map.GenericTypeArguments[0] is { IsEnum: true } kind && !Enum.TryParse(kind, name, out _);
}
