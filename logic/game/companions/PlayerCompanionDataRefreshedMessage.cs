using MessagePack;

namespace Network;

[MessagePackObject]
public class PlayerCompanionDataRefreshedMessage
{
    [Key(0)] public Dictionary<string, NodeCompanionData> NodeCompanionData { get; set; } = [];
}
