/*
 * Buffers a single skill wish so that a button pressed slightly early still counts.
 * QueueSkillActivation casts at once when it can and otherwise stores the wish; OnFixedStep then
 * tries it again until it is cast or dropped. Both ask CanCast first and cast through SkillSystem.
 */
using Engine;

namespace GameLogic;

/// <summary>Remembers for a moment which skill the player wants, until the hero can cast it.</summary>
public sealed class SkillQueuer : Component
{
    const float QUEUING_TIME_WINDOW = 0.4f;

    /// <summary>
    /// Null when nothing waits; the timer means something only while this is set.
    /// </summary>
    SkillActivation? m_queued;
    float m_timer;

    public Character Character { get; set; }

    public void QueueSkillActivation(
        SkillType skillType, float? overrideBuildupTime = null, Character? overrideTargetCharacter = null, Vector3? manualTargetWorldPos = null, float chargeTime = 0)
    {
        var wish = new SkillActivation
        {
            SkillType = skillType, BuildupTimeOverride = overrideBuildupTime, TargetCharacterOverride = overrideTargetCharacter,
            ManualTargetWorldPos = manualTargetWorldPos, ChargeBuildupTime = chargeTime,
        };
        // Comes before CanCast, which refuses while a skill runs.
        if (m_queued == null && Character.IsExecutingCancellableSkill) CmdInterruptCharacter.ExecuteStatic(Character, stopSkills: true);
        // Asking again for the waiting skill neither renews its window nor changes its target;
        // another skill replaces it and gets the full 0.4 seconds.
        if (m_queued == null && CanCast(skillType)) Cast(wish);
        else if (m_queued?.SkillType != skillType) (m_queued, m_timer) = (wish, QUEUING_TIME_WINDOW);
    }

    protected override void OnFixedStep()
    {
        if (m_queued is not { } wish) return;

        m_timer -= Time.FixedStep;
        if (m_timer <= 0 || Character.IsDead || Binder.GameState.ActiveDungeon?.CurrentGameplayState != GameplayState.ACTION) m_queued = null;
        else if (CanCast(wish.SkillType))
        {
            // Cleared before the cast, so that a wish queued during it isn't wiped.
            m_queued = null;
            Cast(wish);
        }
    }

    protected override void OnDisable() => m_queued = null;

    bool CanCast(SkillType skillType) => !Character.IsExecutingSkill() && !Binder.SkillSystem.IsSkillOnCooldown(Character, skillType);

    void Cast(SkillActivation wish)
    {
        Binder.SkillSystem.ActivateSkill(Character, wish);
        // Marks a cast only while none is recorded for the dungeon.
        if (!Character.IsLocalPlayerCharacter || Binder.GameState.ActiveDungeon is not { IsDebugDungeon: false, ActiveDungeonSynced.LastSkillActivation: SkillType.NONE }) return;
        Binder.PlayerCommandProcessor.Execute(new CmdMarkSkillActivation { SkillType = wish.SkillType });
    }
}
