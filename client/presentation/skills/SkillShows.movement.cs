/*
 * Shows the skills that carry their caster about: dashes, rolls, leaps and the like. A show is
 * data whose entries each name a cue, and its moves also name a kin, so one skill can move a hero
 * and a greenie differently. Time, From and Way read lengths and distances from the skill's
 * config; the other numbers are fixed here. Leap has methods of its own: LandingOf marks the
 * landing, LeapWay shapes the arc and IsLastHop keeps the shake for the end.
 */
using static GameLogic.EffectType;
using static View.AudioGroupType;
using static View.Kin;
using static View.ClipAnimator.Action;
using static View.Cue;
using static View.Span;
using static View.EffectSpot;

namespace View;

partial class SkillShows
{
    static readonly SkillShow Escape = new() { Effects = [new(Midpoint, Pet_Leap) { Size = Always(4) }] };
    static readonly SkillShow Charge = new() { Effects = [new(Midpoint, Attack_Ram, AtTarget)], Moves = [new(Nimbus, BuiltUp, SKILL_CHARGE, 0.9f)] };

    /// <summary>
    /// Zombies play the tackle in two moves, with 0 for the buildup and 1 for the release. The lane
    /// is as long as the charge can go, or ends sooner at a wall.
    /// </summary>
    static readonly SkillShow RoyalGreenieVuvuziCharge = new()
    {
        Moves =
        [
            new(Lancer, Loading, SKILL_TACKLE, Buildup()), new(Lancer, Midpoint, ATTACK_MELEE, 0.7f), new(Zombie, Activated, SKILL_TACKLE, Buildup(), 0),
            new(Zombie, BuiltUp, SKILL_TACKLE, 0.62f, 1),
        ],
        Danger = Along<ConfigSkills.GreenieVuvuziCharge>(charge => (charge.MaxChargeDistanceToHero, 2.2f)),
    };

    static readonly SkillShow AutoDash = new() { Moves = [new(Hero, BuiltUp, AUTO_DASH_WITH_ATTACK, 0.3f)] };

    static readonly SkillShow AutoDashArctic = new()
    {
        Effects = [new(Midpoint, Skill_AutoDashArctic_Hit, Hands) { Ahead = From<ConfigSkills.AutoDashArctic>(skill => skill.VisualCastDistance) }],
        Moves = [new(Hero, BuiltUp, AUTO_DASH_WITH_ATTACK, 0.3f)],
    };

    static readonly SkillShow Torchform = new()
    {
        Moves = [new(Hero, BuiltUp, AUTO_DASH, 0.3f)],
        Sounds = [new(BuiltUp, SfxGrpGameplay_SkillFireTorch)],
    };

    static readonly SkillShow Roll = new()
    {
        Moves = [new(Hero, BuiltUp, ROLL_FRONT, Time<ConfigSkills.Roll>(SkillType.Roll, skill => skill.AnimationDuration)), new(Greenie, BuiltUp, ROLL_FRONT, 0.62f)],
    };

    /// <summary>
    /// Timed by the config of Roll, so a change to its AnimationDuration changes this move too.
    /// </summary>
    static readonly SkillShow RollStab = new()
    {
        Moves = [new(Hero, BuiltUp, ROLL_FRONT, Time<ConfigSkills.Roll>(SkillType.Roll, skill => skill.AnimationDuration))],
    };

    static readonly SkillShow FlameDash = new() { Effects = [new(Midpoint, Skill_FlameDash_Hit)] };
    /// <summary>
    /// Under drag in proportion to speed, a push runs out after force / drag: 30 against 6 gives a
    /// lane of 5. The lane takes a full width, hence twice the hit radius.
    /// </summary>
    static readonly SkillShow Dash = new()
    {
        Effects = [new(Midpoint, Skill_Dash_Hit)],
        Moves = [new(Greenie, BuiltUp, ROLL_FRONT, 0.62f)],
        Danger = Along<ConfigSkills.Dash>(dash => (dash.MovementForce / dash.DragPerSecond, dash.HitRadius * 2)),
    };

    static readonly SkillShow Flashfire = new() { Sounds = [new(BuiltUp, SfxGrpGameplay_SkillFireFlash)] };
    static readonly SkillShow BatDash = new() { Danger = Along<ConfigSkills.BatDash>(dash => (dash.MovementForce / dash.DragPerSecond, 1.6f)) };

    /// <summary>
    /// The words are a function, so the text is looked up when it is called and not when this class
    /// initialises.
    /// </summary>
    static readonly SkillShow CravenDash = new()
    {
        Moves = [new(Craven, BuiltUp, JUMP, Time<ConfigSkills.CravenDash>(SkillType.CravenDash, dash => dash.RepositionDuration)), new(Craven, Midpoint, DASH, 0.5f)],
        Sounds = [new(BuiltUp, SfxGrpGameplay_CravenDash) { OfMonsters = true, AtMost = 1 }],
        Words = [new(Activated, () => Loca.CombatTextCravenCry.ToUpperLoca())],
    };

    /// <summary>
    /// Phase 1 takes off and Phase 2 explodes. Move and flight read the same LeapDuration, so a
    /// change in the config keeps them equally long.
    /// </summary>
    static readonly SkillShow Shift = new()
    {
        Effects = [new(Midpoint, VoidExplosion, OnPoint) { Phase = 2, Size = From<ConfigSkills.Shift>(skill => skill.ExplosionRadius) }],
        Moves = [new(Hero, BuiltUp, SKILL_SHIFT, Time<ConfigSkills.Shift>(SkillType.Shift, skill => skill.LeapDuration), 0)],
        Sounds = [new(BuiltUp, SfxGrpGameplay_SkillVoidShiftCast), new(Midpoint, SfxGrpGameplay_SkillVoidShiftExplosion) { Phase = 2 }],
        Flights = [new(Midpoint, Way<ConfigSkills.Shift>(skill => (skill.LeapDuration, skill.LeapTargetHeight))) { Phase = 1 }],
    };

