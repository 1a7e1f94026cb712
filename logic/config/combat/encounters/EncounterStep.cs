namespace GameLogic;

partial class Encounter
{
    public abstract class EncounterStep : UnionBase
    {
        /// <summary>Makes the step's random choices, and counts the enemies that it will bring.</summary>
        public virtual void InitializeSynced(EncounterPreparation preparation) { }
    }
}
