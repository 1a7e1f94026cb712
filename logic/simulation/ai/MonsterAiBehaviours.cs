/*
 * Decides tick by tick which state a monster is in and, for some bosses, which form it wears.
 * Initialize sets up states and forms; TickStateTransitionTable looks at the special cases of its
 * kind first and leaves the rest to the base table. A branch that leaves out the base call keeps
 * the ordinary rules from undoing its choice in the same tick. Bosses change form through
 * Form.ApplyTo, which swaps perks and skills, and later read Character.ActiveForm to know where
 * they stand.
 */
using Engine;

namespace GameLogic;

/// <summary>Monsters sleep, wake each other, and can be frightened away.</summary>
public class MonsterAiBehaviour : DefaultAiBehaviour
{
    readonly DefaultPanicState m_monsterPanicState = new();
    readonly MonsterIdleState m_monsterIdleState;

    /// <summary>
    /// Makes the idle state here so that the base and m_monsterIdleState share one instance; with
    /// two, EnemySpotted would be read from a state that is not running.
    /// </summary>
    public MonsterAiBehaviour(DefaultChaseState? chase = null) : this(chase ?? new MonsterChaseState(), new MonsterIdleState()) { }
    MonsterAiBehaviour(DefaultChaseState chase, MonsterIdleState idle) : base(chase, idle) => m_monsterIdleState = idle;

    /// <summary>After a blow it looks for another place to strike from.</summary>
    public Func<Character, bool>? Repositions { get; init; }

    protected static ActiveDungeon Dungeon => Binder.GameState.ActiveDungeon;

    public override void Initialize(Character character)
    {
        base.Initialize(character);
        if (Approach == null)
            character.PhysicsBody.PathPlanner.ApproachMethod = character.IsMinion && !ConfigGameplay.ALL_MONSTERS_USE_DIRECT_APPROACH_VECTOR
                ? PathPlanner.ApproachVectorMethod.FrontArc
                : PathPlanner.ApproachVectorMethod.Direct;
        m_monsterPanicState.Initialize(this);
    }

    /// <summary>
    /// The order is the priority: a new place after a strike, panic, the way out of panic, a
    /// spotted enemy, then the base table. Being panicked is enough alone, while being charmed
    /// counts only without a target and with one monster left. A monster whose panic ends goes idle
    /// first and meets the ordinary rules on a later tick.
    /// </summary>
    protected override void TickStateTransitionTable()
    {
        // The attempt stands last because it acts, so it must not run unless the other tests hold.
        // If it fails, the table goes on.
        if (Repositions != null && IsStriking && Repositions(Character) && TryRepositionAfterStrike()) return;

        // The last one, charmed, has nobody to turn on.
        if (Character.Panicked.IsActive || Character.Charmed.IsActive && Character.TargetCharacter == null && Dungeon.ActiveRoom.CountMonstersAlive() == 1)
            ChangeState(m_monsterPanicState);
        else if (State == m_monsterPanicState) GoIdle();
        else if (IsIdle && m_monsterIdleState.EnemySpotted) SpotEnemy();
        else base.TickStateTransitionTable();
    }
}

/// <summary>The perks and skills that a champion has in one of its forms.</summary>
public sealed record Form(PerkInstance[] Perks, params SkillType[] Skills)
{
    public static readonly Form Plain = new([]);

    /// <summary>What the last form gave goes; what else the champion has stays.</summary>
    public void ApplyTo(Character character, Form? last, int number, bool silent)
    {
        if (last != null)
        {
            // Removal comes before adding: what both forms hold is taken out and put back, where
            // the other order would lose it. Skills are matched by type alone.
            character.DynamicPerks.Instances.RemoveAll(last.Perks.Contains);
            character.DynamicSkills.Instances.RemoveAll(skill => last.Skills.Contains(skill.SkillType));
        }
        character.DynamicPerks.Instances.AddRange(Perks);
        foreach (var skill in Skills) character.DynamicSkills.Instances.Add(new(skill, 1));
        Character.ForgetPerkSums();
        CmdChangeCharacterForm.ExecuteStatic(character, number, silent);
    }
}

