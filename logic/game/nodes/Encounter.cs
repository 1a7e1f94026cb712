using MessagePack;

namespace GameLogic;

[MessagePackObject]
public partial class Encounter
{
    [Key(0)] public string Id { get; set; }
    [Key(1)] public List<Encounter.EncounterStep> Steps { get; set; }
    [Key(2)] public bool DisableMinionDrops { get; set; }

    /// <summary>Makes every random choice of the encounter before it runs.</summary>
    public void InitializeSynced(ActiveDungeonSynced synced, IRandom rand, DynamicConfiguration dc, StaticConfiguration sc)
    {
        foreach (var step in Steps) step.InitializeSynced(synced, rand, dc, sc, DisableMinionDrops);
    }
}
