/*
 * Holds character instances in a list that starts empty.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class CharacterInventory
{
    [Key(0)] public List<CharacterInstance> Instances { get; set; } = [];
}
