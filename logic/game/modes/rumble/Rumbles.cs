/*
 * Keeps what a player has of the rumble mode: the current instance, the unlock flag and totals
 * that outlast a single rumble. As an ITimedMode it lets the event system open and end rumbles,
 * and as an INodeHolder it finds map nodes by id. Most calls pass on to CurrentRumble and cope
 * with its absence.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class Rumbles : ITimedMode, INodeHolder
{
    /// <summary>
    /// Null between rumbles: SiCmdStartRumble sets it and SiCmdResolveRumble clears it.
    /// </summary>
    [Key(0)] public RumbleInstance? CurrentRumble { get; set; }
    [Key(1)] public bool Unlocked { get; set; }
    [Key(2)] public int TotalMatchCount { get; set; }
    [Key(3)] public int TotalVictoryCount { get; set; }
    [Key(4)] public int HighestFame { get; set; }

    FeatureState ITimedMode.GetState(PlayerState state, DynamicConfiguration dc) => ClientFeatureState.Rumble(dc);
    string ITimedMode.GetUnlockPlace(ConfigUnlockUdiDynamic places) => places.RumbleUnlockUdi;
    UnlockModeCommand ITimedMode.CreateUnlocking() => new CmdUnlockRumble();
    /// <summary>
    /// Without a current rumble the third argument is null, which is neither ended nor running.
    /// </summary>
    void ITimedMode.EndEvent(LteSystem events, Player player) => events.End(player, this, CurrentRumble?.HasEnded(LteSystem.Now), OfflineServer.ResolveRumble);

    void ITimedMode.OpenEvent(LteSystem events)
    {
        LteSystem.Open(CurrentRumble, OfflineServer.StartRumble);
        // Comes after opening, because a newly started rumble has no opponent yet.
        LteSystem.TryFindRumbleOpponent();
    }

    public IEnumerable<ClaimMilestoneCommand> ClaimsLeft => CurrentRumble?.GetClaimsLeft() ?? [];

    bool INodeHolder.Owns(string nodeId) => Udi.IsRumbleNodeUdi(nodeId);
    DungeonNode INodeHolder.GetNode(string nodeId) => CurrentRumble?.GetNode(nodeId);
    public void Inject(StaticConfiguration sc, DynamicConfiguration dc) => CurrentRumble?.Inject(sc, dc);
}
