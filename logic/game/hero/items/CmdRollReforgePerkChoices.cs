/*
 * Carries a blacksmith event type, an item's slot and instance indexes and a random perk index as
 * a command.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(114)]
[MessagePackObject]
public class CmdRollReforgePerkChoices : ClientInitiatedPlayerCommand
{
    [Key(6)] public BlacksmithEventType EventType { get; set; }
    [Key(7)] public int ItemSlotIdx { get; set; }
    [Key(8)] public int ItemInstanceIdx { get; set; }
    [Key(9)] public int RandomPerkIndex { get; set; }
}
