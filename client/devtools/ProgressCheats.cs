using System.Globalization;
using GameLogic;

namespace View;

/// <summary>Any place of the campaign, and any moment.</summary>
static class ProgressCheats
{
    static Player Player => GameLogic.Binder.GameState.Player;
    static Campaign Campaign => Player.CampaignV2;

    static void Execute(BasePlayerCommand command) => RewardCheats.Execute(command);

    [Cheat("Progress", "Complete act")]
    static void CompleteAct() => CompleteAct(Campaign.GetHighestCompletedAct(1) + 1, floorsLeft: 0);

    [Cheat("Progress", "Almost complete act")]
    static void AlmostCompleteAct() => CompleteAct(Campaign.GetHighestCompletedAct(1) + 1, floorsLeft: 1);

    [Cheat("Progress", "Go to act", Question = "Choose Act", ChoicesFrom = nameof(Acts))]
    static void GoToAct(int number)
    {
        if (number > 1) CompleteAct(number - 1, floorsLeft: 0);
    }

    static IEnumerable<string> Acts() => Enumerable.Range(1, Campaign.HighestActNumber).Select(act => $"{act}");

    static void CompleteAct(int number, int floorsLeft)
    {
        var exit = Campaign.GetActInstance(new(Math.Clamp(number, 1, Campaign.HighestActNumber), 1))!.GetExitNode()!;
        Complete(exit, exit.GetFloorCount() - floorsLeft);
    }

    static void Complete(CampaignDungeonNode node, int floors)
    {
        Execute(new CmdCheatUnlockCampaignDungeons { UpToPrimaryCampaignNodeId = node.NodeId, UpToFloor = floors });
        GameLogic.Binder.EventDungeonSystem.Refresh();
    }

    [Cheat("Progress", "Go to node", Question = "Choose Node", ChoicesFrom = nameof(Nodes))]
    static void GoToNode(string id)
    {
        if (Campaign.GetNode(id) is { } node) Complete(node, 0);
    }

    static IEnumerable<string> Nodes() => Campaign.Acts.Where(act => !act.IsLost).SelectMany(act => act.Nodes).Select(node => node.NodeId);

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

    [Cheat("Progress", "Go to date", Question = "Date, and time if you like (UTC)", ChoicesFrom = nameof(Dates))]
    static void GoToDate(string date)
    {
        if (DateTime.TryParse(date, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out var time)) SkipTime(time - Now);
    }

    static DateTime Now => TimeUtil.FromEpochToUtcDateTime(App.Binder.Time.ServerSynchronizedTime);
    static IEnumerable<string> Dates() => Enumerable.Range(1, 28).Select(days => $"{Now.Date.AddDays(days):yyyy-MM-dd}");

    static void SkipTime(TimeSpan time)
    {
        Execute(new CmdCheatIncrementTimeOffset { Amount = (int)Math.Clamp(time.TotalSeconds, int.MinValue, int.MaxValue) });
        GameLogic.Binder.EventDungeonSystem.Refresh();
    }

    [Cheat("Progress", "Win this floor")]
    static void WinFloor() => Binder.MenuSystem.ReturnToPreviousMenu(postReturnAction: static () => ConsoleCommands.WinFloor());

    [Cheat("Progress", "Call the boss")]
    static void CallBoss() => Binder.MenuSystem.ReturnToPreviousMenu(postReturnAction: static () => ConsoleCommands.CallBoss());

    [Cheat("Progress", "Play node", Question = "Choose Node", ChoicesFrom = nameof(Nodes))]
    static void PlayNode(string id) => ConsoleCommands.GoToDungeon(id);

    /// <summary>Plays as far as the event's place on the map, and whatever opens on the way is open as well.</summary>
    [Cheat("Progress", "Open event", Question = "Which event?", ChoicesFrom = nameof(Events))]
    static void OpenEvent(string name)
    {
        if (!EventPlaces.TryGetValue(name, out var place) || Campaign.GetNode(place) is not { } node) return;

        if (!node.IsCompleted) Complete(node, node.GetFloorCount());
        while (ModeUnlocks.UnlockDue().Count > 0) { }
    }

    static IEnumerable<string> Events() => EventPlaces.Keys;

    static Dictionary<string, string> EventPlaces
    {
        get
        {
            var places = App.Binder.DynamicConfig.UnlockUdi;
            return new(StringComparer.OrdinalIgnoreCase)
            {
                ["Badlands"] = places.BadlandsUnlockUdi, ["Boss hunt"] = places.SurvivalUnlockUdi, ["Carnival"] = places.CarnivalUnlockUdi, ["Collecting"] = places.CollectLteUnlockUdi,
                ["Conquest"] = places.ConquestUnlockUdi, ["Rumble"] = places.RumbleUnlockUdi, ["Stronghold"] = places.StrongholdUnlockUdi, ["Tournament"] = places.TournamentUnlockUdi,
            };
        }
    }

    [Cheat("Progress", "Fulfil bounties")]
    static void FulfilBounties() => Execute(new CmdCheatFulfillBountyRequirements());

    [Cheat("Progress", "New bounties")]
    static void RefreshBounties() => Execute(new CmdCheatRefreshBounties());

    [Cheat("Progress", "Fulfil carnival tasks")]
    static void FulfilCarnivalTasks() => Execute(new CmdCheatFulfillCarnivalTaskRequirements());

    [Cheat("Progress", "Rumble fame", Question = "Set Rumble fame", Choices = [0, 100, 300, 600, 1000, 1500, 2500])]
    static void SetRumbleFame(int fame) => Execute(new CmdCheatSetRumbleFame { TargetFame = fame });

    [Cheat("Progress", "Rumble victories", Question = "Gain Rumble victories", Choices = [1, 5, 10, 50, 100])]
    static void GainRumbleVictories(int count) => Execute(new CmdCheatGainRumbleVictories { Amount = count });
}
