/*
 * Drives regrowth on the client by sending commands, never by changing amounts itself. When the
 * game state is ready, WelcomeBack lists the types that regrow, collects each of them and works
 * off the waiting reward commands. After that OnFixedStep looks about twice a second for units
 * that are due. The waiting times come from Regeneration, the same rules that the collecting
 * command uses, so display and payout agree on the interval.
 */
using Engine;

namespace GameLogic;

static partial class Binder
{
    public static ResourceSystem ResourceSystem { get; set; }
}

/// <summary>Gives the player what has come back while he played or was away.</summary>
public sealed class ResourceSystem : Component
{
    const float RefreshIntervalSeconds = 0.5f;

    readonly List<ResourceType> m_renewableResourceTypes = [];
    /// <summary>
    /// Lies far enough below zero that the first step does not have to wait.
    /// </summary>
    float m_lastRefreshTimestamp = -10;

    static DynamicConfiguration Dc => App.Binder.DynamicConfig;
    static long Now => App.Binder.Time.ServerSynchronizedTime;

    public long GetSecondsToNextRefresh(ResourceType type) => Regeneration.GetSecondsToNextUnit(type, Now, Binder.GameState.Player, Dc);
    public long GetSecondsToReachRegenerationCap(ResourceType type) => Regeneration.GetSecondsToCap(type, Now, Binder.GameState.Player, Dc);
    public int GetResourceRegenBonusPercent(ResourceType type) => Regeneration.GetBonusPercent(type, Binder.GameState.Player, Dc);

    protected override void OnEnable() => Hear(WelcomeBack, On.GameStateInitialized);

    void WelcomeBack()
    {
        // The event may come again, and without this the types would be listed twice.
        m_renewableResourceTypes.Clear();
        m_renewableResourceTypes.AddRange(Dc.Resources.ResourceTypeConfigs.Where(entry => entry.Value.RegenerationIntervalSeconds >= 1).Select(entry => entry.Key));
        // Collects without asking for room or time, which also starts the clock of a type that has
        // none yet.
        foreach (var type in m_renewableResourceTypes) Collect(type);
        ExecuteAll<SiCmdReceiveAfkRewards>();
        ExecuteAll<SiCmdReceiveCompanionRewards>();
        RefreshSurvivalEntries();
    }

    protected override void OnFixedStep()
    {
        // Steps can come before there is a player; nothing is refreshed until then.
        if (Binder.GameState.Player == null || Time.RealNow <= m_lastRefreshTimestamp + RefreshIntervalSeconds) return;

        m_lastRefreshTimestamp = Time.RealNow;
        // The check for room matters because a full resource also reports 0 seconds once its unit
        // is due, and would send a command without effect at each refresh.
        foreach (var type in m_renewableResourceTypes)
            if (HasRoomFor(type) && GetSecondsToNextRefresh(type) < 1) Collect(type);
        RefreshSurvivalEntries();
    }

    /// <summary>
    /// HasEnoughResources is true for an amount of 0, so a type with a cap of 0 never has room.
    /// </summary>
    static bool HasRoomFor(ResourceType type) => !Binder.GameState.Player.Resources.HasEnoughResources(type, Dc.Resources.GetResourceTypeConfig(type).RegenerationCap);
    static void Collect(ResourceType type) => Binder.PlayerCommandProcessor.Execute(new CmdCollectRenewableResource { ResourceType = type });

    /// <summary>
    /// Runs waiting commands of one type until none is left or a validation recovery is pending. It
    /// relies on Execute taking the command out of the queue, or it would fetch the same one again.
    /// </summary>
    static void ExecuteAll<T>() where T : ServerInitiatedPlayerCommand
    {
        var processor = Binder.PlayerCommandProcessor;
        while (!processor.PendingValidationRecovery && processor.TryGetFirstServerInitiatedCommandOfType<T>() is { } command) processor.Execute(command);
    }

    static void RefreshSurvivalEntries()
    {
        // Nothing to do without a survival or with all entries left; the time check below then
        // needs no null check.
        if (Binder.GameState.Player.Survivals.CurrentSurvival is not { } survival || survival.EntriesLeft >= Dc.Survival.MaxEntries) return;
        if (Now - survival.LastEntryTimestamp > Dc.Survival.EntriesRefreshInterval) Binder.PlayerCommandProcessor.Execute(new CmdRefreshEntriesBossSurvival());
    }

    [LogicService(LogicStep.Rules, 6)] static void Make(Transform parent) => Binder.ResourceSystem = Context.CreatePersistentSceneObject<ResourceSystem>(parent);
}
