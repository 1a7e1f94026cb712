/*
 * Builds the three variants of the whirlwind on the shared Whirl routine. VacuumWhirl and
 * ScatterWhirl hand it an action for every step, one to draw things in and one to throw bombs on a
 * timer. TyphoonWhirl gives no such action: it waits for Whirl to finish and then throws a single
 * projectile.
 */
using System.Collections;
using Engine;
using static GameLogic.Casting;
using static GameLogic.Striking;

namespace GameLogic;

partial class WhirlwindSkill
{
    /// <summary>
    /// The first two are shares of the whirl's duration: in a whirl of 2 seconds the pull stops
    /// after 1.5 seconds, and the bombs are spread over 1.6.
    /// </summary>
    const float ShareOfPulling = 0.75f, ShareOfThrowing = 0.8f, TyphoonLifetime = 10, BombLifetime = 5;
    static readonly MinMax s_bombSpeed = new(3, 8);

    /// <summary>Draws in enemies and toys from afar for most of the time.</summary>
    public static IEnumerator VacuumWhirl(Character c, SkillExecutionParameters ep)
    {
        var (config, whirl) = (GetConfig(c), GetWhirlProperties(c));
        var knockback = c.Has(PerkType.SkillUpgradeWhirlwindShield) ? config.ShieldKnockbackForce : config.KnockbackForce;
        return Whirl(c, ep, whirl, knockback, elapsed =>
        {
            if (elapsed < whirl.Duration * ShareOfPulling) DrawIn(c, config);
        });
    }

    /// <summary>
    /// Runs in every step of the pull and searches anew each time, so whoever comes into the vacuum
    /// radius is caught too. The lists are borrowed and must not be used after they go back to the
    /// pool.
    /// </summary>
    static void DrawIn(Character c, ConfigSkills.Whirlwind config)
    {
        var (toys, enemies) = (ListPool<Toy>.Get(), ListPool<Character>.Get());
        CurrentRoom.GetToysWithinRadius(c.Position, config.VacuumRadius, toys);
        CurrentRoom.GetEnemyCharactersWithinRadius(c.Position, config.VacuumRadius, lineOfSight: false, c, enemies);
        foreach (var toy in toys) PushToy(c, toy, config.VacuumWhirlContinuousKnockbackForce);
        foreach (var enemy in enemies) Push(c, enemy, config.VacuumWhirlContinuousKnockbackForce);
        ListPool<Toy>.Return(toys);
        ListPool<Character>.Return(enemies);
    }

    /// <summary>Lets a slow typhoon go at the end.</summary>
    public static IEnumerator TyphoonWhirl(Character c, SkillExecutionParameters ep)
    {
        var config = GetConfig(c);
        // The whole whirl runs first, including the slowing down at its end. Position and facing
        // are read only afterwards, so the typhoon starts where the caster came to rest and goes
        // where it then looks.
        yield return Whirl(c, ep, GetWhirlProperties(c), knockbackForce: 0);
        // Also scales the damage of a contact: with 100 skill damage, 0.5 per second and an
        // interval of 0.25, each contact deals 12.5, and four of them make the 50 of one second.
        var interval = config.TyphoonWhirlProjectileContactStepIntervalSeconds;
        Projectile.Throw(c, new ProjectilePath.Vector { SpawnWorlPt = c.Position, Direction = PhysicsUtil.Direction(Vector3.Zero, c.Facing) }, new()
        {
            Type = ProjectileType.Typhoon,
            ProjectileRadius = config.TyphoonWhirlRadius,
            ContactStepInterval = interval,
            Speed = config.TyphoonWhirlProjectileSpeed,
            Damage = c.GetSkillDamage(SkillType.Whirlwind) * config.TyphoonWhirlProjectileDamagePctPerSecond * interval,
            MaxLifetime = TyphoonLifetime,
            FromSkill = SkillType.Whirlwind,
            ContinuousKnockbackForce = config.TyphoonWhirlProjectileContinuousKnockbackForce,
        });
    }

    /// <summary>Throws bombs, one after another, in a fan.</summary>
    public static IEnumerator ScatterWhirl(Character c, SkillExecutionParameters ep)
    {
        // The facing must be kept now, because the spin turns the caster in every step. The fan
        // opens around the direction held before the whirl began.
        var (config, whirl, ahead) = (GetConfig(c), GetWhirlProperties(c), c.Facing);
        // For 4 bombs in 2 seconds this is 0.4 seconds, so the last one flies at about 1.6 and
        // lands its blast nearer to the end of the spin.
        var timer = new ManualTimer(whirl.Duration / config.ScatterWhirlProjectileNum * ShareOfThrowing);
        var thrown = 0;
        return Whirl(c, ep, whirl, knockbackForce: 0, _ =>
        {
            timer.Tick(Time.FixedStep);
            if (!timer.Idle || thrown >= config.ScatterWhirlProjectileNum) return;

            // The index goes in before it is raised, so the fan counts from 0.
            ThrowBomb(c, config, Shooting.Fan(ahead, config.ScatterWhirlProjectileArc, config.ScatterWhirlProjectileNum, thrown++));
            timer.Reset();
        });
    }

    /// <summary>
    /// The added upward part and the gravity make the bomb fly in an arc. The speed is drawn anew
    /// for each bomb, so they come down at different distances.
    /// </summary>
    static void ThrowBomb(Character c, ConfigSkills.Whirlwind config, Vector3 direction) => Projectile.Throw(c, new ProjectilePath.Vector
    {
        SpawnWorlPt = (c.Position + direction * 0.5f) with { Y = 1.5f }, Direction = direction + Vector3.UnitY * 1.4f, GravityFactor = 3,
    }, new()
    {
        Type = ProjectileType.BombRotating,
        ProjectileRadius = 0.5f,
        AreaEffectRadius = config.ScatterWhirlProjectileBlastRadius,
        Speed = s_bombSpeed.GetRandom(Rand),
        Damage = c.GetSkillDamage(SkillType.Whirlwind) * config.ScatterWhirlProjectileDamagePct,
        MaxLifetime = BombLifetime,
        DestroyAfterContact = true,
        ContactsWithGround = true,
        FromSkill = SkillType.Whirlwind,
        KnockbackForceOnHit = config.ScatterWhirlProjectileKnockbackForce,
    });
}
