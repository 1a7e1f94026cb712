/// <summary>
/// Plays real fights in a started game and checks the fight's display, controls and menus against
/// the screen and the game state. A test enters a dungeon through Begin, or through App.Game.Play
/// directly, and then moves time on with Pass or PassUntil, which step the host frame by frame.
/// Run, Hero, Camera and Hud look up the global binders at each use, so they follow whatever
/// dungeon is current. Presses go in through Input and Person, and m_casts gathers what the hero
/// has cast since Begin.
/// </summary>
public sealed class HudTests
{
    const float Frame = 1 / 60f;

    /// <summary>
    /// Field initializers run before the constructor's body, so the game is started before the view
    /// is. The test framework makes a new instance for each test, which gives each one its own
    /// start.
    /// </summary>
    readonly Player m_player = App.Game.Start();
    readonly List<SkillType> m_casts = [];

    public HudTests() => ViewContext.Start();

    /// <summary>
    /// Null once the dungeon has ended, whatever the type says. Hero then throws, so code that may
    /// run outside a dungeon has to ask with Run?. as PassUntil does.
    /// </summary>
    static ActiveDungeon Run => GameLogic.Binder.GameState.ActiveDungeon;
    static Character Hero => Run.PlayerCharacter;
    static Camera Camera => View.Binder.RoomView!.RoomCamera.Camera;
    static DungeonHud Hud => View.Binder.DungeonHud!;

    /// <summary>
    /// Steps whole frames until the time is used up, so Pass(0.1f) takes about six steps, and zero
    /// takes none. Unlike PassUntil it does not refill the hero's health.
    /// </summary>
    static void Pass(float seconds)
    {
        for (; seconds > 0; seconds -= Frame) Host.Step(Frame);
    }

    /// <summary>
    /// Asks the condition before each step, so one that already holds costs no frame. The limit of
    /// 20,000 frames is about 333 seconds of play. A hero who is already dead is not refilled,
    /// which lets the tests below kill him and still wait.
    /// </summary>
    static void PassUntil(Func<bool> condition)
    {
        for (var i = 0; i < 20_000 && !condition(); i++)
        {
            // Nobody may fall before his time.
            if (Run?.PlayerCharacter is { IsDead: false } hero) hero.CurrentHp = hero.GetMaxHp();
            Host.Step(Frame);
        }
        // The condition is asked once more here, so it must bear another call after it has come
        // true. On failure the message gives the dungeon's state and the texts on screen.
        Assert.True(condition(), $"That never happens. {Run?.CurrentGameplayState}: {string.Join(" | ", Person.Reads())}");
    }

    void Begin()
    {
        m_player.Characters.ActiveCharacter.Wear(power: 500);
        App.Game.Play(m_player.CampaignV2.GetNode("C_D1_A1_N1")!).IsPlayed = true;
        // Subscribed after Play and compared with Hero when the event comes, so monsters' skills
        // stay out and a hero created later would still count.
        GameLogic.Binder.EventBus.OnSkillActivated += (character, skill, _, _) => { if (character == Hero) m_casts.Add(skill); };
        PassUntil(() => !Hud.Animating);
    }

