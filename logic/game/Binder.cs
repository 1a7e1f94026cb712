namespace GameLogic;

/// <summary>The services of the running game. Each feature declares its own beside itself.</summary>
public static partial class Binder
{
    public static ClientLogger Log { get; } = new(ClientLogChannel.GameLogic);
    public static EventBus EventBus { get; set; } = new();
}
