/*
 * Gives guild requests a link id and the asking player.
 */
using MessagePack;

namespace Network;

public abstract class ExternalGuildRequest : UnionBase
{
    [Key(0)] public Guid LinkId { get; set; }
    [Key(1)] public Guid PlayerId { get; set; }
}
