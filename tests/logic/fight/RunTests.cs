/*
 * Plays real runs through the whole game, from the start of a node to its end, and checks what the
 * player keeps. Each test begins with a started game and a player, enters a node with Game.Play or
 * Enter, and lets time pass with StepUntil or single host steps. Run and Hero look up the current
 * run at each use, so they follow when one run replaces another, and Run is null once it is over.
 * Many tests cause a death, a boss call or a quit at an awkward moment, then check the record of
 * the active dungeon, the rewards and the saved player.
 */
using Engine;
using Binder = GameLogic.Binder;

/// <summary>Whole runs, from the first step on a floor to the reward.</summary>
public sealed class RunTests
{
    readonly Player m_player = Game.Start();

    static ActiveDungeon Run => Binder.GameState.ActiveDungeon;
    /// <summary>
    /// Usable only while a run is active: with no run this throws. What is needed after the end has
    /// to be put aside beforehand.
    /// </summary>
    static Character Hero => Run.PlayerCharacter;

    /// <summary>
    /// The condition is tested before each step, so nothing moves if it already holds. The limit is
    /// in seconds of game time and not of the clock on the wall.
    /// </summary>
    static void StepUntil(Func<bool> condition, float longest = 60)
    {
        for (var end = Time.Now + longest; !condition(); Host.Step(Time.DefaultFixedStep))
            if (Time.Now > end) Assert.Fail($"After {longest} s the run is still in {Run?.CurrentGameplayState}.");
    }

    [Fact]
    public void A_new_hero_plays_the_tutorial_and_the_first_node_to_their_last_reward()
    {
        // The tutorial comes first, then the first node of the campaign, with the same player.
        foreach (var node in (DungeonNode[])[m_player.Tutorials.TutorialNodes[0], m_player.CampaignV2.GetNode("C_D1_A1_N1")])
        {
            var transitions = Game.Play(node);
            // Thirty defeats are far more than he should need, so a lost fight does not end the
            // run early.
            transitions.Patience = 30;
            // On the first floor of all he only gets up again.
            Binder.DeathSystem.KillCharacter(Hero, null, critted: false, instantDestruction: false, DamageSource.NONE);
            StepUntil(() => Run == null, longest: 900);
            Assert.Equal((node.GetFloorCount(), true), (transitions.FloorsWon, node.IsCompleted));
            // Nothing is left over: no record of an active dungeon, and no reward that waits to be
            // claimed.
            Assert.Equal((null, 0), (m_player.ActiveDungeonSynced, m_player.Rewards.UnclaimedRewards.Count));
        }
    }

    [Fact]
    public void Beyond_the_last_island_the_floor_goes_on_and_a_defeat_begins_it_anew()
    {
        var node = m_player.CampaignV2.GetNode("C_D1_A1_N1");
        // Without encounters no monster disturbs him, and the floor ends only by what the test
        // does.
        Binder.EncounterSystem.EncountersPaused = true;
        var transitions = Game.Play(node);
        // Kept aside to compare by identity later, and because Run is null at the end.
        var (run, room, record, goal) = (Run, Run.ActiveRoom, m_player.ActiveDungeonSynced, Run.DungeonTasks[0]);
        Assert.Equal([DungeonTaskType.CollectDungeonPoints, DungeonTaskType.BossEncounter], [goal.Type, goal.ChildTask.Type]);
        record.UnsynchronizedDungeonPoints = 7;
        // The points differ before and after the game loses focus, 7 and then 30. The check for 30
        // further down shows that the later number is the one that counts.
        Host.TellFocused(false);
        record.UnsynchronizedDungeonPoints = 30;
        // Puts him straight onto the last island, so that he need not cross the floor.
        Hero.PhysicsBody.Tm.Position = room.Islands[^1].GetCenterWorldPt();
        // Two waits are needed: he is in ACTION already, so waiting for that alone would return at
        // once, before anything had changed.
        StepUntil(() => run.CurrentGameplayState != GameplayState.ACTION);
        StepUntil(() => run.CurrentGameplayState == GameplayState.ACTION);
        Assert.Equal((run, room, false, goal, 30), (Run, Run.ActiveRoom, room.LastIslandReached, run.DungeonTasks.Single(), run.DungeonPoints));
        // He is back near the beginning, on one of the first three islands, in the same room.
        Assert.True(room.GetIslandIndex(room.GetClosestIsland(Hero.Position)) < 3);

        void Die() => Binder.DeathSystem.KillCharacter(Hero, null, critted: false, instantDestruction: false, DamageSource.NONE);
        Die();
        StepUntil(() => transitions.Defeats == 1);
        StepUntil(() => run.CurrentGameplayState == GameplayState.ACTION);
        // A defeat restores his health and keeps both the record and the points.
        Assert.Equal((1, Hero.GetMaxHp(), record, 30), (transitions.Defeats, Hero.CurrentHp, m_player.ActiveDungeonSynced, run.DungeonPoints));
        // The goal, however, is a new object. After merely going on, above, it was still the old
        // one.
        Assert.NotSame(goal, run.DungeonTasks.Single());

        // With patience for one defeat, and one already suffered, the next death ends the run.
        transitions.Patience = 1;
        Die();
        StepUntil(() => Run == null);
        Assert.Equal((null, false), (m_player.ActiveDungeonSynced, node.FloorInstances[0].Completed));
        Assert.Empty(room.ActiveCharacters);
    }

