using Engine;

namespace GameLogic;

/// <summary>Where who comes into a fixed scene may stand.</summary>
public partial class SpawnPointLayout : Component;
