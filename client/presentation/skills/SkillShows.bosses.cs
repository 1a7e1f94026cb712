/*
 * Ties effects, and for BossSlam a flight, to the moment a skill is built up. Lengths passed
 * through Always are read from the config once, as the fields initialise, whereas BossSlam's
 * function reads its duration and height at each call.
 */
using static GameLogic.EffectType;
using static View.Cue;
using static View.EffectSpot;

namespace View;

partial class SkillShows
{
    static readonly SkillShow BossDefender = new()
    {
        Effects = [new(BuiltUp, Skill_BossDefender, Caster) { Seconds = Always(ConfigSkills.BossDefender.Data.Duration) }],
    };

    static readonly SkillShow BossSlam = new() { Flights = [new(BuiltUp, static _ => (ConfigSkills.BossSlam.Data.LeapDuration, ConfigSkills.BossSlam.Data.LeapTargetHeight))] };
    static readonly SkillShow BossSplitter = new() { Effects = [new(BuiltUp, Skill_BossSplitter)] };
    static readonly SkillShow Frenzy = new() { Effects = [new(BuiltUp, GenericGlow, Caster) { Seconds = Always(ConfigSkills.Frenzy.Duration) }] };
    static readonly SkillShow Heal = new() { Effects = [new(BuiltUp, Skill_Heal, Target)] };

    static readonly SkillShow Shield = new()
    {
        Effects = [new(BuiltUp, Skill_Shield, Caster) { Seconds = Always(ConfigSkills.Shield.Data.Duration) }],
    };

    /// <summary>
    /// The effect gets three seconds less than the config's duration: 8 would give 5.
    /// </summary>
    static readonly SkillShow Vanish = new()
    {
        Effects = [new(BuiltUp, Skill_Vanish, Caster) { Seconds = Always(ConfigSkills.Vanish.Duration - 3) }],
    };
}