/// <summary>A king who is badly hurt leaps back, once, and comes again stronger.</summary>
public sealed class KingAiBehaviour(Form enraged) : MonsterAiBehaviour
{
    const float FormChangeHpThreshold = 0.6f;

    public override void Initialize(Character character)
    {
        base.Initialize(character);
        Form.Plain.ApplyTo(character, null, 0, silent: true);
    }

    protected override void TickStateTransitionTable()
    {
        // A strike or a skill under way is not cut short; he waits until he idles or walks. Form 0
        // is left for 1 and this class does not go back, so it happens once.
        if ((IsIdle || IsMovingToTarget) && Character.ActiveForm == 0 && Character.CurrentHpNormalized <= FormChangeHpThreshold)
        {
            ExecuteSkill(new() { SkillType = SkillType.BossBackLeap });
            enraged.ApplyTo(Character, Form.Plain, 1, silent: false);
        }
        else base.TickStateTransitionTable();
    }
}

/// <summary>The king of the greenies hides behind his people, and loses his head when he is alone.</summary>
public sealed class KingGreenyAiBehaviour() : MonsterAiBehaviour(new PatientChaseState(SkillType.Hype))
{
    const float ActiveFormPanicTime = 2, PanicDuration = 1;

    /// <summary>
    /// Worn as number 1 while he has allies; 0 is the plain form. BossSurvivalAiBehaviour counts
    /// the other way round, with its passive form as 0.
    /// </summary>
    static readonly Form s_passive = new(
        [new(PerkType.BossProtection, ConfigPerks.GetBestUniqueModifier(PerkType.BossProtection), 0), new(PerkType.ImmunityDebuffs)], SkillType.Hype);

    float m_lastFormChangeTime;
    Buff m_panicDebuff;

    public override void Initialize(Character character)
    {
        base.Initialize(character);
        m_panicDebuff = new() { Character = character, AfflictsCondition = CharacterConditionType.Panicked, DurationSeconds = PanicDuration, Ended = true };
        Form.Plain.ApplyTo(character, null, 0, silent: true);
    }

    protected override void TickStateTransitionTable()
    {
        // In the middle of an attack or a skill he neither changes form nor has his panic renewed.
        if (!Character.IsAttacking && !Character.IsExecutingSkill()) ChooseForm(Dungeon.ActiveRoom.CountAlliesAlive(Character, Character.CharacterId) > 0);
        base.TickStateTransitionTable();
    }

    void ChooseForm(bool hasAllies)
    {
        // True when the form does not fit the company: allies in form 0 give true != false, and he
        // hides; allies in form 1 give true != true, and nothing changes.
        if (hasAllies != (Character.ActiveForm == 1))
        {
            if (hasAllies) s_passive.ApplyTo(Character, Form.Plain, 1, silent: false);
            else Form.Plain.ApplyTo(Character, s_passive, 0, silent: true);
            m_lastFormChangeTime = Time.FixedNow;
        }
        // If his last ally falls at second 10, he panics from the first tick after 12 on which he
        // is not busy. Further ticks refresh the buff, so the panic lasts while he is alone and
        // runs out about a second after an ally is back.
        if (!hasAllies && Time.FixedNow > m_lastFormChangeTime + ActiveFormPanicTime) Binder.BuffSystem.StartOrRefreshBuff(m_panicDebuff, PanicDuration);
    }
}

/// <summary>A boss that cannot be harmed while one of its friends lives.</summary>
public sealed class BossSurvivalAiBehaviour(BossSurvivalChaseState chase, Form active) : MonsterAiBehaviour(chase)
{
    const float FormCheckInterval = 0.45f, InvulnerableDuration = 1;

    static readonly Form s_passive = new([new(PerkType.ImmunityDebuffs), new(PerkType.BossProtection)], SkillType.BossBackLeap);

    /// <summary>
    /// m_lastFormChangeTime holds the time of the last look at the allies, whether or not the form
    /// changed. Initialize sets it to now, which puts off the first look by 0.45 seconds; otherwise
    /// he could count no friends yet and turn active at once.
    /// </summary>
    float m_lastFormChangeTime, m_lastBuffTriggerTime;

