/*
 * Brings companions from the server, as one NodeCompanionData for each string key.
 */
using MessagePack;

namespace Network;

[Message(QueltBinaryProtocol.ServerToClient.PlayerCompanionDataRefreshed)]
[MessagePackObject]
public class PlayerCompanionDataRefreshedMessage : IQueltBinaryMessage
{
    [Key(0)] public Dictionary<string, NodeCompanionData> NodeCompanionData { get; set; } = [];
}
