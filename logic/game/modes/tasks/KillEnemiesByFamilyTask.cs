/*
 * Kill task narrowed to a character family set, serialized under key 0.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(35)]
[MessagePackObject]
public class KillEnemiesByFamilyTask : TaskTemplate
{
    [Key(0)] public CharacterFamilySet TargetFamilySet { get; set; }
}
