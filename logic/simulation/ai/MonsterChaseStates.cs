/*
 * Chooses what a chasing monster does in each update. MonsterChaseState collects the wishes for
 * the skills its character has and falls back on the base chase when none is chosen; the states
 * derived from it add a first cooldown, a hunger threshold or a charge. Survival bosses go another
 * way: SurvivalBossChaseState replaces the base update, steers by Character.ActiveForm and leaves
 * the choice of skills to Act. The charge and the bosses' own skills are not cast on the spot but
 * left in PendingSkillExecution.
 */
using System.Runtime.InteropServices;

namespace GameLogic;

/// <summary>A monster first thinks of its skills, each of which says when one wants it, then of its claws.</summary>
public class MonsterChaseState : DefaultChaseState
{
    /// <summary>
    /// The lowest rank comes first. List.Sort is not stable, so wishes of equal rank have no fixed
    /// order.
    /// </summary>
    static readonly Comparison<SkillWish> s_byRank = static (one, other) => one.Rank.CompareTo(other.Rank);

    public override void OnUpdate(float dt)
    {
        var (skills, wishes) = (ListPool<SkillInstance>.Get(), ListPool<SkillWish>.Get());
        Character.GetSkills(skills);
        foreach (var skill in skills)
            if (ConfigGameplay.MONSTER_WISHES.TryGetValue(skill.SkillType, out var wish)) wishes.Add(wish);
        wishes.Sort(s_byRank);
        // The span looks straight into the list's storage, so the list must neither change nor go
        // back to the pool until Choose is done.
        var hasChosen = Choose(CollectionsMarshal.AsSpan(wishes));
        ListPool<SkillInstance>.Return(skills);
        ListPool<SkillWish>.Return(wishes);
        if (!hasChosen) base.OnUpdate(dt);
    }
}

/// <summary>Who has to wait for a skill before it may use it the first time.</summary>
public sealed class PatientChaseState(SkillType patientWith) : MonsterChaseState
{
    public override void OnEnter()
    {
        base.OnEnter();
        // Happens on each entry, so a monster that breaks off and chases again waits anew.
        if (Character.HasSkill(patientWith)) Binder.SkillSystem.ActivateCooldownForSkill(Character, patientWith);
    }
}

/// <summary>Big fish eat small ones when they are hurt, each time at another point.</summary>
public sealed class FishyEaterChaseState : MonsterChaseState
{
    float m_nextHealthThreshold;

    /// <summary>
    /// Asking has an effect: a yes draws the next threshold, so ask once per meal. With a threshold
    /// of 0.5, health of 0.6 is a no; 0.4 is a yes if there is a fish to eat, and without one the
    /// threshold stays as it was.
    /// </summary>
    public bool IsHungry()
    {
        if (Character.CurrentHpNormalized > m_nextHealthThreshold || FishSnackSkill.FindFodderFish(Character) == null) return false;

        DrawThreshold();
        return true;
    }

    public override void OnEnter()
    {
        base.OnEnter();
        DrawThreshold();
    }

    void DrawThreshold()
    {
        var snack = FishSnackSkill.GetConfig(Character);
        m_nextHealthThreshold = Binder.EngineRandom.Range(snack.MinHealthThreshold, snack.MaxHealthThreshold);
    }
}

/// <summary>Keeps its distance to the player's hero, to run him down.</summary>
public sealed class RoyalGreenieVuvuziChaseState : MonsterChaseState
{
    const float StepBack = 4, ArrivalDistance = 2;

    float m_nextChargeTimer;

    ConfigSkills.GreenieVuvuziCharge Charge => Config<ConfigSkills.GreenieVuvuziCharge>(SkillType.RoyalGreenieVuvuziCharge);

    public override void OnEnter()
    {
        base.OnEnter();
        ResetChargeTimer();
    }

    void ResetChargeTimer()
    {
        m_nextChargeTimer = Binder.EngineRandom.Range(Charge.MinCooldown, Charge.MaxCooldown);
        // Dividing shortens the wait: with a multiplier of 2, 8 seconds become 4.
        if (Dungeon.HasDungeonModifier(DungeonModifierType.Paranormal)) m_nextChargeTimer /= ConfigDungeonModifiers.Paranormal.MonsterAbilityUsageChanceMultiplier;
    }

    public override void OnUpdate(float dt)
    {
        var player = Room.PlayerCharacter;
        // Without a player the distance is infinite and fails the upper limit, so the timer alone
        // can start a charge.
        var distance = player == null ? float.PositiveInfinity : PhysicsUtil.DistBetween(Character, player);
        // Two things let him charge: the timer has run out, at whatever distance, or the player
        // stands between the two limits, both included.
        if (IsReadyToExecuteSkill(SkillType.RoyalGreenieVuvuziCharge, SkillNeeds.Skill | SkillNeeds.Cooldown) && !Character.IsDead
            && (m_nextChargeTimer <= 0 || distance >= Charge.MinChargeDistanceToHero && distance <= Charge.MaxChargeDistanceToHero))
        {
            PendingSkillExecution = new SkillActivation { SkillType = SkillType.RoyalGreenieVuvuziCharge };
            ResetChargeTimer();
            return;
        }
        if (player != null) SeekChargeSpot(player, distance);
        m_nextChargeTimer -= dt;
        base.OnUpdate(dt);
    }

