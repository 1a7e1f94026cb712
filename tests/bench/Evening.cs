using System.Diagnostics;

namespace Bench;

/// <summary>
/// ./bench evening [MINUTES] plays the real game as somebody who never stops, from his first fight on, with all its pictures,
/// of which only the driver paints nothing, and tells every five minutes of the game what it holds on to, and at last where it stuttered.
/// With "painted" the driver works, too, five small pictures a second, and what counts is all that the process keeps for itself.
/// With "online" he plays on a server, whose players are weighed as well.
/// An hour takes a minute or two, a painted one half an hour.
/// </summary>
static class Evening
{
    const float SecondsBetweenTouches = 0.4f;
    const int MinutesBetweenLooks = 5;
    const double MostGrowth = 1.1;

    static readonly Dictionary<string, double> s_longest = [];
    static bool s_isPainted;

    static float Frame => s_isPainted ? 0.2f : 1 / 30f;

    static ActiveDungeon? Run => GameLogic.Binder.GameState.ActiveDungeon;
    static Player Player => GameLogic.Binder.GameState.Player;

    public static int Tell(int minutes, bool isPainted, bool isOnline)
    {
        using var peer = isOnline ? new Peer() : null;
        if (peer != null)
        {
            // The server's hours pass as fast as the game's.
            var start = DateTimeOffset.UtcNow;
            Game.Clock = () => start.AddSeconds(Time.RealNowExact);
            Network.ServerSelection.SelectedServer = peer.Entry;
        }
        s_isPainted = isPainted;
        minutes = Math.Max(minutes, MinutesBetweenLooks);
        if (isPainted) Window.Open("Bench", 135, 240, offscreen: true);
        else Crowd.OpenWindow();
        TitleScene.Build();
        Splash.Show().Begin();
        while (Splash.Instance.IsVisible) Host.Step(Frame);
        // The game makes them aside within its first minute, which is over here before it has begun.
        foreach (var asset in Enum.GetValues<CharacterAsset>()) Figures.Prepare(asset);
        foreach (var name in Gear.Names) Gear.Prepare(name);

        var (watch, early) = (Stopwatch.StartNew(), 0.0);
        DungeonNode? place = null;
        Console.WriteLine($"{"minute",6}{"MB",8}  place");
        for (var minute = MinutesBetweenLooks; minute <= minutes; minute += MinutesBetweenLooks)
        {
            Play(MinutesBetweenLooks * 60);
            var kept = Weigh($"{minute}");
            if (place == null) (early, place) = (kept, Run!.Node);
        }
        // Floors differ by ten megabytes, so what counts is the one of the first look.
        RunShow.StartRun(place!, Network.NetworkUtils.FindCompanion(place!));
        while (Run?.Node != place) Play(1);
        var late = Weigh("again");
        Console.WriteLine($"{minutes} minutes in {watch.Elapsed.TotalMinutes:0.0}; {late / early - 1:+0 %;-0 %} since minute {MinutesBetweenLooks}, at most {MostGrowth - 1:0 %} wanted.");
        Console.WriteLine($"\nThe longest frames, in milliseconds of the processor:");
        foreach (var (what, time) in s_longest.OrderByDescending(frame => frame.Value).Take(15)) Console.WriteLine($"{time,6:0}  {what}");
        Game.Stop();
        return late <= early * MostGrowth ? 0 : 1;
    }

    /// <summary>On a floor each time: it is the largest thing of all.</summary>
    static double Weigh(string when)
    {
        while (Run is not { ActiveRoom: not null, CurrentGameplayState: GameplayState.ACTION or GameplayState.BOSS_ENCOUNTER_FIGHT }) Play(1);
        var kept = GC.GetTotalMemory(forceFullCollection: true) / 1e6;
        if (s_isPainted) kept = ProcessMegabytes();
        Console.WriteLine($"{when,6}{kept,8:0.0}  {Run.Node.NodeId}, rank {Player.Rank}");
        return kept;
    }

    /// <summary>Without the files that it only reads, which the system takes back when it likes.</summary>
    static double ProcessMegabytes()
    {
        Memory.ClearUp();
        Thread.Sleep(500);
        var kept = File.ReadLines("/proc/self/status").Single(line => line.StartsWith("RssAnon:"));
        return double.Parse(kept.Split(' ', StringSplitOptions.RemoveEmptyEntries)[^2]) * 1024 / 1e6;
    }

    static void Play(float seconds)
    {
        for (var (time, touch) = (0f, 0f); time < seconds; time += Frame)
        {
            Step();
            touch += Frame;
            if (touch < SecondsBetweenTouches) continue;
            touch = 0;
            Touch();
        }
    }

    /// <summary>Remembers the longest frame of each moment: what begins or ends, or which screen comes.</summary>
    static void Step()
    {
        var (before, start) = (Moment, Stopwatches.ProcessorMilliseconds);
        Host.Step(Frame);
        var (time, moment) = (Stopwatches.ProcessorMilliseconds - start, before == Moment ? before : $"{before} > {Moment}");
        if (time > s_longest.GetValueOrDefault(moment)) s_longest[moment] = time;
    }

    static string Moment => $"{Run?.CurrentGameplayState.ToString() ?? "map"} {View.Binder.MenuSystem.GetTopmostActiveMenuContentType()}";

    /// <summary>Casts and calls bosses in a fight, looks at what he wins, and in between at his hero and the shop.</summary>
    static void Touch()
    {
        var (menus, bar) = (View.Binder.MenuSystem, View.Binder.NavHud);
        if (menus.InTransition) return;

        if (GameLogic.Binder.GameLogicContext.Object.Get<HeadlessPlayer>() is { } fighter) fighter.Enabled = true;
        if (menus.GetTopmostActiveMenu() != null || Run is { CurrentGameplayState: GameplayState.REVIVAL })
        {
            Press(new(Screen.Width / 2, Screen.Height * 0.3f));
            Input.Press(Chance.Value < 0.3f ? Keys.Escape : Keys.Enter);
        }
        else if (Run is { CurrentGameplayState: GameplayState.ACTION } run && run.CanChallengeBoss()) GameLogic.Binder.EncounterSystem.ChallengeBoss();
        else if (Run == null && bar.IsUndisturbed) Prepare(bar);
    }

    static void Prepare(NavHud bar)
    {
        if (!bar.IsOpenOnTab(NavHud.TAB_IDX_SHOP))
        {
            bar.Show(bar.IsOpenOnTab(NavHud.TAB_IDX_MAP) ? NavHud.TAB_IDX_HERO : NavHud.TAB_IDX_SHOP);
            return;
        }
        HeadlessPlayer.PutOnTheBest(Player.Characters.ActiveCharacter);
        HeadlessPlayer.Empower(Player);
        HeadlessPlayer.UseCards(Player);
        bar.Show(NavHud.TAB_IDX_MAP);
        var node = Player.CampaignV2.GetNextRecommendedCampaignNode(Player, out _);
        if (Network.NetworkUtils.AskForCompanions(node.NodeId) is { } question)
            while (question.Look() == Network.Inquiry.Result.None) Step();
        RunShow.StartRun(node, Network.NetworkUtils.FindCompanion(node));
    }

    static void Press(Vector2 place)
    {
        Input.MovePointer(place);
        Input.PressPointer();
        Step();
        Input.ReleasePointer();
    }
}
