/*
 * Keeps the player's collecting event and ties it to the handling that timed modes share.
 * LteSystem opens and ends events through the ITimedMode methods, with OfflineServer supplying the
 * commands.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class CollectLtes : ITimedMode
{
    /// <summary>
    /// Null between events; the close command sets it so.
    /// </summary>
    [Key(0)] public CollectLteInstance? CurrentCollectLte { get; set; }
    [Key(1)] public bool Unlocked { get; set; }
    [Key(2)] public List<long> VisitTimestamps { get; set; }

    FeatureState ITimedMode.GetState(PlayerState state, DynamicConfiguration dc) => ClientFeatureState.CollectLte(dc);
    string ITimedMode.GetUnlockPlace(ConfigUnlockUdiDynamic places) => places.CollectLteUnlockUdi;
    UnlockModeCommand ITimedMode.CreateUnlocking() => new CmdUnlockCollectLte();
    void ITimedMode.OpenEvent(LteSystem events) => LteSystem.Open(CurrentCollectLte, OfflineServer.StartCollectLte);
    /// <summary>
    /// The end state has three values: null without an event, otherwise false or true.
    /// </summary>
    void ITimedMode.EndEvent(LteSystem events, Player player) => events.End(player, this, CurrentCollectLte?.HasEnded(LteSystem.Now), OfflineServer.CloseCollectLte);
}
