/*
 * Brings a real run into a chosen state and leaves the HUD showing it, one state for each gallery
 * page. The exhibits start a run through Runs.Begin or, for modes outside the campaign, through
 * Enter, let it play with Runs.Pass or Runs.Await, and then raise events or change the player so
 * that the wanted parts of the HUD appear. Each returns how many more seconds should go by. Hud
 * and Run look up the current objects at each use, so they are only valid once a run has begun.
 */
namespace Look;

/// <summary>The HUD over a run, in one state a page: a floor begins, a hero suffers and shines, a boss waits, comes, fights and wins; clouds pass; he falls early.</summary>
[Hall("The game")]
static class Huds
{
    const float Frame = 1 / 60f;

    static DungeonHud Hud => View.Binder.DungeonHud!;
    static ActiveDungeon Run => GameLogic.Binder.GameState.ActiveDungeon;

    [Exhibit("hud")]
    static float Show()
    {
        // Pages 1 and 2 stay at the start of the floor. The later ones let the headless player
        // fight on: 3 stops when the boss can be challenged, 4 and 5 lie 1.8 and 4 seconds after
        // the challenge, 6 is a fall after it, 7 is the cloud transition and 8 a fall without any
        // boss.
        Gallery.Pages = 8;
        Runs.Begin(Gallery.Option("node", "C_D1_A1_N1"));
        Runs.Pass(1.5f);
        if (Gallery.Page == 1) return 0;
        if (Gallery.Page == 2)
        {
            PutChestsAside(GameLogic.Binder.GameState.Player);
            return Suffer(Run.PlayerCharacter);
        }

        var game = GameLogic.Binder.GameLogicContext.Object;
        // Transitions are played from here on, because the pages below show what happens between
        // the states of the run.
        game.Get<TransitionSystem>()!.IsPlayed = true;
        game.Get<HeadlessPlayer>()!.Enabled = true;
        if (Gallery.Page == 7)
        {
            Runs.Await(static () => Run.ActiveRoom?.EndCondition == RoomEndCondition.CloudTransition);
            return Gallery.Option("seconds", 1.6f);
        }
        if (Gallery.Page == 8) return Fall();

        Runs.Await(static () => Hud.FloorProgressionRibbon.ChallengeButton.Object.ActiveInHierarchy);
        if (Gallery.Page == 3) return 1;

        GameLogic.Binder.EncounterSystem.ChallengeBoss();
        if (Gallery.Page < 6) return Gallery.Page == 4 ? 1.8f : 4;

        // Waits for the fight to be in action, then the hero is killed while the boss is the
        // opponent.
        Runs.Await(static () => Run.CurrentGameplayState == GameplayState.ACTION);
        return Fall();
    }

    /// <summary>Words that no rule of the game says yet: who has killed whom, what was won, and how texts fly off menus.</summary>
    [Exhibit("hud-words")]
    static float ShowWords()
    {
        Gallery.Pages = 2;
        Runs.Begin("C_D1_A1_N1");
        Runs.Pass(5);
        Hud.AnnouncementBanner.Object.ActiveSelf = false;
        var (hero, middle) = (Run.PlayerCharacter, new Vector2(Screen.Width / 2f, Screen.Height * 0.32f));
        // Somebody other than a hero must be in the room by now; the five seconds above give
        // monsters time to appear.
        var foe = Run.ActiveRoom.ActiveCharacters.Find(one => !one.IsHero)!;
        // The first argument and the second swap between the pages, so page 1 and page 2 show the
        // two opposite outcomes.
        Hud.FloaterText.EnqueueKillInfo(Gallery.Page == 1 ? foe : hero, Gallery.Page == 1 ? hero : foe);
        Hud.FloaterText.EnqueuSimpleInfo(Loca.RumbleOvertimeDescription);
        Hud.ShowItemLootAnimation(new() { Contents = [new() { Category = RewardCategory.Item, Id = "Weapon010", Amount = 1 }] }, hero.Position + new Vector3(2, 1, 0));
        Hud.ShowResourceGainCombatText(middle, 1250, ResourceType.Coin);
        // One text per mode, stacked 110 apart by the number of the mode: mode 0 lies 110 from the
        // middle, mode 2 lies 330.
        foreach (var mode in Enum.GetValues<CombatTextMenu.AnimationMode>())
            DungeonHud.ShowMenuCombatText(middle + new Vector2(0, 110 * ((int)mode + 1)), $"{mode}", 80, Tone.Frost.Light, 1, mode == CombatTextMenu.AnimationMode.Fan ? 900 : 200, mode);
        return Gallery.Option("seconds", 0.45f);
    }

    /// <summary>How much damage each side of the hero's team does.</summary>
    [Exhibit("hud-damage")]
    static float ShowDamage()
    {
        // Set before the run begins, so that the HUD finds it switched on from its first frame.
        ConfigUi.DungeonHud.CombatStatsVisible = true;
        Runs.Begin("C_D1_A1_N1");
        Runs.Pass(12);
        return 0;
    }

    /// <summary>The HUD where a run is about something else: both duels, the hunt against time and its last seconds, a farm, waves, and a place where runs are compared.</summary>
    [Exhibit("hud-modes")]
    static float ShowModes()
    {
        // The survivor node stands here twice: page 3 shows it early on, page 4 with its time
        // nearly gone.
        string[] places = ["Rumb_N1", "Challenge_N1", "Survivor_N1", "Survivor_N1", "C_D1_A1_N5", "C_D1_A2_N7", "B_N1"];
        Gallery.Pages = places.Length;
        Enter(places[Gallery.Page - 1]);
        Runs.Pass(Gallery.Option("after", Gallery.Page <= 2 ? 0.6f : 3));
        if (Gallery.Page == 1)
        {
            Hud.AnnouncementBanner.Object.ActiveSelf = false;
            GameLogic.Binder.EventBus.OvertimeTriggered();
        }
        // Moves the clock instead of waiting: with a limit of 180 it is set to 175.5, and after
        // the half second returned below 4 seconds are left.
        if (Gallery.Page == 4) Run.ActivePlaytimeSeconds = Run.TimeLimit - 4.5f;
        return 0.5f;
    }

