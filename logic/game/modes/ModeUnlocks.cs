namespace GameLogic;

/// <summary>What the player has of a timed mode, and how its events come and go. He plays it once the campaign has opened it.</summary>
public interface ITimedMode
{
    bool Unlocked { get; set; }

    /// <summary>Fetch what the player has won in the event that goes on, and left there.</summary>
    IEnumerable<ClaimMilestoneCommand> ClaimsLeft => [];

    FeatureState GetState(PlayerState state, DynamicConfiguration dc);

    /// <summary>Whoever has won there may enter.</summary>
    string GetUnlockPlace(ConfigUnlockUdiDynamic places);
    UnlockModeCommand CreateUnlocking();

    /// <summary>Modes of one step open together, and those of the next when the player has seen them. The first opens beside any other.</summary>
    int UnlockStep => 3;

    /// <summary>Asked again and again: the next event, when none goes on.</summary>
    void OpenEvent(LteSystem events) { }

    /// <summary>Ends, where there is no server, an event whose time is over.</summary>
    void EndEvent(LteSystem events, Player player) { }
}

/// <summary>Opens the timed modes as the campaign reaches their places, a few at a time, so that the map can show each.</summary>
public static class ModeUnlocks
{
    /// <summary>Gives the modes that have just opened.</summary>
    public static List<ITimedMode> UnlockDue()
    {
        var (state, dc) = (Binder.GameState.PlayerState, App.Binder.DynamicConfig);
        var due = state.Player.TimedModes.FindAll(mode =>
            !mode.Unlocked && mode.GetState(state, dc) == FeatureState.Enabled && state.Player.CampaignV2.HasCompletedNode(mode.GetUnlockPlace(dc.UnlockUdi)));
        var step = due.Select(static mode => mode.UnlockStep).Where(static step => step > 0).DefaultIfEmpty().Min();
        due.RemoveAll(mode => mode.UnlockStep > 0 && mode.UnlockStep != step);
        return due.FindAll(static mode => Binder.PlayerCommandProcessor.Execute(mode.CreateUnlocking()).IsOk);
    }
}

public abstract class UnlockModeCommand(string name) : ClientInitiatedPlayerCommand
{
    protected abstract ITimedMode Mode { get; }

    protected override void Validate()
    {
        if (Mode.Unlocked) Refuse($"{name} already unlocked");
    }

    protected override object InternalMutate()
    {
        Mode.Unlocked = true;
        return null;
    }
}
