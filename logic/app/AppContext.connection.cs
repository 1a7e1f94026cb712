/*
 * Joins the running game to links, the network and the player's social account. The two
 * ValidateConnection methods answer at once where no check is wanted; otherwise they start
 * CheckConnection, which asks either the game server or outside addresses and hands the result to
 * the callback. The social handlers first look for a stored account and then start a routine that
 * connects or disconnects it. All waiting is done in routines, so frames go on meanwhile.
 */
using System.Collections;
using App.Social;
using Engine;

namespace App;

/// <summary>Where a link leads that opens the game.</summary>
public enum DeepLinkActions
{
    None = -1,
    OpenCarnivalMenu = 0,
    OpenRumbleMenu = 1,
}

// What the running game has to do with the world outside.
partial class AppContext
{
    /// <summary>The link comes before there is a game.</summary>
    static DeepLinkActions s_deepLinkAction = DeepLinkActions.None;

    static ConfigTechDynamic Tech => Binder.DynamicConfig.Tech;

    /// <summary>
    /// Reading does not use the link up; it stays until ResetDeepLinkAction or the next link.
    /// </summary>
    public static DeepLinkActions GetDeepLinkAction() => s_deepLinkAction;
    public static void ResetDeepLinkAction() => s_deepLinkAction = DeepLinkActions.None;

    public static void OnOpenWithUrl(string url)
    {
        // "rumble" is tested first and wins when both words occur. Case counts, and a link with
        // neither word wipes out an earlier one.
        s_deepLinkAction = url.Contains("rumble") ? DeepLinkActions.OpenRumbleMenu : url.Contains("carnival") ? DeepLinkActions.OpenCarnivalMenu : DeepLinkActions.None;
        Binder.Log.Debug($"OnOpenWithUrl = {s_deepLinkAction}");
    }

    /// <summary>Asks whether the server still hears, before something that it must hear of. Who plays by himself needs nobody.</summary>
    /// <param name="waitForTransit">Answers only when no menu comes or goes, so that the answer can open one.</param>
    public void ValidateConnection(bool waitForTransit, Action<bool> success)
    {
        // The callback may run before this method returns, or frames later; a caller must bear
        // both.
        if (ServerSelection.OfflineSelected || !Binder.DynamicConfig.KillSwitches.NetworkCheckPingSystem) success(true);
        else StartRoutine(CheckConnection(waitForTransit, showOperation: true, success));
    }

    /// <summary>The same without a word: whoever leaves a dungeon sees his loot first.</summary>
    public void ValidateConnectionExitDungeon(Action<bool> success)
    {
        var switches = Binder.DynamicConfig.KillSwitches;
        // With this switch on, an unreachable server means no at once, before the offline choice
        // or the ping switch is looked at.
        if (switches.NetworkCheckExitDungeon && !ServerSelection.IsReachable) success(false);
        else if (ServerSelection.OfflineSelected || !switches.NetworkCheckPingSystemExitDungeon) success(true);
        else StartRoutine(CheckConnection(waitForTransit: false, showOperation: false, success));
    }

    IEnumerator CheckConnection(bool waitForTransit, bool showOperation, Action<bool> success)
    {
        // Without a holder, or while it can start nothing new, the check runs unseen and operation
        // stays null.
        var operation = showOperation && Binder.BlockingOperationHolder is { CanStartNewOperation: true } ? new BlockingOperation() : null;
        if (operation != null) Binder.BlockingOperationHolder.StartNewOperation(operation);

        // Stays false unless a check says otherwise; AskResolvers relies on that and stays silent
        // when nobody answers.
        var isAnswered = false;
        var check = Binder.DynamicConfig.KillSwitches.NetworkCheckPingSystemUseInternal ? AskServer(answer => isAnswered = answer) : AskResolvers(answer => isAnswered = answer);
        yield return check;
        if (isAnswered) operation?.Complete();
        else operation?.Fail(UserFacingError.Login_ConnectionError);
        while (isAnswered && waitForTransit && Screen is { IsInTransition: true }) yield return null;
        // The operation is closed before this, whatever the menus do. Only a good answer waits for
        // them; a failure is passed on at once.
        success(isAnswered);
    }

