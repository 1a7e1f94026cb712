/*
 * Names, by list position, the task whose reward is collected.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(119)]
[MessagePackObject]
public class CmdCompleteCarnivalTask : ClientInitiatedPlayerCommand
{
    [Key(6)] public int InstanceIdx { get; set; }
}
