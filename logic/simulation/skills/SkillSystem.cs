/*
 * Turns a SkillActivation into a running cast and keeps the cooldown timers and activation
 * counters that live on each character. ActivateSkill fills in the parameters, starts a
 * CmdActivateSkill and stores its routine on the caster. Cooldowns are started separately through
 * ActivateCooldownForSkill, and OnFixedStep runs them down during the action. Questions about
 * progress or remaining time read the same timers.
 */
using Engine;

namespace GameLogic;

static partial class Binder
{
    /// <summary>
    /// Set by Make, which must run before anyone casts or asks for a cooldown.
    /// </summary>
    public static SkillSystem SkillSystem { get; set; }
}

/// <summary>Starts casts, and keeps count of cooldowns, charges and gauges.</summary>
public sealed partial class SkillSystem : Component
{
    public void ActivateSkill(Character character, in SkillActivation activation)
    {
        if (character.IsDead) return;

        if (character.PhysicsBody.ShowDebugInfo) character.PhysicsBody.Trace($"ActivateSkill() skillType={activation.SkillType}");
        var (type, parameters) = (activation.SkillType, CreateParameters(character, activation));
        // An override of 0 counts as given and means no build-up; only null rolls a time from the
        // configured range.
        var buildupTime = activation.BuildupTimeOverride ?? ConfigGameplay.GetSharedSkillConfig(type, character).BuildupTime.GetRandom(Binder.EngineRandom);
        var routine = Binder.CommandProcessor.ExecuteCharacterSpecific(character, new CmdActivateSkill(character, type, buildupTime, parameters));
        // A cast that has ended already leaves nothing to keep.
        if (routine != null && !parameters.PreExecuteFailed) character.SkillRoutines.TryAdd(type, new() { Routine = routine, ExecutionParams = parameters });
    }

    static SkillExecutionParameters CreateParameters(Character character, in SkillActivation activation)
    {
        var skill = ConfigGameplay.GetSharedSkillConfig(activation.SkillType, character);
        // With a maximum of 2 seconds, 0.5 held gives 0.25, and 5 held is clamped to 1. A maximum
        // of 0 means the skill doesn't charge, and the test avoids dividing by it.
        var charge = skill.ChargeBuildupMaxTime > 0 ? Math.Clamp(activation.ChargeBuildupTime / skill.ChargeBuildupMaxTime, 0, 1) : 0;
        // When given, it stands for mana, souls and fuel alike and also drops the extra mana for
        // charging. Otherwise a charge of 0.25 with 30 extra mana at most adds 7, as 7.5 is cut to
        // an int.
        var cost = activation.ManaCostOverride;
        return new()
        {
            TargetCharacter = activation.TargetCharacterOverride ?? character, TargetWorldPos = activation.ManualTargetWorldPos, ChargeBuildup = charge,
            FromPerk = activation.FromPerk, SkipAnimation = activation.SkipAnimation, NoCooldown = cost != null, FuelCost = cost ?? 0,
            ManaCost = cost ?? character.GetSkillManaCost(activation.SkillType) + (int)(charge * skill.ChargeBuildupMaxManaCost),
            SoulsCost = cost ?? character.GetSkillSoulsCost(activation.SkillType),
        };
    }

    /// <summary>Of all skills of its group.</summary>
    public void ActivateCooldownForSkill(Character character, SkillType skillType)
    {
        // With a shared cooldown, casting one member blocks the whole group, each member for its
        // own cooldown time.
        if (ConfigSkills.GetSkillGroup(skillType) is { SharedCooldownActivation: true } group)
            foreach (var member in group.SkillTypes) StartCooldown(character, member);
        else StartCooldown(character, skillType);
    }

    static void StartCooldown(Character character, SkillType skillType)
    {
        // The timer is made once per skill and reused; Initialize sets it to the cooldown that the
        // character has now.
        if (!character.SkillCooldownTimers.contains(skillType)) character.SkillCooldownTimers.Add(skillType, new());
        character.SkillCooldownTimers[skillType].Initialize(character.GetSkillCooldown(skillType));
    }

