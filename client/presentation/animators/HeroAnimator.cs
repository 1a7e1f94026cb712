/*
 * Chooses the hero's idle pose, run, blows and skill moves, largely by the kind of weapon that he
 * wears. OnReset reads this kind into m_weapon and must run again when the weapon changes, which
 * OnItemEquipped sees to. In frames without an action the base class asks TryChooseState which
 * state to follow, while the event methods start actions that take that state's place for a time.
 * Skills go through the base class and its table of moves unless a case here has its own timing.
 * In menus, an item worn for the first time waits in a static field until TryShowEquipAnimation
 * plays its motion.
 */
using static View.ClipAnimator.Action;
using static View.ClipAnimator.State;
using static View.Span;

namespace View;

/// <summary>The hero stands, runs and strikes as his weapon wants it.</summary>
public sealed partial class HeroAnimator() : ClipAnimator(s_repertoire)
{
    /// <summary>
    /// Run clips follow the hero's real speed: at a current speed of 5 the clip plays at 5 × 0.18 =
    /// 0.9 of its pace.
    /// </summary>
    const float VISUAL_RUN_SPEED_MULTIPLIER = 0.18f, FEET_SMOKE_EMIT_MULTIPLIER = 50, FEET_SMOKE_MAX_SIZE = 0.5f;
    const float KnockedOver = 0.7f, JumpUp = 0.6f, SpinPace = 2;

    /// <summary>
    /// Hits from these skills don't start a blow of the weapon, which would cut off the skill's own
    /// motion.
    /// </summary>
    static readonly SkillType[] s_strikingSkills = [SkillType.FreezeCleave, SkillType.AxeStorm, SkillType.Spillage, SkillType.Hook];
    static readonly SkillType[] s_rushingSkills =
        [SkillType.AutoDash, SkillType.AutoDashArctic, SkillType.Dash, SkillType.Tackle, SkillType.Frostfall, SkillType.GatheringFall];

    /// <summary>Put on for the first time, and not shown yet.</summary>
    static ItemTemplate? s_pendingItemFirstEquipAnimation;

    /// <summary>
    /// The kind of weapon as of the last OnReset. A hero without one has UNSPECIFIED and in a fight
    /// falls to the default arms: IDLE, RUN and ATTACK_MELEE.
    /// </summary>
    ItemSubType m_weapon;
    int m_lastBlow;

    public override void OnReset() => m_weapon = SubTypeOf(View.CharacterInstance);

    static ItemSubType SubTypeOf(CharacterInstance? hero) => hero?.ItemInventory?.GetEquippedItemOfType(ItemType.Weapon)?.Template.SubType ?? ItemSubType.UNSPECIFIED;

    public void Cheer()
    {
        if (m_weapon == ItemSubType.MonkeyStaff) StartAction(CHEER_MONKEY, 4);
        else StartAction(CHEER_RANDOM, 3);
    }

    /// <summary>Goes through the motions of a skill, in menus.</summary>
    public void Demonstrate(SkillType skill)
    {
        const float Seconds = 0.9f;
        var move = Array.Find(SkillShow.Of(skill).Moves, static move => move.Kin == Kin.Hero && move.Action != FROSTFALL);
        StartAction(move.Action == NONE_ACTION ? SKILL_CAST : move.Action, Seconds, move.Clip);
    }

    protected override State GetActiveIdleState() => View?.IsMenuView == true
        ? m_weapon switch { ItemSubType.Cannon => IDLE_CANNON, ItemSubType.Pistol => IDLE_PISTOL_MENU, _ => IDLE_MENU }
        : m_weapon switch
        {
            ItemSubType.Fists or ItemSubType.Axes or ItemSubType.Discs => IDLE_FISTS,
            ItemSubType.Blunt => IDLE_BLUNT,
            ItemSubType.Cannon => IDLE_CANNON_STANCE,
            ItemSubType.Pistol => IDLE_PISTOL,
            ItemSubType.RangedStaff => IDLE_STAFF,
            _ => IDLE,
        };

