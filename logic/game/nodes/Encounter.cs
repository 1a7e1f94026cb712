using MessagePack;

namespace GameLogic;

[MessagePackObject]
public partial class Encounter
{
    [Key(0)] public string Id { get; set; }
    [Key(1)] public List<Encounter.EncounterStep> Steps { get; set; }
    [Key(2)] public bool DisableMinionDrops { get; set; }
}
