using MessagePack;

namespace GameLogic;

[UnionKey(0)]
[MessagePackObject]
public class CompleteBadlandsNodesTask() : TaskTemplate(TaskType.CompleteBadlandsNodes)
{
    public override string GetDescriptionLoca(DynamicConfiguration dc, StaticConfiguration sc, long requirement) => Loca.TaskCompleteBadlandsNodesDescription;
    public override long GetReferenceValue(StaticConfiguration sc, Player player, HeroStats? cachedStats) => player.Badlands.NumNodeCompletions;
}

[UnionKey(2)]
[MessagePackObject]
public class CompleteConquestNodesTask() : TaskTemplate(TaskType.CompleteConquestNodes)
{
    public override string GetDescriptionLoca(DynamicConfiguration dc, StaticConfiguration sc, long requirement) => Loca.TaskCompleteConquestNodesDescription;
    public override long GetReferenceValue(StaticConfiguration sc, Player player, HeroStats? cachedStats) => player.Conquests.NumNodeCompletions;
}

[UnionKey(3)]
[MessagePackObject]
public class CompleteStrongholdNodesTask() : TaskTemplate(TaskType.CompleteStrongholdNodes)
{
    public override string GetDescriptionLoca(DynamicConfiguration dc, StaticConfiguration sc, long requirement) => Loca.TaskCompleteStrongholdNodesDescription;
    public override long GetReferenceValue(StaticConfiguration sc, Player player, HeroStats? cachedStats) => player.Strongholds.NumNodeCompletions;
}

[UnionKey(4)]
[MessagePackObject]
public class CompleteTournamentNodesTask() : TaskTemplate(TaskType.CompleteTournamentNodes)
{
    public override string GetDescriptionLoca(DynamicConfiguration dc, StaticConfiguration sc, long requirement) => Loca.TaskCompleteTournamentNodesDescription;
    public override long GetReferenceValue(StaticConfiguration sc, Player player, HeroStats? cachedStats) => player.Tournaments.NumNodeCompletions;
}

[UnionKey(21)]
[MessagePackObject]
public class WinRumbleMatchesTask() : TaskTemplate(TaskType.WinRumbleMatches)
{
    public override string GetDescriptionLoca(DynamicConfiguration dc, StaticConfiguration sc, long requirement) => Loca.TaskWinRumbleMatchesDescription;
    public override long GetReferenceValue(StaticConfiguration sc, Player player, HeroStats? cachedStats) => player.Rumbles.TotalVictoryCount;
}

[UnionKey(22)]
[MessagePackObject]
public class CompleteBountiesTask() : TaskTemplate(TaskType.CompleteBounties)
{
    public override string GetDescriptionLoca(DynamicConfiguration dc, StaticConfiguration sc, long requirement) => Loca.TaskCompleteBountiesDescription;
    public override long GetReferenceValue(StaticConfiguration sc, Player player, HeroStats? cachedStats) => player.Bounties.CountCompletions();
}

[UnionKey(27)]
[MessagePackObject]
public class CompletePortalNodesTask() : DeedTask(TaskType.CompletePortalNodes)
{
    public override string GetDescriptionLoca(DynamicConfiguration dc, StaticConfiguration sc, long requirement) => Loca.BountyPortalDutyDescription;
    protected override long Count(HeroStats deeds) => deeds.CountFarmNodeCompletions();
}

[UnionKey(28)]
[MessagePackObject]
public class CompleteElementNodesTask() : DeedTask(TaskType.CompleteElementNodes)
{
    [Key(0)] public ElementType ElementType { get; set; }

    public override string GetDescriptionLoca(DynamicConfiguration dc, StaticConfiguration sc, long requirement) =>
        Loca.TaskCompleteElementNodesDescription(AchievementTemplate.GetElementNameLoca(ElementType));
    public override string? GetObjectiveType() => ElementType.ToString();
    protected override long Count(HeroStats deeds) => deeds.CountNodeCompletedOfElementType(ElementType);
}

[UnionKey(40)]
[MessagePackObject]
public class CompleteHordeTypeNodesTask() : DeedTask(TaskType.CompleteHordeTypeNodes)
{
    public override string GetDescriptionLoca(DynamicConfiguration dc, StaticConfiguration sc, long requirement) => Loca.TaskCompleteHordeTypeNodesDescription;
    protected override long Count(HeroStats deeds) => deeds.CountHordeNodeCompletions();
}

[UnionKey(41)]
[MessagePackObject]
public class CompleteParanormalTypeNodesTask() : DeedTask(TaskType.CompleteParanormalTypeNodes)
{
    public override string GetDescriptionLoca(DynamicConfiguration dc, StaticConfiguration sc, long requirement) => Loca.TaskCompleteParanormalTypeNodesDescription;
    protected override long Count(HeroStats deeds) => deeds.CountParanormalNodeCompletions();
}

[UnionKey(42)]
[MessagePackObject]
public class CompleteNightmareTypeNodesTask() : DeedTask(TaskType.CompleteNightmareTypeNodes)
{
    public override string GetDescriptionLoca(DynamicConfiguration dc, StaticConfiguration sc, long requirement) => Loca.TaskCompleteNightmareTypeNodesDescription;
    protected override long Count(HeroStats deeds) => deeds.CountNightmareNodeCompletions();
}

[UnionKey(43)]
[MessagePackObject]
public class CompleteSurvivalTypeNodesTask() : DeedTask(TaskType.CompleteSurvivalTypeNodes)
{
    public override string GetDescriptionLoca(DynamicConfiguration dc, StaticConfiguration sc, long requirement) => Loca.TaskCompleteSurvivalTypeNodesDescription;
    protected override long Count(HeroStats deeds) => deeds.CountSurvivalNodeCompletions();
}
