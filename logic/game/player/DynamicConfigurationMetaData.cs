using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class DynamicConfigurationMetaData
{
    [Key(0)] public byte LatestGeneratedHashId { get; set; }
    [Key(1)] public Dictionary<byte, string> ConfigurationHashes { get; set; } = [];
}
