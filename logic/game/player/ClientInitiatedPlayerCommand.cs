namespace GameLogic;

/// <summary>A command that the player gives.</summary>
[Message(QueltBinaryProtocol.ClientToServer.PlayerCommand)]
[UnionKey(0)]
public abstract class ClientInitiatedPlayerCommand : BasePlayerCommand;
