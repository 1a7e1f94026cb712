/*
 * Carries one roll step of a chest in MessagePack form. Members are stored by key number, so a
 * number must never pass to another member.
 */
using MessagePack;

namespace App;

[MessagePackObject]
public class ChestFillStep
{
    [Key(0)] public LootTable<int> RollCount { get; set; }
    [Key(1)] public bool NoDuplicateRolls { get; set; }
    [Key(2)] public LootTable<RewardBlueprint> LootTable { get; set; }
    [Key(3)] public bool GuaranteedUncollectedRoll { get; set; }
    [Key(4)] public bool SkipFromRarityDisclosure { get; set; }
    [Key(5)] public bool DisclosePotentialItems { get; set; }
    [Key(6)] public bool IsBonus { get; set; }
}
