using MessagePack;

namespace GameLogic;

/// <summary>Rolls the next encounters of the run. The server makes the same, so that it can check what is claimed.</summary>
[UnionKey(27)]
[MessagePackObject]
public partial class CmdRefreshDungeonFrame : ClientInitiatedPlayerCommand
{
    ActiveDungeonSynced Run => Player.ActiveDungeonSynced;

    long NextAllowedRefreshTime => Run?.CurrentDungeonFrame is { } frame ? frame.GenerationTimestamp + Dc.DungeonFrames.RefreshInterval : 0;

    protected override void Validate()
    {
        if (Run == null) Refuse("Cannot refresh Dungeon Frame, not in a dungeon");
        if (Timestamp < NextAllowedRefreshTime) Refuse($"Cannot refresh Dungeon Frame, current time: {Timestamp} next allowed time: {NextAllowedRefreshTime}");
    }

    protected override object InternalMutate()
    {
        var frame = new DungeonFrame { GenerationTimestamp = Timestamp, SequenceNumber = Run.CurrentDungeonFrame?.SequenceNumber + 1 ?? 0 };
        Run.CurrentDungeonFrame = frame;
        foreach (var encounter in RollEncounters()) AddEncounterToFrame(frame, encounter);
        if (CentralLogger.ShouldLog(ClientLogLevel.Debug)) Binder.Log.Debug($"Created dungeon frame: {JsonUtils.SerializeForDebugLog(frame)}");
        return null;
    }

    /// <summary>One at a time: what an encounter holds depends on those that are in the frame already.</summary>
    IEnumerable<Encounter> RollEncounters()
    {
        switch (Run.Node.GetNodeType())
        {
            case DungeonNodeType.Survival:
                return RollWaves(ConfigGameplayModes.Survival.NumEncounters, ConfigGameplayModes.Survival.EncounterPool, EncounterId.SurvivalBossEncounter);
            case DungeonNodeType.TowerSurvival:
                return RollWaves(ConfigGameplayModes.TowerSurvival.NumEncounters, ConfigGameplayModes.TowerSurvival.EncounterPool, EncounterId.TowerSurvivalBossEncounter);
            case DungeonNodeType.BossSurvival:
                return CreateBossSurvivalWaves();
            default:
                var pool = Run.Node.GetEncounterPool();
                return pool == null ? [] : Enumerable.Range(0, Dc.DungeonFrames.InitialEncounters)
                    .Select(_ => ConfigEncounters.CreateEncounter(pool.Roll(m_random)?.Value ?? "")).Where(encounter => encounter != null);
        }
    }

    /// <summary>The boss comes once, after so many encounters of the run.</summary>
    IEnumerable<Encounter> RollWaves(int count, LootTable<string> pool, string bossEncounter)
    {
        var bossAt = count - 1 - Run.NumEncountersTriggered;
        for (var i = 0; i < count; i++)
        {
            var encounter = ConfigEncounters.CreateEncounter(i == bossAt ? bossEncounter : pool.Roll(m_random).Value);
            encounter.Steps.Insert(0, i == bossAt
                ? ConfigEncounters.SurvivalBossPreSteps(Run.Node.GetBossEncounter(Run.Floor)?.CharacterId) : ConfigEncounters.SurvivalDefaultPreSteps());
            encounter.Steps.Add(ConfigEncounters.SurvivalDefaultPostSteps());
            yield return encounter;
        }
    }

    IEnumerable<Encounter> CreateBossSurvivalWaves()
    {
        var boss = ConfigEncounters.CreateBossSurvivalBossFightEncounter(
            ConfigSurvival.BossList[Player.Survivals.CurrentSurvival.BossIndex], Dc.Survival.BossInitEncounterConfiguration);
        boss.Steps.Insert(0, ConfigEncounters.BossSurvivalBossPreSteps());
        yield return boss;
        for (var wave = 0; wave < ConfigGameplayModes.BossSurvival.NumEncounters; wave++)
            yield return ConfigEncounters.CreateBossSurvivalMinionsWavesEncounter(Dc.Survival.GetEncounterConfiguration(wave));
    }

    void AddEncounterToFrame(DungeonFrame frame, Encounter encounter)
    {
        var enemies = encounter.InitializeSynced(Run, m_random, Dc, Sc);
        Run.WildEliteSpawnChance = GetNextWildEliteSpawnChance(frame, enemies);
        frame.EncounterLootPools.Add(GenerateLootForEncounter(enemies));
        frame.Encounters.Add(encounter);
    }

    /// <summary>Wild elites grow likelier until they come. Where feats count, they come once in a run.</summary>
    int GetNextWildEliteSpawnChance(DungeonFrame frame, EncounterStepEnemyCounts enemies)
    {
        if (enemies.WildElitesCountPerId.Count > 0) return Dc.DungeonFrames.WildEliteSpawnChanceBase;
        if (Run.Node.IsDungeonScoringEnabled() && (Run.NumEncountersStartedWithWildElites > 0 || frame.CountEncountersWithWildElites() > 0)) return 0;

        return Run.WildEliteSpawnChance + Dc.DungeonFrames.WildEliteSpawnChanceIncrement * (1 + Hero.GetPerkInstanceCount(PerkType.LuckBonusElites));
    }
}
