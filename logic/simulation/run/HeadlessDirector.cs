using Engine;

namespace GameLogic;

/// <summary>
/// Does without a picture what the transitions between the phases of a run do with one: it goes on where they would, and
/// decides where a player would be asked. Every answer comes in the next frame.
/// </summary>
public sealed class HeadlessDirector : Component;
