namespace GameLogic;

public enum GameplayMode { Default = 0, Farm = 1, Survival = 2, TowerSurvival = 3, Rumble = 4 }

/// <summary>What a run asks of the place that it was started from. These are the answers of an ordinary node.</summary>
partial class DungeonNode
{
    public virtual DungeonNodeType GetNodeType() => DungeonNodeType.Default;
    public virtual GameplayMode GetGameplayMode() => GetNodeType().GameplayMode;
    public virtual DungeonLayoutType GetDungeonLayout() => DungeonLayoutType.Islands;
    public virtual DungeonThemeType GetTheme() => DungeonThemeType.Castle;
    public virtual string GetName() => "";

    /// <summary>Chooses by its place what is random there, but the same for everybody.</summary>
    public virtual int GetHash(int index) => index;

    public virtual int GetPower(Player player) => 1;

    /// <summary>No hero is stronger here; -1 is no cap.</summary>
    public virtual int GetPowerCap(DynamicConfiguration dc) => -1;
    public virtual int GetItemMaxDropPower(Player player) => DynamicConfiguration.Items.MaximumDropPower;
    public virtual int GetDungeonPointRequirement(int floor) => GetNodeType() == DungeonNodeType.Default ? DynamicConfiguration.Balance.DefaultDungeonPointRequirement : 0;
    public virtual int GetScoreMultiplierPct() => 100;

    public virtual int GetBossDamageMultiplerPct() => 100;
    public virtual int GetBossHealthMultiplierPct() => 100;
    public virtual long GetBossChallengeKeyCost(int floor) => 0;
    public virtual (string EncounterId, string CharacterId)? GetBossEncounter(int floor) => null;
    public virtual (string EncounterId, string CharacterId)? GetNextWildBossEncounter(int floor) => null;
    public virtual bool IsBossEncounterAutoStartEnabled(ActiveDungeonSynced synced) => false;
    public virtual bool ShouldAwardBossRewards() => GetNodeType() is DungeonNodeType.Default or DungeonNodeType.Survival;

    public virtual void GetEnemyFamilyPool(int floor, List<KeyValuePair<CharacterFamily, int>> outList) { }

    /// <summary>The only monsters that come, if not all of the families may.</summary>
    public virtual HashSet<string>? GetEnemySetOverride(int floor) => null;
    public virtual bool WildElitesCanSpawn() => this.IsFarmNode;

    /// <summary>In ten-thousandths, for the next encounter of the run.</summary>
    public virtual int GetWildEliteSpawnChance(ActiveDungeonSynced synced) => synced.WildEliteSpawnChance;

    /// <summary>The encounters of which a run draws its own; null where none come.</summary>
    public virtual LootTable<string> GetEncounterPool() => ConfigDungeons.GetDungeonLayoutConfig(GetDungeonLayout()).EncounterPool;
    public virtual int GetMinionCountMultiplierPct() => 100;

    /// <summary>Whether the server repeats each claim, because a run pays more than points.</summary>
    public virtual bool IsLootFullySynchronized() => this.IsFarmNode;

    public virtual bool IsLocked() => Locked;

    /// <summary>Why the player may not enter yet, or null.</summary>
    public virtual string? GetEntranceRefusal(Player player, DynamicConfiguration dc) => null;

    public virtual bool IsAnyFeaturedItemExclusive() => false;
    public virtual bool IsLastNode() => true;
    public virtual bool UsesTorvaneMode(Player player, DynamicConfiguration dc, bool bypassKeyLimit) => false;
    public virtual List<DungeonModifierType> GetActiveDungeonModifiers() => DungeonModifiers;

    /// <summary>The feats that count in a run; null where none do.</summary>
    public virtual HashSet<DungeonBadgeType>? GetActiveDungeonBadges() => null;

    /// <summary>Players compare their runs here.</summary>
    public virtual bool HasLeaderboard => false;

    /// <summary>When a timed mode ends, everybody must leave.</summary>
    public virtual bool IsEventOver(Player player, long now) => false;

    public virtual DungeonStage GetStage(int floor) => GetGameplayMode() switch
    {
        GameplayMode.Rumble => new("RumbleArena", "RumbleArena_001", false),
        GameplayMode.TowerSurvival => new("TowerSurvival", "TowerSurvival_001", false),
        _ => this.IsBossSurvivalNode ? new("BossSurvival", "BossSurvival_001", false) : DungeonStage.Generated,
    };

