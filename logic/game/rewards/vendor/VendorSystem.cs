/*
 * Checks when the game state is initialized, and then about twice a second, whether new cards are
 * due, and executes CmdRefreshVendor if so. Without a player, or before the unlocking tutorial is
 * completed, it does nothing.
 */
using Engine;

namespace GameLogic;

static partial class Binder
{
    public static VendorSystem VendorSystem { get; set; }
}

/// <summary>Has new cards laid out when it is time.</summary>
public sealed class VendorSystem : Component
{
    const float RefreshIntervalSeconds = 0.5f;

    float m_autoRefreshInterval;

    protected override void OnEnable() => Hear(TryRefresh, On.GameStateInitialized);

    protected override void OnFixedStep()
    {
        m_autoRefreshInterval -= Time.FixedStep;
        if (m_autoRefreshInterval <= 0) TryRefresh();
    }

    void TryRefresh()
    {
        // Set before the early return, so that a check without result also waits for the next
        // interval.
        m_autoRefreshInterval = RefreshIntervalSeconds;
        if (Binder.GameState.Player is not { } player || !player.Tutorials.CompletedTutorials.Contains(Vendor.UnlockTutorial)) return;
        // A player without a vendor gives null, which passes; the command then creates the vendor.
        if (player.Vendor?.CanRefresh(App.Binder.Time.ServerSynchronizedTime, App.Binder.DynamicConfig) != false) Binder.PlayerCommandProcessor.Execute(new CmdRefreshVendor());
    }

    [LogicService(LogicStep.Rules, 11)] static void Make(Transform parent) => Binder.VendorSystem = Context.CreatePersistentSceneObject<VendorSystem>(parent);
}
