/*
 * Runs the encounter steps that pace a fight: announcements, waits, loops, refills, kills and
 * moves of the encounter's center. Initialize starts a step, Tick carries it on and IsComplete
 * says whether it is over. CompositeStepInstance drives its children through that same order, one
 * after the other. The steps pass results on through the ActiveDungeon, above all
 * EncounterCenterWorldPt, around which summoning steps place their packs.
 */
using static GameLogic.Encounter;

namespace GameLogic;

/// <summary>
/// Lasts 2.5 seconds when the encounter is to wait for the announcement, otherwise 0.
/// </summary>
sealed class AnnouncementStepInstance(AnnouncementStep step) : TimedStepInstance(step.WaitForCompletion ? 2.5f : 0)
{
    public override void Initialize(ActiveDungeon ad)
    {
        // Leaves before base.Initialize too. A count of 0 or 1 skips the announcement, 2 shows it.
        if (step.SkipDuringFirstEncounter && ad.NumEncountersTriggered < 2) return;

        Binder.EventBus.AnnouncementEncounterStepStarted(ConfigLoca.Lookup(step.Text1), ConfigLoca.Lookup(step.Text2));
        base.Initialize(ad);
    }
}

sealed class WaitSecondsStepInstance(WaitSecondsStep step) : TimedStepInstance(step.WaitDurationSeconds);

sealed class WaitSecondsOrChampionHealthStepInstance(WaitSecondsOrChampionHealthStep step) : TimedStepInstance(step.WaitDurationSeconds)
{
    /// <summary>
    /// A missing or dead champion also ends the wait, so an early kill can't stall the encounter.
    /// With WaitHealthPct 50, a champion at 0.5 of its health gives 50 &lt;= 50 and completes the
    /// step.
    /// </summary>
    public override bool IsComplete(ActiveDungeon ad) =>
        base.IsComplete(ad) || ad.ActiveRoom.GetFirstAliveChampion(step.CharacterId) is not { } champion || champion.CurrentHpNormalized * 100 <= step.WaitHealthPct;
}

sealed class WaitAllEnemiesToBeKilledStepInstance(WaitAllEnemiesToBeKilledStep step) : EncounterStepInstance
{
    public override bool IsComplete(ActiveDungeon ad) => ad.ActiveRoom.CountEnemiesAlive(ad.PlayerCharacter, characterType: step.CharacterType) == 0;
}

sealed class LoopPreviousStepWhileEnemiesAliveInstance(LoopPreviousStepWhileEnemiesAlive step) : TimedStepInstance(step.LoopIntervalSeconds)
{
    public override bool LoopsPreviousStep => true;
    /// <summary>
    /// Doesn't ask the base class, so the interval alone never completes the step; the last enemy's
    /// death does.
    /// </summary>
    public override bool IsComplete(ActiveDungeon ad) => ad.ActiveRoom.CountEnemiesAlive(ad.PlayerCharacter) == 0;
}

sealed class LoopPreviousStepWhileEliteCharacterAliveInstance(LoopPreviousStepWhileEliteCharacterAlive step) : TimedStepInstance(step.LoopIntervalSeconds)
{
    public override bool LoopsPreviousStep => true;
    public override bool IsComplete(ActiveDungeon ad) => ad.ActiveRoom.CountEliteCharactersAlive(step.CharacterId) == 0;
}

/// <summary>Steps within one step. They do not loop.</summary>
sealed class CompositeStepInstance(CompositeStep step) : EncounterStepInstance
{
    /// <summary>
    /// Children are built with the composite, in configured order, but each is initialized only
    /// when its turn comes.
    /// </summary>
    readonly List<EncounterStepInstance> m_steps = step.Steps.ConvertAll(CreateMatchingInstance);
    /// <summary>
    /// Stays -1 until Initialize; a Tick before that would index the list with -1 and throw.
    /// </summary>
    int m_activeStep = -1;

    public override void Initialize(ActiveDungeon ad) => Begin(0, ad);

    public override void Tick(ActiveDungeon ad, float dt)
    {
        if (IsComplete(ad)) return;

        m_steps[m_activeStep].Tick(ad, dt);
        // Moves on by at most one child per Tick; the new child is initialized now and first
        // ticked in the next call.
        if (m_steps[m_activeStep].IsComplete(ad)) Begin(m_activeStep + 1, ad);
    }

    /// <summary>
    /// An empty list is complete right after Initialize, as 0 &gt;= 0.
    /// </summary>
    public override bool IsComplete(ActiveDungeon ad) => m_activeStep >= m_steps.Count;

    void Begin(int index, ActiveDungeon ad)
    {
        m_activeStep = index;
        if (index < m_steps.Count) m_steps[index].Initialize(ad);
    }
}

sealed class RefreshHpForHeroesStepInstance(RefreshHpForHeroesStep step) : ImmediateStepInstance
{
    public override void Tick(ActiveDungeon ad, float dt)
    {
        var characters = ad.ActiveRoom.ActiveCharacters;
        for (var i = 0; i < characters.Count; i++)
        {
            if (characters[i] is not { IsHero: true, IsDead: false } hero) continue;
            CmdGainHp.ExecuteStatic(hero, hero.GetMaxHp(), step.IsSilent);
            CmdGainSp.ExecuteStatic(hero, hero.GetMaxSp(), step.IsSilent);
        }
    }
}

sealed class KillAllMonstersStepInstance : ImmediateStepInstance
{
    public override void Tick(ActiveDungeon ad, float dt) => Binder.DeathSystem.KillNonHeroCharacters(includeSupportsAndPets: false, instantDestruction: false);
}

sealed class SetChampionHealthCapStepInstance(SetChampionHealthCap step) : ImmediateStepInstance
{
    public override void Tick(ActiveDungeon ad, float dt)
    {
        // A HealthPct of 30 caps the champion at 0.3; without a living champion nothing happens.
        if (ad.ActiveRoom.GetFirstAliveChampion(step.CharacterId) is { } champion) champion.HpNormalizedCap = step.HealthPct * 0.01f;
    }
}

sealed class MoveEncounterCenterPointFromCurrentInstance(MoveEncounterCenterPointFromCurrent step) : ImmediateStepInstance
{
    /// <summary>
    /// Starts from the present center, so repeated steps add up.
    /// </summary>
    public override void Tick(ActiveDungeon ad, float dt) =>
        ad.EncounterCenterWorldPt = ad.ActiveRoom.TravelAlongDungeonPath(ad.EncounterCenterWorldPt, step.DungeonPathOffset);
}

sealed class MoveEncounterCenterPointFromHeroInstance(MoveEncounterCenterPointFromHero step) : ImmediateStepInstance
{
    /// <summary>
    /// Starts from the hero, so earlier moves of the center don't count.
    /// </summary>
    public override void Tick(ActiveDungeon ad, float dt) =>
        ad.EncounterCenterWorldPt = ad.ActiveRoom.TravelAlongDungeonPath(ad.PlayerCharacter.Position, step.DungeonPathOffset);
}

sealed class MoveEncounterCenterPointToBossInstance : ImmediateStepInstance
{
    public override void Tick(ActiveDungeon ad, float dt)
    {
        // An elite serves only when no champion lives; with neither, the center stays where it
        // was.
        if ((ad.ActiveRoom.GetFirstAliveChampion() ?? ad.ActiveRoom.GetFirstAliveElite()) is { } boss) ad.EncounterCenterWorldPt = boss.Position;
    }
}
