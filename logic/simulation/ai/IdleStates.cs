/*
 * Covers the time before a fight: waiting idle, and the moment after an enemy is seen. The states
 * only raise flags, MoveToControlPoint, EnemySpotted, ShouldExit and WaitingForVanguardAction, and
 * the mind that owns them decides when to leave. The idle flags and the timer are set afresh in
 * OnEnter, while the vanguard flag is not, which makes it last for life.
 */
namespace GameLogic;

/// <summary>Nothing to do: it waits for a target, near the place that it has to hold.</summary>
public class DefaultIdleState() : CharacterState(AiStateType.Idle)
{
    public bool MoveToControlPoint { get; private set; }
    public override bool AllowTargeting => true;

    public override void OnEnter() => MoveToControlPoint = false;

    public override void OnUpdate(float dt)
    {
        if (Character.IsStationary || Character.TargetCharacter != null || Character.TargetControlPoint is not { } point) return;

        var center = point.GetCenterWorldPt().ToXzVector3();
        // Within 1 of the centre it stays put; without this margin it would set out again after
        // each arrival.
        if (PhysicsUtil.DistBetween(Character, center) <= 1) return;
        CmdSetCharacterTarget.ExecuteStatic(Character, null, center);
        MoveToControlPoint = true;
    }
}

/// <summary>A monster sleeps until somebody comes near, or its friends have found somebody.</summary>
public class MonsterIdleState : DefaultIdleState
{
    /// <summary>
    /// Scratch list shared by all sleeping monsters. Each search clears it first and must be done
    /// with it before another begins.
    /// </summary>
    static readonly List<Character> s_near = new(64);

    public bool EnemySpotted { get; private set; }
    public override bool AllowTargeting => false;

    public override void OnEnter()
    {
        base.OnEnter();
        EnemySpotted = false;
    }

    /// <summary>
    /// Once true it stays true until the state is entered again, and the searches are then skipped.
    /// The base update is not called, so a sleeping monster is not sent to a control point.
    /// </summary>
    public override void OnUpdate(float dt) => EnemySpotted = EnemySpotted || Dungeon.Node.Kind.AreMonstersAlert || IsEnemyNear() || IsFriendFighting();

    bool IsEnemyNear()
    {
        s_near.Clear();
        return Room.GetEnemyCharactersWithinRadius(Character.Position, ConfigGameplay.AGGRO_RANGE_IDLE, lineOfSight: false, Character, s_near).Count > 0;
    }

    bool IsFriendFighting()
    {
        s_near.Clear();
        // A friend counts as fighting once it has a target, so an alarm can spread from one
        // monster to the next.
        foreach (var friend in Room.GetFriendlyCharactersWithinRadius(Character.Position, ConfigGameplay.AGGRO_RANGE_ALARMED, Character, s_near))
            if (friend.TargetCharacter != null) return true;
        return false;
    }
}

/// <summary>Slow-witted, it stares for a while.</summary>
public sealed class GooDumbIdleState : DefaultIdleState
{
    float m_exitTimer;

    public override bool AllowTargeting => false;
    public bool ShouldExit => m_exitTimer <= 0;

    public override void OnEnter()
    {
        // A new stare of 2 to 4 seconds at each entry. Targeting is off meanwhile, but the base
        // update can still send it to its control point.
        m_exitTimer = Binder.EngineRandom.Range(2f, 4f);
        base.OnEnter();
    }

    public override void OnUpdate(float dt)
    {
        m_exitTimer -= dt;
        base.OnUpdate(dt);
    }
}

/// <summary>Some open the fight with a skill of their own, once in their life.</summary>
public sealed class DefaultEnemySpottedState() : CharacterState(AiStateType.EnemySpotted)
{
    /// <summary>
    /// True only until the opening is settled. No OnEnter restores it, so later sightings pass
    /// straight on to the chase.
    /// </summary>
    public bool WaitingForVanguardAction { get; private set; } = true;
    public override bool AllowTargeting => true;

    public override void OnUpdate(float dt)
    {
        if (!WaitingForVanguardAction) return;

        // Without such a skill the wait ends at the first update.
        if (Character.GetFirstVanguardableSkillInstance() is { } vanguard)
        {
            if (Character.TargetCharacter == null || Character.IsExecutingSkill()) return;

            var skill = ConfigSkills.GetDefaultSharedData(vanguard.SkillType);
            // Keeps waiting, and rolls nothing, until the target is near enough.
            if (PhysicsUtil.DistBetween(Character, Character.TargetCharacter) > skill.VanguardTriggerProximityMeters) return;
            // Rolled once: a failed roll uses up the opening just as a cast does.
            if (MathUtil.Proc0100(skill.VanguardProcChance0100, Binder.EngineRandom)) Binder.SkillSystem.ActivateSkill(Character, new() { SkillType = vanguard.SkillType });
        }
        WaitingForVanguardAction = false;
    }
}
