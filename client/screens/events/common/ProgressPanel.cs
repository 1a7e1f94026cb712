namespace View;

/// <summary>Stands at the top of a run in place of the bar, where a mode has more to tell than how far one is.</summary>
public abstract class ProgressPanel : Component
{
    /// <summary>What stays the same for the whole run.</summary>
    public abstract void Begin();
    public abstract void Refresh(ActiveDungeon dungeon);
}