    /// <summary>
    /// The base class tells a run by a span of the State enum plus RUN_MONKEY, and FirstPhase rests
    /// on that, so a new run state must lie inside the span to begin on the left foot.
    /// </summary>
    State RunState()
    {
        var (male, female) = m_weapon switch
        {
            ItemSubType.RangedStaff or ItemSubType.OneHandedStab => (RUN_STAFF, RUN_STAFF_FEMALE),
            ItemSubType.Fists or ItemSubType.Axes or ItemSubType.Discs => (RUN_FISTS, RUN_FISTS_FEMALE),
            ItemSubType.Blunt => (RUN_BLUNT, RUN_BLUNT_FEMALE),
            ItemSubType.OneHandedSlash => (RUN_SWORD, RUN_SWORD_FEMALE),
            ItemSubType.Cannon => (RUN_CANNON, RUN_CANNON),
            ItemSubType.Pistol => (RUN_PISTOL, RUN_PISTOL),
            ItemSubType.MonkeyStaff => (RUN_MONKEY, RUN_MONKEY),
            _ => (RUN, RUN),
        };
        return View.IsFemale() ? female : male;
    }

    /// <summary>
    /// Replaces the base method wholly, so the table's poses, panic and second form have no say for
    /// the hero. The state arrives as the idle one with speed 1, and returning true without a
    /// change means idle.
    /// </summary>
    protected override bool TryChooseState(Character hero, ref State state, ref float speed)
    {
        if (hero.IsExecutingSkill())
        {
            if (hero.IsExecutingSkill(SkillType.Beam) || hero.IsExecutingSkill(SkillType.FireBeam)) state = SKILL_BEAM;
            else if (hero.IsExecutingSkill(SkillType.Lifedrinker) || hero.IsExecutingSkill(SkillType.FlameBreath)) state = SKILL_FLAMEBREATH;
            else if (hero.IsExecutingSkill(SkillType.Lifedrain)) state = hero.CurrentHpNormalized == 1 ? SKILL_LIFEDRAIN_FULLHP : SKILL_LIFEDRAIN;
            if (state is SKILL_BEAM or SKILL_FLAMEBREATH or SKILL_LIFEDRAIN or SKILL_LIFEDRAIN_FULLHP) return true;
            // False leaves the state alone, so idle or a run can't push aside the motion of the
            // rush when its action ends early.
            foreach (var skill in s_rushingSkills)
                if (hero.IsExecutingSkill(skill)) return false;
        }
        // A blow that ends before the attack does keeps its last pose, since false stops the
        // change to idle.
        if (hero.IsAttacking) return false;
        // Without a target he stays idle even while he moves.
        if (!hero.HasTarget) return true;

        if (hero.ExternallyControlled) (state, speed) = hero.SpinningAround ? (RUN, SpinPace) : (state, 1);
        else if (hero.IsMoving) (state, speed) = (RunState(), hero.GetCurrentSpeed() * VISUAL_RUN_SPEED_MULTIPLIER);
        return true;
    }

    /// <summary>One hears him put the left foot down first.</summary>
    protected override float FirstPhase => IsRunning ? 0.5f : base.FirstPhase;

    public override void OnMeleeAttackStarted(Character target, bool critted, SkillType fromSkill)
    {
        if (s_strikingSkills.Contains(fromSkill)) return;

        var attack = Character!.GetAttackDuration();
        switch (m_weapon)
        {
            case ItemSubType.Fists: StartAction(critted ? ATTACK_FIST_CRIT : ATTACK_FIST, attack); break;
            case ItemSubType.Blunt: StartAction(critted ? ATTACK_BLUNT_CRIT : ATTACK_BLUNT, attack * 0.9f); break;
            case ItemSubType.OneHandedSlash: StartAction(critted ? ATTACK_MELEE_CRIT : ATTACK_SWORD, attack * 1.2f); break;
            case ItemSubType.OneHandedStab: StartAction(critted ? ATTACK_LANCE_CRIT : IsWithinReach(target) ? ATTACK_LANCE_NEAR : ATTACK_LANCE, attack); break;
            case ItemSubType.Axes or ItemSubType.Discs: StartAction(critted ? ATTACK_FIST_CRIT : ATTACK_AXE, attack); break;
            case ItemSubType.MonkeyStaff: StartAction(critted ? ATTACK_MONKEY_STAFF_CRIT : ATTACK_MONKEY_STAFF, attack * 0.9f); break;
            default:
                // The number's parity flips with each blow, so none comes twice running: after 0
                // comes 1 or 3, after 3 comes 0 or 2. Numbers beyond the clips that the figure has
                // play its last one.
                if (critted) StartAction(ATTACK_MELEE_CRIT, attack * 1.2f);
                else StartAction(ATTACK_MELEE, attack * 1.2f, m_lastBlow = 2 * Binder.EngineRandom.Range(0, 2) + (m_lastBlow % 2 == 0 ? 1 : 0));
                break;
        }
    }

