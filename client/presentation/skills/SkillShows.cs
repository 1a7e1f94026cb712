/*
 * Builds the functions that the shows are made of. From, Around, Ahead, Along and Way turn a
 * reader of a skill's config into a function of the cast, so the config is read when that function
 * is called and not when the fields initialise. Time does the same for a caster without a cast.
 * StandsOut holds back the marks of Ahead and Along for common minions, while Around does not ask
 * it.
 */
using static GameLogic.EffectType;
using static View.Cue;
using static View.EffectSpot;

namespace View;

/// <summary>Each field is the show of the skill of its name. They stand in files by what skills do, as their classes do.</summary>
static partial class SkillShows
{
    static readonly object s_theirs = EffectSystem.RED_TELEGRAPH_COLOR, s_ours = Hue.Frost.Main;
    /// <summary>
    /// Boxed once, so Whirl's Parameter returns this object instead of boxing a float at each call.
    /// </summary>
    static readonly object s_one = 1f;
    /// <summary>
    /// Hype and Protect take this value while their own fields initialise, so it has to be set
    /// before them.
    /// </summary>
    static readonly Color s_violet = Color.Hex("c636e2");

    static Func<Cast, float> From<T>(Func<T, float> value) where T : class, ISkillConfig => cast => value(cast.Config<T>());
    static Func<Cast, Danger?> Around<T>(Func<T, float> radius) where T : class, ISkillConfig => cast => new Danger(radius(cast.Config<T>()));

    static Func<Cast, Danger?> Ahead<T>(Func<T, Danger> danger) where T : class, ISkillConfig => cast => StandsOut(cast.Caster) ? danger(cast.Config<T>()) : null;

    /// <summary>A straight way, which ends at the first wall.</summary>
    static Func<Cast, Danger?> Along<T>(Func<T, (float Length, float Width)> way) where T : class, ISkillConfig => cast =>
    {
        const float Thin = 0.2f;
        if (!StandsOut(cast.Caster)) return null;

        var (length, width) = way(cast.Config<T>());
        // The sweep ends with the centre of its sphere one radius short of the wall, so the radius
        // is added back: a hit at 4 gives a lane of 4.2. The lane's width plays no part in the
        // sweep.
        if (Physics.SphereSweep(cast.Caster.Position, Thin, cast.Caster.Facing, length, Layers.ObstacleLayerMask, out var wall)) length = wall.Distance + Thin;
        return Danger.Lane(length, width);
    };

    /// <summary>Of a crowd of minions the marks would cover each other.</summary>
    static bool StandsOut(Character caster) => caster.IsChampion || caster.IsElite;

    static Func<Cast, float> Always(float value) => _ => value;
    /// <summary>
    /// There is no cast here to ask for the config, so the skill must be named, and T must be the
    /// config type of that same skill.
    /// </summary>
    static Span Time<T>(SkillType skill, Func<T, float> seconds) where T : class, ISkillConfig => Span.From(caster => seconds(ConfigGameplay.GetSkillConfig<T>(skill, caster)));
    static object MarkColor(Cast cast) => cast.Caster.Team == ConfigGameplay.HERO_TEAM ? s_ours : s_theirs;

    /// <summary>What falls from the sky, the hero calls down.</summary>
    static SkillEffect Invoke() => new(BuiltUp, Skill_Invoke, Feet)
    {
        Spark = Skill_Spark, When = cast => cast.Caster.IsHero, Parameter = cast => EffectSystem.ColorOf(ConfigGameplay.GetSharedSkillConfig(cast.Skill, cast.Caster).Element),
    };

    static bool IsChampion(Cast cast) => cast.Caster.IsChampion;
    static bool IsPet(Cast cast) => cast.Caster.IsPet;
    static bool HasEnemiesAround(Cast cast) => cast.With.EnemiesAround >= 1;

    static (float, float) StrengthOf(IShakingSkill skill) => (skill.CameraShakeIntensity, skill.CameraShakeDecay);
    /// <summary>
    /// The pair is the duration of the flight, then its height.
    /// </summary>
    static Func<Cast, (float, float)> Way<T>(Func<T, (float, float)> way) where T : class, ISkillConfig => cast => way(cast.Config<T>());

    /// <summary>
    /// The effect is 0.15 shorter than the whirl but lasts at least 0.01: a whirl of 2 gives 1.85,
    /// one of 0.1 gives 0.01.
    /// </summary>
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
        // A target at 0.7 of the window gives 2, at 0.5 gives 1, at 0.333 or less gives 0. Pull
        // picks its move by this number.
        return Room.CharacterAttackWindowNormal(pet, pet.TargetCharacter, window) switch { > 0.666f => 2, > 0.333f => 1, _ => 0 };
    }
}
