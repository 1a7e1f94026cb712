using Engine;

namespace GameLogic;

/// <summary>A gate that sinks for who comes near and rises behind him.</summary>
public partial class GateWidget : Component;
