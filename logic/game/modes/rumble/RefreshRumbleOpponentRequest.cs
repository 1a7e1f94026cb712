/*
 * Asks the server for another rumble opponent, with no payload.
 */
using MessagePack;

namespace Network;

[Message(QueltBinaryProtocol.ClientToServer.RefreshRumbleOpponentRequest)]
[MessagePackObject]
public class RefreshRumbleOpponentRequest : IQueltBinaryMessage;
