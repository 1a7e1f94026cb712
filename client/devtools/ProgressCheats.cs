/*
 * Moves the player along the campaign and moves the game's clock. Cheats for acts end in
 * CompleteAct, which finds the act's exit node and hands it to Complete; those for time end in
 * SkipTime. Complete and SkipTime each execute one command and then refresh the event dungeons,
 * which depend on both. BeginAnew and StayAway restart the game after their command.
 */
using System.Globalization;

namespace View;

/// <summary>Any place of the campaign, and any moment.</summary>
static class ProgressCheats
{
    static Player Player => GameLogic.Binder.GameState.Player;
    static Campaign Campaign => Player.CampaignV2;

    static void Execute(BasePlayerCommand command) => RewardCheats.Execute(command);

    /// <summary>
    /// Aims at the act after the highest completed one; past the last act, CompleteAct falls back
    /// to the last.
    /// </summary>
    [Cheat("Progress", "Complete act")]
    static void CompleteAct() => CompleteAct(Campaign.GetHighestCompletedAct(1) + 1, floorsLeft: 0);

    [Cheat("Progress", "Almost complete act")]
    static void AlmostCompleteAct() => CompleteAct(Campaign.GetHighestCompletedAct(1) + 1, floorsLeft: 1);

    [Cheat("Progress", "Complete campaign")]
    static void CompleteCampaign() => CompleteAct(Campaign.HighestActNumber, floorsLeft: 0);

    [Cheat("Progress", "Almost all acts")]
    static void AlmostCompleteCampaign() => CompleteAct(Campaign.HighestActNumber, floorsLeft: 1);

    [Cheat("Progress", "Go to act", Question = "Choose Act", ChoicesFrom = nameof(Acts))]
    static void GoToAct(int number)
    {
        // To stand in act 5, act 4 is completed. Act 1 needs nothing before it, so nothing
        // happens.
        if (number > 1) CompleteAct(number - 1, floorsLeft: 0);
    }

    static IEnumerable<string> Acts() => Enumerable.Range(1, Campaign.HighestActNumber).Select(act => $"{act}");

    static void CompleteAct(int number, int floorsLeft)
    {
        // The number is held within the campaign, but the act must have an exit node: neither
        // lookup is tested for null.
        var exit = Campaign.GetActInstance(new(Math.Clamp(number, 1, Campaign.HighestActNumber), 1))!.GetExitNode()!;
        // With 10 floors and one left, the command goes up to floor 9.
        Complete(exit, exit.GetFloorCount() - floorsLeft);
    }

    /// <summary>
    /// Also used to open events. The refresh comes after the command so that it sees the new
    /// progress.
    /// </summary>
    public static void Complete(CampaignDungeonNode node, int floors)
    {
        Execute(new CmdCheatUnlockCampaignDungeons { UpToPrimaryCampaignNodeId = node.NodeId, UpToFloor = floors });
        GameLogic.Binder.EventDungeonSystem.Refresh();
    }

    [Cheat("Progress", "Go to node", Question = "Choose Node", ChoicesFrom = nameof(Nodes))]
    static void GoToNode(string id)
    {
        // No floors of the node itself are asked for, only the way to it. An unknown id is
        // ignored.
        if (Campaign.GetNode(id) is { } node) Complete(node, 0);
    }

    /// <summary>
    /// Pairs the text to show with the id that comes back. Lost acts are left out.
    /// </summary>
    static IEnumerable<(string, string)> Nodes() =>
        Campaign.Acts.Where(act => !act.IsLost).SelectMany(act => act.Nodes).Select(node => ($"{node.GetName()} ({node.NodeId})", node.NodeId));

    [Cheat("Progress", "New life up to node", Question = "Reset and progress campaign nodes", Choices = [5, 25, 50, 100, 150, 200, 250])]
    static void BeginAnew(int nodes)
    {
        Execute(new CmdCheatResetAndProgressCampaign { NodeCount = nodes });
        App.Binder.AppContext.HardReset();
    }

    [Cheat("Progress", "Skip minutes", Question = "Skip Time (Minutes)", Choices = [1, 15, 30])]
    static void SkipMinutes(int minutes) => SkipTime(TimeSpan.FromMinutes(minutes));

    [Cheat("Progress", "Skip hours", Question = "Skip Time (Hours)", Choices = [1, 6, 24, 48, 168])]
    static void SkipHours(int hours) => SkipTime(TimeSpan.FromHours(hours));

    [Cheat("Progress", "Stay away for hours", Question = "Simulate Afk (Hours)", Choices = [1, 6, 24])]
    static void StayAway(int hours)
    {
        // The clock moves first, so that the restart finds the hours already gone.
        SkipHours(hours);
        App.Binder.AppContext.HardReset();
    }

    [Cheat("Progress", "Go to date", Question = "Date, and time if you like (UTC)", ChoicesFrom = nameof(Dates))]
    static void GoToDate(string date)
    {
        // A text without a zone is read as UTC, and a date alone means midnight. An earlier date
        // gives a negative step; text that is no date does nothing.
        if (DateTime.TryParse(date, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out var time)) SkipTime(time - Now);
    }

    /// <summary>
    /// The server's time, not the device's: the step to a date is measured from it.
    /// </summary>
    static DateTime Now => TimeUtil.FromEpochToUtcDateTime(App.Binder.Time.ServerSynchronizedTime);
    /// <summary>
    /// The next 28 days, beginning with tomorrow.
    /// </summary>
    static IEnumerable<string> Dates() => Enumerable.Range(1, 28).Select(days => $"{Now.Date.AddDays(days):yyyy-MM-dd}");

    static void SkipTime(TimeSpan time)
    {
        // Whole seconds: one hour is 3600, and fractions are cut off. The clamp keeps a far date,
        // beyond some 68 years, from overflowing the int.
        Execute(new CmdCheatIncrementTimeOffset { Amount = (int)Math.Clamp(time.TotalSeconds, int.MinValue, int.MaxValue) });
        GameLogic.Binder.EventDungeonSystem.Refresh();
    }

    [Cheat("Progress", "Refresh companions")]
    static void RefreshCompanions()
    {
        // One request for each companion node, in lost acts too.
        foreach (var node in Campaign.Acts.SelectMany(static act => act.Nodes).Where(static node => node.IsCompanionNode()))
            Network.Binder.MessageInterface.SendMessage(new RefreshPlayerCompanionDataRequest { ForceDebugRefresh = true, NodeId = node.NodeId });
    }

    /// <summary>
    /// Starts the node without completing the way to it, and tells what the console command
    /// answers.
    /// </summary>
    [Cheat("Progress", "Play node", Question = "Choose Node", ChoicesFrom = nameof(Nodes))]
    static void PlayNode(string id) => Cheat.Tell(ConsoleCommands.GoToDungeon(id));
}
