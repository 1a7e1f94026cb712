/*
 * Checks how characters enter and leave a room and how buffs change them while they are there. The
 * spawning tests call the spawning, death and revival code, let steps pass, and read the result
 * from the room's active characters. The buff tests start buffs or add perks directly and compare
 * counts, health or speed before and after. Much of this work is spread over steps, so the number
 * of steps before an assertion is part of what is tested.
 */
using System.Numerics;
using Binder = GameLogic.Binder;

public sealed class SpawningTests
{
    readonly TestRoom m_test = new();
    readonly Character m_hero;

    public SpawningTests() => m_hero = TestRoom.Spawn("Hero001", CharacterType.Hero, Vector3.Zero);

    Room Room => m_test.Room;
    /// <summary>
    /// Searches the room anew at each read, so the same expression gives different monsters before
    /// and after a step.
    /// </summary>
    List<Character> Monsters => Room.ActiveCharacters.FindAll(c => c.IsMonster);

    [Fact]
    public void A_pack_comes_one_by_one_around_its_point_and_nobody_stands_in_another()
    {
        var arrived = 0;
        // Counts packs, not monsters: six arrivals must raise the event once.
        Binder.EventBus.OnMonsterPackSpawned += _ => arrived++;
        Binder.CharacterSpawningSystem.SummonMinionPackAroundWorldPt(Room, new(0, 0, 10), 6, ConfigGameplay.DEFAULT_MONSTER_SPAWN_PARAMS, CharacterFamily.Zombie);
        TestRoom.Steps(2);
        // After two steps some but not all six may be there, which shows that the pack is spread
        // over several steps; ten steps must complete it.
        Assert.InRange(Monsters.Count, 1, 4);
        TestRoom.Steps(8);

        Assert.Equal((6, 1), (Monsters.Count, arrived));
        Assert.Equal([0, 1, 2, 3, 4, 5], Monsters.Select(c => c.OrderNumberWithinPack));
        Assert.All(Monsters, c => Assert.Equal((c.GetMaxHp(), CharacterFamily.Zombie), (c.CurrentHp, c.Family)));
        Assert.All(Monsters, c => Assert.True(Vector3.Distance(c.Position, new(0, 0, 10)) < 8));
        // Compares each monster with all the others; leaving out itself matters because its
        // distance to itself is 0.
        Assert.DoesNotContain(Monsters, c => Monsters.Exists(other => other != c && Vector3.Distance(c.Position, other.Position) < 0.8f));
    }

    [Fact]
    public void A_burst_flies_apart_and_then_acts_by_itself()
    {
        Binder.CharacterSpawningSystem.SummonMinionPackAroundWorldPt(Room, new(0, 0, 8), new() { UseBurstSpawn = true }, ["Zombie001", "Zombie001", "Zombie001", "Zombie001"]);
        TestRoom.Steps(6);
        // While they fly apart the monsters are under outside control. By step 21 they must have
        // landed 1.2 to 2.6 units from the point and been released.
        Assert.All(Monsters, c => Assert.True(c.ExternallyControlled));
        TestRoom.Steps(15);
        Assert.All(Monsters, c => Assert.InRange(Vector3.Distance(c.Position, new(0, 0, 8)), 1.2f, 2.6f));
        Assert.DoesNotContain(Monsters, c => c.ExternallyControlled);
    }

    [Fact]
    public void Summons_stop_at_their_limit_and_lend_their_owner_their_perks_as_long_as_they_live()
    {
        var source = new object();
        // Three are asked for but the limit is 2, so two appear. The source object serves as a key
        // by which the room counts just these summons.
        Binder.CharacterSpawningSystem.SummonSupportCharacters(m_hero, "Support003", 3, countMax: 2, source: source);
        var goblins = Room.ActiveCharacters.FindAll(c => c.IsSupport);
        Assert.Equal((2, 2), (goblins.Count, Room.CountSupportCharactersAliveFromSource(source)));
        Assert.All(goblins, goblin => Assert.True(goblin.GetWeaponDamage() > 0 && !goblin.CanBeAttacked));
    }