    /// <summary>
    /// Tells a near lance blow from a normal one, and only with the Reach perk: at a range of 4 and
    /// a percentage of 50 the target must be within 4 × 50 × 0.01 = 2.
    /// </summary>
    bool IsWithinReach(Character target) => target != null && Character!.GetPerkInstanceCount(PerkType.Reach) > 0
        && PhysicsUtil.DistBetween(Character, target) <= Character.GetAttackRange() * ConfigPerks.Reach.KnockbackAttackRangePct * 0.01f;

    public override void OnRangedAttackStarted(bool critted)
    {
        var (action, share) = m_weapon switch
        {
            ItemSubType.RangedStaff => (ATTACK_STAFF, 0.9f),
            ItemSubType.OneHandedStab => (critted ? ATTACK_LANCE_CRIT : ATTACK_LANCE, 1),
            ItemSubType.Cannon => (ATTACK_CANNON, 1),
            ItemSubType.Pistol => (critted ? ATTACK_PISTOL_CRIT : ATTACK_PISTOL, 1),
            ItemSubType.Discs => (critted ? ATTACK_DISC_CRIT : ATTACK_DISC, 1),
            _ => (ATTACK_RANGED, 1f),
        };
        StartAction(action, Character!.GetAttackDuration() * share);
    }

    public override void OnSkillActivated(SkillType skill, float buildupTime, SkillExecutionParameters parameters)
    {
        if (!parameters.SkipAnimation) base.OnSkillActivated(skill, buildupTime, parameters);
    }

    public override void OnSkillBuildupCompleted(SkillType skill, SkillExecutionParameters parameters)
    {
        // A BlazingNova that a perk sets off shows no motion here, while one without a perk does.
        if (!parameters.SkipAnimation && !(skill == SkillType.BlazingNova && parameters.FromPerk != PerkType.NONE)) base.OnSkillBuildupCompleted(skill, parameters);
    }

    public override void OnSkillExecutionMidpoint(SkillType skill, SkillExecutionParameters parameters)
    {
        if (Character is not { IsDead: false } hero) return;

        // The first fitting case wins, and the rest goes to the table of moves. FlameDash with no
        // enemy around, or Frostfall in phase 1, thus ends in the default case.
        switch (skill, parameters.Phase)
        {
            case (SkillType.FlameDash or SkillType.Omnislash, _) when parameters.EnemiesAround >= 1: StartAction(ATTACK_MELEE, 0.2f, 0); break;
            case (SkillType.Frostfall or SkillType.GatheringFall, 0): StartAction(FROSTFALL, Fall(hero, skill).JumpDuration, 0); break;
            case (SkillType.Frostfall or SkillType.GatheringFall, 2): StartAction(FROSTFALL, Fall(hero, skill).FallDuration, 1); break;
            case (SkillType.CleaveStrike, 0): StartAction(AUTO_DASH, 0.5f); break;
            case (SkillType.CleaveStrike, 1):
                StartAction(HOWLING_CLEAVE, ConfigGameplay.GetSkillConfig<ConfigSkills.CleaveStrike>(skill, hero).AnimationDuration, View.AttackSideFlag ? 0 : 1);
                break;
            case (SkillType.Leap, 1 or 3): Jump(hero, parameters); break;
            case (SkillType.Hook, 2): StartAction(ATTACK_LANCE_CRIT, hero.GetAttackDuration()); break;
            default: base.OnSkillExecutionMidpoint(skill, parameters); break;
        }
    }

