/*
 * Carries an id and two texts, built on CmdAbstractBaseClass and not on the client's player
 * command.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(0)]
[MessagePackObject]
public class CmdTestCommand : CmdAbstractBaseClass
{
    [Key(3)] public Guid Id { get; set; }
    [Key(4)] public string Value { get; set; }
    [Key(5)] public string Description { get; set; }
}
