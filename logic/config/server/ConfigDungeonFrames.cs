using MessagePack;

namespace App;

[MessagePackObject]
public class ConfigDungeonFrames
{
    [Key(0)] public int RefreshInterval { get; set; } = 15;
    [Key(1)] public int InitialEncounters { get; set; } = 5;
    [Key(2)] public int WildEliteSpawnChanceBase { get; set; } = 0;
    [Key(3)] public int WildEliteSpawnChanceIncrement { get; set; } = 200;
}
