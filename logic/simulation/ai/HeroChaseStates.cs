/*
 * Adds the choice of skills to the common chase. A state picks a skill by setting
 * PendingSkillExecution, and the mind's transition table then starts it; while one is pending, no
 * other is chosen. Heroes run the common chase first and then try cannon and dashes, whereas
 * companions, duel heroes and pets try their skills first and chase only if none was picked.
 * Random choices draw from Binder.EngineRandom.
 */
namespace GameLogic;

/// <summary>Heroes dash to whom they want to strike.</summary>
public class HeroChaseState : DefaultChaseState
{
    /// <summary>
    /// The Skill need is left out because OnUpdate asks for the perk set instead. Without the
    /// Target need, the condition must test for null itself.
    /// </summary>
    static readonly SkillWish[] s_cannon =
        [new(SkillType.CannonStrike, SkillNeeds.Cooldown, chase => chase.Character.TargetCharacter != null && chase.Sensors.CanStrikeTarget && chase.IsTurnedToTarget)];
    static readonly SkillWish[] s_dashes =
    [
        new(SkillType.AutoDash, SkillNeeds.Cooldown,
            chase => chase.Character.Has(PerkType.AutoDash) && CanDash(chase, chase.Config<ConfigSkills.AutoDash>(SkillType.AutoDash).DistanceWindow)),
        new(SkillType.AutoDashArctic, SkillNeeds.Cooldown,
            chase => chase.Character.IsSetActive(PerkType.SetNocturnal, 1) && CanDash(chase, chase.Config<ConfigSkills.AutoDashArctic>(SkillType.AutoDashArctic).DistanceWindow)),
    ];

    /// <summary>
    /// A dash needs a target inside the distance window, in sight, and with straight ground
    /// between.
    /// </summary>
    static bool CanDash(DefaultChaseState chase, MinMax window) => chase.Character is { TargetCharacter: { } target, CanAutoAttack: true } hero
        && Room.CharacterWithinAttackWindow(hero, target, window) && chase.Sensors.LineOfSightToTargetCharacter && Room.StraightGroundPathCharacterToCharacter(hero, target);

    public override void OnUpdate(float dt)
    {
        base.OnUpdate(dt);
        // The base may just have chosen the weapon's skill, which then wins over cannon and dash.
        // Clones get neither.
        if (PendingSkillExecution != null || Character.IsClone) return;
        if (Character.IsSetActive(PerkType.SetAdmiral, 1) && Choose(s_cannon)) return;
        // Dashes close a gap, so they are tried only by melee heroes who cannot strike yet.
        if (Character.UsesMeleeAttack && !IsReadyToAttack()) Choose(s_dashes);
    }
}

/// <summary>Heroes of others cast what comes to their mind.</summary>
public sealed class HeroCompanionChaseState : HeroChaseState
{
    const int SkillChance = 33;

    public override void OnUpdate(float dt)
    {
        // NONE stands for no particular skill: this asks only that the hero is not silenced or
        // busy and that the target can be attacked. The roll comes last and is made anew at each
        // update that gets so far.
        if (Sensors.CanStrikeTarget && IsReadyToExecuteSkill(SkillType.NONE, SkillNeeds.Target) && MathUtil.Proc0100(SkillChance, Binder.EngineRandom)) CastAnything();
        // With a skill pending, IsReadyToAttack says no, and the base would switch path following
        // back on.
        if (PendingSkillExecution == null) base.OnUpdate(dt);
    }

    void CastAnything()
    {
        var skills = ListPool<SkillInstance>.Get();
        Character.GetSkills(skills);
        // Draws once. If the drawn skill is on cooldown, nothing is cast and a later update must
        // roll again.
        if (skills.Count > 0 && LangUtil.GetRandomValueFromList(skills, Binder.EngineRandom).SkillType is var skill && !Binder.SkillSystem.IsSkillOnCooldown(Character, skill))
        {
            // Turns to the target but keeps the present velocity, so the hero does not stop for
            // the cast.
            FaceTarget(Character.Velocity);
            PendingSkillExecution = new SkillActivation { SkillType = skill };
        }
        ListPool<SkillInstance>.Return(skills);
    }
}

/// <summary>In a duel heroes cast as often as they can pay.</summary>
public sealed class HeroPvpChaseState : HeroChaseState
{
    /// <summary>After a blow with a weapon that is a skill, another one follows for sure.</summary>
    public bool PendingGuaranteedSkillProc { get; set; }

    /// <summary>
    /// Percent per roll. The perk halves it in whole numbers: 75 becomes 37 and 50 becomes 25. The
    /// switch returns 90 before the modifier and the perk are looked at.
    /// </summary>
    static int Chance(Character hero)
    {
        if (App.Binder.DynamicConfig.KillSwitches.RumbleSkillsEnabled) return 90;

        var chance = Dungeon.HasDungeonModifier(DungeonModifierType.RumbleSuper) ? 75 : 50;
        return hero.Has(PerkType.WeaponAffinity) ? chance >> 1 : chance;
    }

    public override void OnUpdate(float dt)
    {
        if (Dungeon?.ActiveRoom is not { } room) return;

        // The guarantee replaces only the roll; the clash, the clear strike and the attackable
        // target are still required.
        if (room.RivalHeroesHaveClashed && Sensors.CanStrikeTarget && IsReadyToExecuteSkill(SkillType.NONE, SkillNeeds.Target)
            && (PendingGuaranteedSkillProc || MathUtil.Proc0100(Chance(Character), Binder.EngineRandom))) CastWhatItCanPay();
        if (PendingSkillExecution == null) base.OnUpdate(dt);
    }

