/*
 * Names, by list position, the task the player has looked at.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(121)]
[MessagePackObject]
public class CmdInspectCarnivalTask : ClientInitiatedPlayerCommand
{
    [Key(6)] public int InstanceIdx { get; set; }
}
