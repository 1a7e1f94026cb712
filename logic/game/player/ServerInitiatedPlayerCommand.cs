using MessagePack;

namespace GameLogic;

/// <summary>A command that the server made. It waits in the player's store until someone here can show what it brings.</summary>
[Message(QueltBinaryProtocol.ClientToServer.ServerInitializedPlayerCommand)]
[UnionKey(1)]
public abstract class ServerInitiatedPlayerCommand : BasePlayerCommand
{
    [Key(6)] public CommandSource CommandSource { get; set; }

    /// <summary>By this the command is found in the store, and known when the server sends it twice.</summary>
    [Key(7)] public Guid LinkId { get; set; } = Guid.NewGuid();

    /// <summary>Whether a move of the account to another server drops it.</summary>
    public virtual bool ClearOnMigration => false;
}

public enum CommandSource { AdminTool = 0, GameServer = 1, ShopPurchase = 2 }

/// <summary>Does nothing but take its number.</summary>
[UnionKey(0)]
[MessagePackObject]
public class ServerInitiatedDummyCommand : ServerInitiatedPlayerCommand
{
    protected override object InternalMutate() => null;
}
