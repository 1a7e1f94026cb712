/*
 * Sends a character rolling along the ground, either to get away or to stab. In both skills
 * PreExecute settles direction and force and leaves them in the execution parameters, and
 * ExecuteRoutine hands their product to Dash, so PreExecute has to run first. The plain roll goes
 * on until it slows down; the stabbing one strikes from within Dash's callback and may end early.
 * Both then turn the caster to its target or let it stand.
 */
using System.Collections;
using static GameLogic.Casting;
using static GameLogic.Moving;

namespace GameLogic;

/// <summary>Rolls out of danger, or at the next enemy.</summary>
[Skill(SkillType.Roll, Rank = 6)]
public static class RollSkill
{
    const float TooClose = 6, FlightDistance = 2;

    public static ConfigSkills.Roll GetConfig(Character c) =>
        c.IsPet ? ConfigSkills.Instance.RollCompanion : c.IsChampion ? ConfigSkills.Instance.RollBoss : ConfigSkills.Instance.RollDefault;

    /// <summary>
    /// A champion in range asks for a chance of 100, others for 33.
    /// </summary>
    public static bool IsWanted(DefaultChaseState chase) => chase.IsInRange && chase.ProcSkillExecution(SkillType.Roll, chase.Character.IsChampion ? 100 : 33);

    public static void PreExecute(Character c, SkillExecutionParameters ep)
    {
        // In order: a given point, then flight from danger, then the closest enemy, then straight
        // ahead. A given point wins even when the caster is in danger.
        ep.MovementDir = ep.TargetWorldPos is { } point ? PhysicsUtil.DirectionTo(c, point).ToXzVector3()
            : IsInDanger(c) ? AwayFromDanger(c)
            : CurrentRoom.GetClosestEnemyCharacter(c, lineOfSight: false) is { } enemy ? GroundDirection(c.Position, enemy.Position)
            : c.Facing;
        ep.MovementForce = GetConfig(c).MovementForce.GetRandom(Rand);
    }

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        PassThroughOthers(c);
        yield return Dash(c, ep.MovementDir * ep.MovementForce, GetConfig(c).DragPerSecond, end: SlowdownEnd);
        Striking.FaceTargetOrStand(c);
    }

    /// <summary>
    /// Either is enough: a target closer than 6, or a danger zone underfoot, which counts even
    /// without a target.
    /// </summary>
    static bool IsInDanger(Character c) =>
        c.TargetCharacter != null && PhysicsUtil.DistBetween(c, c.TargetCharacter) < TooClose || CurrentRoom.IsPointInDangerZone(c.Position, ConfigGameplay.MONSTER_TEAM);

    static Vector3 AwayFromDanger(Character c)
    {
        var away = c.TargetCharacter is { } target ? GroundDirection(target.Position, c.Position) : -c.PhysicsBody.Tm.Forward;
        // Heads for the nearest free spot 2 away rather than straight back, so something in the
        // way bends the roll instead of stopping it.
        return GroundDirection(c.Position, CurrentRoom.CalculateNearestEmptySpot(c.Position + away * FlightDistance, emptySpotRadius: c.GetRadius()));
    }
}

/// <summary>Stabs and marks all whom it rolls through. Who is marked already feels another blow.</summary>
[Skill(SkillType.RollStab)]
public static class RollStabSkill
{
    static ConfigSkills.RollStab Config => ConfigSkills.Instance.RollStabDefault;

    public static void PreExecute(Character c, SkillExecutionParameters ep)
    {
        // The farthest, so that the roll passes through those standing between.
        var victim = CurrentRoom.GetFarthestEnemyCharacterWithinRadius(c.Position, Config.Range, lineOfSight: false, c);
        // IsPastTarget later reads this target. When nobody is found, an earlier target is kept.
        if (victim != null) Aim(c, victim);
        (ep.MovementDir, ep.MovementForce) = (victim != null ? GroundDirection(c.Position, victim.Position) : c.Facing, Config.MovementForce);
    }

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        // Damage is worked out once, so each enemy's blow starts from the same amount.
        var (damage, source) = (SkillDamage(c, SkillType.RollStab), SourceOf(c, SkillType.RollStab));
        var (stabbed, near) = (new HashSet<Character>(), new List<Character>(8));
        PassThroughOthers(c);
        yield return Dash(c, ep.MovementDir * ep.MovementForce, Config.DragPerSecond, (_, _) =>
        {
            near.Clear();
            foreach (var enemy in CurrentRoom.GetEnemyCharactersWithinRadius(c.Position, Config.HitRadius, lineOfSight: false, c, near))
                if (stabbed.Add(enemy)) Stab(c, enemy, damage, source, ep);
            // True ends the dash, so it doesn't run far beyond its target.
            return IsPastTarget(c, ep.MovementDir);
        }, end: SlowdownEnd);
        Striking.FaceTargetOrStand(c);
    }

    static void Stab(Character c, Character enemy, double damage, DamageSource source, SkillExecutionParameters ep)
    {
        // The mark is tested before this stab sets it, so a first stab does plain damage and only
        // a later roll profits. The floor of 1 applies to marked enemies: 0.4 with a factor of 2
        // gives 0.8, raised to 1.
        Hit(c, enemy, enemy.Marked.IsActive ? Math.Max(damage * Config.MarkedDamageFactor, 1) : damage, source, ep);
        if (!enemy.IsDead) Affliction.Start(CharacterConditionType.Marked, enemy, c);
    }

    /// <summary>
    /// A negative product means the target now lies behind. It must also be half the attack range
    /// away, 1.5 for a range of 3, so that the roll doesn't stop right on top of it. Without a
    /// target the roll just runs out.
    /// </summary>
    static bool IsPastTarget(Character c, Vector3 direction) =>
        c.TargetCharacter is { } target && Vector3.Dot(direction, GroundDirection(c.Position, target.Position)) < 0
        && PhysicsUtil.DistBetween(c, target) >= c.GetAttackRange() / 2;
}
