using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class ServerInitiatedCommandStore
{
    [Key(0)] public List<ServerInitiatedPlayerCommand> Commands { get; set; } = [];
}
