/*
 * Gathers the hits that the hero's team lands on elite targets in a boss survival run and sends
 * them on as commands. Hits add to m_damageDone, OnFixedStep books the sum when the timer runs
 * out, and a room's completion books the rest at once. Loading a run clears what is left.
 */
using Engine;

namespace GameLogic;

static partial class Binder
{
    public static BossSurvivalSystem BossSurvivalSystem { get; set; }
}

/// <summary>Counts the damage that survival bosses take, and books it once a second.</summary>
public sealed class BossSurvivalSystem : Component
{
    public const float AUTO_REFRESH_INTERVAL = 1;

    /// <summary>
    /// Seconds to the next booking. It keeps falling below 0 while there is nothing to book, so the
    /// first hit after a pause is booked on the next step.
    /// </summary>
    float m_autoRefreshTimer;
    double m_damageDone;

    protected override void OnEnable()
    {
        Hear(OnGameplayLoadingStarted, On.GameplayLoadingStarted);
        Hear(On.CharacterDealtDamage, OnCharacterDealtDamage);
        // The last blows count, too.
        Hear(Book, On.RoomCompletionStarted);
    }

    /// <summary>What came too late for the last hunt is no part of the next.</summary>
    void OnGameplayLoadingStarted() => m_damageDone = 0;

    void OnCharacterDealtDamage(Hit hit)
    {
        if (Binder.GameState.ActiveDungeon is { ActiveDungeonSynced: not null, IsBossSurvivalNode: true } && hit is { Source.IsInHeroTeam: true, Target.IsElite: true })
            m_damageDone += hit.Amount;
    }

    protected override void OnFixedStep()
    {
        m_autoRefreshTimer -= Time.FixedStep;
        if (m_autoRefreshTimer <= 0) Book();
    }

    void Book()
    {
        // Returning here leaves sum and timer alone, so the next step tries again. From the end
        // ceremony on nothing is sent.
        if (m_damageDone == 0 || Binder.GameState.ActiveDungeon is not { IsBossSurvivalNode: true, CurrentGameplayState: not (GameplayState.END_CEREMONY or GameplayState.ENDED) }) return;

        // Sends what came in since the last booking, not a running total.
        Binder.PlayerCommandProcessor.Execute(new CmdUpdateDamageBossSurvival { Damage = m_damageDone });
        (m_damageDone, m_autoRefreshTimer) = (0, AUTO_REFRESH_INTERVAL);
    }

    [LogicService(LogicStep.Rules, 18)] static void Make(Transform parent) => Binder.BossSurvivalSystem = Context.CreatePersistentSceneObject<BossSurvivalSystem>(parent);
}
