namespace GameLogic;

/// <summary>
/// One dungeon run as it is simulated. What must outlive the game is in its synchronised record; the rest lives here, from
/// the start of the run to its end.
/// </summary>
public sealed partial class ActiveDungeon
{
    (int Floor, Encounter Encounter) m_cachedBossEncounter;

    public ActiveDungeonSynced ActiveDungeonSynced { get; set; }

    /// <summary>The next floor follows without leaving the dungeon.</summary>
    public bool SeamlessTransition { get; set; }
    public Room ActiveRoom { get; set; }
    public GameplayState CurrentGameplayState { get; set; }
    public int NumEnemiesKilled { get; set; }
    public DungeonMood Mood { get; set; }

    /// <summary>In seconds; 0 is none.</summary>
    public float TimeLimit { get; set; }
    public float ActivePlaytimeSeconds { get; set; }
    public EncounterInstance ActiveEncounter { get; set; }
    public Vector3 EncounterCenterWorldPt { get; set; }
    public int EncounterStep { get; set; } = -1;
    public int NumEncountersTriggered { get; set; }

    /// <summary>The player has called the boss while the room was ending.</summary>
    public bool IsBossCalled { get; set; }

    // Wishes of the developers' tools; -1 and the like are none.
    public CharacterFamily DebugMinionFamily { get; set; }
    public int DebugEncounterIdx { get; set; } = -1;
    public int DebugMinionSpawnCount { get; set; } = -1;

    /// <summary>The head of each chain of goals.</summary>
    public List<DungeonTask> DungeonTasks { get; } = [];
    public int NumInstantRevivesUsed { get; set; }
    public Dictionary<Character, int> NumInstantRevivesUsedDuringBossEncounter { get; } = new(2);

    /// <summary>The players whose heroes come along, and the one whom they fight.</summary>
    public List<PlayerCompanionData> PlayerCompanionData { get; } = [];
    public bool OvertimeTriggered { get; set; }

    public string Udi => ActiveDungeonSynced.Udi;
    public DungeonNode Node => ActiveDungeonSynced.Node;
    public int Floor => ActiveDungeonSynced.Floor;
    public GameplayMode GameplayMode => Node.GetGameplayMode();
    public int DungeonPoints => ActiveDungeonSynced.GetDungeonPoints();
    public List<Guid> CompanionPlayerIds => ActiveDungeonSynced.CompanionPlayerIds;
    public string Name => Node.GetName();
    public DungeonThemeType Theme => Node.GetTheme();
    public int BasePower => Node.GetPower(Binder.GameState.Player);
    public Character PlayerCharacter => ActiveRoom?.PlayerCharacter;
    public Character RivalHero => ActiveRoom?.RivalHero;

    public bool IsDefaultNode => Node.IsDefaultNode;
    public bool IsFarmNode => Node.IsFarmNode;
    public bool IsSurvivalNode => Node.IsSurvivalNode;
    public bool IsTowerSurvivalNode => Node.IsTowerSurvivalNode;
    public bool IsBossSurvivalNode => Node.IsBossSurvivalNode;
    public bool IsCampaignNode => Node.IsCampaignNode;
    public bool IsEventNode => Node.IsEventNode;
    public bool IsBadlandsNode => Node.IsBadlandsNode;
    public bool IsTournamentNode => Node.IsTournamentNode;
    public bool IsConquestNode => Node.IsConquestNode;
    public bool IsStrongholdNode => Node.IsStrongholdNode;
    public bool IsRumbleNode => Node.IsRumbleNode;
    public bool IsChallengeNode => Node.IsChallengeNode;
    public bool IsDebugDungeon => Node.IsDebugNode;
    public bool IsTutorialDungeon => Node.IsTutorialNode;
    public bool IsDuel => Node.Kind.IsDuel;
    public bool IsLeaderboardNode => Node.HasLeaderboard;

    /// <summary>It is about being better than others: nobody leaves it to do something else.</summary>
    public bool IsContest => IsDuel || IsLeaderboardNode;

    public bool IsEncounterActive => ActiveEncounter != null;
    public bool ShouldAutoStartWildBossEncounter => false;
    public bool ShouldUseMonsterPowerOffseting => true;

    /// <summary>A duel ends the visit, whoever wins it.</summary>
    public bool ShouldExitDungeonRegardlessOfRoomEndCondition => IsDuel;

    /// <summary>How strong its monsters are now: waves and time make them stronger.</summary>
    public int Power => BasePower + Node.GetPowerIncrease(ActivePlaytimeSeconds, NumEncountersTriggered);

    public bool HasDungeonModifier(DungeonModifierType modifierType) => ActiveDungeonSynced.HasDungeonModifierEnabled(modifierType);
    public int GetBossDamageMultiplierPct() => Node.GetBossDamageMultiplerPct();
    public int GetBossHealthMultiplierPct() => Node.GetBossHealthMultiplierPct();
    public int GetDungeonPointRequirement(int floor) => ActiveDungeonSynced.GetDungeonPointRequirement(floor);

    /// <summary>-1 is no cap.</summary>
    public int GetPowerCap()
    {
        var config = App.Binder.DynamicConfig;
        return IsDuel ? config.Rumble.PowerCap : Node.GetPowerCap(config);
    }

    public bool HasBossEncounter() => Node.Kind.HasBoss && Node.GetBossEncounter(Floor) != null;

