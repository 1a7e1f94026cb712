using System.Collections;

namespace Network;

partial class SessionService
{
    const float AccountTimeoutSeconds = 30;

    PlayerState m_overridePlayerState;

    /// <summary>The save of the other account, while the player chooses between two.</summary>
    public PlayerState ConflictingPlayerData { get; private set; }

    /// <summary>Asks the player which of the two he keeps; the answer goes to <see cref="ResolveConflict(PlayerState, UserApiConnectArgs)"/>. Where nobody can be asked, he keeps the one on this device.</summary>
    public Action<PlayerState, UserApiConnectArgs> AskForChoice { get; set; }

    /// <summary>What the player sees of it while the server thinks. Without a picture it runs all the same.</summary>
    public static BlockingOperation BeginOperation(string description)
    {
        var operation = new BlockingOperation(description, timeoutParams: new(AccountTimeoutSeconds, UserFacingError.Login_ConnectionError));
        if (App.Binder.BlockingOperationHolder is { CanStartNewOperation: true } holder) holder.StartNewOperation(operation);
        else operation.Start();
        return operation;
    }

    /// <summary>Ties the player to an account outside the game.</summary>
    public IEnumerator Connect(UserApiConnectArgs userApiConnectArgs, BlockingOperation blockingOperation) => Ask<ConnectRequest, ConnectResponse>(
        "session/connect", new() { UserApiConnectArgs = userApiConnectArgs }, response => OnConnectSuccess(response, blockingOperation, userApiConnectArgs), blockingOperation);

    public IEnumerator Disconnect(UserApiDisconnectArgs userApiDisconnectArgs, BlockingOperation blockingOperation) => Ask<DisconnectRequest, EmptyResponse>(
        "session/disconnect", new() { UserApiDisconnectArgs = userApiDisconnectArgs }, _ => Complete(blockingOperation), blockingOperation);

    static IEnumerator Ask<TReq, TResp>(string path, TReq request, Action<TResp> answered, BlockingOperation operation)
    {
        using var patience = new CancellationTokenSource();
        QueltHttpRequest.PostMsgPack(ServerSelection.BuildUri(path, useVersionPrefix: true), request, answered, (_, _) => operation.Fail(UserFacingError.Login_ConnectionError), maxRetries: 0, patience.Token);
        while (operation.Status < BlockingOperation.OperationStatus.Finished)
        {
            // Where nobody shows it, nobody else looks at its time.
            operation.PollCompletion();
            yield return null;
        }
        patience.Cancel();
    }

    void OnConnectSuccess(ConnectResponse response, BlockingOperation operation, UserApiConnectArgs userApiConnectArgs)
    {
        Binder.Log.Debug($"OnConnectSuccess response: {response.Status}");
        if (response.Status != LoginStatus.CONFLICT_CHOOSE) Complete(operation);
        else if (userApiConnectArgs.ConflictResolution) operation.Fail(UserFacingError.Login_ConnectionError);
        else
        {
            ConflictingPlayerData = response.ConflictingPlayerData;
            Complete(operation);
            StartRoutine(ResolveConflict(userApiConnectArgs));
        }
    }

    static void Complete(BlockingOperation operation)
    {
        if (operation.Status == BlockingOperation.OperationStatus.InProgress) operation.Complete();
    }

    /// <summary>
    /// The account outside belongs to another player than this device. The server hears whom the player has chosen, and only
    /// when it agrees does the device change hands.
    /// </summary>
    public IEnumerator ResolveConflict(UserApiConnectArgs userApiConnectArgs)
    {
        var (wasLoggedIn, id, password) = (LoggedIn, userApiConnectArgs.PlatformUserId, userApiConnectArgs.Password);
        Status = SessionStatus.Conflict;
        if (CanComeAgain(ConflictingPlayerData) && AskForChoice != null) AskForChoice(ConflictingPlayerData, userApiConnectArgs);
        else ResolveConflict(null, userApiConnectArgs);
        while (Status == SessionStatus.Conflict) yield return null;

        var chosen = m_overridePlayerState;
        if (chosen != null) (userApiConnectArgs.PlatformUserId, userApiConnectArgs.Password) = (chosen.Player.Id, chosen.ServerControlledState?.Password);
        App.Binder.SocialSystem?.AppendSocialLogin(userApiConnectArgs);
        var operation = BeginOperation(Loca.UiStatusPendingLoad);
        yield return Connect(userApiConnectArgs, operation);

        if (!string.IsNullOrEmpty(operation.Error))
        {
            (userApiConnectArgs.PlatformUserId, userApiConnectArgs.Password) = (id, password);
            if (!wasLoggedIn) Fail(UserFacingError.Login_ConnectionError);
        }
        else if (chosen != null)
        {
            Binder.Log.Debug("Conflict resolved by selecting to restore save from server. Hard reseting game");
            Binder.PersistentConnection.DropCache();
            ChangeLocalAccount(userApiConnectArgs.PlatformUserId, userApiConnectArgs.Password);
            App.Binder.AppContext.HardReset();
            yield break;
        }
        else Binder.Log.Debug("Conflict resolved by select to continue with current save.");
        if (wasLoggedIn) Status = SessionStatus.LoggedIn;
    }

    /// <summary>The player has chosen.</summary>
    /// <param name="overridePlayerState">The other player; null keeps the one on this device.</param>
    public void ResolveConflict(PlayerState? overridePlayerState, UserApiConnectArgs userApiConnectArgs)
    {
        m_overridePlayerState = overridePlayerState?.Player == null ? null : overridePlayerState;
        userApiConnectArgs.ConflictResolution = true;
        Status = SessionStatus.NotStarted;
    }

    /// <summary>From now on this device belongs to another account.</summary>
    public static void ChangeLocalAccount(Guid newId, string newPassword)
    {
        PlayerPreferences.SetEncryptedString(PlayerPreferencesEncryptedStringKey.PlayerId, newId.ToString());
        PlayerPreferences.SetEncryptedString(PlayerPreferencesEncryptedStringKey.Password, newPassword);
        PlayerPreferences.SetEncryptedString(PlayerPreferencesEncryptedStringKey.PlayerIdBackup, newId.ToString());
        PlayerPreferences.SetEncryptedString(PlayerPreferencesEncryptedStringKey.PasswordBackup, newPassword);
        PlayerPreferences.Save();

        var state = GameLogic.Binder.GameState.PlayerState is { Player: not null } known ? known : new(new(), new());
        state.ServerControlledState ??= new();
        (state.Player.Id, state.ServerControlledState.Password) = (newId, newPassword);
        PlayerLoader.SerializePlayerToPersistentStorage(state, PlayerLoader.CurrentSlot);
    }
}
