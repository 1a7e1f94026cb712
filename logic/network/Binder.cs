namespace Network;

/// <summary>What connects the game to its server. All of it is empty while there is none.</summary>
public static partial class Binder
{
    public static MessageInterface MessageInterface { get; set; }
}

/// <summary>Sends what the game has to say, and keeps what the server says until somebody has read it.</summary>
public abstract partial class MessageInterface
{
    public Queue<UserFacingErrorMessage> UserFacingErrorMessages { get; } = new();

    public abstract void SendMessage(IQueltBinaryMessage message);
}
