/*
 * Opens a Badlands season from the template that the command carries. Start builds a fresh
 * instance, applies the settings, derives a head start from the last finish and injects the
 * configuration, and only then makes the instance the player's current one.
 */
using MessagePack;

namespace GameLogic;

partial class EventBus
{
    public partial void BadlandsRefreshed();
}

/// <summary>Opens a season. Who climbed before begins some way below where he came to.</summary>
[UnionKey(34)]
[MessagePackObject]
public class SiCmdStartBadlands : StartLteCommand
{
    [Key(8)] public BadlandsInstanceTemplate BadlandsInstanceTemplate { get; set; }

    public override LteInstanceTemplate Template => BadlandsInstanceTemplate;

    protected override void Start()
    {
        var season = new BadlandsInstance { BadlandsNumber = BadlandsInstanceTemplate.BadlandsSeason };
        season.UpdateBadlandsSettings(BadlandsInstanceTemplate);
        // The offset is added to the last finish and the sum is held between 0 and
        // HighestStartNode. If the offset were -10 and the limit 50, a finish at 34 would give 24,
        // one at 7 would give 0 and one at 80 would give 50.
        if (Player.Badlands.TryGetLastFinish(out var last))
            season.HighestAutoUnlockedNodeNumber = Math.Clamp(last.HighestNode + ConfigBadlands.HighestCompletedNodeOffsetToLastFinish, 0, ConfigBadlands.HighestStartNode);
        season.Inject(Sc, Dc);
        Player.Badlands.CurrentBadlandsInstance = season;
        Player.Badlands.ClaimedMilestoneRewards.Clear();
        PlayerPreferences.SetBool(PlayerPreferencesBoolKey.NewBadlandsNotifier, true);
        Announce(() => Binder.EventBus.BadlandsRefreshed());
        m_cc.TriggerRealtimeConfigurationRefresh = true;
    }
}
