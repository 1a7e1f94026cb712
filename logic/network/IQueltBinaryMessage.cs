namespace Network;

/// <summary>What travels on the socket: a byte that says what it is, and its bytes.</summary>
public interface IQueltBinaryMessage
{
    byte ProtocolByte { get; }
    byte[] Serialize();
}
