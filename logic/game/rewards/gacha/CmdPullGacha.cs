/*
 * Carries the id of the gacha that the player pulls.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(16)]
[MessagePackObject]
public class CmdPullGacha : ClientInitiatedPlayerCommand
{
    [Key(6)] public string GachaId { get; set; }
}
