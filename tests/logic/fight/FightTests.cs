/*
 * Lets the game's own behaviour play out fights and judges only the result: how often blows fall,
 * who dies, and whether anything is left over. The constructor spawns the hero; each test places
 * foes, and obstacles where needed, counts through the event bus and then runs steps of 0.03
 * seconds. Nobody is told to attack, so a failure may come from path finding, targeting or timing
 * alike. Results are mostly ranges.
 */
using System.Numerics;
using Engine;
using Binder = GameLogic.Binder;

/// <summary>Whole fights on a bare floor: everybody thinks, walks and strikes by itself.</summary>
public sealed class FightTests
{
    readonly TestRoom m_test = new();
    readonly Character m_hero;

    public FightTests() => m_hero = TestRoom.Spawn("Hero001", CharacterType.Hero, Vector3.Zero);

    Room Room => m_test.Room;

    [Fact]
    public void Who_slams_the_ground_does_so_no_more_often_than_others_strike()
    {
        const int seconds = 20;
        var (brute, slams) = (TestRoom.Spawn("ZombieChampion005", CharacterType.Champion, new(0, 0, 2)), 0);
        Binder.EventBus.OnSkillActivated += (caster, skill, _, _) => slams += caster == brute && skill == SkillType.GroundSlam ? 1 : 0;
        for (var left = seconds / Time.DefaultFixedStep; left > 0; left--)
        {
            // Both are healed at every step, so neither can die and cut the 20 seconds short.
            m_hero.CurrentHp = brute.CurrentHp = 1e9;
            TestRoom.Steps(1);
        }
        // The extra 1 is for a slam right at the start: at one blow in 2 seconds, 20 seconds hold
        // 10 intervals but 11 blows.
        Assert.InRange(slams, 3, seconds * brute.GetAttacksPerSecond() + 1);
    }

    [Fact]
    public void A_new_hero_kills_a_pack_of_zombies_and_nobody_is_left_behind()
    {
        var killed = 0;
        Binder.EventBus.OnCharacterKilled += (target, killer, _, _) => killed += target.IsMonster && killer == m_hero ? 1 : 0;
        Binder.CharacterSpawningSystem.SummonMinionPackAroundWorldPt(Room, new(0, 0, 9), 5, ConfigGameplay.DEFAULT_MONSTER_SPAWN_PARAMS, CharacterFamily.UNSPECIFIED, "Zombie001");
        var steps = 0;
        // For the first 30 steps an empty room does not end the loop, as the pack may not have
        // appeared yet. 3000 steps, or 90 seconds, are the limit.
        for (; steps < 3000 && (steps < 30 || Room.CountMonstersAlive() > 0) && !m_hero.IsDead; steps++) TestRoom.Steps(1);
        // A death is reported a step after the kill, so the last one needs time to be counted.
        TestRoom.Steps(2);
        Assert.False(m_hero.IsDead, $"The hero died after {steps * 0.03f:0} s and {killed} kills.");
        Assert.Equal(5, killed);
        Assert.InRange(steps * 0.03f, 5, 60);

        // Twelve quiet seconds, after which the bodies must be gone, the queue of the dead empty
        // and the hero healed.
        TestRoom.Steps(400);
        Assert.Equal([m_hero], Room.ActiveCharacters);
        Assert.True(Binder.DeathSystem.AllQueuedCharactersDestroyed());
        Assert.Equal(m_hero.GetMaxHp(), m_hero.CurrentHp);
    }

    /// <summary>He can come no nearer, and a corner hides it.</summary>
    [Theory]
    [InlineData(PerkType.NONE)]
    [InlineData(PerkType.WeaponCravenStaff)]
    public void A_hero_strikes_whoever_stands_beside_him_around_a_corner(PerkType weapon)
    {
        // The box reaches from 0 to 1.2 in X and Z, so one of its corners is at the origin. The
        // line from hero to enemy passes only about 0.18 from that corner, and a wide sweep would
        // catch on it.
        TestRoom.Box(Layers.OBSTACLES, new(0.6f, 1, 0.6f), new(1.2f, 2, 1.2f));
        // The obstacle must be in place before the scan, or paths would lead through it.
        Room.Pathfinder.Scan();
        if (weapon != PerkType.NONE) m_hero.DynamicPerks.Instances.Add(new(weapon, 1, 0));
        m_hero.PhysicsBody.Tm.Position = new(-0.46f, 0, 0.2f);
        var enemy = TestRoom.Spawn("GooFrost001", CharacterType.Minion, new(0.2f, 0, -0.46f));
        // The enemy is held in place, so it cannot solve the problem by walking round the corner
        // itself.
        Binder.BuffSystem.StartBuff(enemy, new() { AfflictsCondition = CharacterConditionType.Bound, DurationSeconds = float.MaxValue });
        var blows = 0;
        Binder.EventBus.OnCharacterDealtDamage += hit => blows += hit.Target == enemy ? 1 : 0;
        TestRoom.Steps(300);
        Assert.NotEqual(0, blows);
    }

    [Theory]
    [InlineData("CravenFireChampion002", -2.5f, false)]
    [InlineData("SnakeChampion001", 3.9f, false)]
    [InlineData("CravenFireChampion003", 4, true)]
    [InlineData("SurvivalBossChampion001", 14, false)]
    public void A_monster_reaches_whoever_stands_behind_it_just_out_of_reach_or_behind_a_pillar(string id, float heroZ, bool isHidden)
    {
        // The pillar fills Z from 1.4 to 2.6, between the monster at 0 and the hero at 4.
        if (isHidden) TestRoom.Box(Layers.OBSTACLES, new(0, 1, 2), new(1.2f, 2, 1.2f));
        Room.Pathfinder.Scan();
        // The hero neither strikes nor walks, so it is up to the monster to close the distance.
        m_hero.AutoAttacksDisabled = true;
        m_hero.PhysicsBody.Tm.Position = new(0, 0, heroZ);
        Binder.BuffSystem.StartBuff(m_hero, new() { AfflictsCondition = CharacterConditionType.Bound, DurationSeconds = float.MaxValue });
        var blows = 0;
        Binder.EventBus.OnCharacterDealtDamage += hit => blows += hit.Target == m_hero ? 1 : 0;
        TestRoom.Spawn(id, CharacterType.Champion, Vector3.Zero);
        TestRoom.Steps(500);
        // One hit within 15 seconds is enough; a monster that stands and stares deals none.
        Assert.NotEqual(0, blows);
    }
}
