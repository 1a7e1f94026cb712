using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class EventDungeons
{
    [Key(0)] public List<EventDungeonNode> Nodes { get; set; } = [];
}
