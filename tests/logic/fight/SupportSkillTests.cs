/*
 * Checks healing, marking, and commands to supports, with a hero and a friend on team 0 who are
 * set up anew for each test. Enemies and supports are placed at chosen distances, since several
 * skills choose by nearness. Most results are read from the characters after the cast; the order
 * of explosions is gathered from the event bus.
 */
using Binder = GameLogic.Binder;

/// <summary>Skills that heal, strengthen, mark, and command those who help.</summary>
public sealed class SupportSkillTests
{
    readonly TestRoom m_test = new();
    readonly Character m_hero, m_friend;

    public SupportSkillTests()
    {
        m_hero = Add(CharacterType.Hero, 0, 0, team: 0);
        m_friend = Add(CharacterType.Hero, 0, 3, team: 0);
    }

    Character Add(CharacterType type, float x, float z, int team = 1, string id = null)
    {
        var character = m_test.Add(type, x, z, team, id: id);
        // Supports belong to the hero, so m_hero must be set before the first of them is added;
        // heroes and monsters have no owner.
        character.OwningCharacter = type == CharacterType.Support ? m_hero : null;
        character.CurrentHp = character.GetMaxHp();
        return character;
    }

    /// <summary>Shares of their health, after they had a tenth.</summary>
    [Theory]
    [InlineData(SkillType.HealingSpray, 0.35, 0.35)]
    [InlineData(SkillType.Protect, 0.6, 0.6)]
    [InlineData(SkillType.Renewal, 0.25, 0.1)]
    public void Who_heals_heals_himself_too(SkillType skill, double own, double friends)
    {
        foreach (var c in (Character[])[m_hero, m_friend]) c.CurrentHp = c.GetMaxHp() * 0.1;
        TestRoom.Cast(m_hero, skill);
        // Starting from 0.1, the spray gives both a quarter of their health and so 0.35, while
        // Renewal gives the caster 0.15 and the friend nothing. Rounding to three places removes
        // the noise of floating point.
        Assert.Equal((own, friends), (Math.Round(m_hero.CurrentHpNormalized, 3), Math.Round(m_friend.CurrentHpNormalized, 3)));
    }

    [Fact]
    public void Renewal_leads_away_from_danger_and_a_blow_ends_the_healing()
    {
        // The danger stands behind the hero, so fleeing means a growing z. It does not attack,
        // which leaves the blow below as the one that ends the healing.
        Add(CharacterType.Minion, 0, -6).AutoAttacksDisabled = true;
        m_hero.CurrentHp = m_hero.GetMaxHp() * 0.5;
        Binder.SkillSystem.ActivateSkill(m_hero, new() { SkillType = SkillType.Renewal, BuildupTimeOverride = 0 });
        TestRoom.Steps(40);
        Assert.True(m_hero.Position.Z > 2, $"{m_hero.Position}");
        Assert.True(m_hero.CurrentHpNormalized > 0.5 && m_hero.IsExecutingSkill());
        // Lowering the health directly is enough to count as a blow; no damage event is needed.
        m_hero.CurrentHp -= 1;
        TestRoom.Steps(3);
        Assert.False(m_hero.IsExecutingSkill());
    }

    [Fact]
    public void The_strongest_is_marked_but_a_champion_before_all_others()
    {
        var minion = Add(CharacterType.Minion, 0, 5);
        TestRoom.Cast(m_hero, SkillType.Mark);
        Assert.True(minion.Marked.IsActive);
        // The champion stands farther off than the minion, 7 against 5, and is still the one to be
        // marked.
        var champion = Add(CharacterType.Champion, 0, 7);
        TestRoom.Cast(m_hero, SkillType.Mark);
        Assert.True(champion.Marked.IsActive);
    }

    [Fact]
    public void The_support_nearest_to_an_enemy_dies_for_the_others_who_never_carry_two_such_buffs()
    {
        // With the enemy at z 12 the distances are 7, 3, 5 and 9, so the second support dies at
        // the first cast and the third at the next.
        var supports = new[] { 5, 9, 7, 3 }.Select(z => Add(CharacterType.Support, 4, z, team: 0, id: "Support003")).ToList();
        Add(CharacterType.Minion, 4, 12).AutoAttacksDisabled = true;
        for (var left = 3; left >= 2; left--)
        {
            TestRoom.Cast(m_hero, SkillType.SummonBuffSacrifice);
            TestRoom.Steps(3);
            var alive = supports.FindAll(support => !support.IsDead);
            Assert.Equal(left, alive.Count);
            // The survivors get a buff from each sacrifice, yet after the second cast they must
            // still hold a single one.
            Assert.All(alive, support => Assert.Single(support.Buffs));
        }
        Assert.Equal([false, true, true, false], supports.Select(support => support.IsDead));
    }

    [Fact]
    public void Supports_blow_themselves_up_in_the_order_in_which_enemies_stand_near()
    {
        var supports = new[] { 5, 9, 7 }.Select(z => Add(CharacterType.Support, 4, z, team: 0, id: "Support003")).ToList();
        Add(CharacterType.Champion, 4, 12).AutoAttacksDisabled = true;
        var order = new List<int>();
        // Blasts are noted by the caster's place in the list as they are activated. Distances to
        // the champion are 7, 3 and 5, hence the order 1, 2, 0.
        Binder.EventBus.OnSkillActivated += (caster, skill, _, _) => { if (skill == SkillType.Blast) order.Add(supports.IndexOf(caster)); };
        TestRoom.Cast(m_hero, SkillType.SummonBlastSacrifice);
        TestRoom.Steps(60);
        Assert.Equal([1, 2, 0], order);
        Assert.All(supports, support => Assert.True(support.IsDead));
    }

    [Fact]
    public void Commands_need_somebody_to_obey_them()
    {
        foreach (var skill in (SkillType[])[SkillType.DashSupports, SkillType.SummonBlastSacrifice, SkillType.SummonBuffSacrifice, SkillType.SacrificeSupportsOne]) TestRoom.Cast(m_hero, skill);
        // A command with nobody to obey it must not count as an activation, so the sum over all
        // skills stays zero.
        Assert.Equal(0, m_hero.SkillActivationCounters.Values.Sum());
        var support = Add(CharacterType.Support, 2, 2, team: 0, id: "Support003");
        TestRoom.Cast(m_hero, SkillType.DashSupports);
        // The hero casts, but it is the support that dashes, and it is still doing so when the
        // hero's cast is over.
        Assert.True(support.IsExecutingSkill(SkillType.Dash));
    }
}
