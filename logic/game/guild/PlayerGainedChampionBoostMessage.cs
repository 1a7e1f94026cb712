/*
 * Chat entry for a champion boost, giving its type but no duration.
 */
using MessagePack;

namespace Network;

[UnionKey(12)]
[MessagePackObject]
public class PlayerGainedChampionBoostMessage : ChatMessage
{
    [Key(2)] public Guid PlayerId { get; set; }
    [Key(3)] public BoostType BoostType { get; set; }
}
