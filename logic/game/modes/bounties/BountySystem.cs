/*
 * Refreshes the bounty board at intervals and claims bounties for its callers. OnFixedStep runs a
 * timer down, and TryRefresh executes the refresh command only if the feature is enabled, unlocked
 * and due. Both TryRefresh and TryComplete flush the cached hero stats before their command,
 * because the commands count only what is booked.
 */
using Engine;

namespace GameLogic;

static partial class Binder
{
    public static BountySystem BountySystem { get; set; }
}

/// <summary>Renews the board of bounties.</summary>
public sealed class BountySystem : Component
{
    public const float AUTO_REFRESH_INTERVAL = 1;

    float m_autoRefreshTimer;

    protected override void OnFixedStep()
    {
        m_autoRefreshTimer -= Time.FixedStep;
        if (m_autoRefreshTimer <= 0) TryRefresh();
    }

    void TryRefresh()
    {
        // Set before the checks, so that an attempt that comes to nothing also waits a full
        // interval.
        m_autoRefreshTimer = AUTO_REFRESH_INTERVAL;
        var dc = App.Binder.DynamicConfig;
        if (Binder.GameState.Player is not { Bounties: var board } player || dc.KillSwitches.BountiesDisabled || dc.Bounties.ActiveBountyCategories.Count == 0) return;
        if (!board.IsFeatureUnlocked(player, dc) || board.IsInitialRefreshDone() && !board.IsSlotRefreshFinished(App.Binder.Time.ServerSynchronizedTime)) return;

        // New bounties start from the booked count. Deeds still in the cache would otherwise be
        // booked afterwards and count as progress on a bounty that was not yet there.
        HeroStatsCacheUtils.TryFlush();
        Binder.PlayerCommandProcessor.Execute(new CmdRefreshBounties());
    }

    /// <summary>Claims a bounty, also in the middle of a run.</summary>
    /// <returns>What it pays; null when there is still something to do, or nothing to pay.</returns>
    public Reward? TryComplete(BountyInstance bounty)
    {
        var player = Binder.GameState.Player;
        // Looks at booked and cached deeds together, so nothing is flushed for a bounty that is
        // not done. After the flush the question is put again with null, as the command's own
        // validation does, so that deeds still not booked lead to null and not to a refusal.
        if (!bounty.CanBeCompleted(player, HeroStatsCacheUtils.CachedHeroStats)) return null;

        HeroStatsCacheUtils.TryFlush();
        return bounty.CanBeCompleted(player, null)
            ? (Reward)Binder.PlayerCommandProcessor.Execute(new CmdCompleteBounty { InstanceIdx = player.Bounties.GetIndexForInstance(bounty) }).MutateResult : null;
    }

    [LogicService(LogicStep.Rules, 13)] static void Make(Transform parent) => Binder.BountySystem = Context.CreatePersistentSceneObject<BountySystem>(parent);
}
