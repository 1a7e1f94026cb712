/*
 * Swaps the animator of certain figures for another one. Replace picks it by asset: bats and the
 * clone get a ClipAnimator with a Repertoire from here, the snake and the big zombos a
 * MachineAnimator whose states Rule lays down. The two machine classes at the end turn game events
 * into triggers and movement into parameters. Their names are plain strings that must match those
 * used in Rule, IsRunning and IsCasting.
 */
using static View.ClipAnimator.Action;
using static View.ClipAnimator.State;
using static View.Span;

namespace Look;

/// <summary>Other ways to move some figures than those of the game: by clips instead of a machine, or by a machine instead of clips.</summary>
static class Understudies
{
    /// <summary>
    /// One repertoire for all five bats, so a change here shows in each. It has no running state;
    /// the clip for standing is already flight.
    /// </summary>
    static readonly Repertoire s_bat = new()
    {
        States = [new(IDLE, 0.1f, "Fly")], Actions = [new(ATTACK_RANGED, ["Attack"], 0.1f, 0.8f)], StandingPace = 1.5f, Ranged = Attack(0.6f),
    };

    /// <summary>
    /// Running uses the Idle clip as well, so the clone glides without moving its legs.
    /// </summary>
    static readonly Repertoire s_clone = new()
    {
        States = [new(IDLE, 0.1f, "Idle"), new(RUN, 0.1f, "Idle")], Actions = [new(ATTACK_RANGED, ["ShootLeft", "ShootRight"], 0.15f, 0.85f)], Ranged = Attack(0.8f),
    };

    /// <summary>Takes the place of whoever moves a figure now, where there is another way.</summary>
    public static void Replace(CharacterView view)
    {
        Performer? other = view.CharacterAsset switch
        {
            CharacterAsset.Bat or CharacterAsset.BatBoss or CharacterAsset.BatFire or CharacterAsset.BatFrost or CharacterAsset.BatVoid => new ClipAnimator(s_bat),
            CharacterAsset.SkyboundClone => new ClipAnimator(s_clone),
            CharacterAsset.SnakeBoss => new SnakeKingMachine(),
            CharacterAsset.ZomboBig or CharacterAsset.ZomboBigFire or CharacterAsset.ZomboBigFrost or CharacterAsset.ZomboBigVoid => new BruteMachine(),
            _ => null,
        };
        // Leaves before anything is removed, so figures without an understudy keep their present
        // animator.
        if (other == null) return;

        // The old animator and its state machine go first, so that two do not move the same
        // figure. A new machine has its states before Initialize runs, and the view learns of the
        // new animator last.
        view.Animator?.RemoveNow();
        view.Object.Get<StateMachine>()?.RemoveNow();
        if (other is MachineAnimator) Rule(view.Object.Add<StateMachine>(), view.CharacterAsset);
        other.Initialize(view);
        view.Animator = view.Object.Add(other);
    }

    /// <summary>
    /// Builds the graph for either figure: two states for standing and moving, joined by opposite
    /// tests, and one state for each action. Transitions name their target, which may be added
    /// later.
    /// </summary>
    static void Rule(StateMachine machine, CharacterAsset asset)
    {
        var isSnake = asset == CharacterAsset.SnakeBoss;
        var run = isSnake ? "Burrowed" : "Walk";
        var (standing, running) = (machine.Add("Idle").To(run, IsRunning), machine.Add(run).To("Idle", static m => !IsRunning(m)));
        (string Trigger, string Clip)[] actions = isSnake
            ? [("attackMelee", "AttackMelee"), ("attackRange", "AttackRanged"), ("dead", "DigIn")]
            : [("attack", "Attack"), ("flinch", "Flinch1"), ("slamActivated", "Slam")];
        foreach (var (trigger, clip) in actions)
        {
            // An action starts from standing or moving but not out of another action, since the
            // action states get no triggers.
            standing.On(trigger, clip);
            running.On(trigger, clip);
            var action = machine.Add(clip);
            // Death has no way back to Idle, so the snake stays dug in.
            if (trigger != "dead") action.AtEnd("Idle");
        }
        if (!isSnake) return;

        // The beam is held for as long as the skill lasts. It starts from Idle, so a burrowed
        // snake has to come up first.
        standing.To("BeamLoop", IsCasting);
        machine.Add("BeamLoop").To("Idle", static m => !IsCasting(m));
    }

    /// <summary>
    /// The snake sets the flag and the brute the speed; testing both lets one rule serve the two
    /// machines.
    /// </summary>
    static bool IsRunning(StateMachine machine) => machine.GetBool("running") || machine.GetFloat("velocity") > 0;
    static bool IsCasting(StateMachine machine) => machine.GetBool("executingSkill");
}

sealed class SnakeKingMachine : MachineAnimator
{
    protected override void Set(StateMachine machine, Character snake)
    {
        machine.SetBool("running", snake.IsMoving);
        // A melee hit counts as a skill too, but has a clip of its own by trigger; without the
        // exception the snake would go into the beam loop for it.
        machine.SetBool("executingSkill", snake.IsExecutingSkill() && !snake.IsExecutingSkill(SkillType.MeleeHit));
    }

    public override void OnMeleeAttackStarted(Character target, bool critted, SkillType fromSkill) => Machine?.SetTrigger("attackMelee");
    public override void OnRangedAttackStarted(bool critted) => Machine?.SetTrigger("attackRange");

    public override void OnSkillBuildupCompleted(SkillType skill, SkillExecutionParameters parameters)
    {
        // A melee hit made as a skill strikes when its buildup is complete; other skills are shown
        // through executingSkill.
        if (skill == SkillType.MeleeHit) Machine?.SetTrigger("attackMelee");
    }

    public override void OnKilled(Character? killer)
    {
        // Ordinary snakes get neither the digging in nor the shaking ground.
        if (!Character!.IsChampion && !Character.IsKing) return;

        Machine?.SetTrigger("dead");
        AnimatorHelpers.ShakeGround();
    }
}

sealed class BruteMachine : MachineAnimator
{
    /// <summary>
    /// Any speed above zero makes IsRunning true, and exactly zero brings the brute back to Idle.
    /// </summary>
    protected override void Set(StateMachine machine, Character brute) => machine.SetFloat("velocity", brute.Velocity.Length());

    public override void OnMeleeAttackStarted(Character target, bool critted, SkillType fromSkill) => Machine?.SetTrigger("attack");
    /// <summary>
    /// The skill is not looked at, so whichever one is activated plays the slam.
    /// </summary>
    public override void OnSkillActivated(SkillType skill, float buildupTime, SkillExecutionParameters parameters) => Machine?.SetTrigger("slamActivated");

    public override void OnBuffStarted(Buff buff)
    {
        if (buff.AfflictsCondition == CharacterConditionType.Staggered) Machine?.SetTrigger("flinch");
    }
}
