/*
 * Moves the run on to the next encounter of its current frame and returns that encounter. Validate
 * makes sure that there is one; InternalMutate relies on this when it raises the index and reads
 * the list without a test of its own.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Begins the next encounter of the frame, and answers it.</summary>
[UnionKey(29)]
[MessagePackObject]
public class CmdStartSyncedEncounter : ClientInitiatedPlayerCommand
{
    [Key(6)] public int ActivePlaytimeSeconds { get; set; }

    protected override void Validate()
    {
        var run = Player.ActiveDungeonSynced;
        if (run == null) Refuse("Must have ActiveDungeonSynced to stat synced encounter");
        // The index points at the latest encounter begun, so it must lie before the last entry: of
        // 3 encounters, index 1 may go on to 2, while 2 is refused.
        if (run.CurrentDungeonFrame is not { } frame) Refuse("Must have a DungeonFrame to start synced encounter ");
        else if (frame.EncounterIndex >= frame.Encounters.Count - 1) Refuse("No more encounters left in frame");
    }

    protected override object InternalMutate()
    {
        var run = Player.ActiveDungeonSynced;
        run.ActivePlaytimeSeconds = ActivePlaytimeSeconds;
        run.NumEncountersTriggered++;
        // Badges are limited per encounter, so an empty set lets each type be earned again.
        run.BadgesAwardedInActiveEncounter.Clear();
        // The index is raised before it is used; the log below therefore reads the new encounter's
        // loot pool.
        var encounter = run.CurrentDungeonFrame.Encounters[++run.CurrentDungeonFrame.EncounterIndex];
        if (encounter.HasWildElites()) run.NumEncountersStartedWithWildElites++;
        // Tested first to spare the serialization when nobody reads it.
        if (CentralLogger.ShouldLog(ClientLogLevel.Debug)) LogStart(run.CurrentDungeonFrame, encounter);
        return encounter;
    }

    static void LogStart(DungeonFrame frame, Encounter encounter)
    {
        Binder.Log.Debug($"Started synced encounter {frame.EncounterIndex}: {JsonUtils.SerializeForDebugLog(encounter)}");
        Binder.Log.Debug($"Synced encounter lootpool: {JsonUtils.SerializeForDebugLog(frame.EncounterLootPools[frame.EncounterIndex])}");
    }
}
