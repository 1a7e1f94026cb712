/*
 * Listens to combat events and turns kills and results into badges. Some events bring a finished
 * kill count, which is compared with the badge's limit at once; single kills are instead gathered
 * in TimerBadgeInstance objects, which OnFixedStep lets run out. Both ways end in TryAwardBadge,
 * which sends CmdAwardDungeonBadge unless the run has that badge for the active encounter already.
 * OnCreate has to build the timers before the first kill is heard, because RecordTimerBadgeKill
 * looks them up without a test.
 */
using Engine;

namespace GameLogic;

static partial class Binder
{
    public static DungeonScoringSystem DungeonScoringSystem { get; set; }
}

/// <summary>Awards badges for feats in a fight: many kills at once, in a short time or with one skill, and runs well ended.</summary>
public sealed class DungeonScoringSystem : Component
{
    /// <summary>
    /// The patterns in CountSummonKill need compile-time constants.
    /// </summary>
    const string SolarSentryId = "Support002", ShadowCloneId = "Support004", ShadowTentacleId = "Support006";

    /// <summary>
    /// The order is the rule: TryAwardMultikillBadge stops at the first badge it can give, so the
    /// highest must stand first.
    /// </summary>
    static readonly DungeonBadgeType[] s_multikillBadges = [DungeonBadgeType.UltraSplat, DungeonBadgeType.SuperSplat, DungeonBadgeType.MegaSplat, DungeonBadgeType.Splat];

    /// <summary>
    /// List and dictionary hold the same objects, one for ticking and one for lookup by type.
    /// </summary>
    readonly List<TimerBadgeInstance> m_timerBadgeInstances = new(8);
    readonly Dictionary<DungeonBadgeType, TimerBadgeInstance> m_timerBadgeInstancesByType = [];

    /// <summary>Kills that only count together when they come quickly.</summary>
    sealed class TimerBadgeInstance(ConfigDungeonScoring.DungeonBadgeConfig config)
    {
        /// <summary>
        /// A set, so that repeated kills with one skill count as a single skill.
        /// </summary>
        readonly HashSet<SkillType> m_skillTypes = [];
        float m_timer;
        int m_killCounter;

        public DungeonBadgeType Type => config.Type;
        bool IsActive => m_timer > 0;

        /// <summary>The first kill opens the window; later ones do not extend it. Answers whether the feat is done.</summary>
        public bool Count(SkillType skillType)
        {
            // With a window of 3 seconds, a kill 2 seconds after the first still finds 1 second
            // left and does not add to it.
            if (!IsActive) m_timer = config.TimeWindow;
            m_killCounter++;
            if (skillType != SkillType.NONE) m_skillTypes.Add(skillType);
            // Both limits must be met. With a kill limit of 3 and a skill limit of 2, kills by
            // Leap, Leap and Tornado succeed on the third; three by Leap do not.
            return m_killCounter >= config.KillLimit && m_skillTypes.Count >= config.SkillLimit;
        }

        public void Tick(float dt)
        {
            if (!IsActive) return;
            m_timer -= dt;
            // The step that brings the timer to 0 or below also forgets the kills, so none carries
            // over into the next window.
            if (!IsActive) Clear();
        }

        public void Clear()
        {
            (m_timer, m_killCounter) = (0, 0);
            m_skillTypes.Clear();
        }
    }

    protected override void OnCreate()
    {
        // Only badges with a time window get a timer. A type given to RecordTimerBadgeKill needs
        // such a config, or the dictionary lookup throws.
        foreach (var config in ConfigDungeonScoring.DungeonBadgeConfigs)
            if (config.TimeWindow > 0) m_timerBadgeInstances.Add(m_timerBadgeInstancesByType[config.Type] = new(config));
    }

    protected override void OnEnable()
    {
        Hear(On.CharacterMeleeAttackEnded, OnCharacterMeleeAttackEnded);
        Hear(On.SkillExecuted, OnSkillExecuted);
        Hear(On.SkillExecutionMidpoint, OnSkillExecutionMidpoint);
        Hear(On.AreaEffectPreDestroy, OnAreaEffectPreDestroy);
        Hear(On.BuffEnded, OnBuffEnded);
        Hear(OnEncounterEnded, On.EncounterEnded);
        Hear(On.RoomCompletionStarted, OnRoomCompletionStarted);
        Hear(On.CharacterKilled, OnCharacterKilled);
    }

    protected override void OnFixedStep()
    {
        foreach (var badge in m_timerBadgeInstances) badge.Tick(Time.FixedStep);
    }

    /// <summary>
    /// Callers read limits straight from the result, so each type they ask for needs a config.
    /// </summary>
    static ConfigDungeonScoring.DungeonBadgeConfig Config(DungeonBadgeType type) => ConfigDungeonScoring.GetDungeonBadgeConfig(type);

