/*
 * Asks for the inspection of one guild by its id.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class InspectGuildRequest
{
    [Key(0)] public Guid GuildId { get; set; }
}