    void CastWhatItCanPay()
    {
        var skills = ListPool<SkillInstance>.Get();
        var weighted = ListPool<KeyValuePair<SkillInstance, int>>.Get();
        Character.GetSkills(skills);
        // A favourite weighs four times as much: with three skills and one favourite it is picked
        // 400 times in 600, about 67 percent.
        foreach (var skill in skills) weighted.Add(new(skill, IsFavourite(skill) ? 400 : 100));
        var pick = weighted.Count == 0 ? null : LangUtil.GetKeyFromListWithWeights(weighted, Binder.EngineRandom);
        // Both lists go back to the pool before the early return below, so that no path keeps
        // them. The picked skill is held apart from them.
        ListPool<SkillInstance>.Return(skills);
        ListPool<KeyValuePair<SkillInstance, int>>.Return(weighted);
        // A pick that cannot be paid or is on cooldown is not replaced by another. The guarantee
        // then stays set, and the next update that qualifies draws again without a roll.
        if (pick == null || Character.CurrentMana < Character.GetSkillManaCost(pick.SkillType) || !HasEnoughExtraResourcesForSkillProc(pick)
            || Binder.SkillSystem.IsSkillOnCooldown(Character, pick.SkillType)) return;

        FaceTarget(Character.Velocity);
        PendingSkillExecution = new SkillActivation { SkillType = pick.SkillType };
        PendingGuaranteedSkillProc = false;
    }

    bool IsFavourite(SkillInstance skill) => skill.GetSlot() switch
    {
        0 => Character.Has(PerkType.DamageBonusPrimarySkillRumble),
        1 => Character.Has(PerkType.DamageBonusSecondarySkillRumble),
        2 => Character.Has(PerkType.DamageBonusUltimateSkillRumble),
        _ => false,
    };

    public bool HasEnoughExtraResourcesForSkillProc(SkillInstance skill)
    {
        var config = ConfigGameplay.GetSharedSkillConfig(skill.SkillType, Character);
        // Lifedrain and FlameBreath wait for half a pool. For the rest, a minimum or cost below 1
        // counts as no demand.
        return skill.SkillType switch
        {
            SkillType.Lifedrain => Character.CurrentManaNormalized >= 0.5f,
            SkillType.FlameBreath => Character.CurrentFuelNormalized >= 0.5f,
            _ => (config.FuelMin < 1 || Character.CurrentFuel >= config.FuelMin) && (config.SoulsCost < 1 || Character.CurrentSouls >= config.SoulsCost),
        };
    }
}

/// <summary>Pets help before they bite.</summary>
public sealed class PetChaseState : DefaultChaseState
{
    /// <summary>
    /// Order is priority, because a pending skill makes Choose refuse the later wishes. Needs are
    /// tested before the condition, so conditions that use the target without a null test rely on
    /// the Target need. Wishes that a perk grants leave out Skill. ManaRestore needs no target, as
    /// it goes to the owner; its threshold is a percentage, so 30 means a mana share of 0.3.
    /// </summary>
    static readonly SkillWish[] s_wishes =
    [
        new(SkillType.Pull, SkillNeeds.All, chase => chase.Character.CanAutoAttack && chase.Sensors.LineOfSightToTargetCharacter
            && Room.CharacterWithinAttackWindow(chase.Character, chase.Character.TargetCharacter, chase.Config<ConfigSkills.Pull>(SkillType.Pull).DistanceWindow)
            && Room.StraightGroundPathCharacterToCharacter(chase.Character, chase.Character.TargetCharacter)),
        new(SkillType.ManaRestore, SkillNeeds.Cooldown, chase => chase.Character.Has(PerkType.ManaRush) && chase.Character.OwningCharacter is { IsDead: false } owner
            && owner.CurrentManaNormalized <= chase.Config<ConfigSkills.ManaRestore>(SkillType.ManaRestore).TargetManaPctThreshold * 0.01f),
        new(SkillType.Mark, SkillNeeds.All, chase => chase.DistanceToTarget < chase.Config<ConfigSkills.Mark>(SkillType.Mark).MaxRange),
        new(SkillType.Charge, SkillNeeds.Target | SkillNeeds.Cooldown, chase => chase.Character.Has(PerkType.EagerAuger) && ChargeSkill.GetTargetCharacter(chase.Character) != null),
        new(SkillType.ZombieDash, SkillNeeds.All, chase => chase.Sensors is { LineOfSightToTargetCharacter: true, WithinAttackDistanceOfTargetCharacter: false }
            && chase.Config<ConfigSkills.ZombieDash>(SkillType.ZombieDash).TriggerRange.ValueWithinMinMaxRange(chase.DistanceToTarget)),
        new(SkillType.Beam, SkillNeeds.Skill | SkillNeeds.Target, chase => chase.IsTurnedToTarget && chase.Sensors.CanStrikeTarget),
        new(SkillType.SummonRats, SkillNeeds.Target | SkillNeeds.Cooldown, chase => chase.Character.Has(PerkType.PackLeader)),
    ];

    public override void OnUpdate(float dt)
    {
        if (!Choose(s_wishes)) base.OnUpdate(dt);
    }
}
