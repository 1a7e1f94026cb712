using MessagePack;

namespace GameLogic;

[UnionKey(1)]
[MessagePackObject]
public class EventDungeonNode : DungeonNode
{
    [Key(13)] public long EndingTimestamp { get; set; }

    public override bool IsRunResumable(DynamicConfiguration dc, long now) => EndingTimestamp > now;
}
