using Engine;

namespace GameLogic;

/// <summary>What a character has and does at this moment of the fight.</summary>
partial class Character : IPoolable
{
    /// <summary>The half of it that stands in the world; it never changes for one character.</summary>
    public PhysicsBody PhysicsBody { get; set; }
    public SkillQueuer SkillQueuer { get; set; }
    public Vector3 Position => PhysicsBody.Tm.Position;
    public Vector3 Velocity { get; set; }
    public Vector3 Facing { get; set; }

    /// <summary>Something else than its own mind moves it.</summary>
    public bool ExternallyControlled { get; set => SpinningAround &= field = value; }

    /// <summary>While something else moves it, its mind rests.</summary>
    public bool DisabledWhileExternallyControlled { get; set; } = true;

    /// <summary>Nobody does so by himself.</summary>
    public bool SpinningAround { get; set; }

    /// <summary>A factor on its speed: who has just seen an enemy slows down.</summary>
    public double MovementSpeedThrottlingNormalized { get; set; } = 1;

    public double CurrentHp { get; set; }
    public double CurrentSp { get; set; }
    public int CurrentMana { get; set; }
    public int CurrentFuel { get; set; }
    public int CurrentFocus { get; set; }
    public int CurrentSouls { get; set; }

    /// <summary>Damage leaves at least this share of its health.</summary>
    public float HpNormalizedCap { get; set; }

    /// <summary>Seconds that are left to it; -1 is no limit.</summary>
    public float AutoKillTimer { get; set; } = -1;

    public Character TargetCharacter { get; set; }
    public DungeonControlPoint TargetControlPoint { get; set; }

    /// <summary>A point to go to, ignoring enemies; zero is none.</summary>
    public Vector3 ManualTargetPos { get; set; }

    /// <summary>A point that the player chose; zero is none.</summary>
    public Vector3 ManualWaypoint { get; set; }
    public bool ManualJoystickControllingActive { get; set; }

    /// <summary>The attack that runs; null when none does, whether it ended by itself or was stopped.</summary>
    public Routine AttackRoutine { get => field is { IsRunning: true } ? field : null; set; }

    /// <summary>The blink that runs, or null.</summary>
    public Routine BlinkRoutine { get => field is { IsRunning: true } ? field : null; set; }
    public double AttackCooldownTimer { get; set; }
    public float SpecialAttackCooldownTimer { get; set; }
    public int SpecialAttackProcCount { get; set; }
    public int NumNextAttacksAreGuaranteedCriticals { get; set; }
    public bool ShootWithRightHand { get; set; } = true;

    // How often it struck, was struck and was cursed: many perks count along.
    public int AttackSourceCounter { get; set; }
    public int AttackCritSourceCounter { get; set; }
    public int AttackCounterMonkeyMagic { get; set; }
    public int AttackTargetCounter { get; set; }
    public int DebuffTargetCounter { get; set; }

    /// <summary>The casts that run, at most one for each skill.</summary>
    public Dictionary<SkillType, SkillRoutine> SkillRoutines { get; } = [];
    public OrderedDict<SkillType, ManualTimer> SkillCooldownTimers { get; } = new();
    public Dictionary<SkillType, int> SkillActivationCounters { get; } = [];
    public Dictionary<SkillType, int> SkillActivationCountersSinceCooldown { get; } = [];

    /// <summary>Skills whose button the player has let go.</summary>
    public HashSet<SkillType> SkillDeactivationFlags { get; } = [];
    public SkillType LastSkillActivation { get; set; }

    /// <summary>Made when a skill first needs it.</summary>
    public Dictionary<SkillType, float> SkillGauges { get; set; }

    /// <summary>The eldest first.</summary>
    public List<Buff> Buffs { get; } = new(8);
    public List<GameplayBoost> GameplayBoosts { get; } = new(3);
    public OrderedDict<PerkType, ManualTimer> PerkCooldownTimers { get; } = new();

    public float TimeOfSpawn { get; set; }
    public bool IsDead { get; set; }

    // The moment of its death, for those who hear of it later.
    public HashSet<string> BuffIdsActiveAtTimeOfDeath { get; } = [];
    public HashSet<CharacterConditionType> ConditionsActiveAtTimeOfDeath { get; } = [];
    public Vector3 PositionAtTimeOfDeath { get; set; }
    public Vector3 KillerPositionAtTimeOfDeath { get; set; }
    public float TimeOfDeath { get; set; }

    public bool HasTarget => TargetCharacter != null || IsSet(ManualTargetPos);
    public bool IsMoving => IsSet(Velocity);
    public bool IsBlinking => BlinkRoutine != null;

