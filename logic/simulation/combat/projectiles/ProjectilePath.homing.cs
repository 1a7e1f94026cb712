/*
 * Steers projectiles that chase a target. Start launches once from SpawnWorlPt; after that each
 * Update turns the velocity anew towards the target or, once that is gone, towards
 * DisengagedTargetWorldPos, and reports through destroy when the flight is over. Subclasses supply
 * Target and the rules for letting go: Tracked holds one transform, TrackedMultiple a list whose
 * head is chased. Both store the last position in the shared DisengagedTargetWorldPos, without
 * which a lost target ends the flight at the next Update.
 */
using Engine;

namespace GameLogic;

partial class ProjectilePath
{
    /// <summary>Flies after its target, and to where that was last when it is gone.</summary>
    public abstract class Homing : IProjectilePath
    {
        /// <summary>The height in which it flies.</summary>
        public const float FIXED_TARGET_Y = 0.75f;
        const float ArrivalDistance = 0.75f;

        public Vector3 SpawnWorlPt { get; set; }
        /// <summary>
        /// Vector3.Zero stands for "no point known". The subclasses store points with Y at 0.75, so
        /// even a target lost at the world's origin is not mistaken for none.
        /// </summary>
        public Vector3 DisengagedTargetWorldPos { get; set; }

        public abstract Type Type { get; }
        protected abstract Transform Target { get; }

        public void Start(Projectile projectile)
        {
            if (Target is not { } target) return;

            var direction = PhysicsUtil.Direction(SpawnWorlPt, target.Position).ToXzVector3();
            projectile.Launch(SpawnWorlPt, direction * projectile.Properties.Speed);
        }

        public void Update(Projectile projectile, float deltaTime, out bool destroy)
        {
            var position = projectile.Transform.Position;
            var isGone = !Target.Exists();
            // A living target never ends the flight here. A lost one ends it at once without a
            // stored point, else within 0.75 of that point, height left out.
            destroy = isGone && (DisengagedTargetWorldPos == Vector3.Zero || position.XzDistanceTo(DisengagedTargetWorldPos) <= ArrivalDistance);
            if (destroy) return;

            var aim = isGone ? DisengagedTargetWorldPos : AtFlightHeight(Target.Position);
            projectile.FlyAlong(PhysicsUtil.Direction(position, aim) * projectile.Properties.Speed);
        }

        /// <summary>Also when it has let go: then it can strike nobody.</summary>
        public bool TryGetExclusiveTargetTm(out Transform targetTm)
        {
            targetTm = Target;
            return true;
        }

        public abstract void TryDisengage(Transform targetTm, Vector3 targetWorldPos);
        public virtual void OnProjectileCollided(Vector3 worldPos) { }

        protected static Vector3 AtFlightHeight(Vector3 point) => point with { Y = FIXED_TARGET_Y };
    }

    public sealed class Tracked : Homing
    {
        public Transform TargetTm { get; set; }

        public override Type Type => Type.Tracked;
        protected override Transform Target => TargetTm;

        public override void TryDisengage(Transform targetTm, Vector3 targetWorldPos)
        {
            if (targetTm != TargetTm) return;

            TargetTm = null;
            DisengagedTargetWorldPos = AtFlightHeight(targetWorldPos);
        }
    }

    /// <summary>From one target on to the next.</summary>
    public sealed class TrackedMultiple : Homing
    {
        /// <summary>The first is the current one.</summary>
        public List<Transform> TargetTms { get; init; } = [];

        /// <summary>For the eye only.</summary>
        public bool UseEasedPath { get; set; }

        public override Type Type => Type.TrackedMultiple;
        public Transform CurrentTargetTm => TargetTms.Count > 0 ? TargetTms[0] : null;
        protected override Transform Target => CurrentTargetTm;

        public bool HasTarget(Transform targetTm) => TargetTms.Contains(targetTm);

        public override void OnProjectileCollided(Vector3 worldPos)
        {
            if (TargetTms.Count == 0) return;

            // With targets [A, B], a hit on A makes B current; a hit on B empties the list, and
            // Update then heads for this point and ends there.
            DisengagedTargetWorldPos = AtFlightHeight(worldPos);
            TargetTms.RemoveAt(0);
        }

        public override void TryDisengage(Transform targetTm, Vector3 targetWorldPos)
        {
            // Compared before the loop, because removing the head makes the next target current.
            // Losing a target further down leaves the stored point alone.
            if (CurrentTargetTm == targetTm) DisengagedTargetWorldPos = AtFlightHeight(targetWorldPos);
            // Runs backwards so that RemoveAt shifts only entries already checked. Duplicates go
            // too: [A, B, A] without A becomes [B].
            for (var i = TargetTms.Count - 1; i >= 0; i--)
                if (TargetTms[i] == targetTm) TargetTms.RemoveAt(i);
        }
    }
}
