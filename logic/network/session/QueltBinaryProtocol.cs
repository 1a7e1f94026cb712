/*
 * Turns messages into frames and frames back into messages, and holds the type bytes and
 * exceptions that go with them. On the way out, WriteToStream serializes a message, lays header
 * and payload into one pooled array and writes it in a single call. On the way in,
 * QueltNetworkStream takes the length off and hands the remaining bytes to ReadNetworkMessage,
 * which lets BinaryProtocolDeserializer build the message from type byte and payload. Nothing here
 * locks the stream, so the caller must keep two writes from overlapping.
 */
using System.Buffers;
using System.Buffers.Binary;

namespace Network;

/// <summary>
/// What client and server say to each other, frame by frame: its length (4 bytes), what it is (1), its number (4), and the
/// message. All numbers begin with their highest byte.
/// </summary>
public static class QueltBinaryProtocol
{
    /// <summary>
    /// Largest length a reader accepts, counted without the four length bytes: 2,000,000 still
    /// passes in QueltNetworkStream, 2,000,001 throws before an array is rented for it.
    /// </summary>
    public const int MessageLengthSafeguard = 2_000_000;
    public const int TcpMessageHeaderSize = 4;
    public const int ProtocolIdentifierLength = 1;
    public const int SequenceNumberLength = 4;
    /// <summary>
    /// The header takes 4 + 1 + 4 = 9 bytes. The length on the wire leaves out its own 4, so a
    /// payload of 10 bytes makes a frame of 19 whose length field says 15.
    /// </summary>
    public const int ProtocolLengthTotal = TcpMessageHeaderSize + ProtocolIdentifierLength + SequenceNumberLength;

    /// <summary>
    /// AtLeastOnce may bring the same message twice, AtMostOnce may lose it.
    /// GetMessageDeliverySemantic gives the first to bytes 100, 101 and 197 and the second to any
    /// other byte, even one that is not listed.
    /// </summary>
    public enum MessageDeliverySemantic
    {
        AtLeastOnce = 0,
        AtMostOnce = 1,
    }

    public sealed class IncomingNetworkMessage(int sequenceNumber, IQueltBinaryMessage message)
    {
        public int SequenceNumber => sequenceNumber;
        public IQueltBinaryMessage QueltBinaryMessage => message;
    }

    /// <summary>
    /// These values travel on the wire, so both ends must agree on them. The server's stay below
    /// 100, the client's lie from 100 to 199 and the handshake's from 240, so a byte also tells
    /// which group it belongs to.
    /// </summary>
    public static class ServerToClient
    {
        public const byte DesynchronizedPlayerState = 0;
        public const byte ServerError = 1;
        public const byte ServerInitiatedPlayerCommand = 2;
        public const byte PartialServerControlledStateRefresh = 3;
        public const byte SocialDataRefresh = 4;
        public const byte PlayerInspectData = 5;
        public const byte PlayerCompanionDataRefreshed = 6;
        public const byte SharedOnlineFeaturesDisabled = 7;
        public const byte CommandAckMessage = 8;
        public const byte UserFacingErrorMessage = 10;
        public const byte RefreshGuildData = 50;
        public const byte JoinGuildDenied = 51;
        public const byte JoinedGuild = 52;
        public const byte LeftGuild = 53;
        public const byte SearchGuildsResult = 54;
        public const byte RecommendedGuildsResult = 55;
        public const byte GuildMessageReceived = 56;
        public const byte GetGuildMessagesResult = 57;
        public const byte GetLeaderboardResult = 58;
        public const byte RefreshGuildChest = 59;
        public const byte RefreshGuildStronghold = 60;
        public const byte GuildInspectData = 61;
        public const byte RefreshSpecialPromotionsPoints = 97;
        public const byte UpdateRealtimeConfiguration = 98;
        public const byte PingResponse = 99;
    }

