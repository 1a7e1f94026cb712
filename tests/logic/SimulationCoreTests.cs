/*
 * Exercises the running simulation beneath the game: delayed commands, time scales, queued events,
 * toys, monster power, saving on loss of focus and the end of a room. A TestRoom supplies the room
 * and its characters, Host.Step moves everything on by one frame, and the services are reached
 * through the shared Binder. Since most effects only appear during a step, the number and order of
 * the steps between action and assertion are part of what is tested.
 */
using System.Collections;
using System.Numerics;
using Engine;
using Binder = GameLogic.Binder;

public sealed class SimulationCoreTests
{
    readonly TestRoom m_test = new();

    /// <summary>
    /// A command in two parts with a yield between them: "begins" without "ends" shows that it has
    /// started but has not been resumed.
    /// </summary>
    class Note(List<string> notes) : IGameplayCommand
    {
        public IEnumerator ExecuteRoutine()
        {
            notes.Add("begins");
            yield return null;
            notes.Add("ends");
        }
    }

    /// <summary>
    /// The counts fit frames of 0.03 seconds, rounded up: 0.31 / 0.03 is 10.3, so 11 frames. At
    /// half speed a frame is worth only 0.015, so a delay of 0.03 takes 2.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(0.03f, 1, 1)]
    [InlineData(0.07f, 1, 3)]
    [InlineData(0.31f, 1, 11)]
    [InlineData(0.03f, 0.5f, 2)]
    public void A_delayed_command_starts_after_so_many_frames(float delay, float timescale, int frames)
    {
        Binder.TimeSystem.SpeedCheat(timescale);
        // One step puts the new time scale into effect before the delay starts to count.
        Host.Step();
        var notes = new List<string>();
        Binder.CommandProcessor.Execute(new Note(notes), delay);
        for (var i = 0; i < frames; i++)
        {
            // Checked before each step, so a command that starts too early fails here. With a
            // delay of 0 the loop does not run, and the command must have begun inside Execute
            // itself.
            Assert.Empty(notes);
            Host.Step();
        }
        Assert.Equal(["begins"], notes);
    }

    [Fact]
    public void A_command_ends_with_the_character_that_it_is_bound_to()
    {
        var notes = new List<string>();
        var minion = m_test.Add(CharacterType.Minion, 0, 0);
        Binder.CommandProcessor.ExecuteCharacterSpecific(minion, new Note(notes));
        // Switching off the body's object has two effects: the running command is not resumed, so
        // "ends" never comes, and a new one bound to the same character is refused with null and
        // notes nothing.
        minion.PhysicsBody.Object.ActiveSelf = false;
        Assert.Null(Binder.CommandProcessor.ExecuteCharacterSpecific(minion, new Note(notes)));
        Host.Step();
        Assert.Equal(["begins"], notes);
    }

    [Fact]
    public void A_pause_comes_before_a_slowdown_and_the_number_of_fixed_steps_stays()
    {
        var scales = new List<float>();
        Binder.EventBus.OnTimescaleChanged += scales.Add;
        Binder.TimeSystem.GameplaySlowdown(true);
        for (var i = 0; i < 10; i++) Host.Step();
        // The scale falls by 0.125 a step and stops at 0.7. Ten steps bring only three reports,
        // because the event is raised on a change and not on each frame.
        Assert.Equal([0.875f, 0.75f, 0.7f], scales);

        Binder.TimeSystem.Pause(true);
        for (var i = 0; i < 2; i++) Host.Step();
        // The slowdown is first taken back to 1, and only then does the pause set 0.001. The slice
        // skips the three reports from before.
        Assert.Equal([1, 0.001f], scales[3..]);
        // The fixed step shrinks with the scale, 0.03 * 0.001 = 0.00003, so a frame still holds as
        // many fixed steps as at full speed.
        Assert.Equal(0.00003f, Time.FixedStep, 1e-9f);
        Binder.TimeSystem.Pause(false);
        Binder.TimeSystem.GameplaySlowdown(false);
        Host.Step();
        Assert.Equal(1, Time.Scale);

        // Both are wanted while the tutorial still holds the time.
        Binder.TimeSystem.TutorialSlowdown(true);
        for (var i = 0; i < 15; i++) Host.Step();
        Binder.TimeSystem.GameplaySlowdown(true);
        Binder.TimeSystem.Pause(true);
        Binder.TimeSystem.TutorialSlowdown(false);
        for (var i = 0; i < 15; i++) Host.Step();
        // Slowdown and pause were both asked for while the tutorial held the time. Once it lets
        // go, the pause must win.
        Assert.Equal(TimeSystem.FROZEN_TIMESCALE, Time.Scale);
    }

