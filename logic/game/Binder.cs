namespace GameLogic;

/// <summary>The services of the running game. Each feature declares its own beside itself.</summary>
public static partial class Binder
{
    public static ClientLogger Log { get; } = new(ClientLogChannel.GameLogic);
    public static EventBus EventBus { get; set; } = new();
}

/// <summary>Who wants to know what happened in the game asks here. Each feature declares its own events beside itself.</summary>
public partial class EventBus;
