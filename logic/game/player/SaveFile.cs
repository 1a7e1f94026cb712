using System.IO.Hashing;
using System.Text;
using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace GameLogic;

/// <summary>Why a save gives no player, the mildest first. Only damage is the file's own fault.</summary>
public enum SaveFault { None, Damage, Misfit, OutOfReach, NoKey }

/// <summary>
/// A player as a file: JSON, which is encrypted unless the configuration says otherwise. It begins with a checksum of all that
/// follows: a single wrong bit can leave good JSON with other prices. Saves of earlier versions have none.
/// </summary>
static class SaveFile
{
    const int ChecksumLength = 16;

    static ReadOnlySpan<byte> ChecksumStart => "{\"Checksum\":\""u8;
    static ReadOnlySpan<byte> ChecksumEnd => "\","u8;

    /// <summary>Neither a player nor a fault where there is no file.</summary>
    public static (PlayerState State, SaveFault Fault) Read(string file)
    {
        string text;
        try
        {
            if (Files.Read(file) is not { } bytes) return default;
            var json = Decode(bytes);
            if (HasRightChecksum(json) == false) return (null, SaveFault.Damage);
            text = Encoding.UTF8.GetString(json);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Exception(fault, $"{file} cannot be read just now. It stays as it is");
            return (null, fault is FileNotFoundException ? SaveFault.NoKey : SaveFault.OutOfReach);
        }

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

    static byte[] Encode(PlayerState state)
    {
        // All but the brace that opens it.
        var rest = Encoding.UTF8.GetBytes(JsonUtils.Serialize(state)).AsSpan(1);
        byte[] json = [.. ChecksumStart, .. Checksum(rest), .. ChecksumEnd, .. rest];
        return ConfigApp.PersistentStorageEncryptionEnabled ? AesEncryptor.Encrypt(json) : json;
    }

    public static bool TryReadAccount(string file, out Guid playerId, out string password)
    {
        (playerId, password) = (default, "");
        try
        {
            if (Files.Read(file) is not { } bytes || TryParse(Encoding.UTF8.GetString(Decode(bytes))) is not { } state) return false;

            password = state.SelectToken("ServerControlledState.Password")?.ToString();
            return Guid.TryParse(state.SelectToken("Player.Id")?.ToString(), out playerId) && playerId != default && !string.IsNullOrEmpty(password);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException) { return false; }
    }

    static byte[] Decode(byte[] bytes) => ConfigApp.PersistentStorageEncryptionEnabled ? AesEncryptor.DecryptText(bytes, IsIntact) : bytes;

    static bool IsIntact(byte[] json) => HasRightChecksum(json) ?? json.AsSpan().StartsWith("{\"Player\":{\"Id\":"u8);

    /// <summary>Null where there is none.</summary>
    static bool? HasRightChecksum(ReadOnlySpan<byte> json)
    {
        if (!json.StartsWith(ChecksumStart)) return null;

        var (start, end) = (ChecksumStart.Length, ChecksumStart.Length + ChecksumLength);
        var rest = end + ChecksumEnd.Length;
        return json.Length > rest && json[start..end].SequenceEqual(Checksum(json[rest..]));
    }

    static byte[] Checksum(ReadOnlySpan<byte> bytes) => Encoding.ASCII.GetBytes(XxHash64.HashToUInt64(bytes).ToString("x16"));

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
