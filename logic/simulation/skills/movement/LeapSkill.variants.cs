/*
 * Builds the forms of the leap from a few shared pieces. BasicLeap, HopscotchLeap and LeapRoll go
 * through LeapAndBlast, a flight followed by a blast, at full size or as a share of it.
 * BackflipLeap flies without a blast and throws bombs on the way, while StompLeap blasts without
 * flying. Each reads its numbers from GetConfig, and those that aim do so through GetDirection.
 */
using System.Collections;
using static GameLogic.Casting;
using static GameLogic.Moving;
using static GameLogic.Shooting;

namespace GameLogic;

// What upgrades make of the leap.
partial class LeapSkill
{
    const float BombsAfterSeconds = 0.1f, BombLift = 1.4f, BombSpawnHeight = 2.5f, BombSpawnDistance = 0.5f;

    static IEnumerator BasicLeap(Character c, SkillExecutionParameters ep)
    {
        PassThroughOthers(c);
        // Summoned before the flight, so the clone appears at the place of take-off.
        if (c.Has(PerkType.SkillUpgradeLeapClone))
            CloneSkill.Summon(c, c.Position, 1, c, CloneSkill.GetConfig(c).NumberOfClones + GetConfig(c).CloneLeapNumCloneInstancesAllowed);
        return LeapAndBlast(c, ep, GetDirection(c, ep));
    }

    /// <param name="share">Of a full leap: its length, force and damage.</param>
    static IEnumerator LeapAndBlast(Character c, SkillExecutionParameters ep, Vector3 direction, float share = 1)
    {
        var config = GetConfig(c);
        // The take-off speed isn't scaled, but the duration is, and with it the drag: half a share
        // doubles the drag and so halves the distance.
        yield return LeapRoutine(c, ep, SkillType.Leap, (int)Phase.BeginLeap, new(
            config.LeapDuration * share, direction, config.MovementForce, direction, config.FlightKnockbackForce.GetRandom(Rand) * share, config.FlightKnockbackRadius * share));
        // Runs when the flight has ended, so it is centred on the landing place.
        yield return Blast(c, CalculateBlastBaseDamage(c) * share, config.BlastKnockbackForce.GetRandom(Rand) * share, config.BlastRadius * share, stuns: false, ep);
    }

    /// <summary>Several hops, each greater than the one before.</summary>
    static IEnumerator HopscotchLeap(Character c, SkillExecutionParameters ep)
    {
        var hops = GetConfig(c).HopscotchLeapNumHops;
        for (var hop = 0; hop < hops; hop++)
        {
            // Set before the flight starts, because LeapRoutine passes ep on with its signal.
            ep.SubPhase = hop;
            // Three hops get shares of 1/3, 1/2 and 1, so the last is a full leap. The direction
            // is worked out anew each time from where the caster has landed.
            yield return LeapAndBlast(c, ep, GetDirection(c, ep), 1f / (hops - hop));
        }
    }

    /// <summary>Away from the enemy, over a fan of bombs.</summary>
    static IEnumerator BackflipLeap(Character c, SkillExecutionParameters ep)
    {
        var config = GetConfig(c);
        PassThroughOthers(c);
        var ahead = GetDirection(c, ep);
        // Flies backwards but keeps looking at the enemy; ThrowBombs relies on that, as it aims
        // along the body's forward.
        var flight = LeapRoutine(c, ep, SkillType.Leap, (int)Phase.BeginLeap, new(
            config.BackflipLeapDuration, -ahead, config.BackflipLeapMovementForce, ahead, config.FlightKnockbackForce.GetRandom(Rand), config.FlightKnockbackRadius));
        // The bombs leave 0.1 seconds into the flight; if it ends sooner, none are thrown.
        yield return ActOnTheWay(flight, BombsAfterSeconds, () => ThrowBombs(c, config));
        yield return Pause(c, config.BackflipLeapLandingPauseDuration);
    }

    static void ThrowBombs(Character c, ConfigSkills.Leap config)
    {
        for (var i = 0; i < config.BackflipLeapProjectileNum; i++)
        {
            var direction = Fan(c.PhysicsBody.Tm.Forward, config.BackflipLeapProjectileArc, config.BackflipLeapProjectileNum, i);
            // The path rises 1.4 for each unit ahead before gravity bends it down. The height of
            // 2.5 is absolute, whatever the caster's own height.
            Projectile.Throw(c, new ProjectilePath.Vector
            {
                Direction = direction + Vector3.UnitY * BombLift, SpawnWorlPt = (c.Position + direction * BombSpawnDistance) with { Y = BombSpawnHeight }, GravityFactor = 3,
            }, new()
            {
                Type = ProjectileType.BombRotating,
                ProjectileRadius = 0.5f,
                AreaEffectRadius = config.BackflipLeapProjectileBlastRadius,
                Speed = Rand.Range(2.5f, 5f),
                Damage = c.GetSkillDamage(SkillType.LeapBackflipBombs),
                MaxLifetime = 5,
                DestroyAfterContact = true,
                ContactsWithGround = true,
                FromSkill = SkillType.LeapBackflipBombs,
                StartSizeMultiplier = 1,
                KnockbackForceOnHit = config.BackflipLeapProjectileKnockbackForce.GetRandom(Rand),
            });
        }
    }

    /// <summary>Up and down on the spot.</summary>
    static IEnumerator StompLeap(Character c, SkillExecutionParameters ep)
    {
        var config = GetConfig(c);
        PassThroughOthers(c);
        // There is no LeapRoutine here to announce the start, so it is done by hand.
        TellMidpoint(c, SkillType.Leap, ep, (int)Phase.BeginLeap);
        yield return Pause(c, config.StompLeapDuration);
        yield return Blast(
            c, CalculateBlastBaseDamage(c) * config.StompLeapDamagePct, config.StompLeapBlastKnockbackForce.GetRandom(Rand), config.BlastRadius, config.StompLeapStuns, ep);
        yield return Pause(c, config.StompLeapLandingPauseDuration);
    }

    static IEnumerator LeapRoll(Character c, SkillExecutionParameters ep)
    {
        var config = GetConfig(c);
        PassThroughOthers(c);
        // Kept for the roll as well. Asked again after landing, GetDirection could turn towards
        // another enemy, or back to a target point already passed.
        var direction = GetDirection(c, ep);
        yield return LeapAndBlast(c, ep, direction);
        TellMidpoint(c, SkillType.Leap, ep, (int)Phase.Roll);
        // A second dash with its own force and drag; it neither pushes nor strikes.
        yield return Dash(c, direction * config.RollMovementForce, config.RollDragPerSecond, end: SlowdownEnd);
    }
}
