/*
 * Step without settings; EncounterRow.AfterBossWave places it before the heroes' health refresh.
 */
using MessagePack;

namespace GameLogic;

partial class Encounter
{
    [UnionKey(9)]
    [MessagePackObject]
    public class MoveEncounterCenterPointToBoss : EncounterStep;
}
