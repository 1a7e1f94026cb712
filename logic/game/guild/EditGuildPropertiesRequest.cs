/*
 * Asks to change a guild's name, motto, emblem and terms of joining; its own keys start at 3.
 */
using MessagePack;

namespace Network;

[UnionKey(2)]
[MessagePackObject]
public class EditGuildPropertiesRequest : InternalGuildRequest
{
    [Key(3)] public string Name { get; set; }
    [Key(4)] public string Motto { get; set; }
    [Key(5)] public GuildEmblemId EmblemId { get; set; }
    [Key(6)] public JoiningMode JoiningMode { get; set; }
    [Key(7)] public int RequiredPower { get; set; }
}
