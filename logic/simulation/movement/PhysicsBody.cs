using Engine;

namespace GameLogic;

/// <summary>
/// The half of a character that stands in the world. Each fixed step it goes where its steering wants, turning first; or
/// just as fast as whatever else controls it says.
/// </summary>
public sealed partial class PhysicsBody : Component
{
    const float OutOfBoundsCheckInterval = 0.5f, AttackTurnSpeed = 20, Standstill = 0.01f;

    /// <summary>What remains of its speed in each step in which nothing steers it.</summary>
    const float Coasting = 0.7f;
    static readonly Vector3 s_knee = new(0, 0.5f, 0);

    float m_nextOutOfBoundsCheck;
    Detour m_detour;

    public Transform Tm => Transform;

    /// <summary>Switched off for who is dead or not there.</summary>
    public Mover CharacterController { get; private set; }
    public Character AttachedCharacter { get; private set; }
    public PathAgent PathRequester { get; private set; }
    public PathPlanner PathPlanner { get; private set; }
    public SteeringBehaviours SteeringBehaviours { get; } = new();

    /// <summary>It came from outside the pool, and goes with its character.</summary>
    public bool SkipObjectPooling { get; set; }

    /// <summary>What its character decides and does is told in the log, line by line.</summary>
    public bool ShowDebugInfo { get; set; }

    /// <summary>Counts how often all pushes were stopped: each push knows under which number it began.</summary>
    public int PushGeneration { get; private set; }

    public void Initialize(Character attachedToCharacter)
    {
        (AttachedCharacter, m_detour) = (attachedToCharacter, default);
        SteeringBehaviours.Initialize(attachedToCharacter);
        PathPlanner.Initialize(this);
    }

    /// <summary>Ends the pushes that run or wait, before a skill takes over the body.</summary>
    public void StopPushes() => PushGeneration++;

    /// <summary>Callers ask for ShowDebugInfo first: a text costs time.</summary>
    public void Trace(string line) => Log.Info($"{Time.Frame} {Object.Name} {line}", Object);

    public bool IsRotatedEnoughForMovement() => IsRotated(ConfigGameplay.MOVEMENT_ROTATION_STEERING_THRESHOLD);
    public bool IsRotatedEnoughForAttack() => IsRotated(ConfigGameplay.ATTACK_ROTATION_STEERING_THRESHOLD);

    protected override void OnCreate()
    {
        CharacterController = Object.GetOrAdd<Mover>();
        PathRequester = Object.GetOrAdd<PathAgent>();
        PathPlanner = Object.GetOrAdd<PathPlanner>();
    }

    protected override void OnFixedStep()
    {
        if (Binder.GameState?.ActiveDungeon is not { ActiveRoom: { } room } dungeon || !CharacterController.Enabled || AttachedCharacter is not { } character) return;

        var dt = Time.FixedStep;
        character.AttackCooldownTimer = Math.Max(character.AttackCooldownTimer - dt, 0);
        character.SpecialAttackCooldownTimer = Math.Max(character.SpecialAttackCooldownTimer - dt, 0);
        if (Time.FixedNow >= m_nextOutOfBoundsCheck && !character.ExternallyControlled && dungeon.CurrentGameplayState == GameplayState.ACTION) ReturnIntoBounds(room);

        if (character.ExternallyControlled) Obey(character, dt);
        else Steer(character, room, dt);
        TryApplyGravityWellEffects(character, room, dt);
    }

    void ReturnIntoBounds(Room room)
    {
        m_nextOutOfBoundsCheck = Time.FixedNow + OutOfBoundsCheckInterval * Chance.Range(1f, 2f);
        if (PhysicsUtil.IsAboveGround(Tm.Position + s_knee) && !Physics.SphereOverlap(Tm.Position, 0.01f, Layers.ObstacleLayerMask)) return;
        Tm.Position = room.CalculateNearestEmptySpot(room.AdjustToNearestGridPoint(Tm.Position));
    }

    void Obey(Character character, float dt)
    {
        if (character.Facing.LengthSquared() >= 1e-10f) Tm.Forward = character.Facing;
        MoveOverGround(character.Velocity * dt);
    }

    void Steer(Character character, Room room, float dt)
    {
        // Whom the player steers has no wishes of his own, and does not tire between two frames.
        var isSteered = character.ManualJoystickControllingActive;
        var force = isSteered ? Vector3.Zero : SteeringBehaviours.CalculateSteeringForce();
        var velocity = character.Velocity + force;
        var (speed, most) = (velocity.Length(), character.GetMovementSpeed());
        if (speed > most) velocity *= most / speed;
        velocity.Y = 0;
        var isCoasting = !isSteered && force.LengthSquared() < 1e-4f;
        if (isCoasting) velocity *= Coasting;
        if (velocity.LengthSquared() < Standstill) velocity = Vector3.Zero;
        if (!isSteered)
        {
            // Who still turns is not held up, and who only coasts wants no way around.
            var around = m_detour.Around(Tm.Position, velocity, IsRotatedEnoughForMovement() ? dt : 0);
            if (!isCoasting) velocity = around;
        }

        var facing = velocity.LengthSquared() >= 1e-10f ? velocity : character.Facing;
        CmdSetCharacterVelocityAndFacing.ExecuteStatic(character, character.Velocity, facing);
        if (character.RotationSpeed is > 0 and var turnSpeed && character.Facing.LengthSquared() >= 1e-10f)
            Tm.Rotation = Quaternion.Lerp(Tm.Rotation, Rotations.Look(character.Facing), Math.Clamp(dt * (character.IsAttacking ? AttackTurnSpeed : turnSpeed), 0, 1));
        if (IsRotatedEnoughForMovement())
        {
            // Who waits goes on as soon as the others let him, for he tries again in each step.
            CmdSetCharacterVelocityAndFacing.ExecuteStatic(character, m_detour.Waits && !isSteered ? Vector3.Zero : velocity, character.Facing);
            CharacterController.Move(velocity * dt);
        }
        Tm.Position = Tm.Position with { Y = room.WorldGroundPosY };
    }

    /// <summary>A well of the other team draws in who is near, but not who stands in it.</summary>
    void TryApplyGravityWellEffects(Character character, Room room, float dt)
    {
        var team = ConfigGameplay.GetOpposingTeam(character.Team);
        if (character.IsDead || !room.GravityWellActive[team] || character.IsImmuneToPullEffects) return;

        var well = room.GravityWellWorldPos[team];
        if (!ConfigGameplay.GRAVITY_WELL_RADIUS.ValueWithinMinMaxRange(Vector3.Distance(Tm.Position, well))) return;
        MoveOverGround(PhysicsUtil.Direction(Vector3.Zero, (well - Tm.Position).ToXzVector3()) * ConfigGameplay.GRAVITY_WELL_PULL_FORCE * dt);
    }

    /// <summary>Not over an edge.</summary>
    void MoveOverGround(Vector3 step)
    {
        if (PhysicsUtil.IsAboveGround(Tm.Position + s_knee + step)) CharacterController.Move(step);
    }

    bool IsRotated(float threshold)
    {
        var facing = AttachedCharacter.Facing;
        return facing.LengthSquared() < 1e-10f || MathF.Abs(Quaternion.Dot(Rotations.Look(facing), Tm.Rotation)) >= threshold;
    }
}
