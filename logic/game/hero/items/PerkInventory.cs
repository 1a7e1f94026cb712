/*
 * Holds perks in a list, where one type may occur several times.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class PerkInventory
{
    [Key(0)] public List<PerkInstance> Instances { get; set; } = [];

    /// <summary>
    /// Locked perks count too.
    /// </summary>
    public int GetPerkInstanceCount(PerkType type)
    {
        var count = 0;
        foreach (var perk in Instances)
            if (perk.Type == type) count++;
        return count;
    }
}