    /// <summary>How much stronger its monsters are by now.</summary>
    public int GetPowerIncrease(float playedSeconds, int encountersTriggered)
    {
        var wavesBefore = encountersTriggered - 1;
        return GetNodeType() switch
        {
            DungeonNodeType.Survival => ConfigGameplayModes.Survival.PowerIncreasePerEncounter * wavesBefore,
            DungeonNodeType.TowerSurvival => ConfigGameplayModes.TowerSurvival.PowerIncreasePerEncounter * wavesBefore,
            DungeonNodeType.BossSurvival => (int)MathF.Round(App.Binder.DynamicConfig.Survival.GetWavePowerIncrease(encountersTriggered) * wavesBefore),
            var type when type.IsFarm => ConfigGameplayModes.Farm.PowerIncreasePerStep * ((int)playedSeconds / ConfigGameplayModes.Farm.PowerIncreaseStepIntervalSeconds),
            _ => 0,
        };
    }

    /// <summary>In seconds; 0 is none.</summary>
    public int GetActivePlaytimeLimit() => this.IsFarmNode ? ConfigGameplayModes.Farm.TimeLimitSeconds
        : this.IsBossSurvivalNode ? ConfigGameplayModes.BossSurvival.TimeLimitSeconds : 0;

    /// <summary>Keys that the next entry costs when the place is closed.</summary>
    public long GetOpeningCost()
    {
        var (isFirstFree, keys) = this.IsFarmNode ? (ConfigGameplayModes.Farm.FirstEntryFree, ConfigGameplayModes.Farm.OpeningCostKeys)
            : this.IsSurvivalNode ? (ConfigGameplayModes.Survival.FirstEntryFree, ConfigGameplayModes.Survival.OpeningCostKeys) : (true, 0);
        return isFirstFree && AttemptCount == 0 ? 0 : keys;
    }

    public bool HasDungeonModifier(DungeonModifierType modifier) => GetActiveDungeonModifiers().Contains(modifier);
    public bool IsCompanionNode() => HasDungeonModifier(DungeonModifierType.Companion);
    public bool IsDungeonScoringEnabled() => GetActiveDungeonBadges() != null;
    public bool IsDungeonBadgeEnabled(DungeonBadgeType badge) => GetActiveDungeonBadges()?.Contains(badge) == true;
}

public static class DungeonNodeKinds
{
    extension(DungeonNode node)
    {
        public bool IsCampaignNode => node is CampaignDungeonNode;
        public bool IsEventNode => node is EventDungeonNode;
        public bool IsDebugNode => node is DebugDungeonNode;
        public bool IsTutorialNode => node is TutorialDungeonNode;
        public bool IsBadlandsNode => node is BadlandsDungeonNode;
        public bool IsTournamentNode => node is TournamentDungeonNode;
        public bool IsConquestNode => node is ConquestNode;
        public bool IsStrongholdNode => node is StrongholdDungeonNode;
        public bool IsRumbleNode => node is RumbleDungeonNode;
        public bool IsChallengeNode => node is ChallengeDungeonNode;

        public bool IsDefaultNode => node.GetNodeType() == DungeonNodeType.Default;
        public bool IsFarmNode => node.GetNodeType().IsFarm;
        public bool IsSurvivalNode => node.GetNodeType() == DungeonNodeType.Survival;
        public bool IsTowerSurvivalNode => node.GetNodeType() == DungeonNodeType.TowerSurvival;
        public bool IsBossSurvivalNode => node.GetNodeType() == DungeonNodeType.BossSurvival;
    }

    extension(DungeonNodeType type)
    {
        public bool IsFarm => type is >= DungeonNodeType.FarmCoins and <= DungeonNodeType.FarmRandomShards;

        public GameplayMode GameplayMode => type switch
        {
            DungeonNodeType.Survival or DungeonNodeType.BossSurvival => GameplayMode.Survival,
            DungeonNodeType.TowerSurvival => GameplayMode.TowerSurvival,
            _ => type.IsFarm ? GameplayMode.Farm : GameplayMode.Default,
        };
    }
}
