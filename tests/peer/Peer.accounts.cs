#nullable disable
using App;
using GameLogic;
using Network;

// Who signs in outside the game comes to the same player from every device; and whoever wants to go may go.
partial class Peer
{
    readonly Dictionary<string, Guid> m_owners = [];
    readonly SortedDictionary<string, DevRumbleBuild> m_builds = new(StringComparer.Ordinal);

    /// <summary>Whose player belongs to that account; empty when nobody's does.</summary>
    public Guid FindOwner(string name) => m_owners.GetValueOrDefault(name);

    /// <summary>The account outside the game belongs to another player. The client must say whom he keeps.</summary>
    bool IsContested(UserApiConnectArgs login, Account account, out Account owner)
    {
        owner = null;
        if (login.TestCred?.TestAuthenticationId is not { } name) return false;
        if (!login.ConflictResolution && m_accounts.TryGetValue(FindOwner(name), out owner) && owner != account) return true;

        m_owners[name] = account.Latest.Player.Id;
        KeepOwners();
        return false;
    }

    void KeepOwners() => Keep?.Invoke("test accounts.owners", MsgPackUtils.Serialize(m_owners));

    /// <summary>Each ban of a player is longer than the one before.</summary>
    public void Ban(Account account, BanReason reason)
    {
        var history = account.State.ServerControlledState.ServerStats.SuspensionHistory;
        var duration = BanDurations.GetAutomaticBanDuration(history is [.., { } last] ? last.Duration : BanDuration.None);
        history.Add(new()
        {
            Action = LogActionType.Ban, StartTimestamp = Now, EndTimestamp = BanDurations.GetBanEndTimestamp(duration, Now), Duration = duration, Reason = reason, Comment = "seen by a moderator",
        });
    }

    /// <summary>As after a restart: the players are there, and their sessions are not.</summary>
    public void Forget()
    {
        Cut();
        m_sessions.Clear();
    }

    static LoginResponse Refuse(ServerStats stats) => new()
    {
        Status = LoginStatus.BANNED, BanTimeRemaining = stats.TimeoutBannedUntil == long.MaxValue ? long.MaxValue : stats.TimeoutBannedUntil - Now, BanReason = stats.SuspensionHistory[^1].Reason,
    };

    Account Find(Guid id, string password) => m_accounts.TryGetValue(id, out var account) && account.Password == password ? account : null;

    (int, string, byte[]) Connect(ConnectRequest request)
    {
        var login = request.UserApiConnectArgs;
        if (Find(login.PlatformUserId, login.Password) is not { } account) return (401, MsgPack, []);

        var answer = IsContested(login, account, out var owner)
            ? new ConnectResponse { Status = LoginStatus.CONFLICT_CHOOSE, ConflictingPlayerData = owner.Latest }
            : new() { Status = LoginStatus.CONNECT };
        return (200, MsgPack, MsgPackUtils.Serialize(answer));
    }

    (int, string, byte[]) Disconnect(DisconnectRequest request)
    {
        var leave = request.UserApiDisconnectArgs;
        if (Find(leave.PlatformUserId, leave.Password) == null) return (401, MsgPack, []);

        m_owners.Remove(leave.TestCred?.TestAuthenticationId ?? "");
        KeepOwners();
        return (200, MsgPack, MsgPackUtils.Serialize(new EmptyResponse()));
    }

    /// <summary>What developers share: their players, without what is secret, and heroes for the arena.</summary>
    (int, string, byte[]) ServeDeveloper(string path, byte[] body)
    {
        switch (path.Split('/'))
        {
            case ["progress", "getAll"]: return Give(m_accounts.Values.Select(static account => new PlayerState(account.Latest.Player, null)).ToList());
            case ["rumble", "builds"]: return Give(m_builds.Values.ToList());
            case ["rumble", "uploadBuild"]:
                var build = MsgPackUtils.Deserialize<DevRumbleBuild>(body);
                m_builds[build.BuildName] = build;
                return Give("");
            case ["progress", "import", var player, var progress] when m_accounts.TryGetValue(Guid.Parse(player), out var own) && m_accounts.TryGetValue(Guid.Parse(progress), out var other):
                var copy = MsgPackUtils.DeepCopy(other.Latest);
                (copy.Player.Id, copy.ServerControlledState.Password) = (Guid.Parse(player), own.Password);
                own.Bytes = MsgPackUtils.Serialize(copy);
                Wake(own);
                return Give("");
            default: return (404, MsgPack, []);
        }

        static (int, string, byte[]) Give<T>(T answer) => (200, MsgPack, MsgPackUtils.Serialize(answer));
    }

    /// <summary>What a server does when a command has no other effect.</summary>
    void Follow(Session session, BasePlayerCommand command)
    {
        if (command is CmdRequestAccountDeletion or CmdCancelAccountDeletion)
            Give(session, new SiCmdAccountDeletionStatusChange { Status = command is CmdRequestAccountDeletion, RequestID = 1, Date = Game.DeviceTime.UtcDateTime });
    }
}
