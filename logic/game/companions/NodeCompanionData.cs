using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class NodeCompanionData
{
    [Key(0)] public long RefreshedTimestamp { get; set; }
    [Key(1)] public List<PlayerCompanionData> Companions { get; set; } = [];
}
