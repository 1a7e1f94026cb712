/*
 * Plays skills and AI states on characters by hand, chosen by name or kind. Cast looks a skill up,
 * turns the caster to its target if there is one, and starts Run as a routine on the caster's
 * body; Run holds the caster under outside control until the skill has ended. Think puts a new
 * state into the mind of each character that has one.
 */
using System.Collections;

namespace Look;

/// <summary>What the game can do and no character of it does: skills without a type that would cast them, and states of mind.</summary>
static class Spares
{
    /// <summary>
    /// The shape that Run can call. Skills that differ are wrapped below: Explosion gets one more
    /// argument, and SlamCone does its work at once and returns an empty routine, so that Run has
    /// something to wait for.
    /// </summary>
    delegate IEnumerator Routine(Character caster, SkillExecutionParameters cast);

    static readonly Dictionary<string, Routine> s_skills = new(StringComparer.OrdinalIgnoreCase)
    {
        ["Vanish"] = VanishSkill.ExecuteRoutine,
        ["BossSlam"] = BossSlamSkill.ExecuteRoutine,
        ["Cluster"] = ClusterSkill.ExecuteRoutine,
        ["Explosion"] = (caster, cast) => ExplosionSkill.ExecuteRoutine(caster, cast, 0.1),
        ["PoisonPuff"] = PoisonPuffSkill.ExecuteRoutine,
        ["Heal"] = HealSkill.ExecuteRoutine,
        ["BossDefender"] = BossDefenderSkill.ExecuteRoutine,
        ["Frenzy"] = FrenzySkill.ExecuteRoutine,
        ["Shield"] = ShieldSkill.ExecuteRoutine,
        ["Midas"] = MidasSkill.ExecuteRoutine,
        ["SlamAtOnce"] = SlamSkill.ExecuteRoutine_Drell,
        ["SlamCone"] = (caster, _) => { SlamSkill.SpawnConeVariant(caster); return Array.Empty<object>().GetEnumerator(); },
    };

    /// <summary>With what one sees of it, as if it had a type.</summary>
    public static void Cast(string name, Character caster, Character? target)
    {
        if (!s_skills.TryGetValue(name, out var skill)) throw new MisunderstoodException($"--spare takes one of these, not \"{name}\": {string.Join(", ", s_skills.Keys)}.");
        if (target != null)
        {
            CmdSetCharacterTarget.ExecuteStatic(caster, target, Vector3.Zero);
            CmdSetCharacterVelocityAndFacing.ExecuteStatic(caster, Vector3.Zero, PhysicsUtil.DirectionTo(caster, target));
        }
        // Some names here need not be a SkillType; those run as NONE, and the effects at the start
        // are then asked for under that type.
        caster.PhysicsBody.StartRoutine(Run(skill, Enum.TryParse<SkillType>(name, ignoreCase: true, out var type) ? type : SkillType.NONE, caster));
    }

    static IEnumerator Run(Routine skill, SkillType type, Character caster)
    {
        var cast = new SkillExecutionParameters { TargetCharacter = caster };
        caster.ExternallyControlled = true;
        // This comes before the skill, as the effect system has to hear of the cast before its
        // routine begins.
        View.Binder.EffectSystem!.OnSkillBuildupCompleted(caster, type, cast);
        yield return skill(caster, cast);
        caster.ExternallyControlled = false;
    }

    /// <summary>A mind stays in a state that it does not know.</summary>
    public static void Think(AiStateType kind, List<Character> characters)
    {
        // A state is bound to one mind by Initialize, so each character gets a new one. An unknown
        // kind throws at the first character with a mind.
        foreach (var character in characters)
        {
            if (GameLogic.Binder.AiSystem.GetBehaviour(character) is not { } mind) continue;

            CharacterState state = kind switch
            {
                AiStateType.Patrol => new DefaultPatrolState(),
                AiStateType.FollowLeader => new DefaultFollowLeaderState(),
                AiStateType.MoveToTargetSpottingEnemies => new DefaultMoveToTargetSpottingEnemiesState { TargetWorldPt = GameLogic.Binder.GameState.ActiveDungeon.PlayerCharacter.Position, ThrottleMovementSpeed = 0.5f },
                _ => throw new MisunderstoodException($"--mind takes Patrol, FollowLeader or MoveToTargetSpottingEnemies, not {kind}."),
            };
            state.Initialize(mind);
            // Steering left over from the old state would otherwise go on pushing the body.
            character.PhysicsBody.SteeringBehaviours.SetAllBehavioursInactive();
            mind.Fsm.ChangeState(state);
        }
    }
}
