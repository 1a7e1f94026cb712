/*
 * Keeps a player's carnival state, including what outlasts a single carnival, such as the unlock
 * flag and the count of completed tasks. Through ITimedMode it gives LteSystem what it needs to
 * unlock, open and end the mode, with OfflineServer supplying the start and close commands.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class Carnivals : ITimedMode
{
    [Key(0)] public CarnivalInstance? CurrentCarnival { get; set; }
    [Key(1)] public bool Unlocked { get; set; }
    [Key(2)] public int NumTaskCompletions { get; set; }
    /// <summary>
    /// Paid out by SiCmdReceiveCarnivalRewardPass when a pass arrives while no carnival with an
    /// offer is open, and then set to null.
    /// </summary>
    [Key(3)] public Reward CachedRewardPassReward { get; set; }
    [Key(4)] public List<long> VisitTimestamps { get; set; }
    [Key(5)] public Dictionary<ResourceType, long> GainedResources { get; set; } = [];
    [Key(6)] public Dictionary<ResourceType, long> SpentResources { get; set; } = [];

    FeatureState ITimedMode.GetState(PlayerState state, DynamicConfiguration dc) => ClientFeatureState.Carnival(dc);
    string ITimedMode.GetUnlockPlace(ConfigUnlockUdiDynamic places) => places.CarnivalUnlockUdi;
    UnlockModeCommand ITimedMode.CreateUnlocking() => new CmdUnlockCarnival();
    void ITimedMode.OpenEvent(LteSystem events) => LteSystem.Open(CurrentCarnival, OfflineServer.StartCarnival);
    /// <summary>
    /// With no current carnival the second argument is null, not false.
    /// </summary>
    void ITimedMode.EndEvent(LteSystem events, Player player) => events.End(player, this, CurrentCarnival?.HasEnded(LteSystem.Now), OfflineServer.CloseCarnival);

    public long GetGainedResources(ResourceType type) => GainedResources.GetValueOrDefault(type);
    public long GetSpentResources(ResourceType type) => SpentResources.GetValueOrDefault(type);
    /// <summary>
    /// A type seen for the first time counts from 0, so the first gain of 5 stores 5.
    /// </summary>
    public void UpdateResourcesGain(ResourceType type, long amount) => GainedResources[type] = GainedResources.GetValueOrDefault(type) + amount;
    public void UpdateResourcesSpend(ResourceType type, long amount) => SpentResources[type] = SpentResources.GetValueOrDefault(type) + amount;

    /// <summary>
    /// Clears only the two resource tallies; completions, visits and the current carnival stay.
    /// </summary>
    public void ResetCarnivalStats()
    {
        GainedResources.Clear();
        SpentResources.Clear();
    }
}