    [Fact]
    public void Small_goals_come_one_after_another_and_go_when_they_are_reached()
    {
        Begin();
        // The fixed waits below add up to 8.5 seconds without a refill, so he gets a hundredfold
        // health to outlast them.
        Hero.CurrentHp *= 100;
        var minions = new DungeonTask { Type = DungeonTaskType.CollectDungeonPoints, IsQuickTask = true };
        // The link is set in both directions, and only the parent is announced: the display has to
        // find the boss goal through ChildTask and hold it back until the parent is completed.
        minions.ChildTask = new() { Type = DungeonTaskType.BossEncounter, ParentTask = minions, RequiresParentToBeCompleted = true };
        GameLogic.Binder.EventBus.DungeonTaskStarted(minions);
        Pass(3);
        Assert.True(Person.Sees("Kill 100 minions") && !Person.Sees("Beat the boss fight"));
        // Both are done at the same moment, yet they still take turns: the boss goal is read after
        // 2.5 seconds, and the list is gone after another 2.5.
        minions.Completed = minions.ChildTask.Completed = true;
        Pass(2.5f);
        Assert.True(Person.Sees("Beat the boss fight"));
        Pass(2.5f);
        Assert.False(Person.Sees("OBJECTIVES"));

        GameLogic.Binder.EventBus.DungeonTaskStarted(minions);
        Pass(0.5f);
        Assert.True(Person.Sees("OBJECTIVES"));
        // Removing the child is enough to take the whole list away, and at once: no frame is
        // stepped before the check.
        GameLogic.Binder.EventBus.DungeonTaskRemoved(minions.ChildTask);
        Assert.False(Person.Sees("OBJECTIVES"));
    }

