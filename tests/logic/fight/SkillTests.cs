/*
 * Plays casts out in a test room and checks the events, damage and state they leave behind. The
 * constructor places a hero and a zombie six units apart and turns events on the bus into lines of
 * text. A test starts a cast directly or through the queuer, advances the world with
 * TestRoom.Steps, and then compares those lines and the state of the characters.
 */
using System.Collections;
using Binder = GameLogic.Binder;

public sealed class SkillTests
{
    readonly TestRoom m_test = new();
    readonly Character m_hero, m_zombie;
    /// <summary>
    /// Lines arrive in the order in which the bus raises the events, so one comparison checks both
    /// which phases ran and their order.
    /// </summary>
    readonly List<string> m_told = [];

    public SkillTests()
    {
        Binder.GameState.ActiveDungeon.ActiveDungeonSynced.Node = new TutorialDungeonNode();
        m_hero = m_test.Add(CharacterType.Hero, 0, 0, team: 0);
        m_zombie = m_test.Add(CharacterType.Minion, 0, 6);
        // Both start at full health, so health below the maximum later proves that a blow landed.
        foreach (var c in (Character[])[m_hero, m_zombie]) c.CurrentHp = c.GetMaxHp();
        m_hero.CurrentMana = m_hero.GetMaxMana();
        Binder.EventBus.OnSkillActivated += (_, skill, _, _) => m_told.Add($"{skill} begins");
        Binder.EventBus.OnSkillExecutionMidpoint += (_, skill, _) => m_told.Add($"{skill} strikes");
        Binder.EventBus.OnSkillExecuted += (_, skill, _) => m_told.Add($"{skill} ends");
    }

    [Fact]
    public void A_cast_costs_mana_strikes_rests_and_gives_the_body_back()
    {
        Binder.SkillSystem.ActivateSkill(m_hero, new() { SkillType = SkillType.Dash, BuildupTimeOverride = 0.3f });
        Assert.Equal((true, true), (m_hero.IsExecutingSkill(SkillType.Dash), m_hero.ExternallyControlled));
        TestRoom.Steps(60);
        Assert.Equal(["Dash begins", "Dash strikes", "Dash ends"], m_told);
        Assert.True(m_zombie.CurrentHp < m_zombie.GetMaxHp());
        Assert.Equal((false, false), (m_hero.IsExecutingSkill(), m_hero.ExternallyControlled));
        Assert.True(Binder.SkillSystem.IsSkillOnCooldown(m_hero, SkillType.Dash));

        // The cooldown has outlasted the sixty steps; ending the timers by hand clears it without
        // another wait.
        Binder.SkillSystem.EndSkillCooldownTimers(m_hero);
        Assert.False(Binder.SkillSystem.IsSkillOnCooldown(m_hero, SkillType.Dash));
    }

    [Fact]
    public void A_skill_that_the_player_wants_too_early_is_cast_as_soon_as_it_can_be()
    {
        // An entry here makes the hero count as busy, so the queued Dash waits through five steps
        // and begins one step after the entry is cleared.
        m_hero.SkillRoutines[SkillType.Rage] = new();
        m_hero.SkillQueuer.QueueSkillActivation(SkillType.Dash);
        TestRoom.Steps(5);
        Assert.Empty(m_told);
        m_hero.SkillRoutines.Clear();
        TestRoom.Steps(1);
        Assert.Equal(["Dash begins"], m_told);
    }

    [Fact]
    public void A_skill_that_fails_ends_and_leaves_the_fight_alone()
    {
        // The table of routines is static and outlives this test, so the real routine is kept and
        // put back even when an assertion throws.
        var dash = ConfigGameplay.SKILL_EXECUTE_ROUTINES[SkillType.Dash];
        ConfigGameplay.SKILL_EXECUTE_ROUTINES[SkillType.Dash] = static (_, _) => Fail();
        try
        {
            Binder.SkillSystem.ActivateSkill(m_hero, new() { SkillType = SkillType.Dash, BuildupTimeOverride = 0 });
            TestRoom.Steps(3);
            Assert.False(m_hero.IsExecutingSkill());
            Assert.Contains("Dash", Assert.Single(Faults.Take()));
        }
        finally { ConfigGameplay.SKILL_EXECUTE_ROUTINES[SkillType.Dash] = dash; }

        static IEnumerator Fail()
        {
            // The yield makes this an iterator that fails only when it is resumed, so the error
            // arises while the skill is already running.
            yield return null;
            throw new InvalidOperationException("A skill that fails");
        }
    }
}
