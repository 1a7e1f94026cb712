/*
 * Holds the serialized settings of one gameplay boost, without logic of its own. PerkInstance and
 * Name stay null until set.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class GameplayBoostTemplate
{
    [Key(0)] public GameplayBoostType Type { get; set; }
    [Key(1)] public string Name { get; set; }
    [Key(2)] public PerkInstance PerkInstance { get; set; }
    [Key(3)] public bool InstantActivation { get; set; }
    [Key(4)] public float DurationSeconds { get; set; }
    [Key(5)] public bool ShowModifier { get; set; }
}