    public void EndSkillCooldownTimers(Character character)
    {
        for (var i = 0; i < character.SkillCooldownTimers.Count; i++)
        {
            character.SkillCooldownTimers.ValueAt(i).End();
            TellCooldownEnd(character, character.SkillCooldownTimers.KeyAt(i));
        }
        // Only the counters since the cooldown start over; the totals in SkillActivationCounters
        // stay.
        character.SkillActivationCountersSinceCooldown.Clear();
    }

    static void TellCooldownEnd(Character character, SkillType skillType)
    {
        if (!ConfigGameplay.GetSharedSkillConfig(skillType, character).UsesChargeGauge) Binder.EventBus.SkillCooldownEnded(character, skillType);
    }

    /// <summary>
    /// Null for a skill whose cooldown has not been started on this character; callers read that as
    /// ready.
    /// </summary>
    static ManualTimer FindCooldown(Character character, SkillType skillType) =>
        character.SkillCooldownTimers.contains(skillType) ? character.SkillCooldownTimers[skillType] : null;

    /// <summary>1 when it can be cast.</summary>
    public float GetSkillCooldownNormalizedProgress(Character character, SkillType skillType) => FindCooldown(character, skillType)?.GetNormalizedProgress() ?? 1;
    public float GetSkillCooldownTimeRemaining(Character character, SkillType skillType) => FindCooldown(character, skillType)?.GetTimeRemaining() ?? 0;
    public bool IsSkillOnCooldown(Character character, SkillType skillType) => GetSkillCooldownTimeRemaining(character, skillType) > 0;
    /// <summary>
    /// A skill never counted gives 0.
    /// </summary>
    public int GetNumberOfActivations(Character character, SkillType skillType, bool sinceCooldown) =>
        (sinceCooldown ? character.SkillActivationCountersSinceCooldown : character.SkillActivationCounters).GetValueOrDefault(skillType);

    /// <summary>Less than 0 shortens it.</summary>
    public void OffsetCooldownForSkill(Character character, SkillType skillType, float seconds) => FindCooldown(character, skillType)?.AddAndClamp(seconds);

    /// <summary>
    /// Raises both counters together, so the one since the cooldown can't exceed the total.
    /// </summary>
    public void IncreaseSkillActivationCounter(Character character, SkillType skillType)
    {
        character.SkillActivationCounters[skillType] = character.SkillActivationCounters.GetValueOrDefault(skillType) + 1;
        character.SkillActivationCountersSinceCooldown[skillType] = character.SkillActivationCountersSinceCooldown.GetValueOrDefault(skillType) + 1;
    }

    protected override void OnFixedStep()
    {
        // Outside the action, or without a room, cooldowns stand still.
        if (Binder.GameState.ActiveDungeon is not { CurrentGameplayState: GameplayState.ACTION, ActiveRoom: { } room }) return;

        for (var i = 0; i < room.ActiveCharacters.Count; i++)
        {
            var character = room.ActiveCharacters[i];
            for (var k = 0; k < character.SkillCooldownTimers.Count; k++)
            {
                var (type, timer) = (character.SkillCooldownTimers.KeyAt(k), character.SkillCooldownTimers.ValueAt(k));
                // A skill may hold its cooldown back while its own buff lasts; the timer keeps its
                // remaining time and runs on once the buff is gone.
                if (timer.Idle || ConfigGameplay.GetSharedSkillConfig(type, character).BuffFromSkillBlocksCooldown && Binder.BuffSystem.HasBuffFromSkill(character, type)) continue;
                // Tick reports the step in which the timer runs out, so the end is told once, not
                // in each later step.
                if (timer.Tick(Time.FixedStep)) TellCooldownEnd(character, type);
            }
        }
    }

    [LogicService(LogicStep.Fight, 4)] static void Make(Transform parent) => Binder.SkillSystem = Context.CreatePersistentSceneObject<SkillSystem>(parent);
}
