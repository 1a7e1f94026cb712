using MessagePack;

namespace GameLogic;

/// <summary>What the run's record knows without being saved.</summary>
partial class ActiveDungeonSynced
{
    /// <summary>The place and the floor that the run's id names.</summary>
    [IgnoreMember] public DungeonNode Node { get; set; }
    [IgnoreMember] public int Floor { get; set; } = 1;
    [IgnoreMember] public HashSet<DungeonModifierType> EnabledDungeonModifiers { get; } = [];

    /// <summary>Points that only the client counts.</summary>
    [IgnoreMember] public int UnsynchronizedDungeonPoints { get; set; }

    /// <summary>The run's score, once its Tournament node is completed.</summary>
    [IgnoreMember] public int CompletedDungeonScore { get; set; }

    // What a won boss left, for the picture to show; null when there is nothing to show.
    [IgnoreMember] public List<Reward> BossEncounterFlyToStashRewards { get; set; }
    [IgnoreMember] public List<Reward> BossEncounterFlyToHudRewards { get; set; }
    [IgnoreMember] public List<Reward> BossEncounterLootCeremonyRewards { get; set; }

    /// <param name="outsideNode">A place that no player owns.</param>
    public void Inject(Player player, DynamicConfiguration dc, DungeonNode? outsideNode = null)
    {
        if (outsideNode != null) (Node, Floor) = (outsideNode, 1);
        else (Node, Floor) = App.Udi.TryParse(Udi, player, out var node, out var floor) ? (node, floor) : (null, 1);
        RefreshEnabledDungeonModifiers(player, dc);
    }

    public void RefreshEnabledDungeonModifiers(Player player, DynamicConfiguration dc)
    {
        EnabledDungeonModifiers.Clear();
        if (Node != null)
        {
            EnableDungeonModifiers(Node.GetActiveDungeonModifiers());
            if (Node.UsesTorvaneMode(player, dc, bypassKeyLimit: false)) EnableDungeonModifier(DungeonModifierType.TorvaneMode);
        }
        if (HasPlayerCompanions()) EnableDungeonModifier(DungeonModifierType.Companion);
    }

    public void EnableDungeonModifier(DungeonModifierType modifier) => EnabledDungeonModifiers.Add(modifier);
    public void EnableDungeonModifiers(List<DungeonModifierType> modifiers) => EnabledDungeonModifiers.UnionWith(modifiers ?? []);
    public bool HasDungeonModifierEnabled(DungeonModifierType modifier) => EnabledDungeonModifiers.Contains(modifier);

    public DungeonModifierType GetFirstVortexDungeonModifier()
    {
        foreach (var modifier in EnabledDungeonModifiers)
            if (ConfigDungeonModifiers.GetDungeonModifierConfig(modifier)?.IsVortex == true) return modifier;
        return DungeonModifierType.NONE;
    }

    public bool HasPlayerCompanions() => CompanionPlayerIds?.Count > 0;
    public bool WildElitesCanSpawn() => Node.WildElitesCanSpawn();

    /// <summary>Where waves come without end, the next ones are made when the last has begun.</summary>
    public bool ShouldTryToGenerateDungeonFrame(DynamicConfiguration dc, long now)
    {
        if (CurrentDungeonFrame is not { } frame) return true;
        if (now < frame.GenerationTimestamp + dc.DungeonFrames.RefreshInterval) return false;
        return !Node.Kind.HasWaves || frame.EncounterIndex + 1 == frame.Encounters.Count;
    }

    public long GetCurrentRevivePrice(DynamicConfiguration dc) => Node.Kind.GetRevivePrice(dc.Balance, NumRevivesUsed);

    public int GetDungeonPoints() => FullySynchronizedLoot ? DungeonPoints : UnsynchronizedDungeonPoints;
    public int GetDungeonPointRequirement(int floor) =>
        TorvaneModeActive ? Node.DynamicConfiguration.Balance.TorvaneModeDungeonPointRequirement : Node.GetDungeonPointRequirement(floor);

    public int GetTotalBadgeValue() => DungeonBadges.Sum(badge => badge.Value);

    public int GetDungeonScore() => Node.GetScore(GetDungeonPoints()) + GetTotalBadgeValue();

    /// <summary>The longer one survives, the more monsters come.</summary>
    public int GetMinionCountMultiplierPct() => MinionCountMultiplierPctBase + Node.Kind.MinionCountIncrease * (NumEncountersTriggered - 1);

    public int GetNumEncountersCompleted() => Math.Max(WasVictory ? NumEncountersTriggered : NumEncountersTriggered - 1, 0);
}
