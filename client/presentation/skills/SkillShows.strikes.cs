/*
 * Shows the skills that strike, mostly from close by. Several monsters split an action in two, a
 * wind-up at Loading or Activated and a blow at BuiltUp, so each can have its own length. Skills
 * that leap into the blow pair a move with a flight, both timed by the config. Shakes go with the
 * hit, and their When and Strength ask the cast how it went. Where a blow is announced by a mark,
 * Around or Ahead makes it from the same config that holds the skill's radius or range.
 */
using static GameLogic.EffectType;
using static View.AudioGroupType;
using static View.AudioSourceType;
using static View.Kin;
using static View.ClipAnimator.Action;
using static View.Cue;
using static View.Danger;
using static View.Span;
using static View.EffectSpot;

namespace View;

partial class SkillShows
{
    /// <summary>
    /// The move is 1.32 times as long as the flight, so it goes on after the landing: a flight of
    /// 0.5 gives a move of 0.66. The effect and the words read the same CastDistance, which keeps
    /// them together.
    /// </summary>
    static readonly SkillShow Klonk = new()
    {
        Effects = [new(Executed, Skill_Knocker, Feet) { Ahead = From<ConfigSkills.Klonk>(skill => skill.CastDistance) }],
        Moves = [new(Hero, BuiltUp, SKILL_LEAP, Time<ConfigSkills.Klonk>(SkillType.Klonk, skill => skill.LeapDuration * 1.32f))],
        Shakes = [new(Executed)],
        Flights = [new(BuiltUp, Way<ConfigSkills.Klonk>(skill => (skill.LeapDuration, skill.LeapTargetHeight))) { ShowsBlade = true }],
        Words = [new(Executed, () => Loca.CombatTextHammerKnock.ToUpperLoca(), Color.Hex("60d1ff")) { Ahead = From<ConfigSkills.Klonk>(skill => skill.CastDistance) }],
    };

    /// <summary>
    /// A caster without a view counts as not having the flag, so the left effect is not for him.
    /// The two shakes have opposite conditions, so a hit meets one of them and never both.
    /// </summary>
    static readonly SkillShow CleaveStrike = new()
    {
        Effects =
        [
            new(Midpoint, Skill_CleaveStrikeLeft, WithCaster) { Phase = 1, When = cast => cast.View?.AttackSideFlag == true },
            new(Midpoint, Skill_CleaveStrike, WithCaster) { Phase = 1 },
        ],
        Sounds = [new(BuiltUp, SfxGrpGameplay_SkillFrostStrikeDash), new(Midpoint, SfxGrpGameplay_SkillFrostStrike) { Phase = 1 }],
        Shakes = [new(Midpoint) { Phase = 2, When = cast => !cast.With.Critted }, new(Midpoint) { Phase = 2, When = cast => cast.With.Critted, Strength = CritShake }],
    };

    /// <summary>
    /// Keeps the ratio of 1.32 between move and flight that Klonk has, but reads its own config.
    /// The two factors are separate, so a change to one must be made in the other if they are to
    /// stay alike.
    /// </summary>
    static readonly SkillShow Knocker = new()
    {
        Moves = [new(Hero, BuiltUp, SKILL_LEAP, Time<ConfigSkills.Knocker>(SkillType.Knocker, skill => skill.LeapDuration * 1.32f))],
        Shakes = [new(Executed)],
        Flights = [new(BuiltUp, Way<ConfigSkills.Knocker>(skill => (skill.LeapDuration, skill.LeapTargetHeight))) { ShowsBlade = true }],
    };

    static readonly SkillShow AxeStorm = new() { Moves = [new(Hero, BuiltUp, ATTACK_MELEE, Attack(1))] };

    /// <summary>
    /// EffectType is written out because Vanish is also a show in this class, and that field would
    /// be found first.
    /// </summary>
    static readonly SkillShow Switch = new()
    {
        Effects = [new(Midpoint, EffectType.Vanish, Feet) { Size = Always(0.75f) }],
        Moves = [new(Hero, BuiltUp, SWITCH_IN, Time<ConfigSkills.Switch>(SkillType.Switch, skill => skill.JumpDuration))],
    };

    static readonly SkillShow Lift = new()
    {
        Moves = [new(Hero, BuiltUp, SKILL_CAST, Time<ConfigSkills.Lift>(SkillType.Lift, skill => skill.LiftDuration)), new(Craven, Activated, SKILL_TORNADO, 1)],
        Shakes = [new(Executed)],
    };

