/*
 * Ties a wave count to an encounter's settings, which are null until set.
 */
using MessagePack;

namespace App;

[MessagePackObject]
public class MinionsSurvivalEncounterConfiguration
{
    [Key(0)] public int WaveCount { get; set; }
    [Key(1)] public SurvivalEncounterConfiguration SurvivalEncounterConfiguration { get; set; }
}
