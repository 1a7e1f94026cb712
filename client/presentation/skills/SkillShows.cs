using static GameLogic.EffectType;
using static View.Cue;
using static View.EffectSpot;

namespace View;

/// <summary>Each field is the show of the skill of its name. They stand in files by what skills do, as their classes do.</summary>
static partial class SkillShows
{
    const float FallDelay = 0.1f;

    /// <summary>For the widest of marks, which would drown the floor in red.</summary>
    static readonly object s_faintRed = new Color(1, 0, 0, 0.4f);
    static readonly object s_one = 1f;
    static readonly Color s_violet = Color.Hex("c636e2");

    static Func<Cast, float> From<T>(Func<T, float> value) where T : class, ISkillConfig => cast => value(cast.Config<T>());
    static Func<Cast, float> Always(float value) => _ => value;
    static Span Time<T>(SkillType skill, Func<T, float> seconds) where T : class, ISkillConfig => Span.From(caster => seconds(ConfigGameplay.GetSkillConfig<T>(skill, caster)));
    static bool IsChampion(Cast cast) => cast.Caster.IsChampion;
    static bool IsPet(Cast cast) => cast.Caster.IsPet;
    static bool HasEnemiesAround(Cast cast) => cast.With.EnemiesAround >= 1;

    static (float, float) StrengthOf(IShakingSkill skill) => (skill.CameraShakeIntensity, skill.CameraShakeDecay);
    static Func<Cast, (float, float)> Way<T>(Func<T, (float, float)> way) where T : class, ISkillConfig => cast => way(cast.Config<T>());

    static SkillEffect Whirl(EffectType effect, Func<Cast, bool>? when) => new(BuiltUp, effect, Caster)
    {
        When = when, Parameter = _ => s_one,
        Size = cast => WhirlwindSkill.GetWhirlProperties(cast.Caster).Radius,
        Seconds = cast => MathF.Max(WhirlwindSkill.GetWhirlProperties(cast.Caster).Duration - 0.15f, 0.01f),
    };

    /// <summary>The farther the prey, the longer the tongue.</summary>
    static int Reach(Character pet)
    {
        var window = ConfigGameplay.GetSkillConfig<ConfigSkills.Pull>(SkillType.Pull, pet).DistanceWindow;
        return Room.CharacterAttackWindowNormal(pet, pet.TargetCharacter, window) switch { > 0.666f => 2, > 0.333f => 1, _ => 0 };
    }
}