    [Fact]
    public void A_player_steers_casts_calls_the_boss_and_gets_up_again()
    {
        Begin();

        // The keys point where the picture does.
        foreach (var (key, direction) in new[] { (Keys.D, Camera.Transform.Right), (Keys.A, -Camera.Transform.Right), (Keys.W, Camera.Transform.Forward) })
        {
            var from = Hero.Position;
            Input.Hold(key);
            Pass(0.5f);
            Input.LetGo(key);
            var way = Hero.Position - from;
            Assert.True(way.Length() > 0.5f, $"{key} moved him by {way}.");
            // The camera's direction is laid flat on the ground before comparing. A dot product
            // above 0.9 allows about 25 degrees of deviation.
            Assert.True(Vector3.Dot(Vector3.Normalize(way), Vector3.Normalize(direction with { Y = 0 })) > 0.9f, $"{key} led to {way}.");
        }

        // He runs to the mouse and waits there.
        var goal = Hero.Position - Vector3.Normalize(Camera.Transform.Forward with { Y = 0 }) * 2;
        // The goal lies two units from him on the ground, toward the viewer.
        Input.MovePointer(Flat(Camera.WorldToScreen(goal)));
        Input.PressPointer();
        for (var i = 0; i < 60; i++)
        {
            // The goal is projected anew each frame, because a fixed pointer would mean another
            // spot on the ground as soon as the camera moved. Sixty frames give him one second for
            // the two units.
            Input.MovePointer(Flat(Camera.WorldToScreen(goal)));
            Host.Step(Frame);
        }
        Assert.InRange(Vector3.Distance(Hero.Position, goal), 0, 0.5f);
        Input.ReleasePointer();
        Pass(0.1f);
        Assert.False(Hero.ManualJoystickControllingActive);

        // A skill is cast by its key or by its button, when he has the mana for it.
        var button = Hud.ActiveSkillButtons[0];
        Hero.CurrentMana = 0;
        Input.Press(Keys.One);
        Pass(0.5f);
        Assert.Empty(m_casts);
        foreach (var press in (Action[])[() => Input.Press(Keys.One), () => Click(button), PressBesideBubble])
        {
            // Missing mana, a cooldown or a skill still running could each swallow the press, so
            // all three are cleared before every try.
            Hero.CurrentMana = Hero.GetMaxMana();
            GameLogic.Binder.SkillSystem.EndSkillCooldownTimers(Hero);
            PassUntil(() => button.IsInteractable && !Hero.IsExecutingSkill());
            press();
            Pass(0.5f);
        }
        // Exactly one cast for each of the three presses, and none left over from the press
        // without mana.
        Assert.Equal([button.SkillType, button.SkillType, button.SkillType], m_casts);

        // One key press must do two things here: close the bubble, which is checked on the spot,
        // and cast the skill, which the count of casts shows afterwards.
        static void PressBesideBubble()
        {
            InfoTooltip.Open(Hud.ForfeitButton.TooltipTm, "Horde", "They are many");
            Pass(0.5f);
            Assert.True(Person.Sees("They are many"));
            Input.Press(Keys.One);
            Pass(0.5f);
            Assert.False(Person.Sees("They are many"));
        }

        // What he casts for as long as the key is held ends when a menu opens.
        PassUntil(() => !Hero.IsExecutingSkill());
        // Activated directly, without buildup, so that it is already running when the menu opens.
        // The test needs no button that carries this skill.
        GameLogic.Binder.SkillSystem.ActivateSkill(Hero, new() { SkillType = SkillType.Lifedrain, BuildupTimeOverride = 0 });
        Pass(0.2f);
        Assert.True(Hero.IsExecutingSkill(SkillType.Lifedrain));
        InfoTooltip.Open(Hud.ForfeitButton.TooltipTm, "Horde", "They are many");
        Pass(0.2f);
        Assert.False(Hero.IsExecutingSkill(SkillType.Lifedrain));
        // Closes the bubble again, as in PressBesideBubble, so that it is out of the way of the
        // boss's offer.
        Input.Press(Keys.One);

        // The boss waits for the player's call, and the fight for his answer.
        var framesOffered = 0;
        // Counts frames in a row and falls back to zero whenever the offer is missing, so a
        // flicker does not pass. More than 60 frames is over a second in which the boss could have
        // come uncalled.
        PassUntil(() => (framesOffered = Person.Sees("BOSS") ? framesOffered + 1 : 0) > 60);
        Assert.False(Run.ActiveRoom.BossEncounterTriggered);
        var bag = m_player.Characters.ActiveCharacter.ItemInventory;
        var weapon = bag.GetFirstSlotForItemType(ItemType.Weapon).ItemInstance!;
        // The same instance 61 times over: with such a bag Enter brings up a question instead of
        // the boss. As the entries are all one object, a comparison with weapon finds them again.
        bag.ItemInstances.AddRange(Enumerable.Repeat(weapon, 61));
        Person.Press(Keys.Enter);
        var begun = Time.Now;
        Pass(5);
        // Five seconds of frames pass while the game's clock moves by less than one, since the
        // cast cuts the fraction off. The fight stands still as long as the question is open.
        Assert.Equal((true, 0), (Person.Sees("FIGHT"), (int)(Time.Now - begun)));
        Person.Press(Keys.Enter);
        bag.ItemInstances.RemoveAll(item => item == weapon);
        Pass(0.5f);
        Assert.True(Run.ActiveRoom.BossEncounterTriggered);

        // Who falls before him may pay for another try.
        PassUntil(() => Run.CurrentGameplayState == GameplayState.ACTION);
        GameLogic.Binder.DeathSystem.KillCharacter(Hero, null, critted: false, instantDestruction: false, default);
        PassUntil(() => Person.Sees("BACK OFF"));
        Person.Click("Level");
        PassUntil(() => View.Binder.NavHud.IsVisible && !View.Binder.MenuSystem.InTransition);
        // Each leads one step back, and none gives the fight up.
        for (var step = 0; step < 3 && View.Binder.NavHud.IsVisible; step++)
        {
            Person.Press(Keys.Escape);
            Pass(0.5f);
        }
        Assert.True(!View.Binder.NavHud.IsVisible && Person.Sees("BACK OFF"));
        // Balance and price are both read before the click, since the check wants precisely this
        // price taken from this balance.
        var gems = m_player.Resources.GetResourceAmount(ResourceType.Gem);
        var price = Run.ActiveDungeonSynced.GetCurrentRevivePrice(App.Binder.DynamicConfig);
        Person.Click(Hud.ReviveButton);
        PassUntil(() => Run.CurrentGameplayState == GameplayState.ACTION);
        Assert.Equal((false, gems - price), (Hero.IsDead, m_player.Resources.GetResourceAmount(ResourceType.Gem)));

        // And whoever has had enough leaves, without waiting for the next try.
        GameLogic.Binder.DeathSystem.KillCharacter(Hero, null, critted: false, instantDestruction: false, default);
        PassUntil(() => Person.Sees("KNOCKED DOWN!"));
        Person.Click("Forfeit");
        Person.Click("YES");
        // Here the condition itself waits for Run to become null.
        PassUntil(() => Run == null && View.Binder.NavHud.IsVisible);
    }

