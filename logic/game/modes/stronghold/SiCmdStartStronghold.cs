/*
 * Builds a StrongholdInstance from the V2 template and makes it the player's current one. An
 * earlier finish can open the first nodes at once. The instance is configured and injected before
 * it is published, and the announcement follows so that listeners find it in place.
 */
using MessagePack;

namespace GameLogic;

partial class EventBus
{
    public partial void StrongholdRefreshed();
}

/// <summary>Opens the guilds' ladder. Who climbed before begins some way below where he came to.</summary>
[UnionKey(14)]
[MessagePackObject]
public class SiCmdStartStronghold : StartLteCommand
{
    [Key(8)] public StrongholdInstanceTemplate StrongholdInstanceTemplate { get; set; }
    [Key(9)] public StrongholdInstanceTemplateV2 StrongholdInstanceTemplateV2 { get; set; }

    public override LteInstanceTemplate Template => StrongholdInstanceTemplateV2;

    protected override void Start()
    {
        var template = StrongholdInstanceTemplateV2;
        var stronghold = new StrongholdInstance { StrongholdNumber = template.StrongholdNumber, GlobalDungeonModifiers = [template.DungeonModifier] };
        stronghold.UpdateStrongholdSettings(template);
        // The switch chooses between the best finish within a time range and simply the last one.
        var hasFinish = Dc.KillSwitches.StrongholdBestFinishEnabled
            ? Player.Strongholds.TryGetBestFinish(out var finish, ConfigStronghold.BestFinishTimeRange) : Player.Strongholds.TryGetLastFinish(out finish);
        // Finishes from before version 2 do not count, and the value then keeps its default. Were
        // the offset -10 and the highest start 50, a finish at 45 would give 35, one at 8 would
        // give 0 and one at 90 would give 50.
        if (hasFinish && ConfigStronghold.GetStrongholdVersionNumber(finish.StrongholdNumber) >= 2)
            stronghold.HighestAutoUnlockedNodeNumber = Math.Clamp(finish.HighestNode + ConfigStronghold.HighestCompletedNodeOffsetToLastFinish, 0, ConfigStronghold.HighestStartNode);
        stronghold.Inject(Sc, Dc);
        Player.Strongholds.CurrentStronghold = stronghold;
        Announce(() => Binder.EventBus.StrongholdRefreshed());
        m_cc.TriggerRealtimeConfigurationRefresh = true;
    }
}
