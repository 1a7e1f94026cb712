/*
 * Carries the type of the boost to start, under key 6.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(63)]
[MessagePackObject]
public class CmdStartBoost : ClientInitiatedPlayerCommand
{
    [Key(6)] public BoostType BoostType { get; set; }
}
