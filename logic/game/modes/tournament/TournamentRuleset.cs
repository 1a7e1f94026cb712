/*
 * Lists the modifiers that a tournament adds to its nodes.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class TournamentRuleset
{
    [Key(0)] public List<DungeonModifierType> DungeonModifiers { get; set; } = [];
}
