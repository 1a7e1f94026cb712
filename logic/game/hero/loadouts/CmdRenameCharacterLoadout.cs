/*
 * Carries the index of a loadout and the name it shall get.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(99)]
[MessagePackObject]
public class CmdRenameCharacterLoadout : ClientInitiatedPlayerCommand
{
    [Key(6)] public int LoadoutInstanceIdx { get; set; }
    [Key(7)] public string NewName { get; set; }
}
