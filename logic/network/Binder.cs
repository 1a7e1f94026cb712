namespace Network;

/// <summary>What connects the game to its server. All of it is empty while there is none.</summary>
public static partial class Binder
{
    public static MessageInterface MessageInterface { get; set; }
}

/// <summary>Sends what the game has to say.</summary>
public abstract partial class MessageInterface
{
    public abstract void SendMessage(IQueltBinaryMessage message);
}
