using System.Collections;
using Engine;
using static GameLogic.Casting;

namespace GameLogic;

/// <summary>What skills that move their caster have in common.</summary>
static class Moving
{
    /// <summary>Through all who stand in the way. The end of the cast gives the body back.</summary>
    public static void PassThroughOthers(Character c) => c.PhysicsBody.Object.Layer = Layers.IGNORE_CHARACTERS;

    /// <summary>Towards the most dangerous enemy in sight, or ahead.</summary>
    public static Vector3 TowardsThreat(Character c, float withinRadius) =>
        CurrentRoom.GetEnemyCharacterWithHighestThreat(c, lineOfSight: true, withinRadius: withinRadius) is { } enemy ? GroundDirection(c.Position, enemy.Position) : c.Facing;

    public static Vector3 TowardsTarget(Character c) => c.TargetCharacter is { } target ? PhysicsUtil.DirectionTo(c, target) : c.Facing;

    /// <summary>Strikes each toy that it touches once, and pushes it aside.</summary>
    public static void RunOverToys(Character c, float radius, float force, double damage, DamageSource source, HashSet<Toy> struck)
    {
        var toys = ListPool<Toy>.Get();
        foreach (var toy in CurrentRoom.GetToysWithinRadius(c.Position, radius, toys))
        {
            if (!struck.Add(toy)) continue;
            Hit(c, toy, damage, source);
            AttackUtils.TryPush(toy, c.Position, force);
        }
        ListPool<Toy>.Return(toys);
    }

    /// <summary>Stands still for a while, looking where the body looks.</summary>
    public static IEnumerator Pause(Character c, float seconds)
    {
        CmdSetCharacterVelocityAndFacing.ExecuteStatic(c, Vector3.Zero, c.PhysicsBody.Tm.Forward);
        yield return TimeUtil.WaitForFixedSeconds(seconds);
    }

    /// <summary>Goes on with a motion, and does something once on the way if that lasts long enough.</summary>
    public static IEnumerator ActOnTheWay(IEnumerator motion, float afterSeconds, Action act)
    {
        for (var elapsed = 0f; motion.MoveNext();)
        {
            var isBefore = elapsed < afterSeconds;
            elapsed += Time.FixedStep;
            if (isBefore && elapsed >= afterSeconds) act();
            yield return motion.Current;
        }
    }
}
