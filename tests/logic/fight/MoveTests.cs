using System.Numerics;
using Binder = GameLogic.Binder;

/// <summary>Skills that move their caster, and beams that it holds.</summary>
public sealed class MoveTests : IDisposable
{
    readonly TestRoom m_test = new();
    readonly Character m_hero, m_zombie;
    double m_damage;
    string m_phases = "";

    public MoveTests()
    {
        Binder.EngineRandom = new Unlucky();
        Binder.GameState.ActiveDungeon.ActiveDungeonSynced.Node = new TutorialDungeonNode();
        m_hero = Add(CharacterType.Hero, 0, 0, "Hero001");
        (m_hero.CurrentMana, m_hero.Facing) = (m_hero.GetMaxMana(), Vector3.UnitZ);
        m_zombie = Add(CharacterType.Minion, 0, 2.5f, "Zombie001");
        Binder.EventBus.OnCharacterDealtDamage += (source, _, _, amount, _, _, _, _, _, _, _, _, _, _) => m_damage += source == m_hero ? amount : 0;
        Binder.EventBus.OnSkillExecutionMidpoint += (_, _, ep) => m_phases += ep.Phase;
    }

    public void Dispose() => m_test.Dispose();

    Character Add(CharacterType type, float x, float z, string id)
    {
        var character = m_test.Add(type, x, z, type == CharacterType.Hero ? 0 : 1, id: id);
        character.CurrentHp = character.IsHero ? character.GetMaxHp() : 1e6;
        return character;
    }

    static void Cast(Character c, SkillType skill)
    {
        Binder.SkillSystem.ActivateSkill(c, new() { SkillType = skill, BuildupTimeOverride = 0 });
        for (var i = 0; i < 300 && c.IsExecutingSkill(); i++) TestRoom.Steps(1);
    }

    /// <summary>How far the caster goes, what it deals in parts of the skill's damage, and the moments that the picture hears of.</summary>
    [Theory]
    [InlineData(SkillType.Leap, PerkType.NONE, 5, 1, "12")]
    [InlineData(SkillType.Leap, PerkType.SkillUpgradeLeapHopscotch, 4, 1.83, "121212")]
    [InlineData(SkillType.Leap, PerkType.SkillUpgradeLeapButtLanding, 0, 1.45, "12")]
    [InlineData(SkillType.Leap, PerkType.SkillUpgradeLeapRoll, 9.5, 1, "123")]
    [InlineData(SkillType.Leap, PerkType.SkillUpgradeLeapClone, 5, 1, "12")]
    [InlineData(SkillType.LeapBackflipBombs, PerkType.NONE, -5, 5, "1")]
    [InlineData(SkillType.LeapBackflipSummoner, PerkType.NONE, -6.5, 0, "1")]
    [InlineData(SkillType.Blink, PerkType.NONE, 5, 0, "")]
    [InlineData(SkillType.BlinkVanish, PerkType.NONE, 6, 0, "12")]
    [InlineData(SkillType.Roll, PerkType.NONE, -3.5, 0, "")]
    [InlineData(SkillType.RollStab, PerkType.NONE, 3.5, 1, "")]
    [InlineData(SkillType.BossBackLeap, PerkType.NONE, -6, 0, "")]
    [InlineData(SkillType.Shift, PerkType.NONE, -4, 1, "12")]
    [InlineData(SkillType.Flashfire, PerkType.NONE, 6.5, 2, "")]
    [InlineData(SkillType.Tackle, PerkType.NONE, 2.5, 1, "0")]
    [InlineData(SkillType.Trident, PerkType.NONE, 9, 1, "0")]
    [InlineData(SkillType.ZombieDash, PerkType.NONE, 0.5, 1, "0")]
    [InlineData(SkillType.Torchform, PerkType.NONE, 3, 0, "")]
    public void Each_skill_brings_its_caster_where_it_should_and_frees_everybody(SkillType skill, PerkType upgrade, float distance, double damage, string phases)
    {
        if (upgrade != PerkType.NONE) m_hero.DynamicPerks.Instances.Add(new(upgrade, 2, 0));
        m_hero.TargetCharacter = m_zombie;
        Cast(m_hero, skill);
        var z = m_hero.Position.Z;
        TestRoom.Steps(100);
        Assert.Equal((damage, phases), (Math.Round(m_damage / m_hero.GetSkillDamage(skill), 2), m_phases));
        Assert.Equal(distance, z, 0.5f);
        Assert.Equal((false, false, Layers.HERO_CHARACTERS), (m_hero.IsExecutingSkill(), m_hero.ExternallyControlled, m_hero.PhysicsBody.Object.Layer));
        Assert.Equal((false, Layers.CHARACTERS), (m_zombie.ExternallyControlled, m_zombie.PhysicsBody.Object.Layer));
    }
}
