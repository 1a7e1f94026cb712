namespace GameLogic;

partial class Encounter
{
    public abstract class EncounterStep : UnionBase;
}
