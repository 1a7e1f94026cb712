/*
 * Holds a character's boosts in a list that starts empty.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class BoostInventory
{
    [Key(0)] public List<BoostInstance> Instances { get; set; } = [];
}