    public static class ClientToServer
    {
        public const byte PlayerCommand = 100;
        public const byte ServerInitializedPlayerCommand = 101;
        public const byte ExternalGuildRequest = 102;
        public const byte InternalGuildRequest = 103;
        public const byte RefreshFacebookData = 104;
        public const byte InspectPlayer = 105;
        public const byte GuildChatRequest = 106;
        public const byte RefreshPlayerCompanionDataRequest = 107;
        public const byte RefreshRumbleOpponentRequest = 108;
        public const byte UpdatePushNotificationData = 109;
        public const byte GetLeaderboardRequest = 110;
        public const byte JoinTournamentRequest = 120;
        public const byte InspectGuild = 121;
        public const byte TrackingEvent = 196;
        public const byte SyncedCheatCommand = 197;
        public const byte LogMessage = 198;
        public const byte PingRequest = 199;

        /// <summary>What changes the player must arrive; all else is sent once and forgotten.</summary>
        public static MessageDeliverySemantic GetMessageDeliverySemantic(byte protocolByte) =>
            protocolByte is PlayerCommand or ServerInitializedPlayerCommand or SyncedCheatCommand ? MessageDeliverySemantic.AtLeastOnce : MessageDeliverySemantic.AtMostOnce;
    }

    public static class SocketProtocol
    {
        public const byte SocketHandshake = 240;
        public const byte InvalidHandshake = 241;
    }

    public static Task WriteToStream(IQueltBinaryMessage message, int sequenceNumber, Stream stream) =>
        WriteToStream(message.ProtocolByte, message.Serialize(), sequenceNumber, stream);

    public static async Task WriteToStream(byte protocolByte, byte[] payload, int sequenceNumber, Stream stream)
    {
        var length = ProtocolLengthTotal + payload.Length;
        // The pool may hand out a longer array with old bytes in it. Only the first length bytes
        // are filled and sent; writing the whole array would put stray bytes before the next
        // frame.
        var frame = ArrayPool<byte>.Shared.Rent(length);
        try
        {
            BinaryPrimitives.WriteInt32BigEndian(frame, length - TcpMessageHeaderSize);
            frame[TcpMessageHeaderSize] = protocolByte;
            BinaryPrimitives.WriteInt32BigEndian(frame.AsSpan(TcpMessageHeaderSize + ProtocolIdentifierLength), sequenceNumber);
            payload.CopyTo(frame, ProtocolLengthTotal);
            await stream.WriteAsync(frame.AsMemory(0, length));
        }
        finally
        {
            // Given back even when the write fails, and only after the await, since the stream
            // reads from the array until then.
            ArrayPool<byte>.Shared.Return(frame);
        }
    }

    /// <summary>Reads a frame whose length has been taken off.</summary>
    public static IncomingNetworkMessage ReadNetworkMessage(byte[] buffer, int count)
    {
        const int start = ProtocolIdentifierLength + SequenceNumberLength;
        // Type and number need 5 bytes. With exactly 5 the payload is empty, which is left to the
        // deserializer to judge; with 15 the payload is the 10 bytes from index 5. The count
        // decides, not buffer.Length, as a pooled buffer can be longer.
        if (count < start) throw new SocketProtocolException($"A frame of {count} bytes is too short");
        return new(BinaryPrimitives.ReadInt32BigEndian(buffer.AsSpan(ProtocolIdentifierLength)), BinaryProtocolDeserializer.Deserialize(buffer[0], buffer, start, count - start));
    }
}

/// <summary>
/// Means that the bytes break the framing rules: a length out of range, or a frame too short for
/// its type and number.
/// </summary>
public class SocketProtocolException : Exception
{
    public SocketProtocolException() { }
    public SocketProtocolException(string message) : base(message) { }
}

/// <summary>
/// Marks the end of a connection rather than a broken frame. QueltNetworkStream.Listen takes it as
/// the normal way to stop.
/// </summary>
public class SocketClosedException : Exception
{
    public SocketClosedException() { }
    public SocketClosedException(string message) : base(message) { }
    public SocketClosedException(string message, Exception inner) : base(message, inner) { }
}

public class ConnectionNotActiveException(string message) : Exception(message);

public class MismatchingProtocolByteException(string message) : Exception(message);

public class UnknownProtocolByteException : Exception
{
    public UnknownProtocolByteException(object thrower, byte protocolByte, string message) : base(message) => ProtocolByte = protocolByte;

    public byte ProtocolByte { get; }
}
