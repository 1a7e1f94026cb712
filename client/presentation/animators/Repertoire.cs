using static View.ClipAnimator;
using Action = View.ClipAnimator.Action;

namespace View;

/// <summary>The clips of a state; they are blended together.</summary>
public readonly record struct StateClips(State State, float Fade, params string[] Names);

/// <summary>
/// The clips of an action. It ends when so much of its time is over, and none breaks it off while it is locked. With a random
/// delay, those who are told to do it together begin one after another.
/// </summary>
public readonly record struct ActionClips(
    Action Action, string[] Names, float Fade = 0.05f, float End = 0.95f, Playback Playback = Playback.Random, bool IsLocked = false, float RandomDelay = 0);

/// <summary>A time that may grow with that between two attacks, or with the build-up of a skill.</summary>
public readonly record struct Span(float Seconds, float Attacks = 0, float Buildups = 0, Func<Character, float>? Of = null)
{
    public static Span Attack(float share) => new(0, Attacks: share);
    public static Span Buildup(float share = 1) => new(0, Buildups: share);
    public static Span From(Func<Character, float> config) => new(0, Of: config);
    public static implicit operator Span(float seconds) => new(seconds);

    public float For(Character character, float buildupTime = 0) =>
        Seconds + Attacks * character.GetAttackDuration() + Buildups * buildupTime + (Of?.Invoke(character) ?? 0);
}

/// <summary>All that a kind of figure can do, and when it does it.</summary>
public sealed record Repertoire
{
    /// <summary>Before the name of each clip.</summary>
    public string Prefix { get; init; } = "";
    public required StateClips[] States { get; init; }
    public required ActionClips[] Actions { get; init; }

    // How it moves.
    public State Run { get; init; } = State.RUN;

    /// <summary>How fast the clip of running goes, for each unit of speed.</summary>
    public float RunPace { get; init; } = 0.35f;
    public float RunPaceMost { get; init; } = 2;

    /// <summary>Who has no goal stands, even while something moves him.</summary>
    public bool NeedsGoal { get; init; }

    /// <summary>Above 0 it does nothing but stand, at this pace.</summary>
    public float StandingPace { get; init; }
    public (SkillType Skill, State Pose)[] Poses { get; init; } = [];

    /// <summary>Of champions that have changed their form.</summary>
    public (State Idle, State Run)? SecondForm { get; init; }

    // What it does when something happens.
    public Span? Melee { get; init; }
    public Action MeleeAction { get; init; } = Action.ATTACK_MELEE;
    public int MeleeClip { get; init; } = -1;

    /// <summary>An attack while the last one is still seen does not begin anew.</summary>
    public bool FinishesBlows { get; init; }
    public Span? Ranged { get; init; }
    public float Flinch { get; init; }
    public MinMax? Spawn { get; init; }
    public int SpawnClip { get; init; } = -1;

    /// <summary>Of those who burst out of another.</summary>
    public (Action Action, float Seconds, int Clip)? Burst { get; init; }
    public float Intro { get; init; }

    /// <summary>Skills say how their casters move, each kin in its way.</summary>
    public Kin Kin { get; init; }

    /// <summary>An action on the activation of any skill, over its build-up.</summary>
    public Action Casting { get; init; }
    public (PerkType Perk, Action Action, float Seconds) OwnersPerk { get; init; }
    public (Action Action, float Seconds) Victory { get; init; }

    /// <summary>Whose death is seen; others are gone at once.</summary>
    public Func<Character, bool> Dies { get; init; } = static _ => false;
    public float DeathDuration { get; init; } = 1;

    /// <summary>The ground shakes when it falls.</summary>
    public bool IsHeavy { get; init; }
}

/// <summary>Some arithmetic of movement that all figures share.</summary>
static class AnimatorHelpers
{
    const float DeathShakeDelay = 0.5f;

    public static float GetVisualMovementSpeed(Character character, float multiplier, float cap = float.MaxValue)
    {
        var speed = character.GetMovementSpeed() * multiplier;
        if (character is { IsChampion: true, ActiveForm: > 0 }) speed *= ConfigGameplay.CHAMPION_FORM2_VISUAL_SPEED_MULTIPLIER;
        return Math.Clamp(speed, 0, cap);
    }

    /// <summary>Somebody heavy is about to hit the ground.</summary>
    public static void ShakeGround() =>
        Binder.RoomView?.RoomCamera.ShakeCamera(ConfigCamera.CHAMPION_DEATH_SHAKE_INTENSITY, ConfigCamera.CHAMPION_DEATH_SHAKE_DECAY, DeathShakeDelay);

    /// <summary>Dust at the feet of who runs.</summary>
    public static void UpdateFeetSmoke(CharacterView view, float emitMultiplier, float maxSize)
    {
        if (view is not { IsMenuView: false, FeetSmokeFx: { } smoke, Character: { } character }) return;

        var speed = character.Velocity.Length();
        smoke.SetMultipliedEmissionRate(speed * emitMultiplier / 1000, includeChildSystems: true);
        smoke.SetMultipliedStartSize(MathF.Min(speed / 15, 1) * maxSize);
        if (speed > 0 && emitMultiplier > 0 && !smoke.ParticleSystem.IsPlaying) smoke.ParticleSystem.Play();
    }
}
