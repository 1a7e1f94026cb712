/*
 * Chat entry for an unlocked title, which can't be null here.
 */
using MessagePack;

namespace Network;

[UnionKey(11)]
[MessagePackObject]
public class PlayerTitleUnlockedMessage : ChatMessage
{
    [Key(2)] public Guid PlayerId { get; set; }
    [Key(3)] public TitleInfo Title { get; set; }
}
