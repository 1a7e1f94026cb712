namespace Network;

/// <summary>What connects the game to its server.</summary>
public static partial class Binder
{
    public static ClientLogger Log { get; } = new(ClientLogChannel.Network);
}
