/*
 * Summons several groups of minions, whose sizes are drawn and counted in list order by
 * InitializeSynced.
 */
using MessagePack;

namespace GameLogic;

partial class Encounter
{
    [UnionKey(13)]
    [MessagePackObject]
    public partial class SummonMinionPackStep : EncounterStep
    {
        [Key(0)] public List<Encounter.SummonMinionPackStep.SubPack> SubPacks { get; set; }

        public override void InitializeSynced(EncounterPreparation preparation)
        {
            foreach (var pack in SubPacks)
            {
                // The draw is stored in the group itself, so the number counted is the number kept
                // for spawning.
                pack.TotalSpawnCount = preparation.DrawMinionCount(pack.SpawnCountMinMax);
                preparation.CountMinions(pack.CharacterId, pack.TotalSpawnCount);
            }
        }
    }
}