    /// <summary>
    /// Both runs are required: the command writes to the player's, while TryAwardBadge reads the
    /// dungeon's. In a debug room these are different objects, so without a run of the player's own
    /// no badge is tried.
    /// </summary>
    static bool CanAwardBadge(DungeonBadgeType type) =>
        Binder.GameState is { Player.ActiveDungeonSynced: not null, ActiveDungeon: { ActiveDungeonSynced: not null, PlayerCharacter: not null } dungeon }
        && dungeon.Node.IsDungeonBadgeEnabled(type);

    static bool TryAwardBadge(DungeonBadgeType type)
    {
        // Asking here spares a command that would be refused, and lets the multikill loop try its
        // next badge.
        if (!CanAwardBadge(type) || Binder.GameState.ActiveDungeon.ActiveDungeonSynced.BadgesAwardedInActiveEncounter.Contains(type)) return false;

        Binder.PlayerCommandProcessor.Execute(new CmdAwardDungeonBadge { BadgeType = type });
        // True means that the command was sent; its result is not looked at.
        return true;
    }

    /// <summary>A badge that was earned already leaves its place to the next lower one.</summary>
    static void TryAwardMultikillBadge(int killCount)
    {
        // If the limits were 20, 15, 10 and 5, a blow with 16 kills would give SuperSplat, and
        // another such blow in the same encounter MegaSplat.
        foreach (var type in s_multikillBadges)
            if (killCount >= Config(type).KillLimit && TryAwardBadge(type)) return;
    }

    static void TryAwardSkillBadge(SkillType skillType, int killCount)
    {
        // These skills are judged by the kills of one cast, area effect or buff. Those that need
        // kills within a time window are handled in CountSkillKill.
        var type = skillType switch
        {
            SkillType.IceBlast => DungeonBadgeType.IceBlastExpert,
            SkillType.Frostfall => DungeonBadgeType.FrostfallExpert,
            SkillType.CleaveStrike => DungeonBadgeType.CleaveStrikeExpert,
            SkillType.Leap => DungeonBadgeType.LeapExpert,
            SkillType.BlazingNova => DungeonBadgeType.BlazingNovaExpert,
            SkillType.Torchform => DungeonBadgeType.TorchformExpert,
            SkillType.Tornado => DungeonBadgeType.TornadoExpert,
            SkillType.Whirlwind => DungeonBadgeType.WhirlwindExpert,
            SkillType.Shift => DungeonBadgeType.ShiftExpert,
            SkillType.Bane => DungeonBadgeType.BaneExpert,
            SkillType.Darkbolt => DungeonBadgeType.DarkboltExpert,
            SkillType.Lifedrain => DungeonBadgeType.LifedrainExpert,
            _ => DungeonBadgeType.UNSPECIFIED,
        };
        // The type is tested first, so no config is asked for when a skill has no badge here.
        if (type != DungeonBadgeType.UNSPECIFIED && killCount >= Config(type).KillLimit) TryAwardBadge(type);
    }

    /// <summary>
    /// Without a skill type the set of skills does not grow, so a badge recorded that way can only
    /// be reached if its skill limit is 0.
    /// </summary>
    void RecordTimerBadgeKill(DungeonBadgeType type, SkillType skillType = SkillType.NONE)
    {
        var badge = m_timerBadgeInstancesByType[type];
        if (!badge.Count(skillType)) return;

        TryAwardBadge(type);
        // Cleared even when the badge was not given, so the next kill opens a new window.
        badge.Clear();
    }

    void OnCharacterMeleeAttackEnded(Character sourceCharacter, Character targetCharacter, Vector3 contactWorldPt, int killCount)
    {
        if (sourceCharacter.IsInHeroTeam) TryAwardMultikillBadge(killCount);
    }

    void OnSkillExecuted(Character character, SkillType skillType, SkillExecutionParameters executionParameters)
    {
        if (!character.IsInHeroTeam) return;

        TryAwardMultikillBadge(executionParameters.KillCount);
        TryAwardSkillBadge(skillType, executionParameters.KillCount);
    }

    void OnSkillExecutionMidpoint(Character character, SkillType skillType, SkillExecutionParameters executionParameters)
    {
        // Shift is also judged in the middle of its execution. If the badge is given here, the set
        // of awarded badges stops OnSkillExecuted from giving it again.
        if (character.IsInHeroTeam && skillType == SkillType.Shift && executionParameters.Phase == 2) TryAwardSkillBadge(skillType, executionParameters.KillCount);
    }

    void OnAreaEffectPreDestroy(AreaEffect areaEffect)
    {
        // The pattern also turns away an area effect without an owner.
        if (areaEffect.OwningCharacter is not { IsInHeroTeam: true }) return;

        TryAwardMultikillBadge(areaEffect.KillCounter);
        TryAwardSkillBadge(areaEffect.Properties.FromSkill, areaEffect.KillCounter);
    }

    void OnBuffEnded(Character character, Buff buff)
    {
        // Buff kills count for the skill's badge but not for the multikill badges.
        if (character.IsInHeroTeam) TryAwardSkillBadge(buff.FromSkill, buff.KillCounter);
    }