    /// <summary>
    /// Phase 1 starts the flight, Phase 2 brings the effects and the shake of the landing. A leap
    /// of several hops shakes on its last hop alone, and then just with an enemy around.
    /// </summary>
    static readonly SkillShow Leap = new()
    {
        Effects =
        [
            new(Midpoint, Pet_Leap) { Phase = 2, When = IsPet }, new(Midpoint, PoofArea) { Phase = 2, When = cast => cast.Caster.IsSupport },
            new(Midpoint, Skill_Leap) { Phase = 2 },
        ],
        Moves = [new(Greenie, BuiltUp, SKILL_LEAP, 0.62f)],
        Sounds = [new(BuiltUp, SfxGrpGameplay_SkillFrostLeap), new(Executed, SfxGrpGameplay_SkillFrostLeapImpact)],
        Shakes = [new(Midpoint) { Phase = 2, When = cast => HasEnemiesAround(cast) && IsLastHop(cast) }],
        Flights = [new(Midpoint, LeapWay) { Phase = 1 }],
        Danger = LandingOf,
    };

    static readonly SkillShow ZombieDash = new()
    {
        Moves =
        [
            new(Zombie, Activated, SKILL_CAST, Time<ConfigSkills.ZombieDash>(SkillType.ZombieDash, dash => dash.PreWaitDuration)), new(Zombie, Midpoint, SKILL_LEAP, 0.6f),
        ],
    };

    static readonly SkillShow Tackle = new()
    {
        Moves = [new(Hero, BuiltUp, SKILL_TACKLE, 0.45f), new(Greenie, Loading, SKILL_TACKLE, Buildup(), 0), new(Greenie, BuiltUp, SKILL_TACKLE, 0.62f, 1)],
    };

    /// <summary>
    /// The type is written out because this class has a field called Blink, which hides the
    /// imported name. A new show can hide an effect in the same way.
    /// </summary>
    static readonly SkillShow Trident = new() { Effects = [new(BuiltUp, EffectType.Blink)] };

    static readonly SkillShow FishSnack = new()
    {
        Moves = [new(Fish, BuiltUp, EAT_LUNGE, 0.7f), new(Fish, Midpoint, EAT_PUNCH, 1.3f), new(Fish, Suffered, EAT_PUNCHED, 0.85f)],
        Sounds = [new(Executed, SfxGrpGameplay_FishSnack) { OfMonsters = true }],
    };

    static readonly SkillShow Blink = new() { Effects = [new(BuiltUp, PoofFeathers) { When = IsChampion, Seconds = Always(1) }] };
    static readonly SkillShow BlinkVanish = new() { Effects = [new(BuiltUp, PoofExplosion) { When = IsChampion, Seconds = Always(1) }] };

    static readonly SkillShow LeapBackflipSummoner = new()
    {
        Flights = [new(Midpoint, Way<ConfigSkills.LeapBackflipSummoner>(skill => (skill.BackflipLeapDuration, skill.BackflipLeapTargetHeight))) { Phase = 1 }],
    };

    /// <summary>The leaper aims until his feet leave the ground.</summary>
    static Danger? LandingOf(Cast cast)
    {
        // Aim captures these, so each cast keeps a landing of its own between calls.
        var (leaper, leap, landing) = (cast.Caster, cast.Config<ConfigSkills.Leap>(), default(Vector3));
        return new Danger(leap.BlastRadius, Aim, leap.LeapDuration);

        // While the leaper stands still, the landing is worked out anew at each call and follows
        // his aim. Once he has speed the last one is kept, or the mark would run ahead of him as
        // he flies.
        Vector3 Aim() => leaper.Velocity != default && landing != default
            ? landing
            : landing = leaper.Position + LeapSkill.GetDirection(leaper, cast.With) * LeapSkill.GetReach(leaper);
    }

    /// <summary>Upgrades make other leaps of it.</summary>
    static (float, float) LeapWay(Cast cast)
    {
        var (hero, leap) = (cast.Caster, cast.Config<ConfigSkills.Leap>());
        if (hero.Has(PerkType.SkillUpgradeLeapHopscotch))
        {
            // The share grows from hop to hop: of three hops, SubPhase 0 gets 1/3, 1 gets 1/2 and
            // 2 the whole duration and height. Max keeps the divisor at 1 or more when SubPhase
            // runs past the last hop.
            var share = 1f / Math.Max(leap.HopscotchLeapNumHops - cast.With.SubPhase, 1);
            return (leap.LeapDuration * share, leap.LeapTargetHeight * share);
        }
        // The first perk that matches decides: hopscotch has gone before, then the backflip wins
        // over the butt landing.
        return hero.Has(PerkType.SkillUpgradeLeapBackflip) ? (leap.BackflipLeapDuration, leap.BackflipLeapTargetHeight)
            : hero.Has(PerkType.SkillUpgradeLeapButtLanding) ? (leap.StompLeapDuration, leap.StompLeapTargetHeight)
            : (leap.LeapDuration, leap.LeapTargetHeight);
    }

    /// <summary>
    /// Without hopscotch the one hop is also the last. SubPhase counts from 0, so of three hops the
    /// last has 2.
    /// </summary>
    static bool IsLastHop(Cast cast) =>
        !cast.Caster.Has(PerkType.SkillUpgradeLeapHopscotch) || cast.With.SubPhase >= cast.Config<ConfigSkills.Leap>().HopscotchLeapNumHops - 1;
}
