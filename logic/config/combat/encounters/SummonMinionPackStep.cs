using MessagePack;

namespace GameLogic;

partial class Encounter
{
    [UnionKey(13)]
    [MessagePackObject]
    public partial class SummonMinionPackStep : EncounterStep
    {
        [Key(0)] public List<Encounter.SummonMinionPackStep.SubPack> SubPacks { get; set; }
    }
}
