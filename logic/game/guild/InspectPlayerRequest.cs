/*
 * Asks to inspect one player and tells which source the inspection came from.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public partial class InspectPlayerRequest
{
    [Key(0)] public Guid InspectedPlayerId { get; set; }
    [Key(1)] public InspectPlayerRequest.InspectPlayerRequestSource InspectSource { get; set; }
}
