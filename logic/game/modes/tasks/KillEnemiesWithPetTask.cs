/*
 * Kill task narrowed to one pet, whose id is serialized under key 0.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(37)]
[MessagePackObject]
public class KillEnemiesWithPetTask : TaskTemplate
{
    [Key(0)] public string PetId { get; set; }
}
