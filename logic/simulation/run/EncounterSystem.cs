using Engine;

namespace GameLogic;

static partial class Binder
{
    public static EncounterSystem EncounterSystem { get; set; }
}

/// <summary>Starts one encounter after another and leads each through its steps.</summary>
public sealed class EncounterSystem : Component
{
    /// <summary>No new one begins; the one that runs goes on.</summary>
    public bool EncountersPaused { get; set; }
    public bool IsEncounterActive => Binder.GameState.ActiveDungeon?.ActiveEncounter != null;

    /// <param name="encounter">Its random choices are made already.</param>
    public void StartEncounter(Encounter encounter, Vector3 centerWorldPt) { }
    public void EndActiveEncounter(bool wasVictory) { }
    public List<Encounter> GetDebugEncountersForCharacterFamily(CharacterFamily family) => [];
}