    public override void Initialize(Character character)
    {
        base.Initialize(character);
        s_passive.ApplyTo(character, null, 0, silent: false);
        // His friends come a moment after him.
        m_lastFormChangeTime = Time.FixedNow;
    }

    protected override void TickStateTransitionTable()
    {
        var now = Time.FixedNow;
        if (Character.ActiveForm == 0 && now - m_lastBuffTriggerTime > InvulnerableDuration)
        {
            m_lastBuffTriggerTime = now;
            Binder.BuffSystem.StartBuff(Character, new() { AfflictsCondition = CharacterConditionType.Invulnerable, Invulnerability = true, DurationSeconds = InvulnerableDuration });
        }
        if (now > m_lastFormChangeTime + FormCheckInterval)
        {
            m_lastFormChangeTime = now;
            var hasAllies = Dungeon.ActiveRoom.CountAlliesAlive(Character, Character.CharacterId) > 0;
            // The way back is open too: allies who turn up later make him passive again.
            if (Character.ActiveForm == 1 && hasAllies) s_passive.ApplyTo(Character, active, 0, silent: true);
            else if (Character.ActiveForm == 0 && !hasAllies) TurnActive();
        }
        base.TickStateTransitionTable();
    }

    void TurnActive()
    {
        // The last buff may have up to a second left, which would keep the active boss unharmed.
        Binder.BuffSystem.EndConditionBuffsForCharacter(Character, CharacterConditionType.Invulnerable);
        active.ApplyTo(Character, s_passive, 1, silent: false);
        // Who chases nobody goes to sleep.
        CmdSetCharacterTarget.ExecuteStatic(Character, Dungeon.ActiveRoom.GetFirstAliveHeroLeader(Room.GetEnemyTeam(Character.Team)), Vector3.Zero);
        Chase();
    }
}

/// <summary>Fish are eaten by bigger fish of their own side; small ones panic when their friends die.</summary>
public sealed class FishyAiBehaviour(MonsterChaseState chase, bool isSmall = false) : MonsterAiBehaviour(chase)
{
    const float MinPanicInterval = 5;
    const int PanicChance = 25, PanicHaste = 75;

    readonly FishyToBeEatenState m_fishyToBeEatenState = new();
    readonly List<CharacterAsset> m_biggerFish = new(2);
    /// <summary>
    /// Begins at 0, which no count can undercut, so the first update cannot start a panic.
    /// </summary>
    int m_lastTickAliveCount;
    float m_panicCooldownTimer;

    public override void Initialize(Character character)
    {
        m_fishyToBeEatenState.Initialize(this);
        base.Initialize(character);
        m_biggerFish.AddRange(GetBiggerFish(character));
    }

    /// <summary>
    /// The order of the arms matters: the shark has no bigger fish, whatever isSmall says, the
    /// second arm takes the other big ones, and the arms below are reached by small fish alone.
    /// </summary>
    CharacterAsset[] GetBiggerFish(Character fish) => fish.Asset switch
    {
        CharacterAsset.FishyShark => [],
        _ when !isSmall => [CharacterAsset.FishyShark],
        CharacterAsset.FishyMelee => [CharacterAsset.FishyElite],
        CharacterAsset.FishyMeleeFire => [CharacterAsset.FishyEliteFire],
        CharacterAsset.FishyMeleeFrost => [CharacterAsset.FishyEliteFrost],
        CharacterAsset.FishyMeleeVoid => [CharacterAsset.FishyEliteVoid, CharacterAsset.FishyEliteVoidBoss],
        _ => [],
    };

    public override void Update(float dt)
    {
        if (isSmall && Dungeon?.ActiveRoom is { } room)
        {
            var alive = room.CountFriendlyCharactersAlive(Character, includeChampions: true);
            // A fall from 5 to 4 gives one roll at 25 percent, and so does one from 5 to 3. The
            // count is stored either way, so a death during the cooldown is not made up for later.
            if (alive < m_lastTickAliveCount && m_panicCooldownTimer <= 0 && MathUtil.Proc0100(PanicChance, Binder.EngineRandom)) Panic();
            m_lastTickAliveCount = alive;
            m_panicCooldownTimer -= dt;
        }
        base.Update(dt);
    }

