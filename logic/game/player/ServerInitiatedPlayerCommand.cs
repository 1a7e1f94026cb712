using MessagePack;

namespace GameLogic;

[UnionKey(1)]
public abstract class ServerInitiatedPlayerCommand : BasePlayerCommand
{
    [Key(6)] public CommandSource CommandSource { get; set; }
    [Key(7)] public Guid LinkId { get; set; }
}
