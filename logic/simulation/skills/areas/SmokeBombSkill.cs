/*
 * Chokes everyone in the radius first, then carries the caster away. Choke deals the damage, then
 * stuns and poisons those who survive it. LeapSkill.LeapRoutine does the moving; when it has
 * ended, the routine stops the caster and holds him for the landing pause.
 */
using System.Collections;
using static GameLogic.Casting;

namespace GameLogic;

/// <summary>Smoke that chokes all around, most of all who is marked; the caster leaps out of it backwards.</summary>
[Skill(SkillType.SmokeBomb)]
public static class SmokeBombSkill
{
    const float PoisonDuration = 5;

    public static ConfigSkills.SmokeBomb GetConfig(Character c) => ConfigSkills.Instance.SmokeBombDefault;

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = GetConfig(c);
        // Fixed before the smoke hurts anyone, so the leap keeps its line whatever becomes of the
        // target.
        var ahead = c.TargetCharacter is { } target ? PhysicsUtil.DirectionTo(c, target) : c.Facing;
        c.PhysicsBody.Object.Layer = Layers.IGNORE_CHARACTERS;
        foreach (var enemy in CurrentRoom.GetEnemyCharactersWithinRadius(c.Position, config.Radius, lineOfSight: false, c)) Choke(c, enemy, ep, config);

        // Moves against ahead while the face stays turned towards it, hence backwards.
        yield return LeapSkill.LeapRoutine(c, ep, SkillType.SmokeBomb, 1, new(
            config.LeapDuration, Direction: -ahead, config.MovementForce, Facing: ahead, config.KnockbackForce, config.KnockbackRadius));
        CmdSetCharacterVelocityAndFacing.ExecuteStatic(c, Vector3.Zero, c.PhysicsBody.Tm.Forward);
        yield return TimeUtil.WaitForFixedSeconds(config.BackflipLeapLandingPauseDuration);
    }

    static void Choke(Character c, Character enemy, SkillExecutionParameters ep, ConfigSkills.SmokeBomb config)
    {
        var damage = SkillDamage(c, SkillType.SmokeBomb);
        // With a factor of 1.5 a damage of 10 becomes 15 for the marked; the floor of 1 is applied
        // here for them alone.
        Hit(c, enemy, enemy.Marked.IsActive ? Math.Max(damage * config.MarkedDamageFactor, 1) : damage, SourceOf(c, SkillType.SmokeBomb), ep);
        if (enemy.IsDead) return;

        Affliction.Start(CharacterConditionType.Stun, enemy, c);
        // Marks the victim for what feeds on poison, but does not eat at it.
        if (!enemy.Poisoned.IsActive)
            Binder.BuffSystem.StartBuff(enemy, new() { AfflictsCondition = CharacterConditionType.Poisoned, DurationSeconds = PoisonDuration, SourceCharacter = c });
    }
}
