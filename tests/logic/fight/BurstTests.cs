/*
 * Checks skills that strike several foes at once: two minions, one of them elite, and a champion,
 * standing close together in front of the hero. The constructor replaces the game's random numbers
 * with Lucky, so rolls are the same in each run, and records damage by target in m_damage. Cast
 * goes through the skill system without build-up; Miasma's test calls its skill directly. Steps
 * are run only where an effect needs time.
 */
using Binder = GameLogic.Binder;

public sealed class BurstTests
{
    readonly TestRoom m_test = new();
    readonly Character m_hero;
    readonly Character[] m_foes;
    /// <summary>
    /// Holds only the latest hit on each target; a later one replaces it.
    /// </summary>
    readonly Dictionary<Character, double> m_damage = [];

    public BurstTests()
    {
        Binder.EngineRandom = new Lucky();
        Binder.GameState.ActiveDungeon.ActiveDungeonSynced.Node = new TutorialDungeonNode();
        m_hero = m_test.Add(CharacterType.Hero, 0, 0, team: 0);
        m_hero.CurrentHp = m_hero.GetMaxHp();
        m_foes = [m_test.Add(CharacterType.Minion, 0, 2), m_test.Add(CharacterType.Minion, 0.5f, 2.2f), m_test.Add(CharacterType.Champion, -1, 2.4f)];
        // So much health that a foe who dies has been broken outright rather than worn down.
        foreach (var foe in m_foes) foe.CurrentHp = 1e6;
        m_foes[1].IsElite = true;
        Binder.EventBus.OnCharacterDealtDamage += hit => m_damage[hit.Target] = hit.Amount;
    }

    void Cast(SkillType skill) => Binder.SkillSystem.ActivateSkill(m_hero, new() { SkillType = skill, BuildupTimeOverride = 0, FromPerk = PerkType.SureRoar });

    [Theory]
    [InlineData(SkillType.IceBlast, CharacterConditionType.Frozen)]
    [InlineData(SkillType.BlazingNova, CharacterConditionType.Burning)]
    public void With_luck_lesser_foes_break_and_strong_ones_suffer(SkillType skill, CharacterConditionType condition)
    {
        var rival = m_test.Add(CharacterType.Hero, 1, 2);
        rival.CurrentHp = 1e6;
        foreach (var foe in m_foes.Append(rival)) Binder.BuffSystem.StartBuff(foe, new() { AfflictsCondition = CharacterConditionType.Frozen, DurationSeconds = 5 });
        Cast(skill);
        // 15 steps are about half a second, well within the 5 seconds for which the foes are
        // frozen.
        TestRoom.Steps(15);
        Assert.Equal((true, false, false), (m_foes[0].IsDead, m_foes[1].IsDead, rival.IsDead));
        Assert.NotNull(Binder.BuffSystem.GetFirstBuffWithAfflictionCondition(m_foes[1], condition));
    }

    [Fact]
    public void A_blast_takes_the_same_share_of_weak_and_strong()
    {
        Cast(SkillType.Blast);
        // Equal shares would prove little if the foes had equal health, so that is ruled out
        // first.
        Assert.NotEqual(m_foes[0].GetMaxHp(), m_foes[2].GetMaxHp());
        Assert.All(m_foes, foe => Assert.Equal(0.2, m_damage[foe] / foe.GetMaxHp(), 1e-3));
    }

    [Fact]
    public void Smoke_chokes_the_marked_most_and_the_caster_leaps_out_of_it()
    {
        m_hero.TargetCharacter = m_foes[0];
        Binder.BuffSystem.StartBuff(m_foes[0], new() { AfflictsCondition = CharacterConditionType.Marked, DurationSeconds = 5 });
        Cast(SkillType.SmokeBomb);
        // The marked foe takes three times the damage of the other minion. This is read before any
        // step, as later damage would overwrite the entries.
        Assert.Equal(3, m_damage[m_foes[0]] / m_damage[m_foes[1]], 0.1);
        Assert.All(m_foes, foe => Assert.True(foe.Poisoned.IsActive));
        TestRoom.Steps(60);
        // The foes stand at positive Z and the hero began at 0, so a negative Z means that he
        // leapt away from them.
        Assert.InRange(m_hero.Position.Z, -8, -2);
    }

    /// <summary>Of three foes so many are hurt and poisoned.</summary>
    [Theory]
    [InlineData(0, 1, 1)]
    [InlineData(3, 0, 2)]
    public void Miasma_spreads_instead_of_hurting(int pieces, int hurt, int poisoned)
    {
        // One perk stands for one piece of the set. With three of them nobody is hurt by the
        // explosion, but the poison reaches two foes instead of one.
        for (var i = 0; i < pieces; i++) m_hero.DynamicPerks.Instances.Add(new(PerkType.SetMiasma));
        PoisonExplosionSkill.ExecuteStatic(m_hero, new() { TargetWorldPos = m_foes[0].Position });
        Assert.Equal((hurt, poisoned), (m_damage.Count, m_foes.Count(foe => foe.Poisoned.IsActive)));
    }

    /// <summary>All that can happen does.</summary>
    sealed class Lucky : IRandom
    {
        public uint GetSeed() => 0;
        /// <summary>
        /// The lowest roll, so a chance that is won by rolling low is always won.
        /// </summary>
        public int Range(int min, int max) => min;
        /// <summary>
        /// The middle of the range keeps amounts repeatable: 2 to 4 gives 3.
        /// </summary>
        public float Range(float min, float max) => (min + max) / 2;
    }
}
