namespace GameLogic;

/// <summary>What must be so before a mind thinks of a skill.</summary>
[Flags]
public enum SkillNeeds
{
    None = 0,

    /// <summary>The character has the skill; else a perk grants it.</summary>
    Skill = 1,
    Target = 2,
    Cooldown = 4,
    All = Skill | Target | Cooldown,
}

/// <summary>A skill that a mind likes to use, and when. The first of a list that fits is cast.</summary>
public sealed record SkillWish(SkillType Skill, SkillNeeds Needs, Func<DefaultChaseState, bool>? When = null)
{
    public int Rank { get; init; }
}

/// <summary>Goes to its target until it can strike.</summary>
public class DefaultChaseState() : CharacterState(AiStateType.Chase)
{
    const float Patience = 1, Shuffle = 0.5f;

    Vector3 m_place;
    float m_waited;

    public SkillActivation? PendingSkillExecution { get; protected set; }
    public override bool AllowTargeting => true;

    public AiBehaviourType Kind => Character.AiBehaviour;
    public CharacterSensors Sensors => AiBehaviour.Sensors;
    public bool IsInRange => Sensors.WithinAttackDistanceOfTargetCharacter;
    public float DistanceToTarget => PhysicsUtil.DistBetween(Character, Character.TargetCharacter);
    public bool IsTurnedToTarget => Character.PhysicsBody.IsRotatedEnoughForAttack();
    public bool HasAllies => Room.CountAlliesAlive(Character) > 0;

    /// <summary>It stands body to body with its target, and a corner between them hides it.</summary>
    public bool IsStuckAtCorner => m_waited >= Patience;

    public override void OnEnter() => (PendingSkillExecution, m_waited) = (null, 0);

    public override void OnUpdate(float dt)
    {
        var isReady = IsReadyToAttack();
        Steering.SetBehaviourActive(SteeringBehaviourType.FollowPath, !isReady);
        var isHeldUp = !isReady && IsInRange && !Sensors.LineOfSightToTargetCharacter && Vector3.Distance(Character.Position, m_place) < Shuffle;
        (m_place, m_waited) = isHeldUp ? (m_place, m_waited + dt) : (Character.Position, 0);
        if (!isReady) return;

        FaceTarget(Vector3.Zero);
        if (Character.GetAutoAttackSkillType() is not SkillType.NONE and var skill) PendingSkillExecution = new SkillActivation { SkillType = skill, FromWeapon = true };
    }

    public virtual bool IsReadyToAttack()
    {
        if (PendingSkillExecution != null || Character.TargetCharacter is not { } target || !Character.CanAutoAttack) return false;
        // Who is that near is struck around a corner too, but not by a beam.
        if (PhysicsUtil.CharactersOverlap(Character, target, 0) && (Sensors.LineOfSightToTargetCharacter || !Character.UsesSkillAttack)) return true;
        return Sensors.CanStrikeTarget && IsTurnedToTarget && target.CanBeAttacked;
    }

    public T Config<T>(SkillType skill) where T : class, ISkillConfig => ConfigGameplay.GetSkillConfig<T>(skill, Character);

    /// <summary>Casts a skill by chance; when chance refuses, the skill rests for its cooldown.</summary>
    public bool ProcSkillExecution(SkillType skillType, int baseChance)
    {
        if (Roll(baseChance)) return true;

        Binder.SkillSystem.ActivateCooldownForSkill(Character, skillType);
        return false;
    }

    public bool Roll(int baseChance) => MathUtil.Proc0100(
        baseChance * (Dungeon.HasDungeonModifier(DungeonModifierType.Paranormal) ? ConfigDungeonModifiers.Paranormal.MonsterAbilityUsageChanceMultiplier : 1), Binder.EngineRandom);

    protected bool IsReadyToExecuteSkill(SkillType skillType, SkillNeeds needs)
    {
        if (Character.Silenced.IsActive || PendingSkillExecution != null || Character.IsExecutingSkill()) return false;
        if (needs.HasFlag(SkillNeeds.Skill) && !Character.HasSkill(skillType)) return false;
        if (needs.HasFlag(SkillNeeds.Target) && Character.TargetCharacter?.CanBeAttacked != true) return false;
        return !needs.HasFlag(SkillNeeds.Cooldown) || !Binder.SkillSystem.IsSkillOnCooldown(Character, skillType);
    }

    /// <summary>True when a skill is chosen, now or before.</summary>
    protected bool Choose(ReadOnlySpan<SkillWish> wishes)
    {
        foreach (var wish in wishes)
            if (IsReadyToExecuteSkill(wish.Skill, wish.Needs) && (wish.When == null || wish.When(this)))
                PendingSkillExecution = new SkillActivation { SkillType = wish.Skill, TargetCharacterOverride = wish.Skill == SkillType.ManaRestore ? Character.OwningCharacter : null };
        return PendingSkillExecution != null;
    }
}
