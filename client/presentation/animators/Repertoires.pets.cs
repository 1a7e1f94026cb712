/*
 * Describes how pets animate: Pet builds a complete Repertoire from a few numbers and clip names,
 * and each static field holds the result for one pet. Where a pet differs, a with-expression or
 * WithBeam copies that result and replaces whole properties, so whatever Pet had put there is
 * gone.
 */
using static View.ClipAnimator.Action;
using static View.ClipAnimator.State;
using static View.Span;

namespace View;

partial class Repertoires
{
    /// <summary>Pets greet, fight, cheer and die much alike.</summary>
    static Repertoire Pet(
        float pace, float intro, float blow = 0.8f, string[]? blows = null, string prefix = "", ActionClips[]? more = null, float introFade = 0.05f, float introEnd = 0.8f) => new()
    {
        Prefix = prefix, States = [.. Standing(0.1f), new(CHEER, 0.1f, "Cheer")],
        Actions = [Clips(ATTACK_MELEE, blows ?? ["Attack"]), new(INTRO, ["Intro"], introFade, introEnd), new(DEATH, ["Death"], 0.03f, 0.8f), .. more ?? []],
        RunPace = pace, NeedsGoal = true, Melee = Attack(blow), Intro = intro, Dies = static _ => true,
    };

    /// <summary>
    /// Has to stay above the repertoires: static fields are filled in textual order, and read too
    /// early this would be null, which Pet would quietly turn into the single blow "Attack".
    /// </summary>
    static readonly string[] s_twoBlows = ["Attack", "Attack2"];

    /// <summary>
    /// The new state goes behind those the pet has, but Poses is replaced, so a pose set before
    /// this call would be lost.
    /// </summary>
    static Repertoire WithBeam(this Repertoire pet, string clip) => pet with { States = [.. pet.States, new(SKILL_BEAM, 0.1f, clip)], Poses = [(SkillType.Beam, SKILL_BEAM)] };

    static readonly Repertoire s_dragon = Pet(0.15f, 1, blows: s_twoBlows, introFade: 0, introEnd: 0.95f).WithBeam("Attack");
    static readonly Repertoire s_voidling = Pet(0.15f, 1, blows: s_twoBlows, introFade: 0, introEnd: 0.95f).WithBeam("Beam");
    static readonly Repertoire s_edna = Pet(0.2f, 1.85f, 0.6f, prefix: "Armature|");
    static readonly Repertoire s_feng = Pet(0.15f, 1.1f);
    static readonly Repertoire s_grouchy = Pet(0.15f, 1.25f, blows: s_twoBlows);
    static readonly Repertoire s_popper = Pet(0.15f, 1.85f, blows: s_twoBlows, introEnd: 0.95f);
    static readonly Repertoire s_tove = Pet(0.2f, 1.85f);

    /// <summary>
    /// States replaces what Standing gave, so RUN plays "Fly". Melee is taken away again, while the
    /// melee clips that Pet listed stay in Actions.
    /// </summary>
    static readonly Repertoire s_quorv = Pet(0.35f, 1.25f, more: [Clips(ATTACK_RANGED, "Attack")]) with
    {
        States = [new(IDLE, 0.1f, "Idle"), new(RUN, 0.1f, "Fly"), new(CHEER, 0.1f, "Cheer")], NeedsGoal = false, Melee = null, Ranged = Attack(0.8f),
    };

    /// <summary>
    /// Keeps the Melee that Pet sets and gets Ranged besides; both kinds of attack can show the
    /// clip "Attack".
    /// </summary>
    static readonly Repertoire s_hammy = Pet(0.55f, 1.5f, blows: s_twoBlows, more: [Clips(ATTACK_RANGED, "Attack"), Clips(SKILL_CAST, "Command")], introFade: 0, introEnd: 0.95f) with
    {
        Ranged = Attack(0.8f), Kin = Kin.Hammy,
    };

    static readonly Repertoire s_petRat = Pet(0.1f, 1.2f, blows: s_twoBlows, more: [Clips(ATTACK_RANGED, "Attack"), Clips(SKILL_CAST, "Summon")], introFade: 0, introEnd: 0.95f) with
    {
        Ranged = Attack(0.8f), Kin = Kin.RatPet,
    };

    /// <summary>Its charge has no pose: the last frame of the charge holds until it is over.</summary>
    static readonly Repertoire s_nimbus = Pet(0.35f, 1.85f, 0.35f, more: [Clips(SKILL_CHARGE, "Charge")]) with
    {
        Poses = [(SkillType.Charge, RUN2)], Kin = Kin.Nimbus,
    };

    static readonly Repertoire s_ribbits = Pet(0.15f, 1.25f, blows: ["AttackMedium"], prefix: "Armature|", more: [Clips(SKILL_PULL, "AttackShort", "AttackMedium", "AttackLong")]) with
    {
        Kin = Kin.Ribbits,
    };

    static readonly Repertoire s_richard = Pet(0.1f, 1.25f, 0.6f, prefix: "Armature|", more: [Clips(SKILL_CAST, "Resurrection")]) with
    {
        OwnersPerk = (PerkType.InstantReviveBoss, SKILL_CAST, 0.5f),
    };

    /// <summary>
    /// The same instance, not a copy; it must stay below s_grouchy or it would be null.
    /// </summary>
    static readonly Repertoire s_stumpy = s_grouchy;
}
