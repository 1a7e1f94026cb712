/*
 * Asks the server for fresh companion data for a node, with an optional debug switch.
 */
using MessagePack;

namespace Network;

[Message(QueltBinaryProtocol.ClientToServer.RefreshPlayerCompanionDataRequest)]
[MessagePackObject]
public class RefreshPlayerCompanionDataRequest : IQueltBinaryMessage
{
    [Key(0)] public bool? ForceDebugRefresh { get; set; }
    [Key(1)] public string NodeId { get; set; }
}
