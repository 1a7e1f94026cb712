namespace GameLogic;

[UnionKey(0)]
public abstract class ClientInitiatedPlayerCommand : BasePlayerCommand;
