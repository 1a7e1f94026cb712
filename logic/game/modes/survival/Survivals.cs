/*
 * Keeps the player's survival mode: the current event, whether the mode is unlocked, and past
 * results. Through ITimedMode it hands the event system the means to open and end events, and
 * through INodeHolder it finds nodes by id. CurrentSurvival is null between events, so the members
 * here allow for that.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class Survivals : ITimedMode, INodeHolder
{
    [Key(0)] public SurvivalInstance? CurrentSurvival { get; set; }
    [Key(1)] public bool Unlocked { get; set; }
    [Key(2)] public List<SurvivalFinish> SurvivalFinishData { get; set; } = [];
    [Key(3)] public List<SurvivalFinish> SurvivalFinishDataV2 { get; set; } = [];

    FeatureState ITimedMode.GetState(PlayerState state, DynamicConfiguration dc) => ClientFeatureState.Survival(state, dc);
    string ITimedMode.GetUnlockPlace(ConfigUnlockUdiDynamic places) => places.SurvivalUnlockUdi;
    UnlockModeCommand ITimedMode.CreateUnlocking() => new CmdUnlockBossSurvival();
    /// <summary>
    /// StartSurvival is passed as a method, not called here, so Open decides whether a new event is
    /// made.
    /// </summary>
    void ITimedMode.OpenEvent(LteSystem events) => LteSystem.Open(CurrentSurvival, OfflineServer.StartSurvival);
    /// <summary>
    /// HasEnded gives null rather than false when there is no event.
    /// </summary>
    void ITimedMode.EndEvent(LteSystem events, Player player) => events.End(player, this, CurrentSurvival?.HasEnded(LteSystem.Now), OfflineServer.ResolveSurvival);

    /// <summary>
    /// Runs finished so far are set against the milestones, less those claimed. Needs an injected
    /// instance, as the milestones come from its configuration.
    /// </summary>
    public IEnumerable<ClaimMilestoneCommand> ClaimsLeft => CurrentSurvival is { } hunt
        ? ClaimMilestoneCommand.ForRest<CmdClaimBossSurvivalMilestoneReward>(hunt.DynamicConfiguration.Survival.GetMilestoneRewards(), hunt.DungeonsCompleted, hunt.ClaimedMilestoneRewards) : [];

    bool INodeHolder.Owns(string nodeId) => Udi.IsSurvivorNodeUdi(nodeId);
    DungeonNode INodeHolder.GetNode(string nodeId) => CurrentSurvival?.GetNode(nodeId);
    public void Inject(StaticConfiguration sc, DynamicConfiguration dc) => CurrentSurvival?.Inject(sc, dc);
}