    void SeekChargeSpot(Character player, float distance)
    {
        // Far enough away, he drops target and destination. Closer, he backs off by 4, and gets a
        // new spot only when he has none or is within 2 of the old one; otherwise the goal would
        // move along with him.
        if (distance > Charge.MinChargeDistanceToHero) CmdSetCharacterTarget.ExecuteStatic(Character, null, Vector3.Zero);
        else if (!IsSet(Character.ManualTargetPos) || PhysicsUtil.DistBetween(Character, Character.ManualTargetPos) < ArrivalDistance)
            SendTo(Room.CalculateNearestEmptySpot(Character.Position + PhysicsUtil.DirectionTo(player, Character) * StepBack));
    }
}

/// <summary>A survival boss strolls until it takes its other form, and then hunts the hero.</summary>
public abstract class SurvivalBossChaseState(SkillType bossSkill, string? bossId) : DefaultChaseState
{
    /// <summary>
    /// Without a bossId the cooldown stays 0, so the skill is due as soon as some time has passed.
    /// OnEnter does not reset the time since the last cast, so it outlasts a break in the chase.
    /// </summary>
    float m_skillCooldown, m_sinceActivation;

    protected SkillType BossSkill => bossSkill;
    protected bool IsHunting => Character.ActiveForm != 0;
    protected bool IsSkillDue => m_skillCooldown < m_sinceActivation;

    public override void OnEnter()
    {
        base.OnEnter();
        if (bossId != null) m_skillCooldown = App.Binder.DynamicConfig.Survival.GetBosesSkillsCooldowns(bossId);
    }

    /// <summary>
    /// The base update is not called, so walking and casting rest on what stands here. Both
    /// switches are set each time because the form can change in the middle of a chase.
    /// </summary>
    public override void OnUpdate(float dt)
    {
        Steering.SetBehaviourActive(SteeringBehaviourType.FollowPath, IsHunting);
        Steering.SetBehaviourActive(SteeringBehaviourType.Wander, !IsHunting);
        Act();
        m_sinceActivation += dt;
    }

    protected abstract void Act();

    protected void CastSkill()
    {
        m_sinceActivation = 0;
        PendingSkillExecution = new SkillActivation { SkillType = bossSkill };
    }
}

/// <summary>A survival boss who casts a skill of its own whenever its time has come. None of them has this mind.</summary>
public sealed class CastingBossSurvivalChaseState(SkillType bossSkill, string bossId) : SurvivalBossChaseState(bossSkill, bossId)
{
    /// <summary>
    /// Makes a new state on each read, so two bosses do not share their timers.
    /// </summary>
    public static CastingBossSurvivalChaseState Jinxsson => new(SkillType.Bane, "SurvivalBossChampion001");
    public static CastingBossSurvivalChaseState OJaw => new(SkillType.FishPunch, "SurvivalBossChampion003");
    public static CastingBossSurvivalChaseState Spidey => new(SkillType.SpiderSpawner, "SurvivalBossChampion004");
    public static CastingBossSurvivalChaseState Scarecrow => new(SkillType.FireTornadoStorm, "SurvivalBossChampion005");

    public override bool IsReadyToAttack() => IsHunting;

    protected override void Act()
    {
        // Two clocks have to agree: the boss's own from the survival config and the cooldown of
        // the skill itself.
        if (IsHunting && IsSkillDue && IsReadyToExecuteSkill(BossSkill, SkillNeeds.Skill | SkillNeeds.Cooldown)) CastSkill();
    }
}

/// <summary>A survival boss strolls while its friends live, and hunts the hero once it is alone.</summary>
public sealed class BossSurvivalChaseState(SkillType bossSkill = SkillType.NONE, string? bossId = null) : SurvivalBossChaseState(bossSkill, bossId)
{
    static readonly SkillWish[] s_whilePassive = [new(SkillType.BossBackLeap, SkillNeeds.Skill | SkillNeeds.Cooldown)];

    public override bool IsReadyToAttack() => IsHunting && Sensors.WithinAttackDistanceOfTargetCharacter && PendingSkillExecution == null;

    protected override void Act()
    {
        // Set on each update, so a fallen hero is replaced by the next living one, and a passive
        // boss loses the target he had.
        CmdSetCharacterTarget.ExecuteStatic(Character, IsHunting ? Room.GetFirstAliveHeroLeader(Room.GetEnemyTeam(Character.Team)) : null, Vector3.Zero);
        if (!IsHunting) Choose(s_whilePassive);
        else if (BossSkill != SkillType.NONE && IsSkillDue) CastSkill();
    }
}
