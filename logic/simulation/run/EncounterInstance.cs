namespace GameLogic;

/// <summary>An encounter that runs.</summary>
public partial class EncounterInstance
{
    public Encounter Encounter { get; init; }
}
