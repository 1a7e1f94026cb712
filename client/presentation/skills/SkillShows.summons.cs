/*
 * Shows the skills that summon, copy, rally or sacrifice. Most need a single move, sound or effect
 * at BuiltUp or Activated, and those with an area read its size from the config. Shouts are given
 * as functions, so their text is fetched when it is called for.
 */
using static GameLogic.EffectType;
using static View.AudioGroupType;
using static View.AudioSourceType;
using static View.Kin;
using static View.ClipAnimator.Action;
using static View.Cue;
using static View.Span;
using static View.EffectSpot;

namespace View;

partial class SkillShows
{
    static readonly SkillShow Clone = new() { Moves = [new(Hero, BuiltUp, SKILL_CAST, 0.5f)] };

    /// <summary>
    /// The effect stands ahead of the caster by the config's SummonDistance, so it follows when
    /// that distance is changed.
    /// </summary>
    static readonly SkillShow SummonPiranhas = new()
    {
        Effects = [new(BuiltUp, Skill_SummonPiranhas) { Ahead = From<ConfigSkills.SummonPiranhas>(skill => skill.SummonDistance) }],
    };

    static readonly SkillShow SummonRats = new() { Moves = [new(RatPet, Activated, SKILL_CAST, 1.35f)] };

    static readonly SkillShow SummonGoblins = new()
    {
        Effects = [new(BuiltUp, Skill_SummonPiranhas, Point)],
        Moves = [new(Hero, BuiltUp, SKILL_CAST, 0.5f)],
    };

    static readonly SkillShow SpiderSpawner = new() { Sounds = [new(BuiltUp, SfxGrpGameplay_SpiderWeb) { OfMonsters = true, IsVoice = true }] };
    static readonly SkillShow HealingSpray = new() { Effects = [new(BuiltUp, Skill_HealingSpray, Feet)] };

    static readonly SkillShow SolarSentry = new()
    {
        Moves = [new(Hero, BuiltUp, SKILL_TURRET, 0.66f)],
        Sounds = [new(BuiltUp, SfxGameplay_SkillFireSentryPlace)],
    };

    static readonly SkillShow ShadowTentacle = new()
    {
        Moves = [new(Hero, BuiltUp, SKILL_TURRET, 0.66f)],
        Sounds = [new(BuiltUp, SfxGrpGameplay_SkillVoidShadowTentacleCast)],
    };

    /// <summary>
    /// The explosion comes at Midpoint, after the cast, and its size is the radius in the config,
    /// so a larger blast also looks larger.
    /// </summary>
    static readonly SkillShow ShadowClone = new()
    {
        Effects = [new(Midpoint, VoidExplosion, OnPoint) { Size = From<ConfigSkills.ShadowClone>(skill => skill.ExplosinRadius) }],
        Moves = [new(Hero, BuiltUp, SKILL_CAST, 0.25f)],
        Sounds = [new(BuiltUp, SfxGrpGameplay_SkillVoidShadowClone)],
    };

    /// <summary>
    /// The shaking starts at Activated and takes its length from Buildup(1.1f), while the sound
    /// waits for BuiltUp, when the goo splits.
    /// </summary>
    static readonly SkillShow GooSplit = new()
    {
        HidesBuildup = true,
        Moves = [new(Goo, Activated, SHAKE, Buildup(1.1f))],
        Sounds = [new(BuiltUp, SfxGrpGameplay_GooMultiply) { OfMonsters = true, IsVoice = true }],
    };

    static readonly SkillShow BlastBuff = new() { Effects = [new(Executed, PoofExplosion)] };

    /// <summary>
    /// Greenies cheer for as long as the config's WaitDuration, so a longer wait is filled too; the
    /// king's gesture is fixed at 2.
    /// </summary>
    static readonly SkillShow Hype = new()
    {
        Moves = [new(Greenie, BuiltUp, CHEER1, Time<ConfigSkills.Hype>(SkillType.Hype, hype => hype.WaitDuration)), new(GreenieKing, Activated, SKILL_CAST, 2, 0)],
        Words = [new(Activated, () => Loca.CombatTextHype.ToUpperLoca(), s_violet)],
    };

    /// <summary>
    /// The size of the roar is the radius in the config, so the effect covers the area that the
    /// config names.
    /// </summary>
    static readonly SkillShow Rage = new()
    {
        Effects = [new(Midpoint, Skill_Roar, Caster) { Size = From<ConfigSkills.Rage>(skill => skill.Radius) }],
        Words = [new(Midpoint, () => "RRAGGEE!!", Color.Hex("ffcc00"))],
    };

    static readonly SkillShow Mark = new() { Moves = [new(Hammy, Activated, SKILL_CAST, 0.85f)] };
    static readonly SkillShow SacrificeSupportsOne = new() { Shakes = [new(Executed)] };
    /// <summary>
    /// The strength comes from the shared default config of SacrificeSupportsOne and not from the
    /// cast's own, so a change there is felt here as well.
    /// </summary>
    static readonly SkillShow SummonBlastSacrifice = new() { Shakes = [new(Executed) { Strength = _ => StrengthOf(ConfigSkills.Instance.SacrificeSupportsOneDefault) }] };
    static readonly SkillShow Protect = new() { Words = [new(Activated, () => Loca.CombatTextProtect.ToUpperLoca(), s_violet)] };
}
