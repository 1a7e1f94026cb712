namespace GameLogic;

/// <summary>How a room ended.</summary>
public enum RoomEndCondition { NONE = 0, CloudTransition = 1, Defeat = 2, KickOut = 3, Victory = 4 }