    /// <summary>
    /// The flight is timed by CastDuration, so a longer cast also makes a longer arc. Fish and
    /// greenies wind up at Loading and strike at BuiltUp, while the hero has a single move for the
    /// whole slam.
    /// </summary>
    static readonly SkillShow Slam = new()
    {
        HidesBuildup = true,
        Effects = [new(BuiltUp, Skill_Slam_Pet) { When = IsPet }],
        Moves =
        [
            new(Hero, BuiltUp, SKILL_SLAM, 1), new(Fish, Loading, SKILL_SLAM, Buildup(), 0), new(Fish, BuiltUp, SKILL_SLAM, 0.62f),
            new(Greenie, Loading, SKILL_SLAM, Buildup(), 0), new(Greenie, BuiltUp, SKILL_SLAM, 0.62f, 1),
        ],
        Shakes = [new(Executed)],
        Flights = [new(BuiltUp, Way<ConfigSkills.Slam>(skill => (skill.CastDuration, skill.LeapTargetHeight))) { ShowsBlade = true }],
    };

    /// <summary>
    /// A dash with no enemy around shows no hit, and neither does one by either of the two
    /// piranhas.
    /// </summary>
    static readonly SkillShow Omnislash = new()
    {
        Effects =
        [
            new(Midpoint, Skill_Omnislash_Hit) { When = cast => cast.With.EnemiesAround >= 1 && cast.Caster.Asset is not (CharacterAsset.Piranha or CharacterAsset.PiranhaGold) },
        ],
        Sounds = [new(Midpoint, SfxGrpGameplay_SkillOmnislashDash)],
    };

    /// <summary>
    /// The effect and the sound are bound to Phase 0. The shake names no phase and asks for an
    /// enemy around instead.
    /// </summary>
    static readonly SkillShow Pincushion = new()
    {
        Effects = [new(Midpoint, Skill_Pincushion, Hands) { Phase = 0, Ahead = From<ConfigSkills.Pincushion>(skill => skill.VisualCastDistance) }],
        Moves = [new(Hero, BuiltUp, THOUSAND_STABS, Time<ConfigSkills.Pincushion>(SkillType.Pincushion, skill => skill.AnimationDuration))],
        Sounds = [new(Midpoint, SfxGrpGameplay_SkillPincushion) { Phase = 0 }],
        Shakes = [new(Midpoint) { When = HasEnemiesAround }],
    };

    /// <summary>
    /// For each kin the move with 0 is the wind-up and the one after it the punch. Zombies have
    /// fixed lengths of 1 and 0.95, where fish and greenies use Buildup() and Attack(1.5f).
    /// </summary>
    static readonly SkillShow Punch = new()
    {
        Moves =
        [
            new(Fish, Loading, SKILL_PUNCH, Buildup(), 0), new(Fish, BuiltUp, SKILL_PUNCH, Attack(1.5f)), new(Greenie, Loading, SKILL_PUNCH, Buildup(), 0),
            new(Greenie, BuiltUp, SKILL_PUNCH, Attack(1.5f), 1), new(Zombie, Activated, SKILL_PUNCH, 1, 0), new(Zombie, BuiltUp, SKILL_PUNCH, 0.95f, 1),
        ],
    };

    static readonly SkillShow Taunt = new()
    {
        Effects = [new(BuiltUp, Skill_Taunt, Point), new(Executed, Skill_Taunt_Blast, Point)],
        Moves = [new(Hero, BuiltUp, SKILL_SHIELDBASH, 0.6f)],
        Shakes = [new(Executed)],
    };

    static readonly SkillShow MeleeHit = new() { Moves = [new(Snake, BuiltUp, ATTACK_MELEE, Attack(0.8f))] };
    static readonly SkillShow Spillage = new() { Moves = [new(Hero, BuiltUp, ATTACK_MELEE, Attack(1))] };

    /// <summary>
    /// Two effects each wait for a perk, while the frost one has no condition. All three take size
    /// and length from GetWhirlProperties, so whatever changes the whirl there changes them
    /// together.
    /// </summary>
    static readonly SkillShow Whirlwind = new()
    {
        Effects =
        [
            Whirl(Typhoon_Buildup, cast => cast.Caster.Has(PerkType.SkillUpgradeWhirlwindTyphoon)),
            Whirl(Skill_Whirlwind_Shadow, cast => cast.Caster.Has(PerkType.SkillUpgradeWhirlwindLifesteal)), Whirl(Skill_Whirlwind_Frost, null),
        ],
        Moves = [new(Hero, BuiltUp, SKILL_WHIRLWIND, 0.6f), new(Greenie, Loading, SKILL_WHIRLWIND, Buildup(), 0), new(Greenie, BuiltUp, SKILL_WHIRLWIND, 0.62f, 1)],
        Sounds = [new(BuiltUp, SfxGrpGameplay_SkillFrostWhirl)],
    };

