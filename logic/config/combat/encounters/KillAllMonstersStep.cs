/*
 * Step without settings, identified by union key 4; it counts no enemies.
 */
using MessagePack;

namespace GameLogic;

partial class Encounter
{
    [UnionKey(4)]
    [MessagePackObject]
    public class KillAllMonstersStep : EncounterStep;
}
