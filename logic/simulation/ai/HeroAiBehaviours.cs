/*
 * Puts rules for heroes and duel pets before the common transition table. Each override of
 * TickStateTransitionTable handles its own case first and otherwise falls back to the base, so a
 * special rule replaces the normal step for that tick. The chase state given to the constructor
 * decides which skills are cast.
 */
namespace GameLogic;

/// <summary>Heroes, their clones and who guards them. Some keep near the hero who leads.</summary>
public class HeroAiBehaviour(DefaultChaseState chase) : DefaultAiBehaviour(chase)
{
    /// <summary>0 is for those who go their own way.</summary>
    public float LeaderMaxDistance { get; init; }

    protected override void TickTargeting() => Targeting.Complex(Character);

    protected override void TickStateTransitionTable()
    {
        // Guarding the leader outranks fighting. After a blink there is no way left to walk, so
        // the mind starts again from idle.
        if (LeaderMaxDistance > 0 && Positioning.Bodyguard(Character, LeaderMaxDistance, out var didBlink))
        {
            if (didBlink) GoIdle();
            else MoveToTarget();
        }
        else base.TickStateTransitionTable();
    }
}

public sealed class HeroPvpAiBehaviour() : HeroAiBehaviour(new HeroPvpChaseState())
{
    readonly DefaultPanicState m_heroPanicState = new();

    public override void Initialize(Character character)
    {
        base.Initialize(character);
        m_heroPanicState.Initialize(this);
    }

    protected override void TickStateTransitionTable()
    {
        // Panic is tested first and overrides even a running skill; once it ends, the mind starts
        // again from idle.
        if (Character.Panicked.IsActive) ChangeState(m_heroPanicState);
        else if (State == m_heroPanicState) GoIdle();
        else if (IsExecutingSkillState && CurrentSkill.FromWeapon && CurrentSkill.SkillType == Character.GetAutoAttackSkillType())
        {
            // Leaves the weapon skill without waiting for its end, and the flag below lets the
            // next cast skip its chance roll.
            GoIdle();
            ((HeroPvpChaseState)ChaseState).PendingGuaranteedSkillProc = true;
        }
        else base.TickStateTransitionTable();
    }
}

/// <summary>In a duel pets come from the side, each third time.</summary>
public sealed class PetPvpAiBehaviour() : DefaultAiBehaviour(new PetChaseState())
{
    const int FlankEveryNthAttack = 3;

    protected override void TickStateTransitionTable()
    {
        // With counts of 3, 6 or 9 the rest is 0 and the pet tries the flank; if FlankOpponent
        // refuses, the normal table runs.
        if (IsStriking && CountAttacks() % FlankEveryNthAttack == 0 && Positioning.FlankOpponent(Character)) MoveToTarget();
        else base.TickStateTransitionTable();
    }

    /// <summary>
    /// Weapons that strike through a skill are counted by the skill system, the others by the
    /// character's own counter.
    /// </summary>
    int CountAttacks() => Character.GetAutoAttackSkillType() is not SkillType.NONE and var skill
        ? Binder.SkillSystem.GetNumberOfActivations(Character, skill, sinceCooldown: false)
        : Character.AttackSourceCounter;
}