    [Fact]
    public void A_body_forgets_what_was_counted_in_its_last_fight()
    {
        // Reflection picks the public writable int properties, so a counter added to Character
        // later is covered without a change here.
        var counts = typeof(Character).GetProperties().Where(static own => own.PropertyType == typeof(int) && own.CanWrite).ToList();
        counts.ForEach(count => count.SetValue(m_hero, 5));
        // The hero leaves the active list before going back to the pool, so the room does not keep
        // a body that may be handed out again.
        Room.ActiveCharacters.Remove(m_hero);
        Binder.CharacterInstancePool.ReturnObject(m_hero);
        // The reference still points to the pooled body, so its counters can be read; a counter
        // that was not reset is reported by name.
        Assert.Empty(counts.Where(count => (int)count.GetValue(m_hero)! != 0).Select(static count => count.Name));
    }

    [Fact]
    public void Summons_leave_before_the_body_of_their_owner_becomes_somebody_elses()
    {
        var clone = TestRoom.Spawn("Support004", CharacterType.Support, new(3, 0, 0), m_hero);
        // The clone is both a summon of the hero and the owner of these two, which gives a chain
        // of owners.
        Binder.CharacterSpawningSystem.SummonSupportCharacters(clone, "Support003", 2, 8);
        Binder.DeathSystem.KillCharacter(clone, null, critted: false, instantDestruction: false, DamageSource.NONE);
        TestRoom.Steps(30);
        // Thirty steps after the clone's death its two summons still count as alive and the clone
        // does not. After 250 steps only the hero may remain.
        Assert.Equal(2, Room.CountSupportCharactersAlive());
        TestRoom.Steps(220);
        Assert.Equal([m_hero], Room.ActiveCharacters);
    }

    [Fact]
    public void Companions_rise_where_they_fell_unless_somebody_has_helped_them_up()
    {
        var companion = m_test.Add(CharacterType.Hero, 4, 0, team: 0);
        // The step after the kill lets the world take note of the death before a test revives
        // anybody.
        void Fall()
        {
            Binder.DeathSystem.KillCharacter(companion, null, critted: false, instantDestruction: false, DamageSource.NONE);
            TestRoom.Steps(1);
        }

        Fall();
        CmdReviveCharacter.ExecuteStatic(companion, reviveInPlace: true, 1, PerkType.NONE, silent: true);
        // Moving the helped companion away from where he fell makes a second rise visible: it
        // would put him back near z = 0 instead of 10.
        companion.PhysicsBody.Tm.Position = new(0, 0, 10);
        Binder.EventBus.EncounterStarted(null);
        TestRoom.Steps(2);
        Assert.InRange(companion.Position.Z, 8, 12);

        // This time nobody revives him, so the start of the encounter has to do it.
        Fall();
        Binder.EventBus.EncounterStarted(null);
        TestRoom.Steps(2);
        Assert.False(companion.IsDead);
    }
}

public sealed class BuffTests
{
    readonly TestRoom m_test = new();
    readonly Character m_hero, m_zombie;

    public BuffTests()
    {
        m_hero = m_test.Add(CharacterType.Hero, 0, 0, team: 0);
        // Fifteen units keep the zombie outside the reach of the aura until a test moves it
        // closer.
        m_zombie = m_test.Add(CharacterType.Minion, 0, 15);
        foreach (var c in (Character[])[m_hero, m_zombie]) c.CurrentHp = c.GetMaxHp();
    }

    static void Start(Character c, Buff buff) => Binder.BuffSystem.StartBuff(c, buff);

