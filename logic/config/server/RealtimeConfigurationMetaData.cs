/*
 * Keeps configuration hashes by their one-byte id and remembers the latest id.
 */
using MessagePack;

namespace Shared.Client.Metagame.Shared;

[MessagePackObject]
public class RealtimeConfigurationMetaData
{
    [Key(0)] public byte LatestGeneratedHashId { get; set; }
    [Key(1)] public Dictionary<byte, string> ConfigurationHashes { get; set; } = [];

    /// <summary>
    /// An id without an entry gives null, not an exception.
    /// </summary>
    public string? GetHashOrNull(byte id) => ConfigurationHashes.GetValueOrDefault(id);
    public string GetLatestHashOrNull() => GetHashOrNull(LatestGeneratedHashId);
}