    /// <summary>Some places are closed on some days.</summary>
    static void Enter(string id)
    {
        var player = App.Game.Start();
        ViewContext.Start();
        var commands = GameLogic.Binder.PlayerCommandProcessor;
        commands.Execute(new CmdSkipTutorials());
        player.Characters.ActiveCharacter.Wear(power: Gallery.Option("power", 300));
        DungeonNode? node = null;
        // TryParse fails while the place is closed. Each failure moves the clock on by a day, for
        // at most eight days, which covers a full week.
        for (var day = 0; day < 8 && !Udi.TryParse(id, player, out node); day++)
        {
            // The current time is in seconds and SyncTime takes milliseconds, hence the factor;
            // the fifty frames after it let the game take in the new day.
            App.Binder.Time.SyncTime((App.Binder.Time.ServerSynchronizedTime + 86_400) * 1000);
            for (var frame = 0; frame < 50; frame++) Window.StepUnseen(Frame);
        }
        GameLogic.Binder.LteSystem.TryRefresh();
        if (player.Rumbles.CurrentRumble is { } rumble)
        {
            // A rumble needs an opponent before the node is played, so one is found offline and
            // then set as the challenge opponent too.
            rumble.CurrentOpponent = OfflineServer.FindRumbleOpponent(player, rumble).OpponentData;
            commands.Execute(new CmdSetChallengeOpponent { Opponent = rumble.CurrentOpponent.PlayerData, Type = PlayerChallenge.ChallengeType.Combat });
        }
        // If no day opened the place, node is still null and this line throws.
        node!.Locked = false;
        App.Game.Play(node);
    }

    /// <summary>Small goals: minions, then a boss; and an elite with all that he can do.</summary>
    [Exhibit("hud-tasks")]
    static float ShowTasks()
    {
        Runs.Begin("C_D1_A1_N1");
        Runs.Pass(1);
        var minions = new DungeonTask { Type = DungeonTaskType.CollectDungeonPoints, IsQuickTask = true, Completed = true };
        // The child is added afterwards because it points back at its parent; the parent is
        // already completed, which is what the child requires.
        minions.ChildTask = new() { Type = DungeonTaskType.BossEncounter, ParentTask = minions, RequiresParentToBeCompleted = true };
        GameLogic.Binder.EventBus.DungeonTaskStarted(minions);
        Runs.Await(static () => Run.ActiveRoom.GetFirstAliveElite() != null);
        // The task names its target by the pack number of the elite that is alive now, so the wait
        // above has to come first.
        GameLogic.Binder.EventBus.DungeonTaskStarted(new() { Type = DungeonTaskType.KillElitePack, IsQuickTask = true, Param = $"{Run.ActiveRoom.GetFirstAliveElite().PackNumber}" });
        return 1;
    }

    static float Fall()
    {
        // Called after the last Runs.Await, which keeps refilling the health of living heroes as
        // long as it runs.
        GameLogic.Binder.DeathSystem.KillCharacter(Run.PlayerCharacter, null, critted: false, instantDestruction: false, default);
        return Gallery.Option("seconds", 6f);
    }

    static void PutChestsAside(Player player)
    {
        // The switch is turned on before the stash is filled: one chest set aside, three rewards
        // waiting behind it.
        App.Binder.DynamicConfig.KillSwitches.StashedChestsEnabled = true;
        player.Rewards.StashedChests.Add(new(new() { Chest = ChestType.Silver }));
        for (var i = 0; i < 3; i++) player.Rewards.StashedRewards.Add(new() { Chest = ChestType.Silver });
        player.ActiveDungeonSynced.TorvaneModeActive = true;
        player.Resources.ResourceAmounts[ResourceType.Xp] = 100_000;
    }

    static float Suffer(Character hero)
    {
        // Burning is listed twice to start two buffs of the same condition. They last 30 seconds
        // and Sprint 12, so all are still running after the 2.2 seconds returned below.
        foreach (var condition in (CharacterConditionType[])[CharacterConditionType.Burning, CharacterConditionType.Burning, CharacterConditionType.Frozen, CharacterConditionType.Poisoned, CharacterConditionType.Marked])
            GameLogic.Binder.BuffSystem.StartBuff(hero, new() { AfflictsCondition = condition, DurationSeconds = 30, SourceCharacter = hero });
        GameLogic.Binder.BuffSystem.StartBuff(hero, new() { Id = BuffId.Sprint, BaseStat1 = BaseStatType.AttacksPerSecond, Modifier = 20, DurationSeconds = 12, HudShowValue = true });
        Hud.AnnouncementBanner.Object.ActiveSelf = false;
        Hud.FloaterText.ShowOrRefreshMultikill(6);
        Hud.DungeonBadges.Object.ActiveSelf = true;
        foreach (var badge in ConfigDungeonScoring.DungeonBadgeConfigs.Take(3)) GameLogic.Binder.EventBus.DungeonBadgeGained(badge.Type, badge.Score);
        Hud.ShowInfoCombatText(hero.Position + new Vector3(2, 0, 0), Loca.CombatTextShatter.ToUpperLoca(), Tone.Frost.Light);
        return 2.2f;
    }
}
