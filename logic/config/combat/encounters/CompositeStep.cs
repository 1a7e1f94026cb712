/*
 * Bundles encounter steps into one and passes InitializeSynced on to each child in list order,
 * nested composites included.
 */
using MessagePack;

namespace GameLogic;

partial class Encounter
{
    [UnionKey(2)]
    [MessagePackObject]
    public class CompositeStep : EncounterStep
    {
        [Key(0)] public List<EncounterStep> Steps { get; set; } = [];

        public override void InitializeSynced(EncounterPreparation preparation)
        {
            foreach (var step in Steps) step.InitializeSynced(preparation);
        }
    }
}
