namespace GameLogic;

partial class Encounter
{
    public abstract class EncounterStep : UnionBase
    {
        public virtual void InitializeSynced(ActiveDungeonSynced synced, IRandom rand, DynamicConfiguration dc, StaticConfiguration sc, bool minionDropsDisabled) { }
    }
}
