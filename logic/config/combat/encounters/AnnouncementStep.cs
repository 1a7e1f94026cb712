/*
 * Carries the texts and flags of an announcement within an encounter, serialised by number, so
 * keys must keep their meaning.
 */
using MessagePack;

namespace GameLogic;

partial class Encounter
{
    [UnionKey(0)]
    [MessagePackObject]
    public class AnnouncementStep : EncounterStep
    {
        [Key(0)] public string Text1 { get; set; }
        [Key(1)] public string Text2 { get; set; }
        [Key(2)] public bool WaitForCompletion { get; set; }
        [Key(3)] public bool SkipDuringFirstEncounter { get; set; }
    }
}
