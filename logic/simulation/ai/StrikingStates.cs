/*
 * Holds the two AI states in which a character strikes: one for attacks, one for casting a chosen
 * skill. Both drop the active path on entering, so that old movement does not carry on. The attack
 * state faces the target and then either starts a plain attack command or, when a perk procs, only
 * records a skill in ProcSpecialAttackAsSkill. The skill state casts whatever was put in its
 * SkillActivation beforehand.
 */
namespace GameLogic;

/// <summary>One attack. Some perks make a skill of it.</summary>
public sealed class DefaultAttackState() : CharacterState(AiStateType.Attack)
{
    static IRandom Random => Binder.EngineRandom;

    /// <summary>
    /// Not null means that a perk took the place of the plain attack; nothing is cast here.
    /// Entering the state clears it, so an earlier choice is not taken for a new one.
    /// </summary>
    public SkillActivation? ProcSpecialAttackAsSkill { get; private set; }

    public override void OnEnter()
    {
        ProcSpecialAttackAsSkill = null;
        Character.PhysicsBody.PathPlanner.ClearActivePath(cancelCurrentPathRequest: true);
    }

    public override void OnUpdate(float dt)
    {
        if (Character.TargetCharacter is not { } target || Character.IsAttacking || Character.IsExecutingSkill()) return;

        FaceTarget(Vector3.Zero);
        if (Character.UsesRangedAttack)
        {
            if (!TryProcSpecialRangedAttack()) Start(new CmdAttackRanged(Character, target, Vector3.Zero));
        }
        else if (Character.UsesMeleeAttack && !TryProcSpecialMeleeAttack()) Start(new CmdAttackMelee(Character, target, SkillType.NONE));
    }

    void Start(IGameplayCommand attack) => Character.AttackRoutine = Binder.CommandProcessor.ExecuteCharacterSpecific(Character, attack);

    /// <summary>
    /// Zap has no chance roll; the cooldown that Proc sets is what spaces it out.
    /// </summary>
    bool TryProcSpecialRangedAttack() =>
        Character.SpecialAttackCooldownTimer <= 0 && Character.Has(PerkType.AttackSpecialZap) && Proc(SkillType.Zap, ConfigPerks.AttackSpecialZap.CooldownSeconds);

    bool TryProcSpecialMeleeAttack()
    {
        // Counts each melee try before any perk is asked. With a TriggerFrequency of 3,
        // FreezeCleave may roll on tries 3, 6 and 9, provided HammerKnocker did not win first.
        Character.SpecialAttackProcCount++;
        if (Character.SpecialAttackCooldownTimer <= 0 && Rolls(PerkType.HammerKnocker))
        {
            var knocker = ConfigGameplay.GetSkillConfig<ConfigSkills.Knocker>(SkillType.Knocker, Character);
            return Proc(SkillType.Knocker, Room.BossEncounterTriggered ? knocker.BossFightCooldownSeconds : knocker.MinionFightCooldownSeconds);
        }
        if (!Character.IsHero) return false;

        // From here the first perk that succeeds wins, so the order is the priority. A lost roll
        // falls through to the next perk.
        if (Character.SpecialAttackProcCount % ConfigPerks.FreezeCleave.TriggerFrequency == 0 && Rolls(PerkType.FreezeCleave)) return Proc(SkillType.FreezeCleave);
        if (Rolls(PerkType.AxeStorm)) return Proc(SkillType.AxeStorm);
        // A counter of 0 also passes the modulo test. The crit roll comes last, so it is made only
        // when the counter and the perk allow it.
        if (Character.AttackCritSourceCounter % ConfigPerks.Pincushion.TriggerFrequency == 0 && Character.Has(PerkType.Pincushion)
            && AttackUtils.ProcAttackCrit(Character, AttackUtils.ShouldForceAttackCrit(Dungeon, Character)))
        {
            Character.AttackSourceCounter++;
            return Proc(SkillType.Pincushion);
        }
        if (Rolls(PerkType.Spillage) && Character.CurrentFuel >= ConfigGameplay.GetSharedSkillConfig(SkillType.Spillage, Character).FuelMin) return Proc(SkillType.Spillage);
        return Character.Has(PerkType.Hook) && CanHook() && Proc(SkillType.Hook);
    }

    /// <summary>
    /// Has comes first, so no random number is drawn for a perk the character lacks.
    /// </summary>
    bool Rolls(PerkType perk) =>
        Character.Has(perk) && MathUtil.Proc0100(ConfigPerks.GetPerkConfig(perk).ProcChance, Random, Character.GetWeaponSpecialProcTryCount());

    bool CanHook() => AiBehaviour.Sensors.LineOfSightToTargetCharacter
        && Room.CharacterWithinAttackWindow(Character, Character.TargetCharacter, ConfigGameplay.GetSkillConfig<ConfigSkills.Hook>(SkillType.Hook, Character).DistanceWindow)
        && Room.StraightGroundPathCharacterToCharacter(Character, Character.TargetCharacter);

    /// <summary>
    /// Returns true so that callers can hand it straight on. A cooldown of 0 leaves the timer as it
    /// is instead of clearing it.
    /// </summary>
    bool Proc(SkillType skill, float cooldown = 0)
    {
        ProcSpecialAttackAsSkill = new SkillActivation { SkillType = skill };
        if (cooldown > 0) Character.SpecialAttackCooldownTimer = cooldown;
        return true;
    }
}

/// <summary>Casts the skill that another state has chosen.</summary>
public sealed class DefaultExecuteSkillState() : CharacterState(AiStateType.ExecuteSkill)
{
    /// <summary>
    /// Must be set before the state updates; a skill type of NONE makes the update do nothing.
    /// </summary>
    public SkillActivation SkillActivation { get; set; }

    public override void OnEnter() => Character.PhysicsBody.PathPlanner.ClearActivePath(cancelCurrentPathRequest: true);

    public override void OnUpdate(float dt)
    {
        if (SkillActivation.SkillType == SkillType.NONE) return;

        // Stops the character but keeps its facing, so the skill goes the way it already looks.
        CmdSetCharacterVelocityAndFacing.ExecuteStatic(Character, Vector3.Zero, Character.Facing);
        Binder.SkillSystem.ActivateSkill(Character, SkillActivation);
        // A skill in the place of plain attacks comes as often as they would.
        if (SkillActivation.FromWeapon) Character.ResetAttackTimer();
    }
}
