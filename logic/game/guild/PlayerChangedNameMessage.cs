/*
 * Chat entry for a renaming, keeping both names so the change stays readable.
 */
using MessagePack;

namespace Network;

[UnionKey(5)]
[MessagePackObject]
public class PlayerChangedNameMessage : ChatMessage
{
    [Key(2)] public Guid PlayerId { get; set; }
    [Key(3)] public string NewName { get; set; }
    [Key(4)] public string OldName { get; set; }
}
