/*
 * Runs encounters through the encounter system and checks who comes, how many, and when the
 * encounter is over. Start prepares an encounter with the dungeon's data and sets it off at the
 * hero's position; after that it advances only while TestRoom.Steps runs. Kill, or a handler on
 * the spawn event, removes monsters in the hero's name, so the outcome does not hang on how well
 * he fights. The tests follow spawns and starts on the shared event bus.
 */
using Engine;
using Binder = GameLogic.Binder;

/// <summary>Encounters in a bare room, where the test decides who dies.</summary>
public sealed class EncounterRunTests
{
    readonly TestRoom m_test = new();
    readonly Character m_hero;
    readonly ActiveDungeon m_dungeon;

    public EncounterRunTests()
    {
        m_dungeon = Binder.GameState.ActiveDungeon;
        // With 100 percent the packs keep the size written in the encounter, which the exact
        // counts below depend on.
        m_dungeon.ActiveDungeonSynced.MinionCountMultiplierPctBase = 100;
        m_dungeon.DebugMinionFamily = CharacterFamily.Zombie;
        m_hero = TestRoom.Spawn("Hero001", CharacterType.Hero, default);
    }

    void Start(Encounter encounter)
    {
        // The encounter has to be initialized before the system may start it.
        encounter.InitializeSynced(m_dungeon.ActiveDungeonSynced, Binder.EngineRandom, App.Binder.DynamicConfig, App.Binder.StaticConfig);
        Binder.EncounterSystem.StartEncounter(encounter, m_hero.Position);
    }

    void Kill(Func<Character, bool> which)
    {
        // Works on a copy of the list, because killing with instant destruction can change
        // ActiveCharacters during the loop.
        foreach (var character in m_test.Room.ActiveCharacters.Where(c => c.IsMonster && !c.IsDead && which(c)).ToList())
            Binder.DeathSystem.KillCharacter(character, m_hero, critted: false, instantDestruction: true, DamageSource.NONE);
    }

    [Fact]
    public void Every_encounter_brings_its_enemies_and_ends_when_they_are_dead()
    {
        var all = ConfigEncounters.EncounterFactory.Concat(ConfigEncounters.BossEncounterFactory).ToList();
        // Guards against encounters dropping out of the loop unseen. Whoever adds or removes one
        // must change this number too.
        Assert.Equal(51, all.Count);
        foreach (var (id, create) in all)
        {
            var seen = new HashSet<string>();
            void OnSpawned(Character character) => seen.Add(character.CharacterId);
            // Subscribed before the start so that nobody is missed, and removed after each round
            // so that the next encounter does not fill an old set.
            Binder.EventBus.OnCharacterSpawned += OnSpawned;
            Start(create());
            var seconds = 0f;
            // Ten steps of 0.03 seconds make the 0.3 added each time. Reaching 90 seconds means
            // the encounter hangs, which the assertion below reports by its id.
            for (; Binder.EncounterSystem.IsEncounterActive && seconds < 90; seconds += 0.3f)
            {
                TestRoom.Steps(10);
                m_hero.CurrentHp = m_hero.GetMaxHp();
                // Minions fall at once; whoever leads them lives long enough to call more.
                Kill(c => c is { IsMinion: true, IsElite: false } || seconds > 6);
            }
            Binder.EventBus.OnCharacterSpawned -= OnSpawned;
            Assert.True(seconds < 90, $"{id} does not end.");
            Assert.True(seen.Count > 0 || id == EncounterId.None, $"{id} brings nobody.");
            // A fresh encounter is asked for its leader, as the one that has run may have used up
            // its steps.
            if (create().GetFirstNonMinionCharacterId() is { } boss) Assert.Contains(boss, seen);
        }
    }

    /// <summary>There is room for twenty. Who finds none stays away for good.</summary>
    [Theory]
    [InlineData(0, 5)]
    [InlineData(18, 2)]
    [InlineData(20, 0)]
    public void A_pack_comes_as_far_as_there_is_room(int alive, int come)
    {
        // Puts those already there on a grid five wide and 2 apart, starting at (8, 8). Number 7,
        // for example, stands at x = 2 * 2 + 8 = 12 and z = 1 * 2 + 8 = 10.
        for (var i = 0; i < alive; i++) m_test.Add(CharacterType.Minion, i % 5 * 2 + 8, i / 5 * 2 + 8);
        Start(new()
        {
            Steps = [new Encounter.ContinuousMonsterSpawningStep { TotalEnemyCountMinMax = new(5, 5), InitialPackSize = new(5, 5), ReinforcementPackSize = new(1, 1), SpawnerCount = 2 }],
        });
        TestRoom.Steps(10);
        // This kind of encounter is over once nobody else will come, even while its monsters live.
        // With 18 alive, 2 of the 5 find room and the other 3 are not waited for.
        Assert.Equal((alive + come, false), (m_test.Room.CountMonstersAlive(), Binder.EncounterSystem.IsEncounterActive));
    }

    /// <summary>A strong hero can kill each as soon as it comes. What it carried belongs to this fight.</summary>
    [Fact]
    public void The_next_fight_waits_for_those_who_still_come()
    {
        var came = 0;
        int? cameBeforeNext = null;
        // Only the first start is kept. It stays null if no further encounter begins, and the
        // assertion then fails.
        void OnStarted(Encounter encounter) => cameBeforeNext ??= came;
        void OnSpawned(Character monster)
        {
            came++;
            Binder.DeathSystem.KillCharacter(monster, m_hero, critted: false, instantDestruction: true, DamageSource.NONE);
        }
        Start(new() { Steps = [new Encounter.ContinuousMonsterSpawningStep { TotalEnemyCountMinMax = new(5, 5), InitialPackSize = new(5, 5), SpawnerCount = 1 }] });
        // Lets the system go on to the next encounter by itself. The handlers are added only after
        // Start, so this fight is not taken for the next one.
        Binder.EncounterSystem.EncountersPaused = false;
        Binder.EventBus.OnEncounterStarted += OnStarted;
        Binder.EventBus.OnCharacterSpawned += OnSpawned;
        TestRoom.Steps(10);
        Binder.EventBus.OnEncounterStarted -= OnStarted;
        Binder.EventBus.OnCharacterSpawned -= OnSpawned;
        Assert.Equal(5, cameBeforeNext);
    }

    [Fact]
    public void A_boss_calls_his_minions_again_and_again_until_he_falls()
    {
        Start(ConfigEncounters.CreateEncounter("EC_ZombieChampion003"));
        var called = 0;
        Binder.EventBus.OnCharacterSpawned += character => called += character.IsMinion ? 1 : 0;
        for (var second = 0; second < 14; second++)
        {
            // 33 steps are 0.99 seconds. In 14 such rounds the boss calls four times, at about 1,
            // 5, 9 and 13 seconds, which makes 8 to 16 minions.
            TestRoom.Steps(33);
            m_hero.CurrentHp = m_hero.GetMaxHp();
            // The minions are removed each second, so the boss always has room to call more.
            Kill(c => c.IsMinion);
        }
        // One second of grace, then two to four every four seconds.
        Assert.InRange(called, 4 * 2, 4 * 4);
        Kill(c => c.IsChampion);
        TestRoom.Steps(3);
        Assert.False(Binder.EncounterSystem.IsEncounterActive);
    }
}
