/*
 * Chat entry for a completed dungeon, told by act number and difficulty, without a name.
 */
using MessagePack;

namespace Network;

[UnionKey(6)]
[MessagePackObject]
public class PlayerCompletedDungeonMessage : ChatMessage
{
    [Key(2)] public Guid PlayerId { get; set; }
    [Key(3)] public int ActNumber { get; set; }
    [Key(4)] public int Difficulty { get; set; }
}
