using MessagePack;

namespace GameLogic;

/// <summary>What the server's configuration hashes to, for each version of it that is in use.</summary>
[MessagePackObject]
public class DynamicConfigurationMetaData
{
    [Key(0)] public byte LatestGeneratedHashId { get; set; }
    [Key(1)] public Dictionary<byte, string> ConfigurationHashes { get; set; } = [];

    public string? GetHashOrNull(byte id) => ConfigurationHashes.GetValueOrDefault(id);
    public string GetLatestHashOrNull() => GetHashOrNull(LatestGeneratedHashId);
}
