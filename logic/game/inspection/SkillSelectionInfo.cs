/*
 * Packs the skills equipped in slots 0 to 2 as SkillInfo, and Inject passes on to each filled
 * slot.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class SkillSelectionInfo
{
    public SkillSelectionInfo() { }

    public SkillSelectionInfo(SkillInventory? skills)
    {
        // Without an inventory, or with nothing in the slot, the result is null, which Inject
        // skips.
        SkillInfo? Find(int slot) => skills?.GetEquippedInstance(slot) is { } skill ? new(skill) : null;
        (Slot1, Slot2, Slot3) = (Find(0), Find(1), Find(2));
    }

    [Key(0)] public SkillInfo? Slot1 { get; set; }
    [Key(1)] public SkillInfo? Slot2 { get; set; }
    [Key(2)] public SkillInfo? Slot3 { get; set; }

    public void Inject()
    {
        foreach (var skill in new[] { Slot1, Slot2, Slot3 }) skill?.Inject();
    }
}