    void OnEncounterEnded()
    {
        // The limit is a percentage and health a fraction: a limit of 10 asks for less than 0.1.
        // Without a dungeon or a hero nothing happens.
        if (Binder.GameState.ActiveDungeon?.PlayerCharacter is { } hero && hero.CurrentHpNormalized < Config(DungeonBadgeType.Reckless).HpLimitPct * 0.01f)
            TryAwardBadge(DungeonBadgeType.Reckless);
    }

    void OnRoomCompletionStarted(Room room)
    {
        if (room.EndCondition != RoomEndCondition.Victory) return;

        TryAwardBadge(DungeonBadgeType.Riftwalker);
        // Here the limit itself is enough, unlike for Reckless, which must be below its own.
        if (room.PlayerCharacter.CurrentHpNormalized >= Config(DungeonBadgeType.Steamroller).HpLimitPct * 0.01f) TryAwardBadge(DungeonBadgeType.Steamroller);
        if (room.ActiveDungeon.ActivePlaytimeSeconds <= Config(DungeonBadgeType.Speedrunner).ActivePlaytimeLimit) TryAwardBadge(DungeonBadgeType.Speedrunner);
    }

    void OnCharacterKilled(Character target, Character killer, bool critted, DamageSource fromSource)
    {
        // Also leaves when there is no killer.
        if (killer is not { IsInHeroTeam: true }) return;

        // The tests from here on do not exclude each other: one kill by a weapon skill on a
        // burning and poisoned target feeds Armsmaster, Flaming and Poisonous alike.
        if (fromSource.SkillType == SkillType.NONE || fromSource.Weapon) RecordTimerBadgeKill(DungeonBadgeType.Armsmaster);
        if (fromSource.SkillType != SkillType.NONE) CountSkillKill(fromSource);
        if (fromSource.Cleave) RecordTimerBadgeKill(DungeonBadgeType.Collateral);
        if (target.ConditionsActiveAtTimeOfDeath.Contains(CharacterConditionType.Burning)) RecordTimerBadgeKill(DungeonBadgeType.Flaming);
        if (target.ConditionsActiveAtTimeOfDeath.Contains(CharacterConditionType.Poisoned)) RecordTimerBadgeKill(DungeonBadgeType.Poisonous);
        if (target.ConditionsActiveAtTimeOfDeath.Contains(CharacterConditionType.Frozen)) RecordTimerBadgeKill(DungeonBadgeType.Freezing);
        if (fromSource.Shatter) RecordTimerBadgeKill(DungeonBadgeType.Shattering);
        // Given for the last of a pack, so the target must no longer count as alive when this
        // event arrives. Without an active room the count is null, which does not equal 0.
        if (target is { IsEliteMinion: true, IsPartOfPack: true } && Binder.GameState.ActiveDungeon?.ActiveRoom?.CountCharactersAliveInPack(target.PackNumber) == 0)
            TryAwardBadge(DungeonBadgeType.EliteHunter);
        CountSummonKill(killer);
    }

    void CountSkillKill(DamageSource fromSource)
    {
        // The one timer that is told the skill, so that it can ask for different skills. Weapon
        // skills are left to Armsmaster.
        if (!fromSource.Weapon) RecordTimerBadgeKill(DungeonBadgeType.Grandmage, fromSource.SkillType);
        var type = fromSource.SkillType switch
        {
            SkillType.Flashfire => DungeonBadgeType.FlashfireExpert,
            SkillType.FlameBreath => DungeonBadgeType.FlameBreathExpert,
            SkillType.RollingFlame => DungeonBadgeType.RollingFlameExpert,
            SkillType.ShadowClone => DungeonBadgeType.ShadowCloneExpert,
            _ => DungeonBadgeType.UNSPECIFIED,
        };
        if (type != DungeonBadgeType.UNSPECIFIED) RecordTimerBadgeKill(type);
    }

    void CountSummonKill(Character killer)
    {
        if (killer.CharacterId == SolarSentryId) RecordTimerBadgeKill(DungeonBadgeType.SolarSentryExpert);
        // Clone and tentacle must also come from the matching skill; the sentry is known by its id
        // alone. The clone's kills share one timer with those of the ShadowClone skill in
        // CountSkillKill.
        if (killer is { CharacterId: ShadowCloneId, Source: ConfigSkills.ShadowClone }) RecordTimerBadgeKill(DungeonBadgeType.ShadowCloneExpert);
        if (killer is { CharacterId: ShadowTentacleId, Source: ConfigSkills.ShadowTentacle }) RecordTimerBadgeKill(DungeonBadgeType.ShadowTentacleExpert);
    }

    [LogicService(LogicStep.Rules, 12)] static void Make(Transform parent) => Binder.DungeonScoringSystem = Context.CreatePersistentSceneObject<DungeonScoringSystem>(parent);
}
