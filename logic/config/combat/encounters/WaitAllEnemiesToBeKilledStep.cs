/*
 * Wait step whose CharacterType EncounterRow sets to Minion while a boss lives.
 */
using MessagePack;

namespace GameLogic;

partial class Encounter
{
    [UnionKey(15)]
    [MessagePackObject]
    public class WaitAllEnemiesToBeKilledStep : EncounterStep
    {
        [Key(0)] public CharacterType CharacterType { get; set; }
    }
}
