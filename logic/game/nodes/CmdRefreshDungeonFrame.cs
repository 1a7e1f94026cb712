/*
 * Replaces the run's current frame with a new one, once the refresh interval has passed. The
 * node's kind rolls the encounters, and each is initialized, given its loot and added to the frame
 * in turn. The chance of wild elites lives on the run, so it carries over from one encounter and
 * one frame to the next.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Rolls the next encounters of the run. The server makes the same, so that it can check what is claimed.</summary>
[UnionKey(27)]
[MessagePackObject]
public partial class CmdRefreshDungeonFrame : ClientInitiatedPlayerCommand
{
    ActiveDungeonSynced Run => Player.ActiveDungeonSynced;

    /// <summary>
    /// Without a frame this is 0, so the first needs no wait. A frame made at 1000 with an interval
    /// of 300 allows the next at 1300.
    /// </summary>
    long NextAllowedRefreshTime => Run?.CurrentDungeonFrame is { } frame ? frame.GenerationTimestamp + Dc.DungeonFrames.RefreshInterval : 0;

    protected override void Validate()
    {
        if (Run == null) Refuse("Cannot refresh Dungeon Frame, not in a dungeon");
        if (Timestamp < NextAllowedRefreshTime) Refuse($"Cannot refresh Dungeon Frame, current time: {Timestamp} next allowed time: {NextAllowedRefreshTime}");
    }

    protected override object InternalMutate()
    {
        // The first frame gets 0, because null + 1 stays null; after 4 comes 5.
        var frame = new DungeonFrame { GenerationTimestamp = Timestamp, SequenceNumber = Run.CurrentDungeonFrame?.SequenceNumber + 1 ?? 0 };
        Run.CurrentDungeonFrame = frame;
        foreach (var encounter in Run.Node.Kind.RollEncounters(Run, Player, Dc, m_random)) AddEncounterToFrame(frame, encounter);
        if (!CentralLogger.ShouldLog(ClientLogLevel.Debug)) return null;

        Binder.Log.Debug($"Created dungeon frame: {JsonUtils.SerializeForDebugLog(frame)}");
        Binder.Log.Debug($"DBG: {frame.GetPrettyEncounterDebugString()}");
        return null;
    }

    void AddEncounterToFrame(DungeonFrame frame, Encounter encounter)
    {
        var enemies = encounter.InitializeSynced(Run, m_random, Dc, Sc);
        // Runs before the encounter joins the frame, so the count there covers only earlier ones.
        Run.WildEliteSpawnChance = GetNextWildEliteSpawnChance(frame, enemies);
        frame.EncounterLootPools.Add(GenerateLootForEncounter(enemies));
        frame.Encounters.Add(encounter);
    }

    /// <summary>Wild elites grow likelier until they come. Where feats count, they come once in a run.</summary>
    int GetNextWildEliteSpawnChance(DungeonFrame frame, EncounterStepEnemyCounts enemies)
    {
        if (enemies.WildElitesCountPerId.Count > 0) return Dc.DungeonFrames.WildEliteSpawnChanceBase;
        if (Run.Node.IsDungeonScoringEnabled() && (Run.NumEncountersStartedWithWildElites > 0 || frame.CountEncountersWithWildElites() > 0)) return 0;

        // Each perk adds one more increment: 500 with an increment of 100 and 2 perks becomes 800.
        return Run.WildEliteSpawnChance + Dc.DungeonFrames.WildEliteSpawnChanceIncrement * (1 + Hero.GetPerkInstanceCount(PerkType.LuckBonusElites));
    }
}
