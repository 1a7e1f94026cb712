/*
 * Turns what happens to a character into states and actions, with the repertoire as the table that
 * says which ones, how long and which clip. TryChooseState is asked in frames without an action
 * and picks the state to loop, while the On methods answer single events through StartAction.
 * Skill events meet in Play, which looks up the moves of this kin. Subclasses override the methods
 * where a kind of figure departs from its table.
 */
namespace View;

// What a figure does follows from its repertoire; some kinds have ways of their own.
partial class ClipAnimator
{
    const float KnockedDown = 0.5f;

    protected virtual State GetActiveIdleState() => State.IDLE;

    /// <summary>For a living character in a fight. False leaves the state as it is.</summary>
    protected virtual bool TryChooseState(Character character, ref State state, ref float speed)
    {
        // Such a figure gets no run or pose from here: it keeps the idle state it was handed, at
        // this pace, even while it moves.
        if (repertoire.StandingPace > 0)
        {
            speed = repertoire.StandingPace;
            return true;
        }
        // Poses come before movement, and the first match in the table wins.
        foreach (var (skill, pose) in repertoire.Poses)
            if (character.IsExecutingSkill(skill))
            {
                state = pose;
                return true;
            }
        var form = character.ActiveForm > 0 ? repertoire.SecondForm : null;
        // A figure that needs a goal stands idle without a target even while it moves. The second
        // form has its own idle only without a target.
        if (!character.IsMoving || repertoire.NeedsGoal && !character.HasTarget)
        {
            if (form is { } other && !character.HasTarget) state = other.Idle;
            return true;
        }
        // Panic wins over the second form's run, but only where the figure has clips for it.
        state = character.Panicked.IsActive && HasState(State.PANIC) ? State.PANIC : form?.Run ?? repertoire.Run;
        speed = AnimatorHelpers.GetVisualMovementSpeed(character, repertoire.RunPace, repertoire.RunPaceMost);
        return true;
    }

    public override void OnSpawn()
    {
        if (repertoire.Burst is { } burst && Character!.BurstSpawned) StartAction(burst.Action, burst.Seconds, burst.Clip);
        else if (repertoire.Spawn is { } spawn) StartAction(Action.SPAWN, Chance.Range(spawn.Min, spawn.Max), repertoire.SpawnClip);
    }

    public override void OnIntro() => StartAction(Action.INTRO, repertoire.Intro);

    public override void OnKilled(Character? killer)
    {
        if (!repertoire.Dies(Character!)) return;

        StartAction(Action.DEATH, repertoire.DeathDuration);
        if (repertoire.IsHeavy) AnimatorHelpers.ShakeGround();
    }

    public override void OnMeleeAttackStarted(Character target, bool critted, SkillType fromSkill)
    {
        // With FinishesBlows a new blow of the same action doesn't cut off the one that still
        // plays.
        if (repertoire.Melee is { } span) StartAction(repertoire.MeleeAction, span.For(Character!), repertoire.MeleeClip, !repertoire.FinishesBlows);
    }

    public override void OnRangedAttackStarted(bool critted)
    {
        if (repertoire.Ranged is { } span) StartAction(Action.ATTACK_RANGED, span.For(Character!));
    }

    public override void OnBuffStarted(Buff buff)
    {
        if (buff.AfflictsCondition != CharacterConditionType.Staggered) return;

        if (repertoire.Flinch > 0) StartAction(Action.FLINCH, repertoire.Flinch);
        if (buff.FromSkill == SkillType.RoyalGreenieVuvuziCharge) StartAction(Action.HIT, KnockedDown);
    }

    public override void OnSkillActivated(SkillType skill, float buildupTime, SkillExecutionParameters parameters)
    {
        // Casting, Activated and Loading may each start an action in this one call; the later
        // replaces the earlier unless that one is locked or a random delay holds the later back.
        if (repertoire.Casting != Action.NONE) StartAction(repertoire.Casting, buildupTime);
        Play(Cue.Activated, skill, buildupTime);
        if (buildupTime > 0) Play(Cue.Loading, skill, buildupTime);
    }

    public override void OnSkillBuildupCompleted(SkillType skill, SkillExecutionParameters parameters) => Play(Cue.BuiltUp, skill);
    public override void OnSkillExecutionMidpoint(SkillType skill, SkillExecutionParameters parameters) => Play(Cue.Midpoint, skill);
    public override void OnSkillSuffered(SkillType skill) => Play(Cue.Suffered, skill);

    void Play(Cue cue, SkillType skill, float buildupTime = 0)
    {
        // Each matching move is started in turn, and a move's Pick, where it has one, wins over
        // its fixed Clip.
        foreach (var move in SkillShow.Of(skill).Moves)
            if (move.Cue == cue && move.Kin == repertoire.Kin) StartAction(move.Action, move.Duration.For(Character!, buildupTime), move.Pick?.Invoke(Character!) ?? move.Clip);
    }

    public override void OnSpecialPerkProcced(PerkType perk, bool ofOwner)
    {
        if (ofOwner && perk != PerkType.NONE && perk == repertoire.OwnersPerk.Perk) StartAction(repertoire.OwnersPerk.Action, repertoire.OwnersPerk.Seconds);
    }

    public override void OnRoomCompleted(Room room)
    {
        if (room.EndCondition != RoomEndCondition.Victory || repertoire.Victory.Action == Action.NONE) return;

        if (View.FireFx is { } fire && fire.IsAlive() && !fire.IsFadingOut()) fire.StopAndFadeOut();
        StartAction(repertoire.Victory.Action, repertoire.Victory.Seconds);
    }
}
