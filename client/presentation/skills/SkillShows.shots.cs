/*
 * Shows the skills that throw, shoot or call something down. The casting moves stand mostly at
 * Activated or BuiltUp, while entries at Midpoint go with what happens after, and Phase tells the
 * stages apart where there are several. Distances and radii come from the skill's config at each
 * cast, so the effects follow the reach of the skill. FireStrike and FanOfBlades also time their
 * moves by the config; the other moves have fixed lengths.
 */
using static GameLogic.EffectType;
using static View.AudioGroupType;
using static View.AudioSourceType;
using static View.Kin;
using static View.ClipAnimator.Action;
using static View.Cue;
using static View.EffectSpot;

namespace View;

partial class SkillShows
{
    static readonly SkillShow FuseBomb = new() { Moves = [new(Hero, BuiltUp, THROW, 0.6f)] };
    static readonly SkillShow Fireball = new() { Moves = [new(Hero, BuiltUp, ATTACK_FIST_CRIT, 1)] };

    /// <summary>
    /// Phase 1 is the cast and Phase 2 the impact, where the explosion takes its size from the
    /// config's ExplosionRadius.
    /// </summary>
    static readonly SkillShow Darkbolt = new()
    {
        Effects = [new(Midpoint, VoidExplosion, Point) { Phase = 2, Size = From<ConfigSkills.Darkbolt>(skill => skill.ExplosionRadius) }],
        Moves = [new(Hero, Activated, SKILL_ARCINGBLAST, 0.5f)],
        Sounds = [new(Midpoint, SfxGrpGameplay_SkillVoidDarkboltCast) { Phase = 1 }, new(Midpoint, SfxGrpGameplay_SkillVoidDarkboltImpact) { Phase = 2 }],
    };

    static readonly SkillShow CannonStrike = new()
    {
        Moves = [new(Hero, BuiltUp, SKILL_COMMAND, 0.5f)],
        Sounds = [new(Executed, SfxGrpGameplay_SkillCannonStrike)],
    };

    static readonly SkillShow VoidBolt = new()
    {
        Effects = [new(Midpoint, Skill_VoidBolt, Line) { Ahead = From<ConfigSkills.VoidBolt>(skill => skill.Range) }],
        Moves = [new(Hero, BuiltUp, SKILL_SHIELDBASH, 0.3f)],
        Sounds = [new(Midpoint, SfxGrpGameplay_SkillVoidDarkboltImpact)],
    };

    /// <summary>
    /// The effect is set ahead of the caster by the config's CastDistance, so it moves along when
    /// that distance is changed.
    /// </summary>
    static readonly SkillShow RollingFlame = new()
    {
        Effects = [new(Midpoint, Skill_RollingFlame, Hands) { Ahead = From<ConfigSkills.RollingFlame>(skill => skill.CastDistance) }],
        Moves = [new(Hero, BuiltUp, SKILL_SHIELDBASH, 0.6f)],
        Sounds = [new(BuiltUp, SfxGrpGameplay_SkillFireRolling)],
    };

    static readonly SkillShow FrozenPools = new() { Moves = [new(Hero, BuiltUp, ATTACK_RANGED, 0.3f)] };

    static readonly SkillShow SpiderWeb = new()
    {
        Moves = [new(Spider, BuiltUp, ATTACK_RANGED, 0.3f)],
        Sounds = [new(BuiltUp, SfxGrpGameplay_SpiderWeb) { OfMonsters = true, IsVoice = true }],
    };

    static readonly SkillShow Ricochet = new()
    {
        Moves = [new(Hero, Activated, SKILL_SHIELDTHROW, 1)],
        Sounds = [new(Midpoint, SfxGrpGameplay_SkillFrostWhirl)],
    };

    static readonly SkillShow Tornado = new() { Moves = [new(Hero, Activated, SKILL_TORNADO, 0.5f)] };

    /// <summary>
    /// The effect from Invoke is for heroes alone and takes its colour from the element of the
    /// skill.
    /// </summary>
    static readonly SkillShow FireStrike = new()
    {
        Effects = [Invoke()],
        Moves = [new(Hero, BuiltUp, SKILL_CAST, Time<ConfigSkills.FireStrike>(SkillType.FireStrike, skill => skill.AnimationDuration))],
        Sounds = [new(BuiltUp, SfxGrpGameplay_SkillFireBlaze)],
    };

    /// <summary>
    /// The lane is 9 long unless a wall ends it sooner. That length is written here and does not
    /// follow the config, while the width does: a projectile radius of 0.3 gives 0.6. Minions that
    /// are neither champion nor elite get no lane.
    /// </summary>
    static readonly SkillShow PowerShot = new() { Danger = Along<ConfigSkills.PowerShot>(shot => (9, shot.ProjectileRadius * 2)) };

    static readonly SkillShow FlameBreath = new()
    {
        Moves = [new(Fish, Loading, SKILL_FLAMEBREATH_CAST, 0.7f, 0)],
        Sounds = [new(BuiltUp, SfxGameplay_SkillFireBreathIgnite)],
    };

    static readonly SkillShow FireballWhirl = new() { Effects = [new(BuiltUp, Skill_FireballWhirl, Caster)] };

    /// <summary>
    /// The throw lasts for the config's Duration, so it spans the volley even when that is made
    /// longer.
    /// </summary>
    static readonly SkillShow FanOfBlades = new()
    {
        Moves = [new(Hero, Midpoint, ATTACK_RANGED, Time<ConfigSkills.FanOfBlades>(SkillType.FanOfBlades, skill => skill.Duration))],
        Sounds = [new(Midpoint, SfxGrpGameplay_SkillPincushion)],
    };

    static readonly SkillShow FlameWhip = new() { Moves = [new(Hero, BuiltUp, SKILL_SLAM, 0.6f)], Shakes = [new(Executed)] };
    static readonly SkillShow Hammerfall = new() { Moves = [new(Hero, Midpoint, SKILL_CAST, 0.5f)] };
}
