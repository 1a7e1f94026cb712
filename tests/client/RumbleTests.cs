/*
 * Plays duels through the screens: the season's duels from joining to the milestone box, and
 * challenges to a player who is being inspected. The constructor unlocks the season and stops at
 * an undisturbed map; Join then leads to the arena, and Fight sets both powers, plays the duel and
 * stops at its end ceremony. From there a test claims, asks for a rematch or lets the season end.
 * The class has a Fight of its own, so the one that plays on until a condition holds is written
 * RealGame.Fight.
 */
using static RealGame;
using Binder = View.Binder;

/// <summary>The way through a season of duels, from the world to the box that they bring.</summary>
public sealed class RumbleTests : ScreenTests
{
    /// <summary>
    /// Reads the player's current season at each use, so it may be null or another season once this
    /// one has ended. A test that needs the old one must keep it in a local.
    /// </summary>
    RumbleInstance Rumble => Player.Rumbles.CurrentRumble!;

    public RumbleTests()
    {
        // The tutorials are skipped and the mode unlocked before the refresh, which can then
        // provide the season that Rumble reads. The notifier is switched off so that it does not
        // cover the map.
        GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdSkipTutorials());
        (Player.Rumbles.Unlocked, Player.Name) = (true, "Me");
        GameLogic.Binder.LteSystem.TryRefresh();
        PlayerPreferences.SetBool(PlayerPreferencesBoolKey.NewRumbleNotifier, false);
        Binder.NavHud.Show(NavHud.TAB_IDX_MAP);
        WaitFor(() => Binder.NavHud.IsUndisturbed);
    }

    /// <summary>
    /// Needs the undisturbed map that the constructor leaves, and ends when the arena offers a
    /// fight.
    /// </summary>
    void Join()
    {
        Binder.MenuContentResources.GetSharedResource<MapMenuContent>().ShowWorldTab();
        Person.Wait(0.5f);
        Person.Click("RumbleMapContent");
        Person.Click("JOIN");
        WaitFor(() => Binder.NavHud.IsUndisturbed && Person.Sees("FIGHT"));
    }

    /// <summary>
    /// The power decides the outcome against a rival set to 60: the callers win with 500 and lose
    /// with 1. Both are dressed before the arena opens, so the duel starts with these values.
    /// </summary>
    void Fight(int power)
    {
        var rival = Rumble.CurrentOpponent!;
        Player.Characters.ActiveCharacter.Wear(power: power);
        rival.PlayerData.CharacterInstance.Wear(power: 60);
        Person.Click("Arena");
        Person.Wait(0.5f);
        Assert.True(Person.Sees(rival.PlayerData.HeroName) && Person.Sees("Me"));
        Person.Click("Fight");
        WaitFor(() => Binder.MenuSystem.IsMenuContentTypeInActiveStack(MenuContentType.RumbleEndCeremony));
        Person.Wait(1.5f);
    }

    [Fact]
    public void A_won_duel_brings_fame_and_at_last_a_box_of_which_the_player_chooses_one_half()
    {
        Join();
        // Four victories and the one about to be won make five, the requirement of the milestone
        // that is claimed below.
        Rumble.VictoryCount = 4;
        Fight(power: 500);
        Assert.True(Rumble.Fame >= 24 && Person.Sees("VICTORY") && Person.Sees($"+{Rumble.Fame}") && !Person.Sees("REMATCH"));
        Person.Click("CONTINUE");
        WaitFor(() => Binder.NavHud.IsUndisturbed && Person.Sees("CLAIM REWARDS!"));
        Assert.True(Person.Sees($"{Rumble.Fame}"));

        Person.Click("Milestones");
        Person.Click("CLAIM");
        Person.Wait(0.6f);
        Assert.True(Person.Sees("CHOOSE ONE"));
        Person.Click("Pressable");
        // Choosing leads through the opening of the box. When the milestone popup is on top again,
        // the reward must be marked as claimed and nothing may be left over.
        RealGame.Fight(until: () => Binder.MenuSystem.GetTopmostActiveMenuContentType() == MenuContentType.RumbleMilestoneRewardPopupContent);
        Assert.Equal((true, 0), (Rumble.IsMilestoneRewardClaimed(5), Player.Rewards.UnclaimedRewards.Count));
        Assert.False(Person.Sees("CLAIM"));
    }

    [Fact]
    public void Who_has_lost_can_fight_the_same_rival_again_and_the_end_of_the_season_leads_back_to_the_world()
    {
        Join();
        // Both are noted before the first duel, because a rematch must keep the rival and cost 10
        // gems.
        var (rival, gems) = (Rumble.CurrentOpponent, Player.Resources.GetResourceAmount(ResourceType.Gem));
        Fight(power: 1);
        Assert.True(Person.Sees("DEFEAT"));
        Person.Click("REMATCH");
        WaitFor(() => GameLogic.Binder.GameState.ActiveDungeon is { CurrentGameplayState: GameplayState.ACTION });
        Assert.Equal((rival, gems - 10), (Rumble.CurrentOpponent, Player.Resources.GetResourceAmount(ResourceType.Gem)));

        (Rumble.EndTimeEpoch, Rumble.VictoryCount) = (0, 5);
        // The season is held here because the property may give another one, or none, after the
        // end. Its five victories earn a milestone that was not claimed by hand.
        var season = Rumble;
        WaitFor(() => Binder.MenuSystem.IsMenuContentTypeInActiveStack(MenuContentType.RumbleEndCeremony));
        Person.Wait(1.5f);
        Person.Click("CONTINUE");
        WaitFor(() => Person.Sees("RUMBLE COMPLETED!"));
        Person.Wait(1);
        Person.Click("Close");
        // Closing the notice opens the unclaimed milestone reward by itself, without a click on a
        // claim button.
        WaitFor(() => Binder.MenuSystem.IsMenuContentTypeInActiveStack(MenuContentType.LootCeremony));
        RealGame.Fight(until: () => Binder.NavHud.IsUndisturbed);
        Assert.Equal((true, 0, false), (season.IsMilestoneRewardClaimed(5), Player.Rewards.UnclaimedRewards.Count, Person.Sees("Arena")));
    }

    [Fact]
    public void Nobody_is_challenged_while_a_run_opens()
    {
        var rival = PlayerFactory.CreateDummyPlayer(60, Player, App.Binder.StaticConfig, App.Binder.DynamicConfig, GameLogic.Binder.EngineRandom).InspectData;
        InspectMenuContent.Open(rival);
        Person.Wait(0.6f);
        RunShow.StartRun(Player.CampaignV2.GetNode("C_D1_A1_N1")!);
        // After a tenth of a second the rival is still on the screen, but the run is already
        // opening, so the button to challenge him must be gone.
        Person.Wait(0.1f);
        Assert.Equal((true, false), (Person.Sees(rival.HeroName), Person.Sees("CHALLENGE")));
        WaitFor(() => GameLogic.Binder.GameState.ActiveDungeon is { CurrentGameplayState: GameplayState.ACTION });
        InspectMenuContent.Open(rival);
        Person.Wait(0.6f);
        Assert.True(Person.Sees("CHALLENGE"));
    }

    [Fact]
    public void Who_is_looked_up_can_be_challenged_and_a_won_duel_for_a_prize_pays_it()
    {
        InspectMenuContent.Open(PlayerFactory.CreateDummyPlayer(60, Player, App.Binder.StaticConfig, App.Binder.DynamicConfig, GameLogic.Binder.EngineRandom).InspectData);
        Person.Wait(0.6f);
        Person.Click("CHALLENGE");
        Person.Wait(0.6f);
        Assert.True(Person.Sees("2 free duels left!"));
        Person.Click("COMBAT DUEL");
        WaitFor(() => GameLogic.Binder.GameState.ActiveDungeon is { CurrentGameplayState: GameplayState.ACTION });
        // The rival is killed directly, so that the victory does not hang on how the fight goes.
        GameLogic.Binder.DeathSystem.KillCharacter(GameLogic.Binder.GameState.ActiveDungeon.RivalHero, null, critted: false, instantDestruction: false, DamageSource.NONE);
        WaitFor(() => Binder.MenuSystem.IsMenuContentTypeInActiveStack(MenuContentType.ChallengeEndCeremony));
        Person.Wait(1.5f);
        Assert.True(Person.Sees("VICTORY"));
        Person.Click("CLAIM");
        RealGame.Fight(until: () => Binder.NavHud.IsUndisturbed);
        // One duel has been counted for the day, and its prize has been paid out completely.
        Assert.Equal((1, 0), (Player.PlayerChallenge.CombatDuelsDayNr, Player.Rewards.UnclaimedRewards.Count));
    }
}
