/*
 * Finds a loadout by index, flag or content in one ordered list. Searches return the first match,
 * or null or -1 if there is none, and GetInstance turns an index out of range, such as that -1,
 * into null.
 */
using MessagePack;

namespace GameLogic;

/// <summary>A hero's loadouts, of which one is always in use.</summary>
[MessagePackObject]
public class CharacterLoadoutInventory
{
    [Key(0)] public List<CharacterLoadoutInstance> Instances { get; set; } = [];

    public CharacterLoadoutInstance? GetInstance(int idx) => idx >= 0 && idx < Instances.Count ? Instances[idx] : null;
    public CharacterLoadoutInstance? GetEquippedInstance() => Instances.Find(loadout => loadout.Equipped);
    /// <summary>
    /// Compares by reference, so a copy with the same content gives -1.
    /// </summary>
    public int GetIndexForInstance(CharacterLoadoutInstance cli) => Instances.IndexOf(cli);
    public int GetIndexForEquippedInstance() => Instances.FindIndex(loadout => loadout.Equipped);
    public CharacterLoadoutInstance? GetFirstEmptyInstance() => Instances.Find(loadout => loadout.IsEmpty());
    public CharacterLoadoutInstance? GetFirstInstanceWithItem(ItemInstance ii) => Instances.Find(loadout => loadout.HasItemInstance(ii));
}
