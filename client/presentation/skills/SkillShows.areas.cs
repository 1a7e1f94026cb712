/*
 * Describes how skills that strike an area look, sound and shake, as data rather than as steps.
 * SkillShow.Collect finds the SkillShow fields by reflection and parses the name of each as a
 * SkillType, so a field must be named exactly like its skill; a name that is no SkillType makes
 * the collecting throw. Rows are matched by cue, phase and condition when a skill is cast, and
 * lambdas read sizes and times from the cast or its config. The helpers at the end serve the falls
 * and the smoke bomb.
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
    /// <summary>
    /// Neither the sound nor the flight names a phase, so both answer the Midpoint of any phase;
    /// SmokeWay tells the phases apart.
    /// </summary>
    static readonly SkillShow SmokeBomb = new()
    {
        Effects = [new(BuiltUp, Skill_SmokeBomb) { Size = From<ConfigSkills.SmokeBomb>(skill => skill.Radius) }],
        Sounds = [new(Midpoint, SfxGrpGameplay_GobboBomb)],
        Flights = [new(Midpoint, SmokeWay)],
    };

    static readonly SkillShow LightningStorm = new()
    {
        Effects = [Invoke()],
        Moves = [new(Hero, BuiltUp, SKILL_THUNDER, 0.4f)],
        Shakes = [new(Executed) { When = HasEnemiesAround }],
    };

    static readonly SkillShow Bane = new() { HidesBuildup = true, Effects = [Invoke()], Moves = [new(Hero, Activated, SKILL_FIERYNOVA, 0.7f)] };
    static readonly SkillShow FireWall = new() { Sounds = [new(BuiltUp, SfxGrpGameplay_SkillFireRolling)] };

    static readonly SkillShow BlazingNova = new()
    {
        Effects = [new(Midpoint, Skill_BlazingNova, Caster) { Size = From<ConfigSkills.BlazingNova>(skill => skill.Radius) }],
        Moves = [new(Hero, BuiltUp, SKILL_ROAR, 0.6f)],
        Sounds = [new(BuiltUp, SfxGrpGameplay_SkillFireBlaze)],
        Shakes = [new(Midpoint)],
    };

    static readonly SkillShow Roar = new()
    {
        Effects = [new(Midpoint, Skill_Roar, Caster) { Size = From<ConfigSkills.Roar>(skill => skill.Radius) }],
        Moves = [new(Hero, BuiltUp, SKILL_ROAR, Time<ConfigSkills.Roar>(SkillType.Roar, skill => skill.AnimationDuration))],
        Sounds = [new(Midpoint, SfxGrpGameplay_SkillRoar)],
        Words = [new(Midpoint, () => "RROOAAR!!", Color.Hex("ff8000"))],
    };

    /// <summary>
    /// The order of the effects decides: perks go before elements, and the plain blast, which has
    /// no condition, must stay last or it would hide the rows after it. A caster with
    /// BlastSkillPoison whose blast is of Frost gets the poison explosion, not the frost blast.
    /// </summary>
    static readonly SkillShow Blast = new()
    {
        HidesBuildup = true, Danger = Around<ConfigSkills.Blast>(skill => skill.Radius),
        Effects =
        [
            new(Executed, FrostExplosion) { When = cast => cast.Caster.Has(PerkType.BlastSkillFreeze) },
            new(Executed, EffectType.PoisonExplosion) { When = cast => cast.Caster.Has(PerkType.BlastSkillPoison) },
            new(Executed, Skill_Blast_Frost) { When = cast => cast.Config<ConfigSkills.Blast>().SharedData.Element == ElementType.Frost },
            new(Executed, Skill_Blast_Void) { When = cast => cast.Config<ConfigSkills.Blast>().SharedData.Element == ElementType.Void },
            new(Executed, Skill_Blast),
        ],
    };

    /// <summary>
    /// Inside this class the field hides the effect of the same name from the static import, so the
    /// effect is written with EffectType in front, here and in Blast. FireExplosion needs the same.
    /// </summary>
    static readonly SkillShow PoisonExplosion = new()
    {
        Effects = [new(Midpoint, EffectType.PoisonExplosion, Point) { Size = cast => cast.With.CastRadius }],
    };

    /// <summary>
    /// The hero's leap clip lasts 1.11 times the flight, so it is still playing when he lands: a
    /// leap of 0.5 s gets a clip of 0.555 s. Clip and flight both begin at BuiltUp and read the
    /// same LeapDuration, which keeps them together when the config changes.
    /// </summary>
    static readonly SkillShow Implosion = new()
    {
        Moves =
        [
            new(Hero, BuiltUp, SKILL_LEAP, Time<ConfigSkills.Implosion>(SkillType.Implosion, skill => skill.LeapDuration * 1.11f)), new(Hero, Midpoint, SKILL_CAST, 0.5f),
            new(Fish, Loading, SKILL_CAST, 1, 0),
        ],
        Sounds = [new(BuiltUp, SfxGrpGameplay_SkillImplosion)],
        Shakes = [new(Executed)],
        Flights = [new(BuiltUp, Way<ConfigSkills.Implosion>(skill => (skill.LeapDuration, skill.LeapTargetHeight)))],
    };

    static readonly SkillShow Hurricane = new() { Moves = [new(Hero, BuiltUp, SKILL_TORNADO, 0.6f)] };

    static readonly SkillShow Sandstorm = new()
    {
        Moves = [new(Mummy, Activated, SKILL_TORNADO, 0.75f)],
        Sounds = [new(Executed, SfxGameplay_SkillFrostTornadoLoop) { OfMonsters = true, Seconds = 2 }],
    };

    static readonly SkillShow Inferno = new() { Moves = [new(Hero, BuiltUp, SKILL_CAST, 0.5f)] };

    /// <summary>
    /// Phase 1 fits both rows, and the first one wins: the main bolt falls on the point. Other
    /// phases fit only the second row, which follows the target for a second. Swapped, the main
    /// bolt would never show.
    /// </summary>
    static readonly SkillShow LightningStrike = new()
    {
        Effects = [new(Midpoint, Skill_Lightning, Point) { Phase = 1 }, new(Midpoint, Skill_Lightning_Secondary, Target) { Seconds = Always(1) }],
        Moves = [new(Hero, BuiltUp, SKILL_THUNDER, 0.4f)],
    };

    static readonly SkillShow IceBlast = new()
    {
        Effects = [Invoke(), new(Midpoint, Skill_IceBlast, Hands) { Ahead = From<ConfigSkills.IceBlast>(skill => skill.VisualCastDistance) }],
        Moves = [new(Hero, BuiltUp, SKILL_SHIELDBASH, 0.6f), new(Fish, Loading, SKILL_SLAM, 0.7f, 0)],
        Sounds = [new(Midpoint, SfxGrpGameplay_SkillFrostBlast)],
        Shakes = [new(Midpoint)],
    };

    static readonly SkillShow DeepSeaNova = new()
    {
        Effects = [new(Midpoint, Skill_DeepSeaNova, Caster) { Size = From<ConfigSkills.DeepSeaNova>(skill => skill.Radius) }],
        Moves = [new(Snake, BuiltUp, ATTACK_RANGED, Attack(0.4f))],
        Shakes = [new(Executed)],
    };

    /// <summary>
    /// Must stand above Frostfall and GatheringFall: static fields are set in the order of the
    /// text, and further down they would take null from it. Being an array and no SkillShow, it is
    /// passed over by Collect and needs no skill's name.
    /// </summary>
    static readonly SkillSound[] s_fall = [new(BuiltUp, SfxGrpGameplay_SkillFrostFall) { Delay = 0.1f }, new(Midpoint, SfxGrpGameplay_SkillFrostFallImpact) { Phase = 2 }];

    /// <summary>
    /// The fall is told by the phases of its Midpoint: the ring at 1, the sound of the impact at 2,
    /// the effect and the shake at 3. As no two effects share a phase, their order does not matter
    /// here.
    /// </summary>
    static readonly SkillShow Frostfall = new()
    {
        Effects = [new(Midpoint, Skill_Frostfall, Feet) { Phase = 3 }, MarkLanding<ConfigSkills.Frostfall>(skill => skill.Radius)],
        Sounds = s_fall,
        Shakes = [new(Midpoint) { Phase = 3 }],
    };

    /// <summary>
    /// Goes one phase further than Frostfall: the taunt shows at 3, the leap effect at 4. The ring
    /// shows the radius of the damage.
    /// </summary>
    static readonly SkillShow GatheringFall = new()
    {
        Effects =
        [
            new(Midpoint, Skill_Taunt, Feet) { Phase = 3 }, new(Midpoint, Skill_Leap, Feet) { Phase = 4 },
            MarkLanding<ConfigSkills.GatheringFall>(skill => skill.DamageRadius),
        ],
        Sounds = s_fall,
        Shakes = [new(Midpoint) { Phase = 3 }],
    };

    /// <summary>
    /// The size comes with the cast and not from a skill's config, so whoever casts it sets how
    /// large it looks.
    /// </summary>
    static readonly SkillShow FireExplosion = new()
    {
        Effects = [new(Midpoint, EffectType.FireExplosion, Point) { Size = cast => cast.With.CastRadius }],
    };

    /// <summary>
    /// Rings the landing point from phase 1 for the whole way there: 0.3 s of jump, 0.2 s of
    /// repositioning and 0.5 s of fall keep it for 1 s. IFall supplies the three durations; the
    /// radius is passed in, because the configs keep it under different names.
    /// </summary>
    static SkillEffect MarkLanding<T>(Func<T, float> radius) where T : class, ConfigSkills.IFall => new(Midpoint, Telegraph_Ring, OnPoint)
    {
        Phase = 1, Parameter = MarkColor, Size = From(radius), Seconds = From<T>(fall => fall.JumpDuration + fall.RepositionDuration + fall.FallDuration),
    };

    /// <summary>
    /// Phase 1 is the backflip; any other phase, -1 too, takes the values of the plain leap.
    /// </summary>
    static (float, float) SmokeWay(Cast cast)
    {
        var bomb = cast.Config<ConfigSkills.SmokeBomb>();
        return cast.With.Phase == 1 ? (bomb.BackflipLeapDuration, bomb.BackflipLeapTargetHeight) : (bomb.LeapDuration, bomb.LeapTargetHeight);
    }
}