    [Fact]
    public void Who_stands_where_a_blow_will_fall_is_shown_the_keys_until_he_has_steered()
    {
        // The preference outlives a single game, so it is removed to begin as somebody who has
        // never steered.
        PlayerPreferences.DeleteKey(PlayerPreferencesBoolKey.HasSteered);
        Begin();
        TutorialSystem.IsWanted = true;
        PassUntil(() => Run.ActiveRoom.CountMonstersAlive() > 0);
        // This one minion deals all the blows below. Announce gives it enormous health each time,
        // so the hero cannot kill it in between.
        var monster = Run.ActiveRoom.ActiveCharacters.First(one => !one.IsDead && one.IsMinion);

        // A blow elsewhere is no matter, and a menu is not disturbed.
        Assert.False(Announce(20));
        InfoTooltip.Open(Hud.ForfeitButton.TooltipTm, "Horde", "They are many");
        Assert.False(Announce(1));
        TooltipMenu.Leave();
        Pass(0.5f);

        // Who does nothing sees them again the next time; who steers never does.
        for (var blow = 0; blow < 2; blow++)
        {
            // The keys appear with the blow and are gone two seconds later, when the buildup of
            // one second is over. The second round shows that merely having seen them does not
            // count as steering.
            Assert.True(Announce(1));
            Pass(2);
            Assert.False(AreKeysShown());
        }
        Assert.True(Announce(1));
        Input.Hold(Keys.D);
        Pass(0.5f);
        Assert.False(AreKeysShown());
        Input.LetGo(Keys.D);
        Pass(2);
        // The same blow that showed the keys before now shows nothing, because he has moved with D
        // in the meantime.
        Assert.False(Announce(1));

        // Each letter must be a whole text of its own; a word that contains it is not enough. The
        // screen is read once for all four.
        static bool AreKeysShown() => new[] { "W", "A", "S", "D" }.All(Person.Reads().Contains);

        // Puts the monster at the given distance and starts a slam that builds up for one second,
        // then looks after a tenth of it, while the blow is still only a threat. It first waits
        // for the monster's previous skill and clears its cooldown, or the new one might not
        // start.
        bool Announce(float distance)
        {
            PassUntil(() => !monster.IsExecutingSkill());
            GameLogic.Binder.SkillSystem.EndSkillCooldownTimers(monster);
            (monster.CurrentHp, Hero.CurrentHp) = (1e15, Hero.GetMaxHp());
            monster.PhysicsBody.Tm.Position = Hero.Position + Vector3.UnitX * distance;
            GameLogic.Binder.SkillSystem.ActivateSkill(monster, new() { SkillType = SkillType.GroundSlam, BuildupTimeOverride = 1 });
            Pass(0.1f);
            return AreKeysShown();
        }
    }

