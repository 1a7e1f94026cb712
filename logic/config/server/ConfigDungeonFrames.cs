using MessagePack;

namespace App;

/// <summary>A dungeon frame is the stretch of encounters that lies ahead of the hero.</summary>
[MessagePackObject]
public class ConfigDungeonFrames
{
    /// <summary>Seconds before a frame may be replaced.</summary>
    [Key(0)] public int RefreshInterval { get; set; } = 15;
    [Key(1)] public int InitialEncounters { get; set; } = 5;

    /// <summary>The chance grows with every encounter without wild elites.</summary>
    [Key(2)] public int WildEliteSpawnChanceBase { get; set; } = ConfigLoot.ToScaledLootPercentage(0);
    [Key(3)] public int WildEliteSpawnChanceIncrement { get; set; } = ConfigLoot.ToScaledLootPercentage(2);
}
