/*
 * Swaps the caster for a decoy and lets it leap backwards, away from its target. ExecuteRoutine
 * first turns the caster, then sets the decoy and the vacuum on the spot, and only then hands over
 * to LeapSkill for the flight. Explode is a step of its own that the routine neither calls nor
 * waits for. It deals the damage, and reports kills through the execution parameters.
 */
using System.Collections;
using static GameLogic.Casting;
using static GameLogic.Moving;

namespace GameLogic;

/// <summary>Jumps away from its target and leaves a decoy there, which draws all in and then explodes.</summary>
[Skill(SkillType.Shift)]
public static class ShiftSkill
{
    /// <summary>
    /// The numbers are cast to int and passed on with the leap and the midpoint, so they tell the
    /// two moments of the skill apart.
    /// </summary>
    public enum Phase { None = 0, BeginLeap = 1, Explosion = 2 }

    static ConfigSkills.Shift Config => ConfigSkills.Instance.ShiftDefault;

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var ahead = TowardsTarget(c);
        CmdSetCharacterVelocityAndFacing.ExecuteStatic(c, Vector3.Zero, ahead);
        // Decoy and vacuum both read the caster's position, so they must come before the leap, or
        // they would appear where it has gone.
        LeaveDecoy(c);
        AreaEffect.Place(AreaEffectType.Vacuum, c, c.Position, new()
        {
            MaxLifetime = Config.VacuumDuration, DangerZoneRadius = Config.VacuumRadius,
            CustomProperties = new VacuumAreaEffect.CustomProperties { PullForce = Config.VacuumPullForce, Radius = Config.VacuumRadius },
        });
        // The movement goes against the look: with the target towards (0, 0, 1) the caster moves
        // towards (0, 0, -1) and ahead is still passed as it is.
        yield return LeapSkill.LeapRoutine(c, ep, SkillType.Shift, (int)Phase.BeginLeap, new(
            Config.LeapDuration, -ahead, Config.LeapMovementForce, ahead, Config.LeapFlightKnockbackForce.GetRandom(Rand), Config.LeapFlightKnockbackRadius));
    }

    static void LeaveDecoy(Character c)
    {
        var decoy = CmdSpawnCharacter.ExecuteStatic(new()
        {
            CharacterInstance = ShadowCloneSkill.GetCloneCharacter(c), SpawnWorldPos = c.Position, SpawnWorldRot = c.PhysicsBody.Tm.Rotation,
            CharacterType = CharacterType.Support, IsDecoy = true, Team = c.Team, LimitedLifetimeSeconds = Config.DecoyLifetime, OwningCharacter = c,
            FromSkill = SkillType.Shift, Source = Config,
        });
        decoy.ExternallyControlled = true;
        // Takes the body out of its usual layer, while attacks are still meant to find it.
        decoy.PhysicsBody.Object.Layer = Layers.INVISIBLE_BUT_ATTACKABLE;
    }

    /// <summary>The end of the decoy.</summary>
    public static void Explode(Character character, SkillExecutionParameters executionParameters)
    {
        // A point given by the caller wins; without one the blast is centred on the character
        // passed in.
        var center = executionParameters.TargetWorldPos ?? character.Position;
        var (damage, source) = (SkillDamage(character, SkillType.Shift), SourceOf(character, SkillType.Shift));
        // Borrowed from a pool, so it must go back after the loop and must not be kept or read
        // after that.
        var enemies = ListPool<Character>.Get();
        // Needs no line of sight, so walls do not shield anyone from the blast.
        CurrentRoom.GetEnemyCharactersWithinRadius(center, Config.ExplosionRadius, lineOfSight: false, character, enemies);
        foreach (var enemy in enemies)
        {
            Hit(character, enemy, damage, source);
            AttackUtils.TryPush(enemy, center, Config.ExplosionKnockbackForce, Dungeon);
            // Has to follow the hit, which may be what kills. The count is then complete when
            // TellMidpoint passes the parameters on.
            if (enemy.IsDead) executionParameters.KillCount++;
        }
        ListPool<Character>.Return(enemies);
        CmdDealDamageToToys.ExecuteStatic(character, center, Config.ExplosionRadius, damage, critted: false, source);
        CmdPushToys.ExecuteStatic(center, Config.ExplosionRadius, Config.ExplosionKnockbackForce, CmdPushToy.InteractionMode.Push);
        TellMidpoint(character, SkillType.Shift, executionParameters, (int)Phase.Explosion);
    }
}
