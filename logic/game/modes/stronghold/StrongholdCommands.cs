using MessagePack;

namespace GameLogic;

[UnionKey(106)]
[MessagePackObject]
public class CmdClaimStrongholdTowerUpgradeMilestoneReward : ClientInitiatedPlayerCommand
{
    [Key(6)] public int Milestone { get; set; }
    [Key(7)] public int ChosenRewardIdx { get; set; }
}

[UnionKey(107)]
[MessagePackObject]
public class CmdUpgradeStrongholdTower : ClientInitiatedPlayerCommand;

/// <summary>Ends the guilds' ladder with the guild's final rank.</summary>
[UnionKey(15)]
[MessagePackObject]
public class SiCmdResolveStronghold : ServerInitiatedPlayerCommand
{
    [Key(8)] public int FinalStanding { get; set; }
    [Key(9)] public List<RewardBlueprint> Rewards { get; set; }
    [Key(10)] public int StrongholdNumber { get; set; }
    [Key(11)] public StrongholdResolveResult Result { get; set; }
    [Key(12)] public StrongholdTrackingData GuildTrackingData { get; set; }

    protected override object InternalMutate()
    {
        var strongholds = Player.Strongholds;
        if (strongholds.CurrentStronghold is { } stronghold && stronghold.StrongholdNumber <= StrongholdNumber)
        {
            strongholds.CurrentStronghold = null;
            if (Result == StrongholdResolveResult.Success)
                strongholds.StrongholdFinishData.Add(new() { HighestNode = stronghold.GetHighestCompletedNodeNumber(), Rank = FinalStanding, StrongholdNumber = StrongholdNumber });
        }
        GrantRanking(Rewards, RewardSourceType.StrongholdLeaderboard, boostsLast: true);
        Announce(() => Binder.EventBus.StrongholdRefreshed());
        return null;
    }
}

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
        var hasFinish = Dc.KillSwitches.StrongholdBestFinishEnabled
            ? Player.Strongholds.TryGetBestFinish(out var finish, ConfigStronghold.BestFinishTimeRange) : Player.Strongholds.TryGetLastFinish(out finish);
        if (hasFinish && ConfigStronghold.GetStrongholdVersionNumber(finish.StrongholdNumber) >= 2)
            stronghold.HighestAutoUnlockedNodeNumber = Math.Clamp(finish.HighestNode + ConfigStronghold.HighestCompletedNodeOffsetToLastFinish, 0, ConfigStronghold.HighestStartNode);
        stronghold.Inject(Sc, Dc);
        Player.Strongholds.CurrentStronghold = stronghold;
        Announce(() => Binder.EventBus.StrongholdRefreshed());
        m_cc.TriggerRealtimeConfigurationRefresh = true;
    }
}

[UnionKey(38)]
[MessagePackObject]
public class SiCmdUpdateStronghold : UpdateLteCommand
{
    [Key(8)] public StrongholdInstanceTemplateV2 StrongholdInstanceTemplate { get; set; }

    protected override LteInstanceTemplate Template => StrongholdInstanceTemplate;

    protected override Action Update()
    {
        if (Player.Strongholds.CurrentStronghold is not { } stronghold) return null;

        stronghold.UpdateStrongholdSettings(StrongholdInstanceTemplate);
        return Binder.EventBus.StrongholdRefreshed;
    }
}
