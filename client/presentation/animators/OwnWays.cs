/*
 * Gives their own animators to figures for which a table of clips is not enough. The snake and the
 * lancer still play clips from a repertoire, and override single steps to choose a state or to
 * show a tail, a furrow or dust. The bat and the clone have no repertoire: their base class finds
 * a state machine in the object on creation, feeds it the velocity in each frame and then lets the
 * subclass add its own numbers through Set. What happens in between reaches the machine as
 * triggers, from the event methods inherited from Performer.
 */
using static View.ClipAnimator.Action;
using static View.ClipAnimator.State;

namespace View;

/// <summary>Snakes travel below the ground.</summary>
sealed class SnakeAnimator() : ClipAnimator(Repertoires.Snake)
{
    const string KingsTail = "enemy_king_boss_tail";

    Renderer? m_bossTail;

    /// <summary>
    /// The order of the tests decides: a beam wins over movement, and a snake without a target
    /// keeps the state passed in, at speed 2. One that has a target but stands still changes
    /// neither value, so the caller must fill both before the call.
    /// </summary>
    protected override bool TryChooseState(Character snake, ref State state, ref float speed)
    {
        if (snake.IsExecutingSkill(SkillType.Beam)) state = SKILL_BEAM;
        else if (!snake.HasTarget) speed = 2;
        else if (snake.IsMoving)
        {
            state = snake.ExternallyControlled || snake.Charmed.IsActive || snake.Confused.IsActive ? RUN : BURROWED;
            // With the snake's pace of 0.58 and cap of 2, a movement speed of 3 gives 1.74, while
            // 4 would give 2.32 and is cut to 2.
            speed = AnimatorHelpers.GetVisualMovementSpeed(snake, Repertoire.RunPace, Repertoire.RunPaceMost);
        }
        return true;
    }

    public override void OnSpawn()
    {
        // Assigned at each spawn, so a snake that is no king also clears a tail found earlier, and
        // OnUpdate then leaves it alone.
        m_bossTail = Character!.IsKing ? View.Transform.FindDeep(KingsTail)?.Object.GetInChildren<Renderer>(Search.All) : null;
        if (Object.GetInChildren<TrailRenderer>(Search.All) is { } furrow) furrow.Emits = !Character.IsChampion;
        StartAction(DIG_IN, 0.5f);
    }

    public override void OnSkillStopped(SkillType skill)
    {
        if (skill == SkillType.TailSlap) StopAction();
    }

    // The king's second tail is there only while it slaps.
    protected override void OnUpdate(float step)
    {
        if (m_bossTail != null) m_bossTail.Enabled = CurrentAction == SKILL_TAILSLAP && View.IsVisible;
    }
}

/// <summary>Dust flies while he charges.</summary>
sealed class LancerAnimator(Repertoire repertoire) : ClipAnimator(repertoire)
{
    /// <summary>
    /// Outside the charge the factor is 0, which stops new dust without stopping the particle
    /// system. While charging at speed 10, the emission factor is 10 * 120 / 1000 = 1.2 and the
    /// size min(10 / 15, 1) * 0.75 = 0.5.
    /// </summary>
    protected override void OnUpdate(float step) =>
        AnimatorHelpers.UpdateFeetSmoke(View, Character?.IsExecutingSkill(SkillType.RoyalGreenieVuvuziCharge) == true ? 120 : 0, 0.75f);
}

/// <summary>Figures whose states and transitions stand in their art: they only need numbers and triggers.</summary>
abstract class MachineAnimator : Performer
{
    protected StateMachine? Machine { get; private set; }

    protected override void OnCreate() => Machine = Object.GetInChildren<StateMachine>(Search.All);

    protected override void OnFrame()
    {
        if (Character is not { } character || Machine == null) return;

        // The conjugate of a unit rotation is its inverse, so this turns the velocity from world
        // axes into those of the figure. The machine thus sees the same numbers for a run straight
        // ahead, whatever the heading.
        var local = Vector3.Transform(character.Velocity, Quaternion.Conjugate(View.Transform.Rotation));
        Machine.SetFloat("VelocityX", local.X);
        Machine.SetFloat("VelocityY", local.Y);
        Set(Machine, character);
    }

    protected abstract void Set(StateMachine machine, Character character);
}

sealed class BatAnimator : MachineAnimator
{
    protected override void Set(StateMachine machine, Character bat)
    {
        machine.SetFloat("animationspeed", bat.GetMovementSpeed() * 0.25f);
        // The rate is the inverse of the duration: attacks of 0.5 seconds give 2.
        machine.SetFloat("attackspeed", 1 / bat.GetAttackDuration());
    }

    public override void OnMeleeAttackStarted(Character target, bool critted, SkillType fromSkill) => Machine?.SetTrigger("attackRanged");
    public override void OnRangedAttackStarted(bool critted) => Machine?.SetTrigger("attackRanged");
    public override void OnSkillExecutionMidpoint(SkillType skill, SkillExecutionParameters parameters) => Machine?.SetTrigger("ExecutionMidpoint");

    public override void OnBuffStarted(Buff buff)
    {
        if (buff.AfflictsCondition == CharacterConditionType.Staggered) Machine?.SetTrigger("Flinch");
    }

    public override void OnSkillActivated(SkillType skill, float buildupTime, SkillExecutionParameters parameters)
    {
        // The first test lets just these two skills through; the second then picks the trigger.
        // The flame shares its trigger with both kinds of attack.
        if (skill is SkillType.RollingFlame or SkillType.BatDash) Machine?.SetTrigger(skill == SkillType.BatDash ? "DashActivated" : "attackRanged");
    }
}

sealed class SkyboundCloneAnimator : MachineAnimator
{
    protected override void Set(StateMachine machine, Character clone)
    {
        machine.SetFloat("animationspeed", AnimatorHelpers.GetVisualMovementSpeed(clone, 0.3f, 2));
        machine.SetFloat("attackspeedleft", 0.3f / clone.GetAttackDuration());
        machine.SetFloat("attackspeedright", 0.23f / clone.GetAttackDuration());
    }

    public override void OnRangedAttackStarted(bool critted) => Machine?.SetTrigger(Character!.ShootWithRightHand ? "AttackRangedRight" : "AttackRangedLeft");
}
