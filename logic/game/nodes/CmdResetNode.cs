/*
 * Carries a Udi, and adds no steps of its own.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(47)]
[MessagePackObject]
public class CmdResetNode : ClientInitiatedPlayerCommand
{
    [Key(6)] public string Udi { get; set; }
}