    [Fact]
    public void Chests_that_were_put_aside_open_beside_the_fight_and_a_new_rank_waits_there_in_an_endless_one()
    {
        Begin();
        foreach (var amount in new[] { 70, 50, 30 })
            m_player.Rewards.StashedRewards.Add(new() { Chest = ChestType.Silver, Contents = [new() { Category = RewardCategory.Resource, Id = "Coin", Amount = amount }] });
        // Two keys for three chests: two can be opened, then the button must vanish although one
        // chest is left.
        m_player.Resources.ResourceAmounts[ResourceType.Key] = 2;
        PassUntil(() => Person.Sees("StashedRewards"));
        var coins = m_player.Resources.GetResourceAmount(ResourceType.Coin);

        Person.Click("StashedRewards");
        Person.Click("OK");
        PassUntil(() => m_player.Rewards.StashedRewards.Count == 2);
        Pass(0.5f);
        Person.Click("StashedRewards");
        PassUntil(() => m_player.Rewards.StashedRewards.Count == 1 && !Person.Sees("StashedRewards"));
        // The first two chests hold 70 + 50 = 120 coins. The fight may bring more meanwhile, hence
        // "at least".
        Assert.True(m_player.Resources.GetResourceAmount(ResourceType.Coin) >= coins + 120);

        m_player.ActiveDungeonSynced.TorvaneModeActive = true;
        var rank = m_player.Rank;
        // Just enough experience for the next rank. In this mode the rank must not rise by itself:
        // it stays the same while the button is shown and goes up by one with the click.
        m_player.Resources.ResourceAmounts[ResourceType.Xp] = App.Binder.DynamicConfig.Balance.XpRequiredForPlayerRankUp(rank);
        PassUntil(() => Person.Sees("PlayerRankUp"));
        Assert.Equal(rank, m_player.Rank);
        Person.Click("PlayerRankUp");
        Assert.Equal(rank + 1, m_player.Rank);
    }

    [Fact]
    public void A_duel_shows_both_fighters_and_skills_can_be_changed_where_runs_are_compared()
    {
        GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdSkipTutorials());
        GameLogic.Binder.LteSystem.TryRefresh();
        var rumble = m_player.Rumbles.CurrentRumble!;
        // The opponent is set by hand before the duel starts, and his name is what the screen is
        // searched for.
        rumble.CurrentOpponent = OfflineServer.FindRumbleOpponent(m_player, rumble).OpponentData;
        App.Game.Play(rumble.Nodes[0]);
        PassUntil(() => !Hud.Animating && Person.Sees(rumble.CurrentOpponent.PlayerData.HeroName) && Person.Sees(m_player.Name));
        Assert.False(Person.Sees("Skills"));

