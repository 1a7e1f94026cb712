/*
 * Sets how far the player has come in the campaign and shows map, place and event screens on that
 * ground. Travel is the base: it marks a share of one act as done, and Travelled, Place, Events
 * and WinAll differ in the acts they give it. Travelled reads both variant and act from one word
 * and also sets static switches, which outlast the call. Events starts the game and the view
 * itself, and steps the window before it shows its own layout.
 */
namespace Look;

[Hall("Interface")]
static class MapSamples
{
    static Campaign Campaign => GameLogic.Binder.GameState.Player.CampaignV2;

    /// <summary>"./look Assets/Menu/MapMenuContent 5" shows the fifth act, half-way through; "world5" shows it in the world, "won5" when all is won there, "stars5" with the stars that he earns, "opens5" as its next places open.</summary>
    [Sample(MenuContentType.MapMenuContent)]
    [Sample(MenuContentType.CampaignMapContent)]
    static object? Travelled()
    {
        var word = Gallery.Word ?? "";
        StaticConfiguration.STARS_ENABLED = word.StartsWith("stars");
        // Strips the variant to leave the number, so "stars5" gives 5; a word without a number
        // gives act 1. The act must exist, as Travel uses it unchecked.
        var last = int.TryParse(word.Replace("world", "").Replace("won", "").Replace("stars", "").Replace("opens", ""), out var number) ? number : 1;
        for (var act = 1; act < last; act++) Travel(act, share: 1);
        Travel(last, share: word.StartsWith("won") ? 1 : 0.5f);
        GameLogic.Binder.GameState.Player.Tutorials.CompletedTutorials.Add(Vendor.UnlockTutorial);
        StaticConfiguration.QUESTS_FEATURE_ENABLED = word.StartsWith("world");
        if (word.StartsWith("world")) App.Binder.DynamicConfig.Chests.GetChestConfig(ChestType.Grande).ElementTypeBonus = new() { Type = (int)ElementType.Fire, Percent = 50 };
        Campaign.HighlightedAct = new(last, 1);
        foreach (var node in Campaign.GetActInstance(Campaign.HighlightedAct)!.Nodes.Where(static node => node.IsCompleted)) node.PendingStarGainCeremony = StaticConfiguration.STARS_ENABLED;
        // After a half-way Travel this is the single node at the border between done and locked;
        // after "won" no node is left for it.
        foreach (var node in Campaign.GetActInstance(Campaign.HighlightedAct)!.Nodes.Where(static node => !node.Locked && !node.IsCompleted)) node.PendingUnlockCeremony_ = word.StartsWith("opens");
        Campaign.GetActInstance(Campaign.HighlightedAct)!.PendingUnlockCeremony = word.StartsWith("world");
        return null;
    }

    [Sample(MenuContentType.BadgePopupContent)]
    static object? Feats() => new BadgePopupContent.InputParameters(ConfigTournament.ActiveDungeonBadges);

    [Sample(MenuContentType.DungeonNodeStatsPopupContent)]
    static object? Figures() => new DungeonNodeStatsPopupContent.InputParameters(new() { activePlayTime = 75, HeroDamageDoneString = "12.5K", PetDamageDoneString = "840" });

    /// <summary>"./look Assets/Menu/DungeonNodePopupContent C_D1_A2_N7" shows another place, "B_N120" one of the Badlands, "Tour_N12" one of the tournament, "Conq_N2" one of the conquest, "companions" who comes along.</summary>
    [Sample(MenuContentType.DungeonNodePopupContent)]
    static object Place()
    {
        Travel(1, share: 1);
        if (Gallery.Word?.StartsWith("B_N") == true) return BadlandsSamples.Open().GetNode(Gallery.Word);
        if (Gallery.Word?.StartsWith("Tour_N") == true) return TournamentSamples.Open().GetNode(Gallery.Word);
        if (Gallery.Word?.StartsWith("Conq_N") == true) return ConquestSamples.Open().GetNode(Gallery.Word);
        if (Gallery.Word != "companions") return Campaign.GetNode(Gallery.Word ?? "C_D1_A1_N4")!;

        // The tab change is posted to Host and not made here, since the node that the popup is to
        // show is only returned below.
        var popup = View.Binder.MenuContentResources.GetSharedResource<DungeonNodePopupContent>();
        Host.Post(() => popup.SetActiveTabIdx(1));
        return Campaign.GetNode("C_D1_A2_N2")!;
    }

    /// <summary>The cards of all timed modes: some turned over already, some new, the last of them still locked.</summary>
    [Exhibit("events")]
    static float Events()
    {
        Game.Start();
        ViewContext.Start();
        for (var act = 1; act < 4; act++) Travel(act, share: 1);
        // Repeats until a pass unlocks nothing, so modes that fall due through an earlier unlock
        // are caught too.
        while (ModeUnlocks.UnlockDue().Count > 0) { }
        // Lets about 6.7 seconds of game time pass, 200 steps of 1/30, before the cards are made.
        for (var frame = 0; frame < 200; frame++) Window.StepUnseen(1 / 30f);
        foreach (var mode in EventLook.All.Skip(3)) mode.TurnOver();
        Ui.Show(() => [Ui.Backdrop(), Ui.Column(30, [.. EventLook.All.Chunk(2).Select(pair => (Element)Ui.Row(30, [.. pair.Select(mode => (Element)EventCell.Make(mode, static _ => { }).With(static cell => cell.Reconstruct()))]))]).At(Align.Center)], order: 999);
        return 0.5f;
    }

    internal static void WinAll()
    {
        for (var act = 1; act <= Campaign.GetLastActNumber(); act++) Travel(act, share: 1);
    }

    /// <summary>
    /// Writes each node outright, so a later call with a smaller share takes progress back. The
    /// cast rounds down: 7 nodes at 0.5 give done = 3, so nodes 0 to 2 are completed, 3 is open and
    /// 4 to 6 are locked. At share 1 none is locked.
    /// </summary>
    static void Travel(int number, float share)
    {
        var act = Campaign.GetActInstance(new(number, 1))!;
        act.Unlocked = true;
        var done = (int)(act.Nodes.Count * share);
        for (var i = 0; i < act.Nodes.Count; i++)
            (act.Nodes[i].Locked, act.Nodes[i].CompletionCount, act.Nodes[i].AttemptCount, act.Nodes[i].Inspected) = (i > done, i < done ? 1 : 0, i < done ? 1 : 0, i < done);
    }
}
