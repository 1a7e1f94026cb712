/*
 * Pulls enemies and toys to the caster, waits, then damages both and stuns the enemies. PreExecute
 * stores a point ahead of the caster as the target, and ExecuteRoutine turns to it and searches
 * around PullCenter. The same two collections serve the pull and the blows; the room isn't asked
 * again after the wait.
 */
using System.Collections;
using static GameLogic.Casting;
using static GameLogic.Striking;

namespace GameLogic;

/// <summary>Draws in all who stand before the caster, then hurts and stuns them.</summary>
[Skill(SkillType.Taunt)]
public static class TauntSkill
{
    const float StunDuration = 2;

    static ConfigSkills.Taunt ConfigOf(Character c) => Config<ConfigSkills.Taunt>(SkillType.Taunt, c);
    static Vector3 PullCenter(Character c) => c.Position + c.PhysicsBody.Tm.Forward * ConfigOf(c).PullTargetDistance;

    public static void PreExecute(Character c, SkillExecutionParameters ep) => ep.TargetWorldPos = PullCenter(c);

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = ConfigOf(c);
        FaceOrStand(c, ep.TargetWorldPos);
        var enemies = CurrentRoom.GetEnemyCharactersWithinRadius(PullCenter(c), config.PullRadius, lineOfSight: false, c);
        var toys = CurrentRoom.GetToysWithinRadius(PullCenter(c), config.PullRadius);
        // Two pulls add up to one that lasts longer.
        for (var pull = 0; pull < 2; pull++)
            foreach (var enemy in enemies) Push(c, enemy, -config.PullForce);
        foreach (var toy in toys)
        {
            // The negative force turns the direction from caster to toy around: with a force of 5,
            // a toy to the east gets a speed of 5 to the west.
            var velocity = -config.PullForce * GroundDirection(c.Position, toy.Tm.Position);
            Binder.CommandProcessor.ExecuteToySpecific(toy, new CmdPushToy(toy, velocity, CmdPushToy.InteractionMode.Pull, explosion: false));
        }
        yield return TimeUtil.WaitForFixedSeconds(config.PullDuration);

        // Worked out after the wait, so the damage follows the caster's stats at the blow, not at
        // the start of the pull.
        var (damage, source) = (SkillDamage(c, SkillType.Taunt), new DamageSource { SkillType = SkillType.Taunt, ElementType = ConfigSkills.GetDefaultSharedData(SkillType.Taunt).Element });
        foreach (var enemy in enemies)
        {
            Hit(c, enemy, damage, source);
            Affliction.Start(CharacterConditionType.Stun, enemy, c, StunDuration);
        }
        foreach (var toy in toys) Hit(c, toy, damage, source);
    }
}
