/*
 * Carries the distinct ids behind a companion reward from the server.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(2)]
[MessagePackObject]
public class SiCmdReceiveCompanionRewards : ServerInitiatedPlayerCommand
{
    [Key(8)] public HashSet<Guid> VuvuziIds { get; set; }
}