    [Fact]
    public void Queued_deaths_are_told_in_order_to_whoever_listens_then_even_if_one_fails()
    {
        var told = new List<Character>();
        var (first, second) = (m_test.Add(CharacterType.Minion, 0, 0), m_test.Add(CharacterType.Minion, 1, 0));
        // The failing listener is registered first, so the one added later only hears of the
        // deaths if the exception is caught for each listener.
        Binder.EventBus.OnCharacterKilled += (_, _, _, _) => throw new InvalidOperationException("A listener that fails");
        Binder.EventBus.CharacterKilled_Queued(first, null, false, DamageSource.NONE);
        Binder.EventBus.CharacterKilled_Queued(second, null, false, DamageSource.NONE);
        // Added after both deaths were queued but before a step has handled them. Listeners are
        // looked up when the event is handled, so this one is still told.
        Binder.EventBus.OnCharacterKilled += (target, _, _, _) => told.Add(target);
        Assert.True(Binder.EventBus.ProcessingQueuedEvents);
        for (var i = 0; i < 3; i++) Host.Step();
        Assert.Equal([first, second], told);
        Assert.False(Binder.EventBus.ProcessingQueuedEvents);
        // One fault for each of the two deaths: the failure is recorded and not swallowed, and the
        // first one does not stop the second death.
        Assert.Equal(2, Faults.Take().Length);
    }

    [Fact]
    public void A_box_breaks_once_and_a_trampoline_throws_who_steps_on_it()
    {
        var room = m_test.Room;
        var hero = m_test.Add(CharacterType.Hero, 0, 0, team: 0);
        var activated = new List<ToyType>();
        Binder.EventBus.OnToyActivated += (toy, _, _) => activated.Add(toy.Properties.Type);

        // Takes a toy from the pool, switches its object on and then initializes it at a place on
        // the X axis, facing along Z.
        Toy Place(ToyType type, float x, PerkType perk = PerkType.NONE)
        {
            var toy = Binder.ToyPool.GetObject();
            toy.Object.ActiveSelf = true;
            toy.Initialize(new Vector3(x, 0, 0), Vector3.UnitZ, new() { Type = type, BuffPerkType = perk });
            return toy;
        }
        var box = Place(ToyType.EmptyBox, 0);
        // The box stands exactly where the hero does, yet a step alone does not break it; that
        // takes the contact triggered below.
        Host.Step(Time.DefaultFixedStep);
        Assert.Empty(activated);
        box.PhysicsBody.TriggerContact(hero, SkillType.NONE);
        Assert.Equal([ToyType.EmptyBox], activated);
        Assert.True(box.IsCleanedUp);
        Assert.Empty(room.ActiveToys);
        hero.IsLocalPlayerCharacter = true;
        Place(ToyType.BuffBox, 0, PerkType.Frenzy).PhysicsBody.TriggerContact(hero, SkillType.NONE);
        Assert.Equal(PerkType.Frenzy, Assert.Single(hero.Buffs).FromPerk);

        var trampoline = Place(ToyType.Trampoline, 0);
        // The trampoline needs no triggered contact: standing on it for three fixed steps is
        // enough to be thrown, and the hero is then out of the player's control.
        for (var i = 0; i < 3; i++) Host.Step(Time.DefaultFixedStep);
        Assert.True(hero.ExternallyControlled);
        Assert.True(hero.Velocity.Z > 15);
        // Puts the hero 15 units ahead, as if he had flown there, so that the flight can end.
        // Control and his usual layer must then be back.
        hero.PhysicsBody.Tm.Position = new Vector3(0, 0, 15);
        for (var i = 0; i < 40; i++) Host.Step(Time.DefaultFixedStep);
        Assert.False(hero.ExternallyControlled);
        Assert.False(trampoline.IsActiveForCharacter(hero));
        Assert.Equal(Layers.HERO_CHARACTERS, hero.PhysicsBody.Object.Layer);

        var throws = 0;
        // Subscribed only now, so the first throw is not counted.
        Binder.EventBus.OnToyActivationStarted += (_, _, _) => throws++;
        for (var i = 0; i < 90; i++)
        {
            // A wall holds him back.
            hero.PhysicsBody.Tm.Position = Vector3.Zero;
            Host.Step(Time.DefaultFixedStep);
        }
        // Held in place for 90 steps he never arrives anywhere, yet the throw must end and give
        // control back. He is also not thrown again while he stays on the spot.
        Assert.Equal((1, false), (throws, hero.ExternallyControlled));
    }

