namespace View;

// What the player gains, and how it comes to its counter.
partial class ResourceHud
{
    /// <summary>Whoever wants to show a gain flying sends it off within so many seconds.</summary>
    const float Patience = 0.6f;

    float m_countsAt;

    protected override void OnEnable()
    {
        var events = GameLogic.Binder.EventBus;
        events.OnResourcesGained += OnResourcesGained;
        events.OnDungeonPointsGained += OnDungeonPointsGained;
        events.OnItemSold += OnItemSold;
    }

    protected override void OnDisable()
    {
        var events = GameLogic.Binder.EventBus;
        events.OnResourcesGained -= OnResourcesGained;
        events.OnDungeonPointsGained -= OnDungeonPointsGained;
        events.OnItemSold -= OnItemSold;
    }

    void OnResourcesGained(Player player, ResourceType type, long amount, bool manualVisualization, Character killed, Vector3? worldPt)
    {
        if (manualVisualization)
        {
            m_countsAt = Time.RealNow + Patience;
            if (worldPt is { } place && ToScreen(place) is { } from) FlyToHudResourceGain(type, amount, from, fromMenu: false);
        }
        else if (GetResourceBlock(type) is { } block)
        {
            block.Add(amount, player.Resources.GetResourceAmount(type));
            if (amount > 0) block.Pulse();
        }
    }

    void OnDungeonPointsGained(long amount, Vector3 worldPt)
    {
        if (worldPt != default && Binder.DungeonHud?.FloorProgressionRibbon.GetActiveMode() == FloorProgressionRibbon.Mode.FloorProgress && ToScreen(worldPt) is { } from)
            FlyToHudDungeonPointGain(amount, from);
    }

    static void OnItemSold(Player player, ItemInstance item, Reward sellReward, object uiSource)
    {
        if (uiSource is RectTransform place) MenuHelpers.VisualizeRewardCollection(sellReward, ignoreChestType: true, place.Position, fromMenu: true);
    }

    /// <summary>Null where nobody draws the run.</summary>
    static Vector2? ToScreen(Vector3 worldPt)
    {
        if (Binder.RoomView?.RoomCamera is not { } camera) return null;

        var place = camera.Camera.WorldToScreen(worldPt);
        return new(place.X, place.Y);
    }

    /// <summary>A ceremony first shows what was won.</summary>
    void CountWhatDidNotFly()
    {
        if (Gains.HasActiveAnimations || Menus.IsMenuTypeInActiveStack(MenuType.CeremonyMenu)) m_countsAt = Time.RealNow + Patience;
        else if (Time.RealNow >= m_countsAt)
            foreach (var (type, block) in m_blocks) block.Amount.CountTo(Player!.Resources.GetResourceAmount(type));
    }
}
