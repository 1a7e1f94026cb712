using Engine;

namespace Network;

static partial class Binder
{
    public static SessionService SessionService { get; set; }
}

/// <summary>Knows where the login stands.</summary>
public partial class SessionService : Component
{
    public enum SessionStatus
    {
        NotStarted = 0,
        WaitingForResponse = 1,
        LoggedIn = 2,
        Failed = 3,
        UpdateRequired = 4,
        Conflict = 5,
        Banned = 6,
    }

    public SessionStatus Status { get; set; }
    public bool LoggedIn => Status == SessionStatus.LoggedIn;

    /// <summary>What players share is closed to this one until the game is updated.</summary>
    public bool SharedFeaturesDisabledForUpdate { get; set; }
}
