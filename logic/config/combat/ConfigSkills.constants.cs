/*
 * Groups fixed numbers by skill, in two forms. Static classes hold constants, which the compiler
 * copies into the code that uses them, so dependent assemblies must be rebuilt after a change. The
 * other classes hold readonly instance fields, reached through their shared Data object and read
 * at run time.
 */
namespace App;

/// <summary>Numbers of passive and boss skills that have no record of their own for each caster.</summary>
partial class ConfigSkills
{
    public static class Frenzy { public const float Duration = 3; public const int AttackSpeedMultiplier = 200; }
    public static class Heal { public const float LifeGainPct = 0.1f; }
    public static class Explosion { public const float PushForce = 30; public const float Radius = 4; }

    public static class Vanish
    {
        public const float BlastPushForce = 25;
        /// <summary>
        /// Values named Pct do not share one scale: some are floats such as this 0.75, others whole
        /// numbers such as 65 in BossDefender. Check how a value is used before copying it to
        /// another skill.
        /// </summary>
        public const float BlastDamagePct = 0.75f;
        public const float BlastRadius = 3.5f;
        public const float Duration = 5;
    }

    public static class Cluster
    {
        public const float SpinDuration = 0.35f;
        public const int NumProjectiles = 8;
        public const float ThrowArc = 45;
        public const float VerticalLift = 1.4f;
        public const float ProjectileRadius = 1;
        /// <summary>
        /// The lower end of a range that ProjectileSpeedMax closes; keep it at or below that value.
        /// </summary>
        public const float ProjectileSpeedMin = 10;
        public const float ProjectileSpeedMax = 20;
        public const float ProjectileGravityFactor = 18;
        public const float ProjectileDamagePct = 2.5f;
        public const float ProjectileDamageRadius = 1.5f;
        public const float CameraShakeIntensity = 0.08f;
        public const float CameraShakeDecay = 0.01f;
        public const float WaitAfterSpin = 0;
    }

    public class Midas
    {
        /// <summary>
        /// The fields belong to the instance, so callers go through Data and not through the class
        /// name.
        /// </summary>
        public static readonly Midas Data = new();
        public readonly float Duration = 5;
    }

    public class Shield
    {
        public static readonly Shield Data = new();
        public readonly float Duration = 8;
        public readonly int DamageReductionBonusPct = 100;
    }

    public class BossDefender
    {
        public static readonly BossDefender Data = new();
        public readonly float Duration = 2;
        public readonly int DamageReductionBonusPct = 65;
    }

    public class BossSlam
    {
        public static readonly BossSlam Data = new();
        public readonly float DamagePct = 2;
        public readonly float MovementForce = 35;
        public readonly float DragPerSecond = 5;
        public readonly float LeapDuration = 0.25f;
        public readonly float LeapTargetHeight = 1.4f;
        public readonly float PostLeapWaitTime = 0;
    }
}