        // Begun straight out of the duel, so the display has to change over from one kind of fight
        // to the other.
        App.Game.Play(m_player.Survivals.CurrentSurvival!.Nodes[0]);
        PassUntil(() => !Hud.Animating && Person.Sees("Wave 1"));
        Person.Click("Skills");
        PassUntil(() => View.Binder.MenuSystem.IsMenuContentTypeInActiveStack(MenuContentType.SkillMenuContent));
    }

    [Fact]
    public void Of_many_numbers_at_once_each_can_be_read()
    {
        Begin();
        // Three columns 0.9 apart and five rows 0.3 apart: number 8 (i = 7) stands at column 1,
        // row 2, which is an offset of 0.9 and 0.6.
        for (var i = 0; i < 15; i++) Hud.ShowInfoCombatText(Hero.Position + new Vector3(i % 3 * 0.9f, 0, i / 3 * 0.3f), $"{i + 1}.25M", Color.White);
        Pass(0.35f);
        // The ending keeps out numbers that the fight itself throws up.
        var texts = Hud.Object.GetAllInChildren<CombatTextIngame>().Select(text => text.Object.Get<Text>()!).Where(text => text.Value.EndsWith(".25M")).ToList();
        Assert.Equal(15, texts.Count);
        foreach (var (one, other) in texts.SelectMany((one, i) => texts.Skip(i + 1).Select(other => (one, other))))
        {
            var between = Vector2.Abs(one.Rect.AnchoredPosition - other.Rect.AnchoredPosition);
            // Two texts are clear of each other if they are far enough apart in one direction.
            // With widths of 60 each and size 30, that is more than 57 across or more than 21 up
            // or down.
            Assert.True(between.X > (one.PreferredWidth + other.PreferredWidth) / 2 - 3 || between.Y > one.Size * 0.7f, $"{one.Value} covers {other.Value}");
        }
    }

    [Fact]
    public void Other_gear_neither_heals_nor_hurts_in_a_fight()
    {
        var items = m_player.Characters.ActiveCharacter.ItemInventory;
        var chest = items.GetEquippedItemOfType(ItemType.Chest)!;
        // Ends on loadout 1, so the chest equipped next changes that one and leaves the first
        // loadout with the old chest.
        foreach (var loadout in new[] { 0, 1 }) GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdEquipCharacterLoadout { LoadoutInstanceIdx = loadout });
        items.ItemInstances.Add(new(chest.ItemId) { Uid = m_player.NewUid() });
        items.ItemInstances[0].Inject(App.Binder.StaticConfig, App.Binder.DynamicConfig);
        GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdEquipItem { ItemInstanceIdx = 0 });
        Begin();
        // Raised only after Begin has dressed the hero, and while the chest is not worn, so that
        // putting it on raises his maximum health.
        chest.Power = 900;
        Person.Click(Hud.InventoryButton);
        Person.Click("LOADOUT");
        (Hero.CurrentHp, var before) = (Hero.GetMaxHp() / 2, Hero.GetMaxHp());
        // At rest he soon recovers.
        View.Binder.MenuContentResources.GetSharedResource<LoadoutTooltip>().Cells.First().Button.Press();
        Assert.True(items.IsItemEquipped(chest) && Hero.GetMaxHp() > before);
        // His share of health is kept, not the amount: 500 of 1000 would become 600 of 1200. No
        // frame is stepped after the press, so recovery cannot blur the result.
        Assert.Equal(0.5f, Hero.CurrentHpNormalized, 0.01f);
    }

    [Fact]
    public void From_a_fight_the_map_the_shop_and_the_quests_are_a_click_away_until_the_boss_comes()
    {
        GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdSkipTutorials());
        m_player.Tutorials.TutorialNodes[0].CompletionCount = m_player.CampaignV2.GetNode(App.Binder.DynamicConfig.UnlockUdi.BountiesAndTitlesUnlockUdi)!.CompletionCount = 1;
        Begin();
        foreach (var (way, place) in new[] { ("Map", NavHud.TAB_IDX_MAP), ("Shop", NavHud.TAB_IDX_SHOP) })
        {
            Person.Click(way);
            PassUntil(() => View.Binder.NavHud.IsOpenOnTab(place) && View.Binder.NavHud.IsUndisturbed);
            Person.Click("Battle");
            PassUntil(() => !View.Binder.NavHud.IsVisible);
        }
        Person.Click("Quests");
        PassUntil(() => Person.Sees("Close") && !View.Binder.MenuSystem.InTransition);
        Person.Click("Close");
        // Enough points to make the boss's button live, without fighting for them.
        Run.ActiveDungeonSynced.UnsynchronizedDungeonPoints = 10_000;
        PassUntil(() => Hud.FloorProgressionRibbon.ChallengeButton.IsLive);
        GameLogic.Binder.EncounterSystem.ChallengeBoss();
        // Waits until the bottom bar is open again. While it is closed, missing buttons would
        // prove nothing.
        PassUntil(() => Run.CurrentGameplayState == GameplayState.ACTION && !Hud.Animating && Hud.IsBottomBarOpen);
        Assert.False(Person.Sees("Quests") || Person.Sees("Shop"));
    }

    static Vector2 Flat(Vector3 point) => new(point.X, point.Y);

    /// <summary>
    /// Holds the pointer down for one frame, so the game sees press and release in separate steps.
    /// The release takes effect with the next step, which the caller has to make.
    /// </summary>
    static void Click(Component target)
    {
        var place = (RectTransform)target.Transform;
        Input.MovePointer(Canvas.Of(place)!.ToScreen(place.Middle));
        Input.PressPointer();
        Host.Step(Frame);
        Input.ReleasePointer();
    }
}
