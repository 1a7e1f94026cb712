/*
 * Step data for support packs, with character ids listed by team, a count and a limit on those
 * alive per team.
 */
using MessagePack;

namespace GameLogic;

partial class Encounter
{
    [UnionKey(18)]
    [MessagePackObject]
    public class SummonPvpSupportPackStep : EncounterStep
    {
        [Key(0)] public List<string> CharacterIdByTeam { get; set; }
        [Key(1)] public int Count { get; set; }
        [Key(2)] public int MaxAlivePerTeam { get; set; }
    }
}