    [Fact]
    public void A_boss_who_is_called_while_the_room_ends_comes_in_the_next_one()
    {
        Binder.EncounterSystem.EncountersPaused = true;
        Game.Play(m_player.CampaignV2.GetNode("C_D1_A1_N1"));
        Hero.PhysicsBody.Tm.Position = Run.ActiveRoom.Islands[^1].GetCenterWorldPt();
        StepUntil(() => Run.CurrentGameplayState != GameplayState.ACTION);
        // Called while the room is no longer in ACTION. The old room must not start its boss, but
        // the call must not be lost either.
        Binder.EncounterSystem.ChallengeBoss();
        Assert.False(Run.ActiveRoom.BossEncounterTriggered);
        StepUntil(() => Run.ActiveRoom.BossEncounterTriggered);
    }

    [Fact]
    public void A_place_that_refuses_the_player_leaves_him_on_the_map()
    {
        Assert.Throws<InvalidOperationException>(() => Game.Play(m_player.CampaignV2.GetNode("C_D1_A3_N1")));
        // The refusal leaves neither a run nor a record behind, which is why another node can be
        // entered right afterwards.
        Assert.Equal((null, null), (Run, m_player.ActiveDungeonSynced));
        Game.Play(m_player.CampaignV2.GetNode("C_D1_A1_N1"));
        Assert.NotNull(Hero);
    }

    /// <summary>Where players compare their runs, one defeat ends them; where they fight one another, too.</summary>
    [Theory]
    [InlineData("B_N1", 2)]
    [InlineData("Tour_N1", 2)]
    [InlineData("Stro_N1", 4)]
    [InlineData("Survivor_N1", 2)]
    [InlineData("Conq_N1", 2)]
    [InlineData("Rumb_N1", 2)]
    [InlineData("Challenge_N1", 2)]
    public void Every_mode_can_be_played(string id, int fighters)
    {
        Enter(id);
        // Waits until the mode has brought in as many fighters as the case asks for, counting the
        // hero.
        StepUntil(() => Run == null || Run.ActiveRoom.ActiveCharacters.Count >= fighters);
        // The place is tested from one unit above the feet, so that somebody whose feet are level
        // with the floor still counts as above it.
        Assert.All(Run.ActiveRoom.ActiveCharacters, character => Assert.True(PhysicsUtil.IsAboveGround(character.Position + System.Numerics.Vector3.UnitY)));
        // A run may end within these steps, so it is checked before each one, and again below.
        for (var step = 0; step < 150 && Run != null; step++) Host.Step(Time.DefaultFixedStep);
        Assert.False(Run is { ActiveRoom.BossEncounterTriggered: true }, "The boss comes before the waves.");
        // Nobody rises in a duel, whatever he can do elsewhere.
        if (Run is { IsDuel: true }) Hero.DynamicPerks.Instances.Add(new(PerkType.InstantRevive));
        // He may have fallen already. Only a hero who still stands is killed, to bring the defeat
        // about.
        if (Run is { PlayerCharacter.IsDead: false }) Binder.DeathSystem.KillCharacter(Hero, null, critted: false, instantDestruction: false, DamageSource.NONE);
        StepUntil(() => Run == null);
        Assert.Null(m_player.ActiveDungeonSynced);
        // No command may have been refused in a way that calls for the player's data to be
        // recovered.
        Assert.False(Binder.PlayerCommandProcessor.PendingValidationRecovery);
    }

