/*
 * Turns the steps of an encounter into objects that carry them out, and lays down the contract
 * they keep. EncounterInstance makes one object per step, in the same order, through
 * CreateMatchingInstance. EncounterSystem initializes a step when its turn comes, ticks it, and
 * asks after each tick whether it is complete. The two base classes at the end answer that
 * question for steps that are done at once and for steps that wait.
 */
using static GameLogic.Encounter;

namespace GameLogic;

/// <summary>An encounter that runs.</summary>
public sealed class EncounterInstance
{
    /// <summary>
    /// Parent is set only after all steps are made, so a step's constructor cannot rely on it;
    /// Initialize and Tick can.
    /// </summary>
    public EncounterInstance(Encounter encounter)
    {
        Encounter = encounter;
        Steps = encounter.Steps.ConvertAll(EncounterStepInstance.CreateMatchingInstance);
        foreach (var step in Steps) step.Parent = this;
    }

    public Encounter Encounter { get; }
    public List<EncounterStepInstance> Steps { get; }
}

/// <summary>One step of an encounter while it is carried out.</summary>
public abstract class EncounterStepInstance
{
    /// <summary>None for a step that is part of another.</summary>
    public EncounterInstance Parent { get; set; }

    /// <summary>Each time its timer has run out, the step before it acts once more.</summary>
    public virtual bool LoopsPreviousStep => false;
    /// <summary>
    /// For a step that loops, zero or less makes the step before it act and this one initialize
    /// again. Its Initialize must therefore wind the timer up, or it loops in every tick.
    /// </summary>
    public float Timer { get; protected set; }

    /// <summary>When its turn comes, and again after each loop.</summary>
    public virtual void Initialize(ActiveDungeon ad) { }
    public virtual void Tick(ActiveDungeon ad, float dt) { }
    /// <summary>
    /// Asked after Tick within the same fixed step, so a step can end in the tick in which it first
    /// acts.
    /// </summary>
    public abstract bool IsComplete(ActiveDungeon ad);

    /// <summary>
    /// A new kind of step needs its own arm here. Without one, making the EncounterInstance throws,
    /// and the encounter does not start.
    /// </summary>
    public static EncounterStepInstance CreateMatchingInstance(EncounterStep record) => record switch
    {
        AnnouncementStep step => new AnnouncementStepInstance(step),
        ContinuousMonsterSpawningStep step => new ContinuousMonsterSpawnStepInstance(step),
        CompositeStep step => new CompositeStepInstance(step),
        RefreshHpForHeroesStep step => new RefreshHpForHeroesStepInstance(step),
        KillAllMonstersStep => new KillAllMonstersStepInstance(),
        LoopPreviousStepWhileEnemiesAlive step => new LoopPreviousStepWhileEnemiesAliveInstance(step),
        LoopPreviousStepWhileEliteCharacterAlive step => new LoopPreviousStepWhileEliteCharacterAliveInstance(step),
        MoveEncounterCenterPointFromCurrent step => new MoveEncounterCenterPointFromCurrentInstance(step),
        MoveEncounterCenterPointFromHero step => new MoveEncounterCenterPointFromHeroInstance(step),
        MoveEncounterCenterPointToBoss => new MoveEncounterCenterPointToBossInstance(),
        SummonWildElitePackStep step => new SummonWildElitePackStepInstance(step),
        SummonChampionPackStep step => new SummonChampionPackStepInstance(step),
        SummonChampionOrElitePackStep step => new SummonRandomElitePackStepInstance(step),
        SummonMinionPackStep step => new SummonMinionPackStepInstance(step),
        SummonPvpSupportPackStep step => new SummonPvpSupportPackStepInstance(step),
        SetChampionHealthCap step => new SetChampionHealthCapStepInstance(step),
        WaitAllEnemiesToBeKilledStep step => new WaitAllEnemiesToBeKilledStepInstance(step),
        WaitSecondsStep step => new WaitSecondsStepInstance(step),
        WaitSecondsOrChampionHealthStep step => new WaitSecondsOrChampionHealthStepInstance(step),
        _ => throw new NotSupportedException($"Nobody carries out a {record.GetType().Name}."),
    };
}

/// <summary>Does its work in the first tick.</summary>
public abstract class ImmediateStepInstance : EncounterStepInstance
{
    /// <summary>
    /// True from the start, yet the work is not skipped, because the question comes only after the
    /// first Tick.
    /// </summary>
    public sealed override bool IsComplete(ActiveDungeon ad) => true;
}

/// <summary>Counts down.</summary>
public abstract class TimedStepInstance(float seconds) : EncounterStepInstance
{
    /// <summary>
    /// Set here and not in the constructor, so that each new turn has the full time again.
    /// </summary>
    public override void Initialize(ActiveDungeon ad) => Timer = seconds;

    public override void Tick(ActiveDungeon ad, float dt)
    {
        // May end a little below zero: 0.05 in ticks of 0.02 goes to 0.03, 0.01 and -0.01. Hence
        // the test for completion is not for exactly zero.
        if (Timer > 0) Timer -= dt;
    }

    public override bool IsComplete(ActiveDungeon ad) => Timer <= 0;
}