    static IEnumerator AskServer(Action<bool> answer)
    {
        var monitor = Network.Binder.ConnectionMonitor;
        monitor.CheckWithPing();
        // The timeout is in milliseconds and the clock in seconds: 3000 would wait 3 seconds at
        // most.
        for (var end = Time.RealNowExact + Tech.ConnectionCheckTimeout / 1000f; monitor.PingReceiveTime == null && Time.RealNowExact < end;) yield return null;
        // A comparison with null is false, so a ping that never came counts as no answer. An
        // interval of 5000 accepts one received less than 5 seconds ago.
        answer(monitor.PingReceiveTime > TimeUtil.CurrentTimeInMilliseconds - Tech.ConnectionSuccessInterval);
    }

    static IEnumerator AskResolvers(Action<bool> answer)
    {
        // A random sort key shuffles the addresses, so that each check tries other ones first, one
        // after another and no more than ConnectionAttempts.
        foreach (var address in Tech.DnsAddresses.OrderBy(static _ => Binder.EngineRandom.Range(0, int.MaxValue)).Take(Tech.ConnectionAttempts))
        {
            // The task is looked at once a frame, so reading Result below cannot block. A negative
            // result moves on to the next address.
            var ping = Web.Ping(address, Tech.ConnectionCheckTimeout);
            while (!ping.IsCompleted) yield return null;
            if (ping.Result < 0) continue;

            answer(true);
            yield break;
        }
    }

    void OnSocialSystemStateChanged(SocialSystemState state)
    {
        // The account is looked for last because a failed search writes a warning. Changes before
        // all layers stand are passed over.
        if (state != SocialSystemState.Connected || !ContextInitializationComplete || !FindStoredAccount(out var id, out var password)) return;

        StartRoutine(ConnectSocialSystemRoutine(id, password));
        // Does not wait for the connection started above.
        Binder.IapService.InitializeStore(forceReinitialize: false);
    }

    void OnDisconnectSocialSystem()
    {
        if (FindStoredAccount(out var id, out var password)) StartRoutine(DisconnectSocialSystemRoutine(id, password));
    }

    /// <summary>
    /// Returns false quietly when playing offline or without a social system; only a missing
    /// account is worth a warning.
    /// </summary>
    static bool FindStoredAccount(out Guid id, out string password)
    {
        (id, password) = (default, null);
        if (ServerSelection.OfflineSelected || Binder.SocialSystem == null) return false;
        if (PlayerPreferences.TryGetAccount(PlayerPreferencesEncryptedStringKey.PlayerId, PlayerPreferencesEncryptedStringKey.Password, out id, out password)) return true;

        Binder.Log.Warning("Failed to retrieve playerId and password");
        return false;
    }

    static IEnumerator ConnectSocialSystemRoutine(Guid id, string password)
    {
        var operation = SessionService.BeginOperation($"Connecting to {Binder.SocialSystem.DisplayName}...");
        yield return Network.Binder.SessionService.Connect(MakeLogin(id, password), operation);
    }

    static IEnumerator DisconnectSocialSystemRoutine(Guid id, string password)
    {
        var leave = new UserApiDisconnectArgs { PlatformUserId = id, Password = password };
        Binder.SocialSystem.AppendSocialDisconnect(leave);
        var operation = SessionService.BeginOperation($"Disconnecting from {Binder.SocialSystem.DisplayName}...");
        yield return Network.Binder.SessionService.Disconnect(leave, operation);
        // Error is read only after the request has ended. If it failed, the player stays logged
        // in, so that this side does not part from the server's.
        if (string.IsNullOrEmpty(operation.Error)) Binder.SocialSystem.Logout();
    }
}
