/*
 * Points by list index to the message that was inspected.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(96)]
[MessagePackObject]
public class CmdInspectDeveloperMessage : ClientInitiatedPlayerCommand
{
    [Key(6)] public int DeveloperMessageIdx { get; set; }
}
