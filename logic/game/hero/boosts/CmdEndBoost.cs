/*
 * Carries the type of the boost to end, under key 6.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(64)]
[MessagePackObject]
public class CmdEndBoost : ClientInitiatedPlayerCommand
{
    [Key(6)] public BoostType BoostType { get; set; }
}
