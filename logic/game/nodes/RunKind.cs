namespace GameLogic;

public enum GameplayMode { Default = 0, Farm = 1, Survival = 2, TowerSurvival = 3, Rumble = 4 }

/// <summary>
/// How a run goes, whatever it is for: from floor to floor, against waves, against another hero. These are the answers where a
/// boss waits at the end of each floor.
/// </summary>
public class RunKind
{
    static readonly RunKind s_floors = new(), s_farm = new FarmRun(), s_waves = new SurvivalRun(), s_towers = new TowerRun(), s_hunt = new HuntRun();

    public static RunKind Of(DungeonNodeType type) => type switch
    {
        DungeonNodeType.Default => s_floors,
        DungeonNodeType.Survival => s_waves,
        DungeonNodeType.TowerSurvival => s_towers,
        DungeonNodeType.BossSurvival => s_hunt,
        _ => s_farm,
    };

    public virtual GameplayMode GameplayMode => GameplayMode.Default;

    /// <summary>Two heroes meet, and one of them falls.</summary>
    public bool IsDuel => GameplayMode == GameplayMode.Rumble;

    /// <summary>Whether the way leads on from room to room, and a hero who falls may begin the floor again.</summary>
    public bool LeadsOn => GameplayMode is GameplayMode.Default or GameplayMode.Farm;

    /// <summary>So many waves the hero must survive; 0 where none come.</summary>
    public virtual int NumWaves => 0;
    public bool HasWaves => NumWaves > 0;

    /// <summary>0 is none.</summary>
    public virtual int TimeLimitSeconds => 0;
    public virtual (bool IsFirstFree, long Keys) OpeningCost => (true, 0);
    public virtual bool HasBoss => true;
    public virtual bool AwardsBossRewards => true;

    /// <summary>What is won is booked at once, drop by drop.</summary>
    public virtual bool IsLootFullySynchronized => false;
    public virtual bool WildElitesCanSpawn => false;
    public virtual bool AsksForPoints => true;
    public virtual DungeonStage Stage => DungeonStage.Generated;

    /// <summary>Where a place of the campaign looks the same for all of the kind.</summary>
    public virtual DungeonLayoutType? Layout => null;

    /// <summary>The air of such fights; null where the place has its own.</summary>
    public virtual DungeonMoodType? GetMood(DungeonThemeType theme) => null;

    public virtual int GetPowerIncrease(float playedSeconds, int encountersTriggered) => 0;

    /// <summary>In percent, for each wave that has come.</summary>
    public virtual int MinionCountIncrease => 0;

    /// <summary>How many of the last monsters may still live when the next ones come.</summary>
    public virtual int MonstersLeftBehind => 0;

    /// <summary>The boss is not there to be beaten, but to be wounded.</summary>
    public bool IsBossEndless => MonstersLeftBehind > 0;

    /// <summary>Monsters know at once where the heroes are.</summary>
    public virtual bool AreMonstersAlert => false;
    public virtual bool SurroundsHero => false;
    public virtual AttackType MinionAttack => AttackType.UNSPECIFIED;

    /// <summary>Which of the room's places the player's hero enters by.</summary>
    public virtual int HeroSpawnpoint => 1;
    public virtual bool CanCompanionsRevive => true;
    public virtual long GetRevivePrice(ConfigBalance balance, int revivesUsed) => balance.RevivePrice(revivesUsed);

    /// <summary>How much larger a champion is after his change.</summary>
    public virtual float SecondFormScale => ConfigGameplay.CHAMPION_FORM2_VIEW_SCALE_MULTIPLIER;

    /// <summary>A new place gets what its runs need.</summary>
    public virtual void Furnish(DungeonNode node) { }

    /// <summary>A run keeps the chances with which it began.</summary>
    public virtual void CopyChances(ActiveDungeonSynced run, ConfigLoot loot) { }
    public virtual void Begin(DungeonNode node) { }
    public virtual void End(DungeonNode node, ActiveDungeonSynced run) { }
    public virtual void CountCompletion(HeroStats stats) { }

    /// <summary>Whether nothing is left to go on for.</summary>
    public virtual bool IsExhausted(ActiveDungeonSynced run, Player player, DynamicConfiguration dc) => false;

    /// <summary>Whether the time counts already.</summary>
    public virtual bool HasBegun(Room room) => true;

    /// <summary>A defeat is told by the report as well.</summary>
    public virtual bool ReportsItself => false;

    /// <summary>What the server is told before the ceremony that ends a run, or after an interruption.</summary>
    public virtual ClientInitiatedPlayerCommand GetReport(DungeonNode node, int encountersTriggered) => null;

    public void Report(ActiveDungeon dungeon)
    {
        if (GetReport(dungeon.Node, dungeon.NumEncountersTriggered) is not { } report) return;

        if (dungeon.ActiveRoom?.EndCondition == RoomEndCondition.Defeat) Binder.EventBus.DungeonExitedInitiated();
        Binder.PlayerCommandProcessor.Execute(report);
    }

    /// <summary>What the floor is for.</summary>
    public virtual List<(DungeonTaskType Type, string Param)> GetTasks(ActiveDungeon dungeon)
    {
        var points = (DungeonTaskType.CollectDungeonPoints, $"{dungeon.GetDungeonPointRequirement(dungeon.Floor)}");
        return dungeon.HasBossEncounter() ? [points, (DungeonTaskType.BossEncounter, dungeon.GetBossEncounter().Id)] : [points];
    }

    /// <summary>One at a time: what an encounter holds depends on those that were made before.</summary>
    public virtual IEnumerable<Encounter> RollEncounters(ActiveDungeonSynced run, Player player, DynamicConfiguration dc, IRandom random)
    {
        var pool = run.Node.GetEncounterPool();
        return pool == null ? [] : Enumerable.Range(0, dc.DungeonFrames.InitialEncounters)
            .Select(_ => ConfigEncounters.CreateEncounter(pool.Roll(random)?.Value ?? "")).Where(encounter => encounter != null);
    }

    /// <summary>Where the next monsters gather.</summary>
    public virtual Vector3 ChooseEncounterCenter(ActiveDungeon dungeon) =>
        dungeon.ActiveRoom.TravelAlongDungeonPath(dungeon.PlayerCharacter.Position, Summoning.LayoutOf(dungeon).EncounterDistance.GetRandom(Binder.EngineRandom));
}