    void Panic()
    {
        m_panicCooldownTimer = MinPanicInterval;
        // It lasts 2 seconds at most against a pause of 5, so two of these panics do not overlap.
        Binder.BuffSystem.StartBuff(Character, new()
        {
            AfflictsCondition = CharacterConditionType.Panicked, DurationSeconds = Binder.EngineRandom.Range(1.5f, 2f), BaseStat1 = BaseStatType.MovementSpeed, Modifier = PanicHaste,
        });
    }

    protected override void TickStateTransitionTable()
    {
        // Being hunted outranks panic and the other rules. Once nobody hunts it, the fish goes
        // back to the chase, not to idling.
        if (m_biggerFish.Count > 0 && Dungeon.ActiveRoom.CountAlliesTargetingCharacter(Character, m_biggerFish) > 0) ChangeState(m_fishyToBeEatenState);
        else if (State == m_fishyToBeEatenState) Chase();
        else base.TickStateTransitionTable();
    }
}

/// <summary>One kind of goo wanders about or stares, until somebody hurts it.</summary>
public sealed class GooAiBehaviour() : MonsterAiBehaviour(new PatientChaseState(SkillType.GooSplit))
{
    const string DreamerId = "Goo003";
    const float WanderOffChance = 0.5f;

    readonly GooDumbIdleState m_gooDumbIdleState = new();

    public override void Initialize(Character character)
    {
        m_gooDumbIdleState.Initialize(this);
        base.Initialize(character);
    }

    protected override void TickStateTransitionTable()
    {
        if (Character.CharacterId != DreamerId || !Dream()) base.TickStateTransitionTable();
    }

    /// <summary>
    /// True keeps the base table out of this tick. Staring returns false, so there the base table
    /// still has its say.
    /// </summary>
    bool Dream()
    {
        // The state test keeps a hurt goo from entering the chase anew on each tick.
        if (Character.CurrentHpNormalized < 1 && State != ChaseState)
        {
            CmdSetCharacterTarget.ExecuteStatic(Character, Character.TargetCharacter, Vector3.Zero);
            Chase();
            return true;
        }
        if (State == m_gooDumbIdleState && m_gooDumbIdleState.ShouldExit) GoIdle();
        if (!HasSpottedEnemy) return false;

        // A draw of 0.7 makes it stare, one of 0.3 sends it off.
        if (Chance.Value > WanderOffChance)
        {
            ChangeState(m_gooDumbIdleState);
            return false;
        }
        var way = PhysicsUtil.Direction(Vector3.Zero, Chance.InSphere().ToXzVector3()) * Chance.Range(2f, 3f);
        CmdSetCharacterTarget.ExecuteStatic(Character, Character.TargetCharacter, Dungeon.ActiveRoom.CalculateNearestEmptySpot(Character.Position + way));
        MoveToTarget();
        return true;
    }
}

/// <summary>Snakes strike and, when they are hurt, slip away to gather themselves.</summary>
public sealed class SnakeAiBehaviour : MonsterAiBehaviour
{
    /// <summary>
    /// Measures the pause between two escapes. It does not run by itself, so Update has to tick it.
    /// </summary>
    readonly ManualTimer m_runAwayTimer = new();

    public override void Initialize(Character character)
    {
        base.Initialize(character);
        if (character.IsKing || character.Has(PerkType.SkipAutoAttack)) character.AutoAttacksDisabled = true;
    }

    public override void Update(float dt)
    {
        m_runAwayTimer.Tick(dt);
        base.Update(dt);
    }

    protected override void TickStateTransitionTable()
    {
        // The threshold is a percentage, hence the 0.01: with 30 and a maximum of 200 the limit is
        // 60, so 59 qualifies and 60 does not.
        if (IsExecutingSkillState && m_runAwayTimer.Idle && Character.Has(PerkType.Regroup)
            && Character.CurrentHp < Character.GetMaxHp() * ConfigPerks.Regroup.HealthPctThreshold * 0.01)
        {
            // Started before the attempt, so a failed one costs the cooldown too, and the base
            // table runs after it.
            m_runAwayTimer.Initialize(ConfigPerks.Regroup.Cooldown);
            if (TryRepositionAfterStrike()) return;
        }
        base.TickStateTransitionTable();
    }
}
