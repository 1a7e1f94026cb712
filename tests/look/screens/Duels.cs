/*
 * Sets up a rumble against a found opponent and shows its menus, its end and the fight itself.
 * Season is the base of all: it prepares hero, fame, opponent and log, and Rival, Fought and Fight
 * take their rival or their node from it. Fought ends the run by command, whereas Fight plays it
 * frame by frame.
 */
namespace Look;

/// <summary>"fresh" shows who has not fought yet.</summary>
[Hall("The game")]
static class DuelSamples
{
    const float Frame = 1 / 60f;

    static Player Player => GameLogic.Binder.GameState.Player;

    [Sample(MenuContentType.RumbleMapContent)]
    [Sample(MenuContentType.RumbleInfoPopupContent)]
    [Sample(MenuContentType.RumblePopupContent)]
    [Sample(MenuContentType.RumbleLeaderboardPopupContent)]
    [Sample(MenuContentType.RumbleMilestoneRewardPopupContent)]
    [Sample(MenuContentType.RumbleLogPopupContent)]
    static RumbleInstance Season()
    {
        Player.Characters.ActiveCharacter.Wear(power: 300);
        Player.GetHeroStats().HighestHeroPower = 300;
        // The refresh has to bring the rumble, for the next line relies on there being one.
        GameLogic.Binder.LteSystem.TryRefresh();
        var rumble = Player.Rumbles.CurrentRumble!;
        rumble.Fame = 340;
        rumble.CurrentOpponent = OfflineServer.FindRumbleOpponent(Player, rumble).OpponentData;
        // A fresh player has fame and an opponent already, but has not joined and has an empty
        // log.
        if (Gallery.Word == "fresh") return rumble;

        (rumble.Joined, rumble.VictoryCount, rumble.MatchCount) = (true, 17, 22);
        // Entries 1, 4 and 7 are defeats that cost 8 fame, the other six are wins that bring 24.
        for (var i = 0; i < 9; i++)
            rumble.RumbleLog.Enqueue(new()
            {
                OpponentHeroName = rumble.CurrentOpponent.PlayerData.HeroName, OpponentGuildName = rumble.CurrentOpponent.PlayerData.GuildName, WasWin = i % 3 != 1, FameChange = i % 3 == 1 ? -8 : 24, OpponentGuildEmblemId = GuildEmblemId.Default,
            });
        return rumble;
    }

    [Sample(MenuContentType.ChallengePopupContent)]
    static PlayerInspectData Rival() => Season().CurrentOpponent!.PlayerData.InspectData;

    /// <summary>"./look Assets/Menu/RumbleEndCeremony lost" shows a defeat.</summary>
    [Sample(MenuContentType.RumbleEndCeremony)]
    [Sample(MenuContentType.ChallengeEndCeremony)]
    static object Fought()
    {
        var rumble = Season();
        GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdSkipTutorials());
        GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdSetChallengeOpponent { Opponent = rumble.CurrentOpponent!.PlayerData, Type = PlayerChallenge.ChallengeType.Combat });
        App.Game.Play(rumble.Nodes[0]);
        Runs.Pass(0);
        // The run is kept before the command that leaves the dungeon, so that it can still be
        // changed and returned afterwards.
        var run = GameLogic.Binder.GameState.ActiveDungeon;
        // Any word but "lost" counts as a victory.
        GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdExitDungeon { WasVictory = Gallery.Word != "lost", ActivePlaytimeSeconds = 20 });
        // The state is set by hand, since no fight was played that would have led to it.
        run.CurrentGameplayState = GameplayState.END_CEREMONY;
        return run;
    }

    /// <summary>"./look duel won" and "./look duel lost" show how it ends, "--then 2" so long after the last blow, and "--after 4" how it stands by then.</summary>
    [Exhibit("duel")]
    static float Fight()
    {
        App.Game.Start();
        ViewContext.Start();
        GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdSkipTutorials());
        App.Game.Play(Season().Nodes[0]);
        var run = GameLogic.Binder.GameState.ActiveDungeon;
        var time = 0f;
        // The condition itself counts the time, adding a frame whenever it is asked, so "--after
        // 4" takes about 240 askings.
        Runs.Await(() => (time += Frame) > Gallery.Option("after", 5f));
        if (Gallery.Word is not ("won" or "lost")) return 0.1f;

        GameLogic.Binder.TransitionSystem.IsPlayed = true;
        // Whoever is to lose is killed outright: the rival for "won", the player for "lost".
        GameLogic.Binder.DeathSystem.KillCharacter(Gallery.Word == "won" ? run.RivalHero : run.PlayerCharacter, null, critted: false, instantDestruction: false, default);
        // With "then" the time is counted from the blow. Without it, frames are stepped unseen
        // until the menu of the ceremony is up, however long that takes.
        if (Gallery.Options.ContainsKey("then")) return Gallery.Option("then", 2f);
        while (!View.Binder.MenuSystem.IsMenuTypeInActiveStack(MenuType.CeremonyMenu)) Window.StepUnseen(Frame);
        return 2;
    }
}
