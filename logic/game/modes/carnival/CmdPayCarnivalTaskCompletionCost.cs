/*
 * Names, by list position, the task whose missing part is paid.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(130)]
[MessagePackObject]
public class CmdPayCarnivalTaskCompletionCost : ClientInitiatedPlayerCommand
{
    [Key(6)] public int InstanceIdx { get; set; }
}
