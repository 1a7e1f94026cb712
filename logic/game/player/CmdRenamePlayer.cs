/*
 * Carries the wanted name under a key of its own, apart from the base command's.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(39)]
[MessagePackObject]
public class CmdRenamePlayer : ClientInitiatedPlayerCommand
{
    [Key(6)] public string NewName { get; set; }
}
