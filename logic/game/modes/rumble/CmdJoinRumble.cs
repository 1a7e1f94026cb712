using MessagePack;

namespace GameLogic;

/// <summary>The player has read what the arena is about, and takes part.</summary>
[UnionKey(111)]
[MessagePackObject]
public class CmdJoinRumble : ClientInitiatedPlayerCommand
{
    protected override object InternalMutate()
    {
        if (Player.Rumbles.CurrentRumble is { } rumble) rumble.Joined = true;
        m_cc.TriggerRealtimeConfigurationRefresh = true;
        return null;
    }
}
