namespace GameLogic;

/// <summary>
/// What a run asks of the place that it was started from. These are the answers of an ordinary node; what follows from the way in
/// which one fights there, its kind answers.
/// </summary>
partial class DungeonNode
{
    public virtual DungeonNodeType GetNodeType() => DungeonNodeType.Default;
    public virtual RunKind Kind => RunKind.Of(GetNodeType());
    public GameplayMode GetGameplayMode() => Kind.GameplayMode;
    public virtual DungeonLayoutType GetDungeonLayout() => DungeonLayoutType.Islands;
    public virtual DungeonThemeType GetTheme() => DungeonThemeType.Castle;
    public virtual string GetName() => "";

    /// <summary>Chooses by its place what is random there, but the same for everybody.</summary>
    public virtual int GetHash(int index) => index;

    public virtual int GetPower(Player player) => 1;

    /// <summary>No hero is stronger here; -1 is no cap.</summary>
    public virtual int GetPowerCap(DynamicConfiguration dc) => -1;
    public virtual int GetItemMaxDropPower(Player player) => DynamicConfiguration.Items.MaximumDropPower;
    public virtual int GetDungeonPointRequirement(int floor) => Kind.AsksForPoints ? DynamicConfiguration.Balance.DefaultDungeonPointRequirement : 0;
    public virtual int GetScoreMultiplierPct() => 100;

    /// <summary>What the points of a run are worth where players compare them.</summary>
    public virtual int GetScore(int points) => points;

    public virtual int GetBossDamageMultiplerPct() => 100;
    public virtual int GetBossHealthMultiplierPct() => 100;
    public virtual long GetBossChallengeKeyCost(int floor) => 0;
    public virtual (string EncounterId, string CharacterId)? GetBossEncounter(int floor) => null;
    public virtual (string EncounterId, string CharacterId)? GetNextWildBossEncounter(int floor) => null;
    public virtual bool IsBossEncounterAutoStartEnabled(ActiveDungeonSynced synced) => false;
    public virtual bool ShouldAwardBossRewards() => Kind.AwardsBossRewards;

    public virtual void GetEnemyFamilyPool(int floor, List<KeyValuePair<CharacterFamily, int>> outList) { }

    /// <summary>The only monsters that come, if not all of the families may.</summary>
    public virtual HashSet<string>? GetEnemySetOverride(int floor) => null;
    public virtual bool WildElitesCanSpawn() => Kind.WildElitesCanSpawn;

    /// <summary>In ten-thousandths, for the next encounter of the run.</summary>
    public virtual int GetWildEliteSpawnChance(ActiveDungeonSynced synced) => synced.WildEliteSpawnChance;

    /// <summary>The encounters of which a run draws its own; null where none come.</summary>
    public virtual LootTable<string> GetEncounterPool() => ConfigDungeons.GetDungeonLayoutConfig(GetDungeonLayout()).EncounterPool;
    public virtual int GetMinionCountMultiplierPct() => 100;

    /// <summary>Whether the server repeats each claim, because a run pays more than points.</summary>
    public virtual bool IsLootFullySynchronized() => Kind.IsLootFullySynchronized;

    public virtual bool IsLocked() => Locked;

    /// <summary>Why the player may not enter yet, or null.</summary>
    public virtual string? GetEntranceRefusal(Player player, DynamicConfiguration dc) => null;

    /// <summary>With less power nobody is let in; null where everybody is.</summary>
    public virtual long? GetRequiredPower(Player player, DynamicConfiguration dc) => null;

    /// <summary>So many mint items the hero must wear.</summary>
    public virtual int GetEntranceItemEquipRequirement() => 0;

    /// <summary>Whether the player can have its chests for keys, without going there.</summary>
    public virtual bool CanBeWonUnfought => false;

    /// <summary>Whoever falls here is told how to become stronger.</summary>
    public virtual bool AdvisesNewcomers => false;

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

    public virtual DungeonStage GetStage(int floor) => Kind.Stage;

    /// <summary>In seconds; 0 is none.</summary>
    public int GetActivePlaytimeLimit() => Kind.TimeLimitSeconds;

    /// <summary>How much stronger its monsters are by now.</summary>
    public int GetPowerIncrease(float playedSeconds, int encountersTriggered) => Kind.GetPowerIncrease(playedSeconds, encountersTriggered);

    /// <summary>Keys that the next entry costs when the place is closed.</summary>
    public long GetOpeningCost() => Kind.OpeningCost.IsFirstFree && AttemptCount == 0 ? 0 : Kind.OpeningCost.Keys;

    public bool HasDungeonModifier(DungeonModifierType modifier) => GetActiveDungeonModifiers().Contains(modifier);
    public bool IsCompanionNode() => HasDungeonModifier(DungeonModifierType.Companion);
    public bool IsDungeonScoringEnabled() => GetActiveDungeonBadges() != null;
    public bool IsDungeonBadgeEnabled(DungeonBadgeType badge) => GetActiveDungeonBadges()?.Contains(badge) == true;
}

/// <summary>For tools that pick places. What happens at one follows from its answers above, never from its kind.</summary>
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
    }
}
