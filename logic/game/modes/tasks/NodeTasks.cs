/*
 * Defines the tasks measured by completed nodes, won rumbles and bounties, which get their figure
 * in two ways. Those deriving straight from TaskTemplate return a total kept by a mode of the
 * player and leave cachedStats unread, so the present run shows only once that total has changed.
 * Those deriving from DeedTask implement Count, which DeedTask applies to booked and present stats
 * and sums. Both ways give a running total, from which TaskTemplate subtracts the instance's
 * StartReferenceValue to get the progress.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(0)]
[MessagePackObject]
public class CompleteBadlandsNodesTask() : TaskTemplate(TaskType.CompleteBadlandsNodes, LocaId.TaskCompleteBadlandsNodesDescription)
{
    /// <summary>
    /// With 57 completions in total, a task that started at 50 and requires 10 stands at (57 - 50)
    /// * 100 / 10 = 70 percent. The total must not be reset while a task runs, or the difference
    /// turns negative and is clamped to 0.
    /// </summary>
    public override long GetReferenceValue(StaticConfiguration sc, Player player, HeroStats? cachedStats) => player.Badlands.NumNodeCompletions;
}

[UnionKey(2)]
[MessagePackObject]
public class CompleteConquestNodesTask() : TaskTemplate(TaskType.CompleteConquestNodes, LocaId.TaskCompleteConquestNodesDescription)
{
    public override long GetReferenceValue(StaticConfiguration sc, Player player, HeroStats? cachedStats) => player.Conquests.NumNodeCompletions;
}

[UnionKey(3)]
[MessagePackObject]
public class CompleteStrongholdNodesTask() : TaskTemplate(TaskType.CompleteStrongholdNodes, LocaId.TaskCompleteStrongholdNodesDescription)
{
    public override long GetReferenceValue(StaticConfiguration sc, Player player, HeroStats? cachedStats) => player.Strongholds.NumNodeCompletions;
}

[UnionKey(4)]
[MessagePackObject]
public class CompleteTournamentNodesTask() : TaskTemplate(TaskType.CompleteTournamentNodes, LocaId.TaskCompleteTournamentNodesDescription)
{
    public override long GetReferenceValue(StaticConfiguration sc, Player player, HeroStats? cachedStats) => player.Tournaments.NumNodeCompletions;
}

[UnionKey(21)]
[MessagePackObject]
public class WinRumbleMatchesTask() : TaskTemplate(TaskType.WinRumbleMatches, LocaId.TaskWinRumbleMatchesDescription)
{
    /// <summary>
    /// Takes victories alone, so a lost match brings no progress.
    /// </summary>
    public override long GetReferenceValue(StaticConfiguration sc, Player player, HeroStats? cachedStats) => player.Rumbles.TotalVictoryCount;
}

[UnionKey(22)]
[MessagePackObject]
public class CompleteBountiesTask() : TaskTemplate(TaskType.CompleteBounties, LocaId.TaskCompleteBountiesDescription)
{
    public override long GetReferenceValue(StaticConfiguration sc, Player player, HeroStats? cachedStats) => player.Bounties.CountCompletions();
}

[UnionKey(27)]
[MessagePackObject]
public class CompletePortalNodesTask() : DeedTask(TaskType.CompletePortalNodes, LocaId.BountyPortalDutyDescription)
{
    /// <summary>
    /// HeroStats keeps this figure under the name of farm nodes, while the task type and its text
    /// speak of portals.
    /// </summary>
    protected override long Count(HeroStats deeds) => deeds.CountFarmNodeCompletions();
}

[UnionKey(28)]
[MessagePackObject]
public class CompleteElementNodesTask() : DeedTask(TaskType.CompleteElementNodes)
{
    [Key(0)] public ElementType ElementType { get; set; }

    /// <summary>
    /// Takes the element's name from AchievementTemplate, so tasks and achievements call an element
    /// by the same text.
    /// </summary>
    public override string GetDescriptionLoca(DynamicConfiguration dc, StaticConfiguration sc, long requirement) =>
        Loca.TaskCompleteElementNodesDescription(AchievementTemplate.GetElementNameLoca(ElementType));
    /// <summary>
    /// Separates tasks of this one type by element, for example "Fire" from "Frost".
    /// </summary>
    public override string? GetObjectiveType() => ElementType.ToString();
    protected override long Count(HeroStats deeds) => deeds.CountNodeCompletedOfElementType(ElementType);
}

[UnionKey(40)]
[MessagePackObject]
public class CompleteHordeTypeNodesTask() : DeedTask(TaskType.CompleteHordeTypeNodes, LocaId.TaskCompleteHordeTypeNodesDescription)
{
    /// <summary>
    /// The kind of node is fixed by the class and not by a serialized member, so GetObjectiveType
    /// keeps the null of the base class.
    /// </summary>
    protected override long Count(HeroStats deeds) => deeds.CountHordeNodeCompletions();
}

[UnionKey(41)]
[MessagePackObject]
public class CompleteParanormalTypeNodesTask() : DeedTask(TaskType.CompleteParanormalTypeNodes, LocaId.TaskCompleteParanormalTypeNodesDescription)
{
    protected override long Count(HeroStats deeds) => deeds.CountParanormalNodeCompletions();
}

[UnionKey(42)]
[MessagePackObject]
public class CompleteNightmareTypeNodesTask() : DeedTask(TaskType.CompleteNightmareTypeNodes, LocaId.TaskCompleteNightmareTypeNodesDescription)
{
    protected override long Count(HeroStats deeds) => deeds.CountNightmareNodeCompletions();
}

[UnionKey(43)]
[MessagePackObject]
public class CompleteSurvivalTypeNodesTask() : DeedTask(TaskType.CompleteSurvivalTypeNodes, LocaId.TaskCompleteSurvivalTypeNodesDescription)
{
    protected override long Count(HeroStats deeds) => deeds.CountSurvivalNodeCompletions();
}