    /// <summary>The same object for as long as the floor and its boss are the same.</summary>
    public Encounter GetBossEncounter()
    {
        if (Node.GetBossEncounter(Floor) is not { } boss) return m_cachedBossEncounter.Encounter;

        var (floor, encounter) = m_cachedBossEncounter;
        if (encounter != null && floor == Floor && encounter.Id == boss.EncounterId) return encounter;

        encounter = boss.EncounterId == EncounterId.BossSurvivalBossEncounter
            ? ConfigEncounters.CreateBossSurvivalBossFightEncounter(boss.CharacterId, App.Binder.DynamicConfig.Survival.BossInitEncounterConfiguration)
            : CreateBossEncounter(boss);
        m_cachedBossEncounter = (Floor, Prepare(encounter));
        return encounter;
    }

    /// <summary>Elites who come with a champion are no bosses.</summary>
    public bool IsBossChampion => GetBossEncounter()?.GetFirstChampionCharacterId() != null;

    public Encounter GetNextWildBossEncounter() => Node.GetNextWildBossEncounter(Floor) is { } boss ? Prepare(CreateBossEncounter(boss)) : null;

    /// <summary>The share of the floor's goals that is reached; 1 when it has none.</summary>
    public float GetDungeonProgressionNormalized()
    {
        var (sum, count) = (0f, 0);
        foreach (var head in DungeonTasks)
            for (var task = head; task is { ContributesToDungeonProgression: true }; task = task.ChildTask)
            {
                sum += task.GetProgressNormalized01(this);
                count++;
            }
        return count == 0 ? 1 : Math.Clamp(sum / count, 0, 1);
    }

    public DungeonTask GetFirstNonCompletedPersistentDungeonTask()
    {
        foreach (var head in DungeonTasks)
            if (!head.IsQuickTask && head.GetFirstNonCompletedTask() is { } task) return task;
        return null;
    }

    public bool AllDungeonTasksCompleted()
    {
        foreach (var head in DungeonTasks)
            if (!head.IsCompleted(includeChildTasks: true)) return false;
        return true;
    }

    public float GetTimeRemainingNormalized() => TimeLimit == 0 ? 0 : 1 - Math.Clamp(ActivePlaytimeSeconds / TimeLimit, 0, 1);

    public PlayerCompanionData GetPlayerCompanionDataForCharacter(Character character)
    {
        foreach (var companion in PlayerCompanionData)
            if (companion.CharacterInstance == character.CharacterInstance) return companion;
        return null;
    }

    public bool ShouldAutoStartBossEncounter()
    {
        if (!Node.IsBossEncounterAutoStartEnabled(ActiveDungeonSynced) || !HasBossEncounter()) return false;
        if (ActiveRoom.BossEncounterTriggered || IsEncounterActive) return false;
        return GetFirstNonCompletedPersistentDungeonTask() is null or { Type: DungeonTaskType.BossEncounter } && GetDungeonProgressionNormalized() >= 1;
    }

    /// <summary>All but the boss is done, and he waits for the player's call. Where waves come, he comes with the last of them.</summary>
    public bool CanChallengeBoss() =>
        GameplayMode == GameplayMode.Default && !ActiveRoom.BossEncounterTriggered && HasBossEncounter()
        && !Node.IsBossEncounterAutoStartEnabled(ActiveDungeonSynced) && GetDungeonProgressionNormalized() >= 1;

    /// <summary>The hero walks on through the clouds to the next room.</summary>
    public bool ShouldTriggerCloudTransition()
    {
        if (IsDebugDungeon || IsEncounterActive || HasBossEncounter() && ActiveRoom.BossEncounterTriggered) return false;
        return Node.Kind.LeadsOn && ActiveRoom.LastIslandReached;
    }

    /// <summary>Whether the room should end now, and how.</summary>
    public RoomEndCondition ShouldCompleteRoom()
    {
        if (ActiveRoom.CompletionTriggered || CurrentGameplayState != GameplayState.ACTION) return RoomEndCondition.NONE;
        if (TimeLimit > 0 && ActivePlaytimeSeconds >= TimeLimit || AllDungeonTasksCompleted()) return RoomEndCondition.Victory;
        if (PlayerCharacter.IsDead) return RoomEndCondition.Defeat;
        if (Node.IsEventOver(Binder.GameState.Player, App.Binder.Time.ServerSynchronizedTime)) return RoomEndCondition.KickOut;
        return ShouldTriggerCloudTransition() ? RoomEndCondition.CloudTransition : RoomEndCondition.NONE;
    }

    static Encounter CreateBossEncounter((string EncounterId, string CharacterId) boss) => boss.EncounterId switch
    {
        EncounterId.EC_ElitePackBossFight => ConfigEncounters.CreateElitePackBossFightEncounter(boss.CharacterId, App.Binder.StaticConfig),
        EncounterId.EC_ChampionBossFight => ConfigEncounters.CreateChampionBossFightEncounter(boss.CharacterId, App.Binder.StaticConfig),
        _ => ConfigEncounters.CreateEncounter(boss.EncounterId),
    };

    Encounter Prepare(Encounter encounter)
    {
        encounter?.InitializeSynced(ActiveDungeonSynced, Binder.EngineRandom, App.Binder.DynamicConfig, App.Binder.StaticConfig);
        return encounter;
    }
}
