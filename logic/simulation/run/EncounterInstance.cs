namespace GameLogic;

/// <summary>An encounter that runs.</summary>
public sealed class EncounterInstance
{
    public Encounter Encounter { get; init; }
    public List<EncounterStepInstance> Steps { get; init; } = [];
}

/// <summary>One step of an encounter while it is carried out.</summary>
public abstract class EncounterStepInstance
{
    /// <summary>None for a step that is part of another.</summary>
    public EncounterInstance Parent { get; set; }

    /// <summary>Once it is complete, the step before it begins anew.</summary>
    public virtual bool LoopsPreviousStep => false;
    protected float Timer { get; set; }

    public virtual void Initialize(ActiveDungeon ad) { }
    public virtual void Tick(ActiveDungeon ad, float dt) { }
    public abstract bool IsComplete(ActiveDungeon ad);
}
