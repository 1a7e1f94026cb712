using MessagePack;

namespace GameLogic;

[UnionKey(1)]
[MessagePackObject]
public class EventDungeonNode : DungeonNode
{
    [Key(13)] public long EndingTimestamp { get; set; }
}
