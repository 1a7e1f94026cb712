namespace Network;

/// <summary>Which server the game talks to. On the desktop it plays by itself.</summary>
public static partial class ServerSelection
{
    public static bool OfflineSelected { get; set; } = true;
}