    /// <summary>
    /// Ahead gives the fan to champions and elites and null to others. Range and arc come from the
    /// config, so the mark grows with them.
    /// </summary>
    static readonly SkillShow CravenCleave = new()
    {
        Effects = [new(Midpoint, Skill_Swipe, Sweep)],
        Moves = [new(Craven, BuiltUp, CLEAVE, Attack(0.65f))],
        Danger = Ahead<ConfigSkills.CravenCleave>(cleave => Fan(cleave.Range, cleave.ConeArcDegrees)),
    };

    /// <summary>
    /// Shakes with the strength of a critical hit whenever an enemy is around; whether this swipe
    /// was critical is not asked.
    /// </summary>
    static readonly SkillShow Swipe = new()
    {
        Effects = [new(Midpoint, Skill_Swipe, Sweep)],
        Moves = [new(Hero, BuiltUp, ATTACK_MELEE, Attack(0.9f), 1)],
        Shakes = [new(Midpoint) { When = HasEnemiesAround, Strength = _ => (ConfigCamera.CRIT_SHAKE_INTENSITY, ConfigCamera.CRIT_SHAKE_DECAY) }],
    };

    static readonly SkillShow TailSlap = new() { Moves = [new(Snake, BuiltUp, SKILL_TAILSLAP, Attack(2))] };

    /// <summary>
    /// The move has to span the wait, the shot and the pull, so their durations are added: 0.2, 0.3
    /// and 0.5 give 1.
    /// </summary>
    static readonly SkillShow Hook = new()
    {
        Moves = [new(Hero, BuiltUp, SKILL_HOOK, Time<ConfigSkills.Hook>(SkillType.Hook, skill => skill.PreWaitDuration + skill.ShootDuration + skill.PullDuration))],
        Sounds = [new(Midpoint, SfxGameplay_HeroHitSword03) { Phase = 1 }],
    };

    /// <summary>
    /// The length is a sum as for Hook. Reach then picks 0, 1 or 2 by the distance to the target,
    /// so the tongue fits the way it has to go.
    /// </summary>
    static readonly SkillShow Pull = new()
    {
        Moves =
        [
            new(Ribbits, BuiltUp, SKILL_PULL, Time<ConfigSkills.Pull>(SkillType.Pull, pull => pull.PreWaitDuration + pull.ShootDuration + pull.PullDuration), Pick: Reach),
        ],
    };

    static readonly SkillShow FishPunch = new()
    {
        Moves = [new(Fish, BuiltUp, SKILL_PUNCH, 0.8f)],
        Shakes = [new(Midpoint) { OfAnybody = true, Strength = _ => (ConfigCamera.ENEMY_SHAKE_INTENSITY, ConfigCamera.ENEMY_SHAKE_DECAY) }],
    };

    static readonly SkillShow FreezeCleave = new()
    {
        Effects = [new(Midpoint, WhaleKnocker_Hit, AtTarget)],
        Moves = [new(Hero, BuiltUp, HOWLING_CLEAVE, Attack(1))],
    };

    /// <summary>
    /// Around does not ask StandsOut, so a common minion's slam is marked too, unlike a lane or a
    /// fan. Each kin has a length of its own, from 1.3 to 1.5.
    /// </summary>
    static readonly SkillShow GroundSlam = new()
    {
        Danger = Around<ConfigSkills.GroundSlam>(skill => skill.Radius),
        Effects = [new(BuiltUp, Skill_GroundSlam)],
        Moves = [new(Zombie, Activated, SKILL_SLAM, 1.3f), new(Brute, Activated, SKILL_SLAM, 1.35f), new(Mummy, Activated, SKILL_SLAM, 1.5f)],
        Sounds = [new(BuiltUp, SfxGrpGameplay_SkillSlamRocky) { OfMonsters = true, AtMost = 2 }],
    };

    /// <summary>
    /// Fits casts of CleaveStrike alone, as it asks for that skill's config. The pair is intensity,
    /// then decay, in the same order as from StrengthOf.
    /// </summary>
    static (float, float) CritShake(Cast cast)
    {
        var skill = cast.Config<ConfigSkills.CleaveStrike>();
        return (skill.CritCameraShakeIntensity, skill.CritCameraShakeDecay);
    }
}
