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
    public virtual int GetPower(Player player) => 1;
    public virtual int GetItemMaxDropPower(Player player) => DynamicConfiguration.Items.MaximumDropPower;
    public virtual int GetDungeonPointRequirement(int floor) => GetNodeType() == DungeonNodeType.Default ? DynamicConfiguration.Balance.DefaultDungeonPointRequirement : 0;
    public virtual int GetScoreMultiplierPct() => 100;
    public virtual int GetBossDamageMultiplerPct() => 100;
    public virtual int GetBossHealthMultiplierPct() => 100;
    public virtual (string EncounterId, string CharacterId)? GetBossEncounter(int floor) => null;
    public virtual void GetEnemyFamilyPool(int floor, List<KeyValuePair<CharacterFamily, int>> outList) { }
    public virtual HashSet<string> GetEnemySetOverride(int floor) => null;
    public virtual (string EncounterId, string CharacterId)? GetNextWildBossEncounter(int floor) => null;
    public virtual bool IsBossEncounterAutoStartEnabled(ActiveDungeonSynced synced) => false;
    public virtual bool IsAnyFeaturedItemExclusive() => false;
    public virtual bool IsLastNode() => true;
    public virtual bool UsesTorvaneMode(Player player, DynamicConfiguration dc, bool bypassKeyLimit) => false;
    public virtual List<DungeonModifierType> GetActiveDungeonModifiers() => DungeonModifiers;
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