    /// <summary>A mode that is open to a strong hero.</summary>
    void Enter(string id)
    {
        Binder.PlayerCommandProcessor.Execute(new CmdSkipTutorials());
        m_player.Characters.ActiveCharacter.Wear(power: 300);
        // Some are closed on some days of the week.
        DungeonNode node = null;
        // Tries the name first and moves the clock on by one day if the mode is closed, up to
        // eight times, which covers a whole week. The time is kept in seconds and set in
        // milliseconds, hence the factor of 1000.
        for (var day = 0; day < 8 && !Udi.TryParse(id, m_player, out node); day++)
        {
            App.Binder.Time.SyncTime((App.Binder.Time.ServerSynchronizedTime + 86_400) * 1000);
            // Some frames for the game to take notice of the new day before the next try.
            for (var frame = 0; frame < 50; frame++) Host.Step(1 / 30f);
        }
        // The player's own state serves as the opponent, for modes that need one.
        var opponent = new PlayerCompanionData(Binder.GameState.PlayerState, CompanionType.Random, null, App.Binder.DynamicConfig);
        Binder.PlayerCommandProcessor.Execute(new CmdSetChallengeOpponent { Opponent = opponent, Type = PlayerChallenge.ChallengeType.Combat });
        // Patience for one defeat, so a single death is enough to end a run entered here.
        Game.Play(node).Patience = 1;
    }

    /// <summary>A floor without goals would be won at once.</summary>
    [Fact]
    public void What_an_earlier_run_still_had_before_it_does_not_happen_to_the_next()
    {
        var node = m_player.CampaignV2.GetNode("C_D1_A1_N1");
        var transitions = Game.Play(node);
        var first = Run;
        // Starts the node again while the first run is still beginning, and then calls the boss.
        // Whatever the first had planned must not reach the second.
        transitions.StartGameplay(node, 1);
        Binder.EncounterSystem.ChallengeBoss();
        // Waits for a run that is another object than the first; being in ACTION alone would not
        // tell them apart.
        StepUntil(() => Run != null && Run != first && Run.CurrentGameplayState == GameplayState.ACTION);
        Assert.NotEmpty(Run.DungeonTasks);
    }