    static bool IsSet(Vector3 vector) => vector.LengthSquared() >= 1e-10f;

    public float GetCurrentSpeed() => Velocity.Length();
    public Vector3 GetGroundLevelWorldPos() => Position + Vector3.UnitY * 0.25f;
    public Vector3 GetHeadLevelWorldPos() => Position + Vector3.UnitY * (IsChampion ? 3 : 1.5f);

    public float CalculateDistanceToTarget()
    {
        if (IsSet(ManualTargetPos)) return PhysicsUtil.DistBetween(this, ManualTargetPos);
        return TargetCharacter?.PhysicsBody.Exists() == true ? PhysicsUtil.DistBetween(this, TargetCharacter) : 0;
    }

    public bool IsAtBlinkDistance(Vector3 point) => PhysicsUtil.DistBetween(this, point) >= ConfigGameplay.BLINK_DISTANCE_THRESHOLD;
    public bool CanBlink(Vector3 point) => !ExternallyControlled && !IsAttacking && BlinkRoutine == null && IsAtBlinkDistance(point);
    public bool CanExecuteRoll => !IsDead && !ExternallyControlled && !Stunned.IsActive && !Staggered.IsActive && !IsExecutingSkill();

    /// <summary>Frees it from all that holds it, as at the start of a fight. Health, buffs and cooldowns stay.</summary>
    public void ResetDynamicRuntimeState()
    {
        CmdSetCharacterTarget.ExecuteStatic(this, null, Vector3.Zero);
        CmdSetControlPointTarget.ExecuteStatic(this, null);
        foreach (var type in ConfigConditions.AllCharacterConditions)
            for (var count = GetCondition(type).ActiveCount; count > 0; count--) CmdPopCharacterCondition.ExecuteStatic(this, type);
        ResetConditions();
        (ExternallyControlled, DisabledWhileExternallyControlled) = (false, true);
        (Velocity, Facing) = (Vector3.Zero, PhysicsBody.Tm.Forward);
        (IsDead, ShootWithRightHand, MovementSpeedThrottlingNormalized) = (false, true, 1);
        ManualTargetPos = Vector3.Zero;
        (SpecialAttackCooldownTimer, SpecialAttackProcCount) = (0, 0);
        PhysicsBody.CharacterController.Enabled = true;
        AssignToDefaultLayer();
    }

    public void CleanUpForReuse()
    {
        CmdInterruptCharacter.ExecuteStatic(this, stopSkills: true);
        RuntimeId = RUNTIME_ID_CLEANED_UP;
        ResetDynamicRuntimeState();

        BurstSpawned = IsLocalPlayerCharacter = IsDecoy = IsElite = AutoAttacksDisabled = PhysicsBody.ShowDebugInfo = false;
        (FromSkill, CharacterType) = (SkillType.NONE, CharacterType.UNSPECIFIED);
        PackNumber = OrderNumberWithinPack = Team = CosmeticNumber = 0;
        CurrentHp = CurrentSp = AttackCooldownTimer = 0;
        CurrentMana = CurrentFuel = CurrentFocus = CurrentSouls = 0;
        (CharacterInstance, PetInstance, TowerInstance) = (null, null, null);
        (OwningCharacter, TargetCharacter, TargetControlPoint, Source) = (null, null, null, null);
        (AttackRoutine, BlinkRoutine, SkillGauges) = (null, null, null);
        ManualWaypoint = Vector3.Zero;
        ManualJoystickControllingActive = false;

        BuffIdsActiveAtTimeOfDeath.Clear();
        ConditionsActiveAtTimeOfDeath.Clear();
        (PositionAtTimeOfDeath, TimeOfDeath, AutoKillTimer) = (Vector3.Zero, 0, -1);
        AttackCritSourceCounter = AttackSourceCounter = AttackCounterMonkeyMagic = AttackTargetCounter = DebuffTargetCounter = 0;
        NumNextAttacksAreGuaranteedCriticals = ActiveForm = 0;
        HpNormalizedCap = 0;
        LastSkillActivation = SkillType.NONE;

        SkillRoutines.Clear();
        DynamicPerks.Instances.Clear();
        DynamicSkills.Instances.Clear();
        SkillActivationCounters.Clear();
        SkillActivationCountersSinceCooldown.Clear();
        SkillCooldownTimers.Clear();
        SkillDeactivationFlags.Clear();
        Buffs.Clear();
        GameplayBoosts.Clear();
        PerkCooldownTimers.Clear();
        PhysicsBody.Initialize(this);
        // For those who still hold on to it.
        IsDead = true;
    }
}
