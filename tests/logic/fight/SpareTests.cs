/*
 * Exercises skills, following, path marks, choice of attack and debug output by calling them
 * directly instead of waiting for play to reach them. The constructor sets a hero at the origin
 * and a foe two units before him, with enough health to take many blows. Run starts skill routines
 * on the hero's body, while the other tests drive their state, grid or command themselves. World
 * time passes only through TestRoom.Steps.
 */
using System.Collections;
using System.Numerics;
using Engine;
using Binder = GameLogic.Binder;

/// <summary>What the game can do though nobody in it does.</summary>
public sealed class SpareTests
{
    readonly TestRoom m_test = new();
    readonly Character m_hero, m_foe;

    public SpareTests()
    {
        m_hero = m_test.Add(CharacterType.Hero, 0, 0, team: 0);
        m_foe = m_test.Add(CharacterType.Champion, 0, 2, yaw: 180);
        (m_hero.CurrentHp, m_foe.CurrentHp, m_hero.Facing) = (m_hero.GetMaxHp(), 1e6, Vector3.UnitZ);
    }

    /// <summary>
    /// Starts the routine on the body without the skill system, so it has to take control of the
    /// hero itself. The cast names the hero as its own target; a strike therefore cannot reach the
    /// foe through that parameter. Asking for faults at the end keeps a routine that threw from
    /// passing as one that merely did nothing.
    /// </summary>
    void Run(Func<Character, SkillExecutionParameters, IEnumerator> skill, int steps = 60)
    {
        m_hero.ExternallyControlled = true;
        m_hero.PhysicsBody.StartRoutine(skill(m_hero, new() { TargetCharacter = m_hero }));
        TestRoom.Steps(steps);
        Assert.Empty(Faults.Take());
    }

    [Fact]
    public void Skills_that_strike_hurt_the_foe_and_the_others_help_their_caster()
    {
        Func<Character, SkillExecutionParameters, IEnumerator>[] strikes =
        [
            VanishSkill.ExecuteRoutine, ClusterSkill.ExecuteRoutine, PoisonPuffSkill.ExecuteRoutine, BossSlamSkill.ExecuteRoutine, SlamSkill.ExecuteRoutine_Drell,
            (caster, cast) => ExplosionSkill.ExecuteRoutine(caster, cast, 0.01),
        ];
        // Places, facing and health are set anew for each strike, so neither a caster who moved
        // nor damage from the strike before can decide the result.
        foreach (var strike in strikes)
        {
            (m_hero.PhysicsBody.Tm.Position, m_hero.Facing, m_foe.PhysicsBody.Tm.Position, m_foe.CurrentHp) = (Vector3.Zero, Vector3.UnitZ, new(0, 0, 2), 1e6);
            Run(strike);
            Assert.True(m_foe.CurrentHp < 1e6, $"{strike.Method.DeclaringType} does nothing.");
        }
        // From half health, one step of healing must lead to 0.6 of the maximum, which is a gain
        // of a tenth of full health.
        m_hero.CurrentHp = m_hero.GetMaxHp() / 2;
        Run(HealSkill.ExecuteRoutine, steps: 1);
        Assert.Equal(0.6, m_hero.CurrentHpNormalized, 1e-2);
        // The pace is read before the frenzy because the check is on the ratio: 1 attack per
        // second would have to become 3.
        var pace = m_hero.GetAttacksPerSecond();
        Run(FrenzySkill.ExecuteRoutine, steps: 1);
        Assert.Equal(3, m_hero.GetAttacksPerSecond() / pace, 0.01);
    }

    [Fact]
    public void Followers_keep_their_place_beside_the_leader_of_their_kind()
    {
        // This minion is the leader, at x = -8. The follower starts twelve units away and has to
        // end within one unit of x = -6, two units beside the leader.
        m_test.Add(CharacterType.Minion, -8, -8);
        var follower = m_test.Add(CharacterType.Minion, 4, -8);
        follower.OrderNumberWithinPack = 2;
        var (mind, state) = (new DefaultAiBehaviour(), new DefaultFollowLeaderState());
        mind.Initialize(follower);
        state.Initialize(mind);
        state.OnEnter();
        // The state is driven by hand: each world step is preceded by one update with the same
        // fixed time.
        for (var i = 0; i < 200; i++)
        {
            state.OnUpdate(Time.FixedStep);
            TestRoom.Steps(1);
        }
        Assert.False(state.NoLeaderFound);
        Assert.InRange(Vector3.Distance(follower.Position, new(-6, 0, -8)), 0, 1);
    }

    [Fact]
    public void Something_large_is_marked_for_those_who_seek_their_way()
    {
        TestRoom.Steps(1);
        Binder.PathingSystem.OccupyNodeCluster(new(10, 0, 10), 3, PathingSystem.ASTAR_TAG_TOWER);
        var grid = m_test.Room.Pathfinder;
        int TagAt(float x, float z) => grid.GetTag(grid.NearestNode(new(x, 0, z)));
        // Around the centre (10, 10) with size 3, the point (13, 10) is 3 away and (8, 8) about
        // 2.8, so both are marked; (15.5, 10) is 5.5 away and stays free.
        Assert.Equal((PathingSystem.ASTAR_TAG_TOWER, PathingSystem.ASTAR_TAG_TOWER, PathingSystem.ASTAR_TAG_FREE), (TagAt(13, 10), TagAt(8, 8), TagAt(15.5f, 10)));
        // A mark is gone after the next step, so whoever occupies nodes for longer has to mark
        // them again.
        TestRoom.Steps(1);
        Assert.Equal(PathingSystem.ASTAR_TAG_FREE, TagAt(13, 10));
    }

    [Fact]
    public void A_bow_can_turn_into_a_blade_when_the_foe_is_near()
    {
        // The flag sits on the template and not on the hero's own item, hence the reset in the
        // finally block.
        var weapon = m_hero.ItemInventory.GetEquippedItemOfType(ItemType.Weapon).Template;
        (weapon.IsRangedToMeleeWeapon, m_hero.TargetCharacter) = (true, m_foe);
        try
        {
            // The foe is the hero's target and stands 2 units away, which means the blade; at 3
            // units the bow returns, so the switch lies between these distances.
            Assert.False(m_hero.UsesRangedAttack);
            m_foe.PhysicsBody.Tm.Position = new(0, 0, 3);
            Assert.True(m_hero.UsesRangedAttack);
        }
        finally { weapon.IsRangedToMeleeWeapon = false; }
    }

    [Fact]
    public void Only_who_is_watched_tells_what_he_does()
    {
        var lines = new List<string>();
        void Note(LogEntry entry) => lines.Add(entry.Text);
        Log.Written += Note;
        m_hero.PhysicsBody.ShowDebugInfo = true;
        CmdSetCharacterTarget.ExecuteStatic(m_hero, m_foe, Vector3.Zero);
        // The same command runs for a foe without the debug flag and must add nothing, which is
        // why exactly one line is expected.
        CmdSetCharacterTarget.ExecuteStatic(m_foe, m_hero, Vector3.Zero);
        Log.Written -= Note;
        Assert.Contains("CmdSetCharacterTarget()", Assert.Single(lines));
    }
}
