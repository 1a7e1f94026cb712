using MessagePack;

namespace GameLogic;

partial class Encounter
{
    [UnionKey(2)]
    [MessagePackObject]
    public class CompositeStep : EncounterStep
    {
        [Key(0)] public List<EncounterStep> Steps { get; set; } = [];
    }
}
