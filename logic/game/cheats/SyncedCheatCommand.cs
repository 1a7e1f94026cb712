namespace GameLogic;

[UnionKey(2)]
public abstract class SyncedCheatCommand : BasePlayerCommand;
