namespace View;

// What the player gains, and how it comes to its counter.
partial class ResourceHud
{
    /// <summary>Whoever wants to show a gain flying sends it off within so many seconds.</summary>
    const float Patience = 0.6f;

    float m_countsAt;

    protected override void OnEnable()
    {
        Hear(On.ResourcesGained, OnResourcesGained);
        Hear(On.DungeonPointsGained, OnDungeonPointsGained);
        Hear(On.TimerChestGained, OnTimerChestGained);
        Hear(On.ItemSold, OnItemSold);
    }

    void OnResourcesGained(Player player, ResourceType type, long amount, bool manualVisualization, Character killed, Vector3? worldPt)
    {
        if (manualVisualization)
        {
            m_countsAt = Time.RealNow + Patience;
            if (worldPt is { } place && Binder.RoomView is { } room) FlyToHudResourceGain(type, CountSeen(type, amount, killed), room.RoomCamera.ToScreen(place), fromMenu: false);
        }
        else if (GetResourceBlock(type) is { } block)
        {
            block.Add(amount, GetMost(type));
            if (amount > 0 && Currencies.TryGetValue(type, out var currency)) Greet(block, currency, isSeen: block is { IsLive: true, IsShown: true });
        }
    }

    /// <summary>They go into the bag, where nobody counts them: of what many minions drop a few are enough.</summary>
    static long CountSeen(ResourceType type, long amount, Character? killed) =>
        killed is { IsMinion: true, IsElite: false } && Array.IndexOf(s_shards, type) >= 0 ? Math.Min(amount, Chance.Range(1, 4)) : amount;

    static void OnTimerChestGained(Reward reward, Vector3 worldPt)
    {
        if (worldPt != default) MenuHelpers.VisualizeRewardCollection(reward, ignoreChestType: false, worldPt, fromMenu: false);
    }

    void OnDungeonPointsGained(long amount, Vector3 worldPt)
    {
        if (worldPt != default && Binder.RoomView is { } room) FlyToHudDungeonPointGain(amount, room.RoomCamera.ToScreen(worldPt));
    }

    static void OnItemSold(Player player, ItemInstance item, Reward sellReward, object uiSource)
    {
        if (uiSource is RectTransform place) MenuHelpers.VisualizeRewardCollection(sellReward, ignoreChestType: true, place.Position, fromMenu: true);
    }

    /// <summary>A ceremony first shows what was won.</summary>
    void CountWhatDidNotFly()
    {
        if (m_gains.HasActiveAnimations || m_drops.HasActiveAnimations || Menus.IsMenuTypeInActiveStack(MenuType.CeremonyMenu) || Menus.IsMenuTypeInActiveStack(MenuType.CeremonyMenu2)) m_countsAt = Time.RealNow + Patience;
        else if (Time.RealNow >= m_countsAt)
            foreach (var (type, block) in m_blocks) block.Amount.CountTo(Math.Clamp(block.Amount.Value, Player!.Resources.GetResourceAmount(type), GetMost(type)));
    }

    /// <summary>What the player owns, and what a beaten boss has left him: it comes before his chest is opened.</summary>
    static long GetMost(ResourceType type)
    {
        var most = Player!.Resources.GetResourceAmount(type);
        if (GameLogic.Binder.GameState.ActiveDungeon?.ActiveDungeonSynced is not { BossEncounterFlyToHudRewards: { } gains, BossEncounterLootCeremonyRewards: [var chest, ..] } || !Player.Rewards.UnclaimedRewards.Contains(chest))
            return most;

        foreach (var gain in gains) most += gain.GetTotalContentsAmount(RewardCategory.Resource, $"{type}");
        return most;
    }
}