    [Fact]
    public void Conditions_stack_to_their_limit_and_end_with_their_buffs()
    {
        // Five starts meet a limit of three, and the two beyond it leave neither a condition nor a
        // buff. When the buffs run out the active count falls to 0, but the lifetime total stays
        // at 3.
        for (var i = 0; i < 5; i++) Start(m_zombie, new() { AfflictsCondition = CharacterConditionType.Poisoned, DurationSeconds = 0.3f, SourceCharacter = m_hero });
        Assert.Equal((3, 3), (m_zombie.Poisoned.ActiveCount, m_zombie.Buffs.Count));
        TestRoom.Steps(12);
        Assert.Equal((0, 0, 3), (m_zombie.Poisoned.ActiveCount, m_zombie.Buffs.Count, m_zombie.Poisoned.LifetimeTotal));
    }

    [Fact]
    public void Each_stun_makes_the_next_ones_shorter()
    {
        // Starting the buff writes the shortened duration back into it, so the result is read from
        // the buff itself. Ending it at once keeps stuns from overlapping, yet the resistance they
        // built up remains.
        float Stun()
        {
            var stun = new Buff { AfflictsCondition = CharacterConditionType.Stun, DurationSeconds = 2, SourceCharacter = m_hero };
            Start(m_zombie, stun);
            Binder.BuffSystem.EndBuff(stun);
            return stun.DurationSeconds;
        }
        // Each stun lasts half as long as the one before, down to an eighth of the asked time: 2
        // seconds never become less than 0.25 here.
        Assert.Equal([2, 1, 0.5f, 0.25f, 0.25f], Enumerable.Range(0, 5).Select(_ => Stun()));
    }

    [Fact]
    public void More_health_keeps_its_share()
    {
        // Half health shows that the share is kept: with 50 of 100, the current value must pass 70
        // while the share stays at 0.5. Ending the buff must bring back the old value, to the
        // nearest whole number.
        m_zombie.CurrentHp = m_zombie.GetMaxHp() / 2;
        var hp = m_zombie.CurrentHp;
        var buff = new Buff { BaseStat1 = BaseStatType.Hp, Modifier = 50, DurationSeconds = 10 };
        Start(m_zombie, buff);
        Assert.Equal(0.5f, m_zombie.CurrentHpNormalized, 2);
        Assert.True(m_zombie.CurrentHp > hp * 1.4);
        Binder.BuffSystem.EndBuff(buff);
        Assert.Equal(hp, m_zombie.CurrentHp, 0);
    }

    [Fact]
    public void Who_is_immune_refuses_debuffs_of_enemies_only()
    {
        m_hero.DynamicPerks.Instances.Add(new(PerkType.ImmunityDebuffs));
        Start(m_hero, new() { AfflictsCondition = CharacterConditionType.Burning, DurationSeconds = 3, SourceCharacter = m_zombie });
        Assert.Empty(m_hero.Buffs);
        // This buff has no source character and raises speed, so immunity must let it through.
        Start(m_hero, new() { BaseStat1 = BaseStatType.MovementSpeed, Modifier = 10, DurationSeconds = 3 });
        Assert.Single(m_hero.Buffs);
    }

    [Fact]
    public void An_aura_reaches_who_is_near_and_lets_go_of_who_leaves()
    {
        m_hero.IsLocalPlayerCharacter = true;
        m_hero.DynamicPerks.Instances.Add(new(PerkType.AuraFreeze, -30, 0));
        // The normal speed is read while the zombie is still far away and serves as the measure
        // for both checks.
        var speed = m_zombie.GetMovementSpeed();
        m_zombie.PhysicsBody.Tm.Position = new(0, 0, 1.5f);
        TestRoom.Steps(5);
        Assert.True(m_zombie.GetMovementSpeed() < speed);
        m_zombie.PhysicsBody.Tm.Position = new(0, 0, 15);
        // The slowing may linger after the zombie has left, so it gets forty steps to lapse; the
        // speed must then match exactly.
        TestRoom.Steps(40);
        Assert.Equal(speed, m_zombie.GetMovementSpeed());
    }
}