    [Fact]
    public void Somebody_comes_along_where_one_alone_would_fall()
    {
        var node = m_player.CampaignV2.GetNode("C_D1_A2_N2");
        node.Locked = false;
        m_player.Characters.ActiveCharacter.Wear(power: 40);
        // Asks who would come along to a node and returns the offer in a list of its own, so that
        // a later question does not change an earlier answer.
        List<PlayerCompanionData> Ask(string nodeId)
        {
            var offer = new List<PlayerCompanionData>();
            Network.NetworkUtils.TryLoadPlayerCompanionData(nodeId, offer);
            return offer;
        }

        Assert.Equal("Maestra", Assert.Single(Ask(ConfigTutorials.RiggedCompanionNodeId)).HeroName);
        var offer = Ask(node.NodeId);
        Assert.Equal(2, offer.Count);
        // The hero's gear is worth 40, and helpers should be about as strong.
        Assert.All(offer, companion => Assert.InRange(companion.CharacterInstance.GetPower(-1), 30, 45));
        Game.Play(node, 1, [offer[1].Id]);
        // Asking about another node in the middle of a run must not lose the companion who was
        // chosen for this one, as the lookup below confirms.
        Ask("C_D1_A3_N2");
        // The player's own hero has no nickname and comes first, then the chosen companion.
        Assert.Equal([null, offer[1].HeroName], Run.ActiveRoom.ActiveCharacters.Where(c => c.IsHero).Select(c => c.Nickname));
        Assert.NotNull(Binder.GameState.PlayerState.ServerControlledState.GetPlayerCompanionData(offer[1].Id, node.NodeId));

        // They fall together, and begin anew together.
        var companion = Run.ActiveRoom.ActiveCharacters.Single(c => c.IsCompanionHero);
        StepUntil(() => Run.CurrentGameplayState == GameplayState.ACTION);
        // At half health it can be seen whether the new beginning heals him too.
        companion.CurrentHp = companion.GetMaxHp() / 2;
        Binder.DeathSystem.KillCharacter(Hero, null, critted: false, instantDestruction: false, DamageSource.NONE);
        StepUntil(() => Binder.TransitionSystem.Defeats == 1);
        StepUntil(() => Run.CurrentGameplayState == GameplayState.ACTION);
        Assert.Equal((false, companion.GetMaxHp()), (companion.IsDead, companion.CurrentHp));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_closes_the_game_or_goes_elsewhere_as_the_boss_falls_finds_one_chest_later(bool closes)
    {
        var node = m_player.CampaignV2.GetNode("C_D1_A1_N1");
        Game.Play(node);
        // Far more points than the goal needs, so the boss is called without fights before it.
        m_player.ActiveDungeonSynced.UnsynchronizedDungeonPoints = 1000;
        StepUntil(() => Run is { CurrentGameplayState: GameplayState.ACTION, ActiveRoom.BossEncounterTriggered: true } && Run.ActiveRoom.CountMonstersAlive() > 0);
        var room = Run.ActiveRoom;
        // Kills again and again, since further monsters may appear until the room counts as
        // completed. The record checked next is still there: the victory has not been settled yet.
        for (; !room.CompletionTriggered; Host.Step(Time.DefaultFixedStep))
            Binder.DeathSystem.KillNonHeroCharacters(includeSupportsAndPets: false, instantDestruction: false);
        Assert.NotNull(m_player.ActiveDungeonSynced);

        // The other way out: the same node is entered again without closing the game, and this
        // must not upset the check of commands.
        if (!closes)
        {
            Game.Play(node);
            Assert.False(Binder.PlayerCommandProcessor.PendingValidationRecovery);
        }
        Host.TellQuit();
        // Quitting twice must not hand out a second chest.
        Host.TellQuit();
        var saved = PlayerLoader.LoadExisting(0).Player;
        // Read from what was saved. If he closed the game, the record is gone; if he went
        // elsewhere, the one of his new run remains. Either way there is exactly one silver chest.
        Assert.Equal((closes, ChestType.Silver), (saved.ActiveDungeonSynced == null, Assert.Single(saved.Rewards.UnclaimedRewards).Chest));
    }

    [Fact]
    public void Whoever_closes_the_game_in_a_fight_keeps_his_kills()
    {
        Game.Play(m_player.CampaignV2.GetNode("C_D1_A1_N1"));
        // New kills are first counted in a cache, so the test waits until there is at least one in
        // it.
        StepUntil(() => HeroStatsCacheUtils.CachedHeroStats is { } deeds && deeds.CountKillsTotal() > 0);
        var kills = m_player.GetHeroStats().CountKillsTotal() + HeroStatsCacheUtils.CachedHeroStats.CountKillsTotal();
        Host.TellQuit();
        // The saved number must equal the stored and the cached kills together: none lost by
        // quitting, and none counted twice.
        Assert.Equal(kills, PlayerLoader.LoadExisting(0).Player.GetHeroStats().CountKillsTotal());
    }

    [Fact]
    public void What_was_dealt_in_a_run_that_was_given_up_counts_for_no_other()
    {
        Binder.EncounterSystem.EncountersPaused = true;
        // The second entry gives up the first run without ending it. Each of them takes 20 damage.
        for (var tries = 0; tries < 2; tries++)
        {
            Enter("Tour_N1");
            Binder.EventBus.CharacterHpDamageTaken(Hero, 20);
        }
        Binder.EventBus.DungeonExitedInitiated();
        // If the first run's damage were carried over, this would be 40.
        Assert.Equal(20, Run.Node.DungeonNodeStats.HPDamageTaken);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Nobody_comes_late_to_a_fight_that_the_player_has_left_for_home_or_for_the_boss(bool goesHome)
    {
        Game.Play(m_player.CampaignV2.GetNode("C_D1_A1_N1"));
        Binder.CharacterSpawningSystem.SummonMinionPackAroundWorldPt(
            Run.ActiveRoom, Hero.Position, spawnCount: 20, ConfigGameplay.DEFAULT_MONSTER_SPAWN_PARAMS, CharacterFamily.UNSPECIFIED, "Zombie001");
        // Read right after the summons, the counter gives the number of that pack. The handler
        // below is added later, so it counts only those who arrive from now on.
        var (pack, late) = (Run.ActiveRoom.PackCounter, 0);
        Binder.EventBus.OnCharacterSpawned += character => late += character.PackNumber == pack ? 1 : 0;
        if (goesHome) Binder.TransitionSystem.EnqueueDungeonEnd();
        else Binder.EncounterSystem.ChallengeBoss();
        StepUntil(() => Run is null or { ActiveRoom.BossEncounterTriggered: true, CurrentGameplayState: GameplayState.ACTION });
        // Up to two latecomers are tolerated; the rest of the twenty must stay away.
        Assert.InRange(late, 0, 2);
    }

    [Fact]
    public void A_bomb_that_the_player_leaves_behind_hurts_nobody()
    {
        Binder.EncounterSystem.EncountersPaused = true;
        Game.Play(m_player.CampaignV2.GetNode("C_D1_A1_N1"));
        CmdSpawnCharacter.ExecuteStatic(new()
        {
            CharacterTemplate = App.Binder.StaticConfig.CharacterDatabase.GetEntry("Zombie001"), CharacterType = CharacterType.Minion, Team = 1, SpawnWorldPos = Hero.Position,
        });
        // The bomb waits 100 seconds, longer than the 60 that StepUntil allows, so its delay can't
        // run out during the test. Only the end of the run could set it off.
        AreaEffect.Place(AreaEffectType.VoidBomb, Hero, Hero.Position, new()
        {
            MaxLifetime = 100, CustomProperties = new VoidBombAreaEffect.CustomProperties { Damage = 1000, Delay = 100, Radius = 9 },
        });
        var late = 0;
        // Counts damage to anybody once the run has ended, which is when a bomb cleared away might
        // still go off.
        Binder.EventBus.OnCharacterDealtDamage += _ => late += Run.CurrentGameplayState == GameplayState.ENDED ? 1 : 0;
        Binder.TransitionSystem.EnqueueDungeonEnd();
        StepUntil(() => Run == null);
        Assert.Equal(0, late);
    }

    [Fact]
    public void Who_leaves_the_first_boss_has_not_won()
    {
        var node = m_player.Tutorials.TutorialNodes[0];
        Game.Play(node);
        // The way to the first boss is really fought, hence the longer limit.
        StepUntil(() => Run.ActiveRoom.BossEncounterTriggered && Run.CurrentGameplayState == GameplayState.ACTION, longest: 300);
        Binder.TransitionSystem.EnqueueDungeonEnd();
        StepUntil(() => Run == null);
        // Leaving takes the record away but does not complete the floor, and no command is refused
        // over it.
        Assert.Equal((null, false, false), (m_player.ActiveDungeonSynced, node.FloorInstances[0].Completed, Binder.PlayerCommandProcessor.PendingValidationRecovery));
    }

    [Fact]
    public void Feats_count_once_in_each_encounter_and_only_when_they_are_quick()
    {
        Binder.EncounterSystem.EncountersPaused = true;
        Enter("Tour_N1");
        // The zombie serves only as the victim named in the events below; it is not really killed.
        var victim = CmdSpawnCharacter.ExecuteStatic(new()
        {
            CharacterTemplate = App.Binder.StaticConfig.CharacterDatabase.GetEntry("Zombie001"), CharacterType = CharacterType.Minion, Team = 1, LootDisabled = true,
        });
        List<DungeonBadgeType> Earned() => m_player.ActiveDungeonSynced.DungeonBadges.ConvertAll(badge => badge.Key);
        void Cleave(int kills)
        {
            // Reports kills without a step between them, so they count as made at the same moment.
            for (; kills > 0; kills--) Binder.EventBus.CharacterKilled_Direct(victim, Hero, critted: false, new() { Weapon = true, Cleave = true });
        }

        // Four swings of nine kills each. Every badge is earned once, while the statistics add up
        // all 36.
        for (var swing = 0; swing < 4; swing++) Binder.EventBus.CharacterMeleeAttackEnded(Hero, victim, default, killCount: 9);
        Assert.Equal([DungeonBadgeType.SuperSplat, DungeonBadgeType.MegaSplat, DungeonBadgeType.Splat], Earned());
        Assert.Equal(36, m_player.GetHeroStats().MultikilledEnemies);
        // Four kills, a pause of 40 steps and four more: eight in all, but too far apart to earn
        // anything.
        Cleave(4);
        for (var step = 0; step < 40; step++) Host.Step(Time.DefaultFixedStep);
        Cleave(4);
        Assert.Equal(3, Earned().Count);
        // Six more follow the last four at once. These ten together are quick enough for both
        // badges, which come after the three earned before.
        Cleave(6);
        Assert.Equal([DungeonBadgeType.Collateral, DungeonBadgeType.Armsmaster], Earned()[3..]);
    }
}