    static (float JumpDuration, float FallDuration) Fall(Character hero, SkillType skill) => ConfigGameplay.GetSkillConfig(skill, hero) switch
    {
        ConfigSkills.Frostfall frost => (frost.JumpDuration, frost.FallDuration),
        ConfigSkills.GatheringFall gathering => (gathering.JumpDuration, gathering.FallDuration),
        _ => (0.4f, 0.4f),
    };

    /// <summary>
    /// Phase 3 is the roll, phase 1 the leap. With Hopscotch the hops left divide the time: a
    /// LeapDuration of 0.9 and 3 hops give 0.9 / 3 × 1.32 ≈ 0.4 seconds at SubPhase 0, and 0.9 / 1
    /// × 1.32 ≈ 1.19 at SubPhase 2. Math.Max keeps the divisor at 1 or more. Backflip and
    /// ButtLanding without Hopscotch start nothing here.
    /// </summary>
    void Jump(Character hero, SkillExecutionParameters parameters)
    {
        var config = ConfigGameplay.GetSkillConfig<ConfigSkills.Leap>(SkillType.Leap, hero);
        if (parameters.Phase == 3) StartAction(ROLL_FRONT, config.RollAnimationDuration);
        else if (hero.GetPerkInstanceCount(PerkType.SkillUpgradeLeapHopscotch) > 0)
            StartAction(SKILL_LEAP, config.LeapDuration / Math.Max(config.HopscotchLeapNumHops - parameters.SubPhase, 1) * 1.32f);
        else if (hero.GetPerkInstanceCount(PerkType.SkillUpgradeLeapBackflip) == 0 && hero.GetPerkInstanceCount(PerkType.SkillUpgradeLeapButtLanding) == 0)
            StartAction(SKILL_LEAP, config.LeapDuration);
    }

    public override void OnSkillSuffered(SkillType skill)
    {
        // The base method isn't called, so Suffered moves in the table don't reach the hero.
        if (skill == SkillType.FishPunch) StartAction(ROLL_FRONT, KnockedOver);
    }

    public override void OnKilled(Character? killer)
    {
        if (Character is { IsSupport: false, IsDead: true }) StartAction(DEATH, 0.6f);
    }

    public override void OnRevived() => StartAction(SWITCH_IN, JumpUp);

    public override void OnSpawn()
    {
        if (Character!.IsClone) StartAction(SKILL_ROAR, 0.35f);
    }

    public override void OnToyActivationStarted(Toy toy)
    {
        if (toy.Properties?.Type == ToyType.Trampoline) StartAction(ROLL_FRONT, 0.9f);
    }

    public override void OnGameplayEnded() => StopAction();

    public override void OnItemEquipped(ItemInstance item, bool isFirstEquip)
    {
        // The field is static, so the item outlives this animator, and a later first wearing takes
        // its place.
        if (View.IsMenuView && isFirstEquip) s_pendingItemFirstEquipAnimation = item.Template;
        // The new item may be a weapon, so m_weapon is read again.
        OnReset();
    }

    /// <summary>The hero shows himself in what he put on, once the player sees him.</summary>
    public void TryShowEquipAnimation()
    {
        if (!View.IsMenuView || s_pendingItemFirstEquipAnimation is not { } item) return;

        var (action, seconds) = item.Type switch
        {
            ItemType.Weapon => (EQUIP_WEAPON, 2),
            ItemType.Bracers => (EQUIP_GLOVES, 2),
            ItemType.Helmet when View.CharacterInstance?.CustomizationData?.HelmetHidden != true => (EQUIP_HELMET, 2),
            ItemType.Chest => (EQUIP_ARMOR, 2),
            ItemType.Legs => (EQUIP_BOOTS, 2.5f),
            ItemType.Cloak => (EQUIP_BACK, 2),
            _ => (NONE_ACTION, 0f),
        };
        // The item stays pending here, so a second weapon put on while EQUIP_WEAPON plays can be
        // shown at a later call. A hidden helmet likewise waits until it may be seen or another
        // item replaces it.
        if (action == NONE_ACTION || action == CurrentAction) return;

        StartAction(action, seconds);
        s_pendingItemFirstEquipAnimation = null;
    }

    protected override void OnUpdate(float step) => AnimatorHelpers.UpdateFeetSmoke(View, FEET_SMOKE_EMIT_MULTIPLIER, FEET_SMOKE_MAX_SIZE);
}
