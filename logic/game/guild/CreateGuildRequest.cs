/*
 * Asks to found a guild, with its name, motto, emblem and terms of joining, on top of the shared
 * link and player ids.
 */
using MessagePack;

namespace Network;

[UnionKey(0)]
[MessagePackObject]
public class CreateGuildRequest : ExternalGuildRequest
{
    [Key(2)] public string Name { get; set; }
    [Key(3)] public string Motto { get; set; }
    [Key(4)] public GuildEmblemId EmblemId { get; set; }
    [Key(5)] public JoiningMode JoiningMode { get; set; }
    [Key(6)] public int RequiredPower { get; set; }
}
