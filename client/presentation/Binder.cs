namespace View;

/// <summary>The services of the picture. Each declares its own place beside itself; a place is empty until its service is made.</summary>
public static partial class Binder
{
    public static ClientLogger Log { get; } = new(ClientLogChannel.View);
}
