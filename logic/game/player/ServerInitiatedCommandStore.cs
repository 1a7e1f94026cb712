using MessagePack;

namespace GameLogic;

/// <summary>Commands that the server made and nobody has run yet, in the order in which they came.</summary>
[MessagePackObject]
public class ServerInitiatedCommandStore
{
    [Key(0)] public List<ServerInitiatedPlayerCommand> Commands { get; set; } = [];

    public ServerInitiatedPlayerCommand? TryGetCommand(Guid linkId) => Commands.Find(command => command?.LinkId == linkId);

    public void DeleteCommand(Guid linkId) => Commands.RemoveAll(command => command?.LinkId == linkId);

    public void TryGetAllCommandsOfType<T>(List<T> found) where T : ServerInitiatedPlayerCommand => found.AddRange(Commands.OfType<T>());
}