    /// <summary>
    /// A dungeon node that reports whatever type the test gives it.
    /// </summary>
    class Place : DungeonNode
    {
        public DungeonNodeType Type { get; init; }
        public override DungeonNodeType GetNodeType() => Type;
    }

    /// <summary>
    /// Time counts for FarmCoins: 59.9 seconds give power 3 without any encounter. A Default node
    /// stays at 1 in spite of the same time and three encounters.
    /// </summary>
    [Theory]
    [InlineData(DungeonNodeType.FarmCoins, 59.9f, 0, 3)]
    [InlineData(DungeonNodeType.BossSurvival, 0, 1, 1)]
    [InlineData(DungeonNodeType.Default, 59.9f, 3, 1)]
    public void Monsters_grow_stronger_with_time_or_waves(DungeonNodeType type, float seconds, int encounters, int power)
    {
        var dungeon = Binder.GameState.ActiveDungeon;
        dungeon.ActiveDungeonSynced = new() { Node = new Place { Type = type } };
        (dungeon.ActivePlaytimeSeconds, dungeon.NumEncountersTriggered) = (seconds, encounters);
        App.Binder.DynamicConfig ??= new();
        Assert.Equal(power, dungeon.Power);
    }

    [Theory]
    [InlineData(12, "12")]
    [InlineData(0, "")]
    public void Who_looks_away_loses_nothing(int points, string remembered)
    {
        var id = Guid.NewGuid();
        Binder.GameState.PlayerState = new()
        {
            Player = new() { Id = id, ActiveDungeonSynced = new() { Node = new Place(), UnsynchronizedDungeonPoints = points } },
            ServerControlledState = new() { Password = "secret" },
        };
        // An older value is stored first, so the case with 0 points proves that losing focus
        // overwrites it with empty text and does not merely leave it alone.
        PlayerPreferences.SetString(PlayerPreferencesStringKey.TransientDungeonPoints, "7");
        Host.TellFocused(false);
        Assert.Equal(remembered, PlayerPreferences.GetString(PlayerPreferencesStringKey.TransientDungeonPoints));
        Assert.Equal(id.ToString(), PlayerPreferences.GetEncryptedString(PlayerPreferencesEncryptedStringKey.PlayerIdBackup));
        // Losing focus has also saved the player, since loading finds the same id again.
        Assert.Equal(id, PlayerLoader.LoadExisting(0).Player.Id);
    }

    [Fact]
    public void A_room_ends_by_time_before_death_and_death_before_the_last_island()
    {
        var dungeon = Binder.GameState.ActiveDungeon;
        dungeon.ActiveDungeonSynced = new() { Node = new Place() };
        var hero = m_test.Add(CharacterType.Hero, 0, 0, team: 0);
        hero.IsLocalPlayerCharacter = true;
        dungeon.DungeonTasks.Add(new() { Type = DungeonTaskType.CollectDungeonPoints });
        // An open task alone does not end the room. From here on each condition is added while the
        // earlier ones stay true, so each answer shows which one outranks the others.
        Assert.Equal(RoomEndCondition.NONE, dungeon.ShouldCompleteRoom());
        m_test.Room.LastIslandReached = true;
        Assert.Equal(RoomEndCondition.CloudTransition, dungeon.ShouldCompleteRoom());
        hero.IsDead = true;
        Assert.Equal(RoomEndCondition.Defeat, dungeon.ShouldCompleteRoom());
        (dungeon.TimeLimit, dungeon.ActivePlaytimeSeconds) = (10, 10);
        // Reaching the limit exactly, 10 of 10 seconds, is enough, and it counts as a victory
        // although the hero is dead.
        Assert.Equal(RoomEndCondition.Victory, dungeon.ShouldCompleteRoom());
        // During a revival nothing ends the room, even with all three conditions still met.
        dungeon.CurrentGameplayState = GameplayState.REVIVAL;
        Assert.Equal(RoomEndCondition.NONE, dungeon.ShouldCompleteRoom());
    }
}
