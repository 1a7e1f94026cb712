/*
 * Carries the dungeon modifier that the player's client asks for, serialized under key 6.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(60)]
[MessagePackObject]
public class CmdChangeBadlandsVortex : ClientInitiatedPlayerCommand
{
    [Key(6)] public DungeonModifierType Vortex { get; set; }
}
