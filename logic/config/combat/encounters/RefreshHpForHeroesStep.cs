/*
 * Step data for restoring heroes' health; EncounterRow.AfterBossWave sets IsSilent to true.
 */
using MessagePack;

namespace GameLogic;

partial class Encounter
{
    [UnionKey(3)]
    [MessagePackObject]
    public class RefreshHpForHeroesStep : EncounterStep
    {
        [Key(0)] public bool IsSilent { get; set; }
    }
}
