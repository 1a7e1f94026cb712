using Engine;

namespace GameLogic;

static partial class Binder
{
    public static EventDungeonSystem EventDungeonSystem { get; set; }
}

/// <summary>Opens and closes the dungeons of events.</summary>
public sealed class EventDungeonSystem : Component;
