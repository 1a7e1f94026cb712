using MessagePack;

namespace GameLogic;

/// <summary>What the player has of a timed mode. He plays it once the campaign has opened it.</summary>
public interface ITimedMode
{
    bool Unlocked { get; set; }

    /// <summary>Fetch what the player has won in the event that goes on, and left there.</summary>
    IEnumerable<ClaimMilestoneCommand> ClaimsLeft => [];
}

/// <summary>Opens the timed modes as the campaign reaches their places, a few at a time, so that the map can show each.</summary>
public static class ModeUnlocks
{
    /// <summary>Gives the modes that have just opened.</summary>
    public static List<ITimedMode> UnlockDue()
    {
        var (state, dc) = (Binder.GameState.PlayerState, App.Binder.DynamicConfig);
        var (player, udis, opened) = (state.Player, dc.UnlockUdi, new List<ITimedMode>());
        Try(player.Conquests, ClientFeatureState.Conquest(dc), udis.ConquestUnlockUdi, new CmdUnlockConquest());
        if (Try(player.Tournaments, ClientFeatureState.Tournament(state, dc), udis.TournamentUnlockUdi, new CmdUnlockTournament())) return opened;
        if (Try(player.Badlands, ClientFeatureState.Badlands(dc), udis.BadlandsUnlockUdi, new CmdUnlockBadlands())) return opened;

        Try(player.Strongholds, ClientFeatureState.Stronghold(dc), udis.StrongholdUnlockUdi, new CmdUnlockStronghold());
        Try(player.Rumbles, ClientFeatureState.Rumble(dc), udis.RumbleUnlockUdi, new CmdUnlockRumble());
        Try(player.Carnivals, ClientFeatureState.Carnival(dc), udis.CarnivalUnlockUdi, new CmdUnlockCarnival());
        Try(player.CollectLtes, ClientFeatureState.CollectLte(dc), udis.CollectLteUnlockUdi, new CmdUnlockCollectLte());
        Try(player.Survivals, ClientFeatureState.Survival(state, dc), udis.SurvivalUnlockUdi, new CmdUnlockBossSurvival());
        return opened;

        bool Try(ITimedMode mode, FeatureState feature, string udi, UnlockModeCommand unlock)
        {
            if (mode.Unlocked || feature != FeatureState.Enabled || !player.CampaignV2.HasCompletedNode(udi)) return false;

            if (Binder.PlayerCommandProcessor.Execute(unlock).IsOk) opened.Add(mode);
            return true;
        }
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

[UnionKey(82)]
[MessagePackObject]
public class CmdUnlockConquest() : UnlockModeCommand("Conquests")
{
    protected override ITimedMode Mode => Player.Conquests;
}

[UnionKey(62)]
[MessagePackObject]
public class CmdUnlockTournament() : UnlockModeCommand("Tournament")
{
    protected override ITimedMode Mode => Player.Tournaments;
}

[UnionKey(59)]
[MessagePackObject]
public class CmdUnlockBadlands() : UnlockModeCommand("Badlands")
{
    protected override ITimedMode Mode => Player.Badlands;
}

[UnionKey(103)]
[MessagePackObject]
public class CmdUnlockStronghold() : UnlockModeCommand("Stronghold")
{
    protected override ITimedMode Mode => Player.Strongholds;
}

[UnionKey(110)]
[MessagePackObject]
public class CmdUnlockRumble() : UnlockModeCommand("Rumbles")
{
    protected override ITimedMode Mode => Player.Rumbles;
}

[UnionKey(118)]
[MessagePackObject]
public class CmdUnlockCarnival() : UnlockModeCommand("Carnivals")
{
    protected override ITimedMode Mode => Player.Carnivals;
}

[UnionKey(136)]
[MessagePackObject]
public class CmdUnlockCollectLte() : UnlockModeCommand("CollectLtes")
{
    protected override ITimedMode Mode => Player.CollectLtes;
}

[UnionKey(149)]
[MessagePackObject]
public class CmdUnlockBossSurvival() : UnlockModeCommand("Survivals")
{
    protected override ITimedMode Mode => Player.Survivals;
}
